/*
 * Holds the table that turns a TutorialState into the delegates of its stage, one for each moment
 * it answers to. User.tutorial is the state they share: a delegate mostly says something, marks a
 * button, or moves on by Enter, which changes the state on the client, or by Save, which also
 * sends it to the server. Conditions are asked when a delegate runs, not when the table is built.
 * RecoverDraw stands beside this flow and rejoins it after a failed draw, and FindSwap gives the
 * two players for the hint in the match.
 */
using Zel.Acquisition;
using Zel.Engine;
using Zel.Match;
using Zel.Network;
using static Zel.TutorialState;

namespace Zel.Home;

/// <summary>The stages of the first tutorial: what each says, marks and stores.</summary>
internal static class Lessons
{
    /// <summary>
    /// The first two name objects to be marked and the third a level to be loaded, so a rename
    /// there must be followed here.
    /// </summary>
    private const string Train = "StartTrainingButton", KickOff = "Game Start Button", Founding = "CreateClub";

    /// <summary>
    /// Must stand above stages: static fields are initialised in the order of the text, and below
    /// it the four training entries would be null.
    /// </summary>
    private static readonly LessonStage trainings = new(
        Redirect: () => Unless(GameScene.Training, TOP_PUSH_ICON_TRAINING),
        Start: StartTraining,
        CallBack: () => Mask(Train),
        End: EndTraining);

