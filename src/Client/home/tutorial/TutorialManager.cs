using System.Collections;
using Zel.Engine;
using Zel.Network;

namespace Zel.Home;

/// <summary>
/// The first tutorial. How far the club is stands in its own record, so a new manager goes on where the last one stopped. Screens
/// report to it, and ask whether it runs; what each stage does stands in <see cref="Lessons"/>.
/// </summary>
public sealed class TutorialManager : Component
{
    public const string Template = "Tutorial/TutorialManager";

    private const string LeaguePicture = "uiTutorialStill_2";

    private readonly List<TouchButton> limited = [];
    private PushIcon? objectPushIcon;
    private SwapHint? swapHint;

    /// <summary>Which moment of a stage is being told.</summary>
    public enum Step
    {
        Start,
        CallBack,
        End,
        CreateClub,
    }

    /// <summary>What the hand is on.</summary>
    public SceneObject? objectPushButton => objectPushIcon is { IsAlive: true } icon ? icon.Target : null;

    private static UserData? User => ClientState.Current.User;
    private static DialogManager Dialogs => DialogManager.Instance;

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

    public static bool MaskScreenIfExec(string objectName, bool icon) => IsExec() && GetInstance().MaskScreen(objectName, icon);

    /// <summary>Takes a lesson's mask away, if one is up.</summary>
    public static void ResetMaskIfExec()
    {
        if (IsExec() && Dialogs.IsUiLimit) GetInstance().ResetMask();
    }

    /// <summary>The help of the line-up screen: once when that is ready outside a match, and whenever its button asks.</summary>
    public static void TutorialProc_FirstTeam(bool fromButton) =>
        FirstHelp.Show("C_TUTORIAL_TEAM_MESSAGE_FIRST_HELP", once: fromButton ? null : HelpFlag.Team);

    /// <summary>The help before the first cup match.</summary>
    public static void TutorialProc_FirstPrepareGame_RepresentationGame() =>
        FirstHelp.Show("C_TUTORIAL_PREPAREGAME_REPRESENTATIONGAME_MESSAGE_FIRST_HELP", once: HelpFlag.PrepareGame_RepresentationGame);

    /// <summary>Stores the club's record. After a lost connection the game goes on all the same: the next save catches up.</summary>
    /// <param name="lost">Follows a lost connection in place of <paramref name="saved"/>.</param>
    public static void SaveUserData(Action? saved = null, Action? lost = null) => new MessageSaveUser(
        reply =>
        {
            if (reply.IsSuccess) GoOn(saved);
            return reply.IsSuccess;
        },
        User!,
        (_, error, _) =>
        {
            if (error == ErrorType.Connect) GoOn(lost ?? saved);
            return error == ErrorType.Connect;
        }).Send();

    /// <summary>The picture that explains the league, at its first showing. Seen or missing, it does not come again.</summary>
    public void TutorialProc_FirstMatch()
    {
        if (Pictures.Find(new(LeaguePicture, AssetBundleData.Type.TUTORIAL)) is not { } picture)
        {
            SaveUserData();
            return;
        }
        var screen = World.Add(OverlayLayout.CreateImageScreen()).Get<ImageScreenMask>()!;
        screen.SetImage(picture, () =>
        {
            screen.Object.Destroy();
            SaveUserData();
        });
    }

    public bool IsTutorialState(TutorialState state) => User?.tutorial == state;

    public void StartTutorial()
    {
        if (User is { } user) TutorialProc(user.tutorial, Step.Start);
    }

    public void EndTutorialState(TutorialState state) => TutorialProc(state, Step.End);

    public void CreateEndTutorialState(TutorialState state) => TutorialProc(state, Step.CallBack);

    public void TutorialProc(TutorialState state, Step step)
    {
        if (User is not { } user || !IsExec() || state == TutorialState.COMPLETION) return;
        while (step == Step.Start && Lessons.Of(state).Redirect?.Invoke() is { } other) user.tutorial = state = other;
        Lessons.Of(state).At(step)?.Invoke();
    }

    /// <summary>Says something as soon as the screen has had its own word. OK goes on with the stage that is stored by then.</summary>
    public void TutorialDialog(string text, Step next = Step.CallBack)
    {
        Run(Say());

        IEnumerator Say()
        {
            while (Dialogs.IsExistAppliDialo) yield return null;
            Dialogs.CallAppliDialog(text, SystemDialog.AppearanceType.Tutorial, SystemDialog.ButtonType.Ok, (_, _) =>
            {
                if (User is { } user) GetInstance().TutorialProc(user.tutorial, next);
            });
        }
    }

    /// <summary>Leaves only one object touchable, until <see cref="ResetMask"/>. Always answers false.</summary>
    /// <param name="icon">With the hand on it.</param>
    public bool MaskScreen(string objectName, bool icon)
    {
        var target = Dialogs.StartUiLimit(objectName);
        if (icon) SetPushIcon(target);
        return false;
    }

    /// <inheritdoc cref="MaskScreen(string, bool)"/>
    public bool MaskScreen(SceneObject? target, bool icon)
    {
        if (target is null) return false;
        Dialogs.StartUiLimit(target);
        if (icon) SetPushIcon(target);
        return false;
    }

    /// <summary>Takes mask and hand away.</summary>
    public void ResetMask()
    {
        Dialogs.EndUiLimit();
        objectPushIcon?.Object.Destroy();
    }

    /// <summary>Lets the hand point at an object.</summary>
    public void SetPushIcon(SceneObject? obj) => SetIcon(PushIconLayout.CreateHand, obj);

    /// <summary>The same with a ring, for something small.</summary>
    public void SetMatchIcon(string objName) => SetIcon(PushIconLayout.CreateMatchPointer, World.Find(objName));

    /// <summary>Switches off the buttons of a region, until <see cref="ResetScreenLimit"/>.</summary>
    public void ScreenLimit(SceneObject? region)
    {
        limited.AddRange(region?.GetAllInChildren<TouchButton>().Where(button => button.controlIsEnabled) ?? []);
        foreach (var button in limited) button.controlIsEnabled = false;
    }

    public void ResetScreenLimit()
    {
        foreach (var button in limited) button.controlIsEnabled = true;
        limited.Clear();
    }

    /// <summary>Shows whom to drag where; false while it does so already, or when one of them is missing.</summary>
    public bool StartMemberChange(SceneObject? hold, SceneObject? release)
    {
        if (swapHint is { IsAlive: true } || hold is null || release is null) return false;
        swapHint = World.Add(PushIconLayout.CreateSwapHint(hold, release)).Get<SwapHint>();
        return true;
    }

    public void EndMemberChange() => swapHint?.Object.Destroy();

    /// <summary>The session may have ended while the server was asked.</summary>
    private static void GoOn(Action? next)
    {
        if (User != null) next?.Invoke();
    }

    private void SetIcon(Func<SceneObject> create, SceneObject? obj)
    {
        if (obj is null) return;
        if (objectPushIcon is not { IsAlive: true }) objectPushIcon = World.Add(create()).Get<PushIcon>()!;
        objectPushIcon.Target = obj;
    }
}
