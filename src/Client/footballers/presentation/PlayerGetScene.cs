/*
 * Runs a chain of ten numbered steps that presents a footballer, and reports to a callback when it
 * ends. StartAction fills the scene and begins step 1; from there GoNextStep turns named events
 * into steps 2 to 6 and 8, while OnFrame begins 7, 9 and 10 once a fade, a slide or a wait is
 * over. Both go through StartStep, which accepts only the step after the current one. SkipAction
 * sets the closing picture at once and joins the chain at its last step. There a touch leads to
 * EndAction, which restores the music and the cover and calls the callback.
 */
using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;
using Zel.Match;

namespace Zel.Footballers;

/// <summary>
/// Presents a new footballer: he runs out, strikes a volley, and turns to the camera beside his card. Boxes on his way, the ends of
/// movements and the clock move it on from step to step. One serves one footballer.
/// </summary>
public sealed class PlayerGetScene : Component
{
    public const string Template = "Gacha/PlayerGetScene";
    public const int END_STEP = 10;
    /// <summary>
    /// PlayerGetSet works out its places from RunTime and ShotTime: a run is 6.4 * 1.6 = 10.24
    /// metres long. A change here therefore moves the paths and the boxes too.
    /// </summary>
    internal const float RunTime = 1.6f, ShotTime = 1, LastAngle = 275.5f;
    private const float SideAngle = 180, FrontAngle = 270, TurnTime = 1.4f, SlideTime = .5f, CardIsIn = -300, HeadHeight = 1.5f;
    private const float MessageTime = 1.5f, ShinePause = 1, ShineTime = .1f;

    /// <summary>The step that each event begins.</summary>
    private static readonly Dictionary<string, int> stepOf = new()
    {
        ["Trigger1"] = 2, ["Trigger2"] = 3, ["Trigger3"] = 4, ["Trigger4"] = 5, ["Trigger5"] = 6, [PlayerGetSet.CameraName] = 8,
    };

    private Callback? callback;
    private float wait, touchTime;
    /// <summary>
    /// isExecute holds from StartAction to EndAction; enableSkip falls in the last step, and with
    /// it StartStep and SkipAction refuse further calls.
    /// </summary>
    private bool isExecute, enableSkip = true, isAllSkipped;
    private int rarityCnt;

    public delegate void Callback(PlayerGetScene scene, int result, bool isAllSkipped);

    public int step { get; private set; }
    internal PlayerGetSet Set { get; init; } = null!;
    internal PlayerGetOverlay Overlay { get; init; } = null!;
    internal PlayerGetLights Lights { get; init; } = null!;
    private SceneObject Player => Set.playerObject.Object;
    private SceneObject Eye => Set.playerCamera.Object;

    /// <summary>
    /// Builds him ahead, so that the frame which begins the presentation is spared it. Until then the picture stays black.
    /// </summary>
    public void Prepare(CommonFootballerData man, UniformAvatarInfomation uniform)
    {
        Set.playerObject.Infomation = FootballerLook.Of(man.person, uniform, number: 1);
        Set.playerObject.Generate();
    }

    /// <param name="isShowEffect">Sparks rise from the pitch while he runs: somebody special is coming.</param>
    public bool StartAction(
        CommonFootballerData? data, UniformAvatarInfomation? uniform, bool showAllSkip, bool isShowEffect, Callback? callback)
    {
        StopTweens();
        Set.myEffectFieldGacha.ActiveSelf = isShowEffect;
        if (data is null || uniform is null) return false;
        if (Set.playerObject.IsClean()) Prepare(data, uniform);
        Set.playerCamera.Enabled = true;
        PlaneShadow.setCaster(Player);
        Overlay.Fill(data, showAllSkip);
        (this.callback, rarityCnt, step, isExecute, enableSkip) = (callback, data.rarity_id, 0, true, true);
        Sound.PlayBgmOnce("10_gatya");
        Overlay.fadeScreen.FadeIn();
        ScreenCover.Instance?.SetVisible(false);
        StartStep(1);
        return true;
    }