    /// <summary>
    /// The usual way runs from START through the draw, the training and the match to
    /// TRAINING_FINISH, then over the barcodes or straight to CREATECLUB. A Redirect that gives
    /// null lets the stage begin; another state takes its place, as when the player has left the
    /// scene that the stage needs.
    /// </summary>
    private static readonly Dictionary<TutorialState, LessonStage> stages = new()
    {
        [START] = new(Start: () => Say("C_TUTORIAL_MESSAGE_START_TUTORIAL"), CallBack: () => Save(TOP_PUSH_ICON_GACHAPON)),

        [TOP_PUSH_ICON_GACHAPON] = new(
            Redirect: () => IsDrawLeftOut || HasDrawn ? TOP_PUSH_ICON_TRAINING
                : IsOn(GameScene.Gachapon) ? GACHAPON_PUSH_BUTTON_PREMIUM : null,
            Start: () => Say("C_TUTORIAL_MESSAGE_SELECTMENU_GACHA"),
            CallBack: () => Mask(GameScene.Gachapon)),
        [GACHAPON_PUSH_BUTTON_PREMIUM] = new(
            Redirect: () => Unless(GameScene.Gachapon, TOP_PUSH_ICON_GACHAPON),
            Start: () => Say("C_TUTORIAL_MESSAGE_PUSHBUTTON_PREMIUMGACHA"),
            CallBack: () => Mask(GachaScene.sButtonNameForTutorial),
            End: Unmasked(() => Enter(GACHAPON_PUSH_BUTTON_PLAY))),
        [GACHAPON_PUSH_BUTTON_PLAY] = new(
            Redirect: () => Unless(GameScene.Gachapon, TOP_PUSH_ICON_GACHAPON),
            Start: () => Say("C_TUTORIAL_MESSAGE_PUSHBUTTON_GACHA"),
            CallBack: () => Mask(GachaScene.sButtonNameForTutorial),
            // Who quits during the footballer's entrance goes on with the training.
            End: () => Save(TOP_PUSH_ICON_TRAINING, () => User.tutorial = GACHAPON_PLAY_RESULT)),
        [GACHAPON_PLAY_RESULT] = new(
            CallBack: () => Save(TOP_PUSH_ICON_TRAINING), End: At(GACHAPON_PLAY_RESULT, () => Say("C_TUTORIAL_MESSAGE_END_GACHA"))),

        [TOP_PUSH_ICON_TRAINING] = new(
            Start: () =>
            {
                // In the training scene there is no need to point at the menu, so the dialog is
                // left out.
                if (IsOn(GameScene.Training)) Save(TRAINING_PUSH_BUTTON_TRAINING1);
                else Say("C_TUTORIAL_MESSAGE_SELECTMENU_TRAINING");
            },
            CallBack: () => Mask(GameScene.Training)),
        [TRAINING_PUSH_BUTTON_TRAINING1] = trainings,
        [TRAINING_PUSH_BUTTON_TRAINING2] = trainings,
        [TRAINING_PUSH_BUTTON_TRAINING3] = trainings,
        [TRAINING_PUSH_BUTTON_TRAINING_WAIT] = trainings,
        [TRAINING_PUSH_BUTTON_MATCH] = new(
            Redirect: () => Unless(GameScene.Training, TOP_PUSH_ICON_TRAINING),
            Start: () => Say("C_TUTORIAL_MESSAGE_PUSHBUTTON_TRAININGMATCH"),
            CallBack: () => Mask("StartGameButton"),
            End: Unmasked(() => Save(TRAINING_STARTING_MEMBER_CHANGE, () => { }))),
        [TRAINING_STARTING_MEMBER_CHANGE] = new(
            Redirect: () => UnlessInMatch() ?? (HasSwapped ? TRAINING_MATCH_PUSH_BUTTON_START : null),
            Start: InFirstHalf(() =>
            {
                Say("C_TUTORIAL_MESSAGE_CHANGE_BENCHMENBER");
                // EndSwap lifts both limits again, once its save has called back.
                Tutorial.ScreenLimit(World.Current.Find("Bar"));
                Tutorial.ScreenLimit(World.Current.Find("Foot"));
            }),
            CallBack: InFirstHalf(HintAtSwap),
            End: At(TRAINING_STARTING_MEMBER_CHANGE, EndSwap)),
        [TRAINING_MATCH_PUSH_BUTTON_START] = new(
            Redirect: UnlessInMatch,
            Start: () => Say(IsHalfTime ? "C_TUTORIAL_MESSAGE_MATCH_HALFTIME" : "C_TUTORIAL_MESSAGE_END_MEMBERCHANGE"),
            CallBack: () =>
            {
                // At half time the line-up may be changed: the hand only shows the way on.
                if (IsHalfTime) Tutorial.SetPushIcon(World.Current.Find(KickOff));
                else if (Match != null) Mask(KickOff);
            },
            End: () => Enter(TRAINING_FINISH)),
        [TRAINING_FINISH] = new(
            Start: () => Say("C_TUTORIAL_MESSAGE_END_TRAINING"), CallBack: LeaveTraining, End: Unmasked(LeaveTraining)),

        [TOP_PUSH_ICON_BARCODE] = new(
            Redirect: () => IsOn(GameScene.Barcode) ? BARCODE_PUSH_BUTTON_READ : null,
            Start: () =>
            {
                User.tutorial = Barcodes;
                Say("C_TUTORIAL_MESSAGE_SELECTMENU_BARCODE");
            },
            CallBack: () => Mask(GameScene.Barcode)),
        [BARCODE_PUSH_BUTTON_READ] = new(
            UnlessAtBarcodes, Start: () => Say("C_TUTORIAL_MESSAGE_PUSHBUTTON_READBARCODE"), CallBack: () => Save(CREATECLUB)),
        [BARCODE_NEW_FOOTBALLER_EFFECT] = new(UnlessAtBarcodes, End: () => Enter(BARCODE_NEW_FOOTBALLER_INPUT)),
        [BARCODE_NEW_FOOTBALLER_INPUT] = new(
            UnlessAtBarcodes,
            Start: () => Say("C_TUTORIAL_MESSAGE_INPUT_PLAYERNAME"),
            CallBack: () => Mask("NameField"),
            End: Unmasked(() => Save(BARCODE_FINISH))),
        [BARCODE_EXIST_FOOTBALLER_EFFECT] = new(UnlessAtBarcodes, End: () => Save(BARCODE_FINISH)),
        [BARCODE_FINISH] = new(
            Redirect: () => Unless(GameScene.Barcode, CREATECLUB),
            Start: () => Say("C_TUTORIAL_MESSAGE_END_BARCODE"),
            CallBack: () => Save(CREATECLUB),
            End: Unmasked(() => Save(CREATECLUB))),

        [CREATECLUB] = new(
            Start: () => Say("C_TUTORIAL_MESSAGE_END_TUTORIAL", TutorialManager.Step.CreateClub),
            CreateClub: () => Say("C_TUTORIAL_MESSAGE_NEXT_CREATECLUB"),
            CallBack: () => GameStateManager.LoadLevelAndEffect(Founding)),
        [TUTORIAL_FINISH] = new(Start: () => Say("C_TUTORIAL_MESSAGE_END_TUTORIAL"), CallBack: Complete),
    };

    private static UserData User => ClientState.Current.User!;
    private static TutorialManager Tutorial => TutorialManager.GetInstance();
    private static TheGame? Match => World.Current.Find<TheGame>();
    /// <summary>
    /// False without a match as well, so InFirstHalf lets its deed run there too.
    /// </summary>
    private static bool IsHalfTime => Match is { is2ndHalf: true };
    private static int FirstMoney => GameConstantDataManager.Get("INIT_ZEL_POINT").intValue;
    /// <summary>
    /// Told from the money alone: with a first sum of 300, a balance of 300 counts as not drawn and
    /// 299 as drawn.
    /// </summary>
    private static bool HasDrawn => User.Money < FirstMoney;

    /// <summary>A new club can't pay the first draw.</summary>
    private static bool IsDrawLeftOut => FirstMoney < GachaGroupDataManager.Get(GachaGroupData.TUTO_GACHA_GROUP_ID).init_price;

