using Zel.Engine;
using Zel.Network;

namespace Zel.Home;

/// <summary>
/// The first tutorial. How far the club is stands in its own record, so a new manager goes on where the last one stopped. Screens
/// report to it, and ask whether it runs.
/// </summary>
public sealed class TutorialManager : Component
{
    private const string Template = "Tutorial/TutorialManager";

    /// <summary>The level in which a player founds his club.</summary>
    private const string Founding = "CreateClub";

    /// <summary>Which moment of a stage is being told.</summary>
    private enum Step
    {
        Start,
        CallBack,
        End,
    }

    public static TutorialManager GetInstance() =>
        World.Current.Find<TutorialManager>() ?? World.Current.Create(Template).Get<TutorialManager>()!;

    /// <summary>The tutorial leads the player; also as long as nobody knows his club.</summary>
    public static bool IsExec() => User is not { tutorial: TutorialState.COMPLETION };

    public static bool IsTutorialStateEasy(TutorialState state) => GetInstance().IsTutorialState(state);

    /// <summary>A screen is shown: the tutorial goes on there.</summary>
    public static void StartTutorialEasy() => GetInstance().StartTutorial();

    /// <summary>The player did what a stage asked for.</summary>
    public static void EndTutorialStateEasy(TutorialState state) => GetInstance().EndTutorialState(state);

    /// <summary>A screen has done itself what a stage asks for.</summary>
    public static void CreateEndTutorialStateEasy(TutorialState state) => GetInstance().CreateEndTutorialState(state);

    /// <summary>The help of the line-up screen: once when that is ready outside a match, and whenever its button asks.</summary>
    public static void TutorialProc_FirstTeam(bool fromButton) =>
        FirstHelp.Show("C_TUTORIAL_TEAM_MESSAGE_FIRST_HELP", once: fromButton ? null : HelpFlag.Team);

    /// <summary>The help before the first cup match.</summary>
    public static void TutorialProc_FirstPrepareGame_RepresentationGame() =>
        FirstHelp.Show("C_TUTORIAL_PREPAREGAME_REPRESENTATIONGAME_MESSAGE_FIRST_HELP", once: HelpFlag.PrepareGame_RepresentationGame);

    // The helps and guides from here on show nothing yet; screens already call them at their moments.

    /// <summary>The picture that explains the league, at its first showing.</summary>
    public void TutorialProc_FirstMatch() { }

    /// <summary>Leaves only one object touchable, until <see cref="ResetMask"/>. Always answers false.</summary>
    /// <param name="icon">With the hand on it.</param>
    public bool MaskScreen(SceneObject? target, bool icon) => false;

    /// <summary>Lets the hand point at an object.</summary>
    public void SetPushIcon(SceneObject? obj, bool isStandardLayer) { }

    /// <summary>Takes mask and hand away.</summary>
    public void ResetMask() { }

    public bool IsTutorialState(TutorialState state) => User?.tutorial == state;

    public void StartTutorial()
    {
        if (User is { } user) TutorialProc(user.tutorial, Step.Start);
    }

    public void EndTutorialState(TutorialState state) => TutorialProc(state, Step.End);

    public void CreateEndTutorialState(TutorialState state) => TutorialProc(state, Step.CallBack);

    private static UserData? User => ClientState.Current.User;

    /// <summary>No lesson stands before the founding of the club, so whoever has none goes there from any stage.</summary>
    private void TutorialProc(TutorialState state, Step step)
    {
        if (User == null || !IsExec()) return;
        if (state == TutorialState.TUTORIAL_FINISH)
        {
            if (step != Step.End) Complete();
        }
        else if (step == Step.Start) GameStateManager.LoadLevelAndEffect(Founding);
    }

    /// <summary>The club is founded: the tutorial is over and the game begins. Without a connection it is tried again.</summary>
    private void Complete()
    {
        var user = User!;
        user.tutorial = TutorialState.COMPLETION;
        new MessageSaveUser(OnSaved, user, (_, error, _) =>
        {
            if (error != ErrorType.Connect) return false;
            user.tutorial = TutorialState.TUTORIAL_FINISH;
            Complete();
            return true;
        }).Send();

        static bool OnSaved(Message message)
        {
            if (!message.IsSuccess) return false;
            GameStateManager.SetEnableScrollMenuBar(true);
            GameStateManager.GotoScene(GameScene.Top, force: true);
            return true;
        }
    }
}