    /// <summary>An event that comes in the wrong step changes nothing.</summary>
    public void GoNextStep(string name)
    {
        if (name == Overlay.shineView.Name) Overlay.shineView.ActiveSelf = false;
        else if (stepOf.TryGetValue(name, out var next)) StartStep(next);
    }

    public void SkipAction()
    {
        if (!isExecute || !enableSkip) return;
        LogInTutorial(FirstLoginEvent.GACHA_SKIP);
        StopTweens();
        Player.FollowPath("PPath5", 0);
        // The camera may still hang on a place that runs with him, so it is freed before it gets
        // its own place and angle.
        Eye.SetParent(Object);
        Eye.FollowPath("CPath7", 0);
        Eye.Rotation = Angles.ToRotation(0, LastAngle, 0);
        ShowParticles();
        Pose();
        ShowCard("WPath2");
        Slide(Overlay.messageView, "MPath2", 0);
        Overlay.fadeScreen.Object.AlphaTo(0, 0);
        // StartStep takes only the direct successor, so the step is set to 9 whatever it was, and
        // 10 is let through.
        step = END_STEP - 1;
        StartStep(END_STEP);
    }

    public void AllSkipAction()
    {
        // Read before SkipAction, whose last step clears enableSkip. A press that comes after the
        // last step began does not count as skipping all.
        isAllSkipped |= enableSkip;
        SkipAction();
    }

    public void OnClickScreenButton()
    {
        // EndAction clears isExecute, so a second touch does not call the callback again.
        if (step != END_STEP || !isExecute) return;
        LogInTutorial(FirstLoginEvent.GACHA_TOUCH_SCREEN);
        Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
        EndAction();
    }

    public void EndAction()
    {
        PlaneShadow.terminate();
        isExecute = false;
        Sound.PlayBgm(GameStateManager.DEFAULT_BGM_PLAY);
        ScreenCover.Instance?.SetVisible(true);
        callback?.Invoke(this, 0, isAllSkipped);
    }

    public void MessageShine()
    {
        Overlay.shineView.ActiveSelf = true;
        Overlay.shineView.FollowPath("SPath1", ShineTime, EaseType.InOutQuad, fromHere: false)
            .Then(Overlay.shineView.Get<ActionPlayer>()!.OnComplete);
    }

    protected override void OnStart()
    {
        CameraUtility.setupCamera();
        PlaneShadow.setReceiver("field_ground0");
    }

    protected override void OnFrame()
    {
        if (!isExecute) return;
        if (step == 6 && Overlay.fadeScreen.Alpha >= 1) StartStep(7);
        else if (step == 8 && Overlay.playerInfoView.Position.X >= CardIsIn) StartStep(9);
        else if (step == 9 && (wait -= World.Delta) <= 0) StartStep(END_STEP);
        else if (step == END_STEP && (touchTime += World.Delta) >= ShinePause)
        {
            // The rest is carried over instead of dropped: at .99 plus a frame of .03, .02
            // remains, and the rhythm does not drift.
            touchTime -= ShinePause;
            MessageShine();
        }
    }

    protected override void OnLateFrame() => Lights.Follow(Set.playerCamera, Player.Position);

    private static void LogInTutorial(string deed)
    {
        if (ClientState.Current.User?.tutorial == TutorialState.GACHAPON_PLAY_RESULT) FlurryEvent.Log(FirstLoginEvent.EVENT_NAME, deed);
    }

    private static void Slide(SceneObject view, string path, float seconds)
    {
        view.ActiveSelf = true;
        view.FollowPath(path, seconds, EaseType.InOutQuad);
    }

    private void StartStep(int next)
    {
        if (!enableSkip || step != next - 1) return;
        // The order of this list is the order of the steps, counted from 1: StartStep(4) runs
        // steps[3], MeetTheCross.
        Action[] steps =
        [
            RunOut, () => RunOn(Set.cameraPos2, "PPath2"), () => RunOn(Set.cameraPos1, "PPath3"), MeetTheCross, Volley, FadeOut, Turn,
            () => ShowCard("WPath1"), ShowMessage, Finish,
        ];
        step = next;
        steps[next - 1]();
    }