    /// <summary>Who has broken the match off has brought his signing on already: the same swap would take him off again.</summary>
    private static bool HasSwapped => !IsDrawLeftOut && GameStateManager.TeamData.Value is { } team
        && team.fieldPlayers.Append(team.goalKeeper).Contains(GameStateManager.OwnedFootballerData.Value!.Keys.Max());

    /// <summary>The lesson on barcodes, or what follows where that is left out.</summary>
    private static TutorialState Barcodes => IsSet("SKIP_BARCODE_TUTORIAL") ? CREATECLUB : TOP_PUSH_ICON_BARCODE;

    /// <summary>
    /// COMPLETION has no entry and throws like an unknown state.
    /// </summary>
    public static LessonStage Of(TutorialState state) =>
        stages.GetValueOrDefault(state) ?? throw new InvalidOperationException($"wrong tutorial state={state}");

    /// <summary>The first draw has failed, or only its answer: asks until it is known which, and goes on if it was booked.</summary>
    public static void RecoverDraw()
    {
        // Two questions in a row: the club's money tells whether the draw was booked, and only
        // then is the team fetched. A fresh answer without a draw changes nothing here, so the
        // stage stays as it was.
        GameStateManager.RefreshClub(
            isFresh =>
            {
                // The newcomer has changed the bench, too.
                if (isFresh && HasDrawn) GameStateManager.TeamData.GetServer(AskAgain, GoOn, force: true);
            },
            AskAgain);

        static void GoOn(bool isFresh)
        {
            if (!isFresh) return;
            TutorialManager.ResetMaskIfExec();
            Save(TOP_PUSH_ICON_TRAINING);
        }

        static bool AskAgain(Message message, ErrorType error, StatusCode status)
        {
            // Starts over with the club even if it was the team that could not be fetched; other
            // errors are not taken up and give false.
            if (error == ErrorType.Connect) RecoverDraw();
            return error == ErrorType.Connect;
        }
    }

    /// <summary>The two of the <see cref="LessonSwap"/>.</summary>
    public static (Player Hold, Player Release)? FindSwap(Team team) => team.subPlayers[LessonSwap.PlaceOnBench] is not { } substitute
        ? null
        : (substitute, LessonSwap.PlaceOf(substitute.positionCategory) is { } place ? team.fieldPlayers[place] : team.goalKeeper);

    /// <summary>
    /// Shared Start of the four training stages. It looks first at how far the training is and only
    /// then at the stage, so a player who is ahead jumps to the match or out of this lesson.
    /// </summary>
    private static void StartTraining()
    {
        var id = User.tactical_training_id;
        var state = GameStateManager.TrainingTeamState.Value!.GetValueOrDefault(id);
        // The lesson is over if the chosen training is not the initial one, or if that is
        // mastered. A missing entry leaves state null, which fails both status tests.
        if (id != GameConstantDataManager.Get("INIT_TACTICAL_TRAINING_ID").intValue || state?.status == TrainingTeamState.Status.Master)
        {
            Save(Barcodes);
            return;
        }
        var training = TacticalTrainingDataManager.Get(id);
        // With a target_point of 30, 30 supporters lead to the match, while 29 go on to the
        // stage's own words.
        if (state?.status == TrainingTeamState.Status.Unlock && state.supporter_cnt >= training.target_point)
            Save(TRAINING_PUSH_BUTTON_MATCH);
        else if (User.tutorial == TRAINING_PUSH_BUTTON_TRAINING1) Say("C_TUTORIAL_MESSAGE_HELP_TRAINING1");
        else if (User.tutorial == TRAINING_PUSH_BUTTON_TRAINING2) Say("C_TUTORIAL_MESSAGE_HELP_TRAINING2");
        else if (User.tutorial == TRAINING_PUSH_BUTTON_TRAINING_WAIT) Mask(Train);
        else Tutorial.TutorialDialog(TextDataManager.Format("C_TUTORIAL_MESSAGE_HELP_TRAINING3", training.name));
    }

    /// <summary>
    /// Moves one stage on each time, from 1 to 2 to 3 to WAIT; there it stays and starts again, so
    /// that StartTraining looks at the supporters anew.
    /// </summary>
    private static void EndTraining()
    {
        TutorialManager.ResetMaskIfExec();
        if (User.tutorial == TRAINING_PUSH_BUTTON_TRAINING1) Save(TRAINING_PUSH_BUTTON_TRAINING2);
        else if (User.tutorial == TRAINING_PUSH_BUTTON_TRAINING2) Save(TRAINING_PUSH_BUTTON_TRAINING3);
        else if (User.tutorial == TRAINING_PUSH_BUTTON_TRAINING3) Save(TRAINING_PUSH_BUTTON_TRAINING_WAIT);
        else Tutorial.StartTutorial();
    }