    private void RunOut()
    {
        Set.playerObject.PlayAnimation(AnimationId.F_Fullspeed);
        RunOn(Set.cameraPos1, "PPath1");
    }

    private void RunOn(SceneObject cameraPlace, string path)
    {
        // The place is a child of the player, so the camera runs along with him until MeetTheCross
        // detaches it.
        Eye.SetParent(cameraPlace);
        (Eye.Position, Eye.Rotation) = (cameraPlace.Position, Angles.ToRotation(0, SideAngle, 0));
        Player.FollowPath(path, RunTime);
    }

    private void MeetTheCross()
    {
        Eye.SetParent(Object, keepWorldPlace: true);
        Player.FollowPath("PPath4", ShotTime);
        Set.ballObject.ActiveSelf = true;
        // Ball and runner share ShotTime, so both arrive together. Strike then sends the ball
        // through the box Trigger5, which begins step 6.
        Set.ballObject.FollowPath("BPath1", ShotTime).Then(Set.Strike);
    }

    private void Volley()
    {
        Eye.FollowPath("CPath4", 0);
        Eye.Rotation = Angles.ToRotation(0, FrontAngle, 0);
        Set.playerObject.CrossFadeAnimation(AnimationId.F_VolleyshotRight, .3f);
    }

    /// <summary>
    /// OnFrame waits for full black before Turn, so the change of pose, lens and cameras is not
    /// seen.
    /// </summary>
    private void FadeOut()
    {
        Overlay.fadeScreen.FadeOut();
        ShowParticles();
    }

    /// <summary>The camera draws back from his face, and lets go of it for the last picture.</summary>
    private void Turn()
    {
        Pose();
        // The end of this path has to raise the event for step 8: OnFrame has no condition for
        // leaving step 7.
        Eye.FollowPath("CPath6", TurnTime, EaseType.InOutQuad, fromHere: false).Then(Eye.Get<ActionPlayer>()!.OnComplete);
        Eye.Count(0, 1, TurnTime, Aim, EaseType.InOutQuad);
        Overlay.fadeScreen.FadeIn();

        // Squaring keeps his face in view longer: at a share of .5 the weight is .25, and at 1 the
        // angle is LastAngle, the same one that SkipAction sets.
        void Aim(float share) => Eye.Rotation = Quaternion.Slerp(
            Angles.Looking(Player.Position + Vector3.UnitY * HeadHeight - Eye.Position), Angles.ToRotation(0, LastAngle, 0), share * share);
    }

    private void Pose()
    {
        Set.playerObject.PlayAnimation(AnimationId.C_Select);
        Set.Single();
        Lights.LightUp(rarityCnt);
    }

    private void ShowParticles()
    {
        // In the order in which MakeParticles returns them: rarity 2 shows none, 4 the second and
        // third, 7 the first and third.
        bool[] shown = [rarityCnt >= 6, rarityCnt is >= 3 and <= 5, rarityCnt >= 3];
        foreach (var (particles, isShown) in Lights.MakeParticles(rarityCnt).Zip(shown)) particles.ActiveSelf = isShown;
    }

    private void ShowCard(string path)
    {
        Slide(Overlay.playerInfoView, path, SlideTime);
        Overlay.LightStars(SlideTime);
    }

    private void ShowMessage()
    {
        Slide(Overlay.messageView, "MPath1", SlideTime);
        // The wait includes the slide: .5 of the 1.5 seconds go into it, and the message rests for
        // one before a touch counts.
        wait = MessageTime;
    }

    private void Finish()
    {
        (enableSkip, touchTime) = (false, 0);
        Overlay.WaitForTouch();
    }

    /// <summary>Lights and stars that are on their way go on.</summary>
    private void StopTweens()
    {
        SceneObject[] moved = [Player, Eye, Set.ballObject, Overlay.playerInfoView, Overlay.messageView, Overlay.fadeScreen.Object];
        foreach (var piece in moved) piece.StopTweens();
    }
}