    /// <summary>
    /// From here the barcodes come only if DISPLAY_BARCODE is 1 and SKIP_BARCODE_TUTORIAL is not,
    /// as Barcodes asks for the second.
    /// </summary>
    private static void LeaveTraining() => Save(IsSet("DISPLAY_BARCODE") ? Barcodes : CREATECLUB);

    private static void HintAtSwap()
    {
        // An empty place on the bench gives null, which this pattern doesn't match, so no hint is
        // shown.
        if (FindSwap(World.Current.Find(Team.PlayerTeam)!.Get<Team>()!) is var (hold, release))
            Tutorial.StartMemberChange(hold.Object, release.Object);
    }

    private static void EndSwap()
    {
        // Save changes User.tutorial at once, so the At guard in the table keeps a second End from
        // saving again. The limits go only when the save has called back.
        Save(TRAINING_MATCH_PUSH_BUTTON_START, () =>
        {
            Tutorial.ResetScreenLimit();
            Tutorial.StartTutorial();
        });
        Tutorial.EndMemberChange();
    }

    /// <summary>The one save that must arrive: without a connection the last dialog comes again.</summary>
    private static void Complete()
    {
        User.tutorial = COMPLETION;
        // If the save is lost, TUTORIAL_FINISH is entered again; reading its dialog leads back to
        // Complete, which makes the next try.
        TutorialManager.SaveUserData(Celebrate, lost: () => Enter(TUTORIAL_FINISH));

        static void Celebrate()
        {
            // Until then it had the places of a club in another town, and nobody knew of it.
            GameStateManager.CupInfo.IsUpdate = true;
            World.Current.Add(OverlayLayout.CreateFinish()).Get<ImageScreenForTutorialFinish>()!.SetStart(screen =>
            {
                screen.Object.Destroy();
                GameStateManager.GotoScene(GameScene.Top, force: true);
            });
            GameStateManager.SetEnableScrollMenuBar(true);
        }
    }

    /// <summary>
    /// The moment in next follows the reading of the dialog. CREATECLUB hands in CreateClub to put
    /// a second dialog between Start and CallBack.
    /// </summary>
    private static void Say(string message, TutorialManager.Step next = TutorialManager.Step.CallBack) =>
        Tutorial.TutorialDialog(TextDataManager.Change(message), next);

    private static void Mask(string name) => Tutorial.MaskScreen(name, icon: true);

    private static void Mask(GameScene item) => Tutorial.MaskScreen(World.Current.Find<GameMenuBar>()!.Reveal(item), icon: true);

    /// <summary>Goes on with a stage that the server need not know.</summary>
    private static void Enter(TutorialState state)
    {
        // Set before the start, since delegates such as StartTraining read it to know their stage.
        User.tutorial = state;
        Tutorial.StartTutorial();
    }

    /// <param name="then">In place of starting the stage.</param>
    private static void Save(TutorialState state, Action? then = null)
    {
        // The client has the new state before the server answers. A then may set another one:
        // after the draw the server is sent TOP_PUSH_ICON_TRAINING while the client goes on with
        // GACHAPON_PLAY_RESULT. An empty then stores the stage without starting it, as before the
        // match.
        User.tutorial = state;
        TutorialManager.SaveUserData(then ?? TutorialManager.StartTutorialEasy);
    }

    /// <summary>
    /// Joined delegates run from left to right, so the old mask is gone before then can set a new
    /// one.
    /// </summary>
    private static Action Unmasked(Action then) => TutorialManager.ResetMaskIfExec + then;

    /// <summary>
    /// Ignores a moment that comes when the tutorial is at another stage, as the state is compared
    /// at the call.
    /// </summary>
    private static Action At(TutorialState state, Action deed) => When(() => User.tutorial == state, deed);

    private static Action InFirstHalf(Action deed) => When(() => !IsHalfTime, deed);

    private static Action When(Func<bool> isSo, Action deed) => () =>
    {
        if (isSo()) deed();
    };

    private static bool IsOn(GameScene scene) => GameStateManager.Scene == scene;

    /// <summary>
    /// A constant that is missing or has another value than 1 counts as not set.
    /// </summary>
    private static bool IsSet(string constant) => GameConstantDataManager.GetConstantData(constant) is { intValue: 1 };

    private static TutorialState? Unless(GameScene scene, TutorialState elsewhere) => IsOn(scene) ? null : elsewhere;

    private static TutorialState? UnlessAtBarcodes() => Unless(GameScene.Barcode, Barcodes);

    /// <summary>A match whose result could not be sent may have been given up.</summary>
    private static TutorialState? UnlessInMatch() =>
        Match is null ? TOP_PUSH_ICON_TRAINING : Unless(GameScene.Training, TOP_PUSH_ICON_TRAINING);
}
