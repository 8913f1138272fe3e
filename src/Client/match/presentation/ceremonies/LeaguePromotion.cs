using System.Collections;
using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;
using static Zel.PlayerAvatar.AnimationId;

namespace Zel.Match;

/// <summary>
/// The user's side receives the trophy for a promotion or a title. The lens closes in on it until the jingle's great beat, then the
/// bearer lifts it, and the view opens on all eleven.
/// </summary>
public sealed class LeaguePromotion : CeremonyScene
{
    public const string SE_SYOUKAKU = "11_syoukaku";

    // Degrees of the lens, and degrees a second.
    private const float Widest = 60, Closest = 10, OnBearer = 15, OnAll = 30, ZoomIn = 10, ZoomOut = 5, Spin = 10;
    private const float LiftTime = 1.5f, ConfettiDelay = 1.5f, LastLook = 4;

    /// <summary>How each stands, in degrees, and how he cheers. The bearer's cheer is that of his trophy.</summary>
    private static readonly (Role Role, float Heading, AnimationId Cheer)[] poses =
    [
        (Role.Keeper, 0, C_TrophyOnehand), (Role.Initiator, 20, C_TrophyJumpB), (Role.InitiatorOpponent, 40, C_TrophyJumpA),
        (Role.LastPasser, 345, C_TrophyHurrayB), (Role.LastPasserOpponent, 20, C_TrophyOnehand), (Role.Shooter, 0, C_TrophyJumpB),
        (Role.AttackerA, 340, C_TrophyJumpA), (Role.AttackerB, 10, C_TrophyHurrayA), (Role.AttackerC, 0, C_TrophyJumpB),
        (Role.DefenderA, 15, C_TrophyOnehand),
    ];

    private Trophy trophy = null!;
    private double lastLookEnds;

    public bool isLeagueMatch => !(Take?.IsVictory ?? GameResult.isVictory);

    public SceneObject textCongratulations { get; } = TrophyLayout.Congratulations();

    internal override IEnumerable<SceneObject> CreateSet() => [.. SceneSet.CreateStill(Script.Scene), textCongratulations];

    private Camera Lens => SceneCamera.Get<Camera>()!;

    private (Colour First, Colour Second) Colours => KitColours.Of(KitOf(playerTeam).shirt_color_id);

    /// <summary>Gives the last look at all eleven its full time from now on.</summary>
    public void SetLevel4() => lastLookEnds = World.Time + LastLook;

    /// <summary>Ends the ceremony, however far it has come.</summary>
    public void SetLevel5() => Leave();

    protected override void Begin()
    {
        Sound.StopBgm();
        Sound.PlayJingle(SE_SYOUKAKU);
        SelectMembers();
        FindBearer();
        Positioning(true);
        trophy = World.Add(TrophyLayout.OnPlinth(isLeagueMatch, Colours.First), Object).GetInChildren<Trophy>()!;
        Run(Ceremony());
    }

    private static void PlayAnimation(Player? man, AnimationId clip, float from = 0)
    {
        if (man?.Get<AvatarController>() is not { } figure) return;
        figure.PlayAnimation(clip);
        figure.GetAnimationState(clip)?.NormalisedTime = from;
    }

    /// <summary>In a side that lacks him, another man lifts the trophy.</summary>
    private void FindBearer()
    {
        if (shooterOpponent is not null) return;
        var other = poses.Last(pose => this[pose.Role] is not null).Role;
        (this[Role.ShooterOpponent], this[other]) = (this[other], null);
    }

    private IEnumerator Ceremony()
    {
        SetLevel1();
        yield return Zoom(Closest, ZoomIn);
        SetLevel2();
        var opening = Zoom(OnAll, ZoomOut);
        yield return Wait.Seconds(LiftTime);
        SetLevel3();
        yield return opening;
        progress = Progress.Level4;
        SetLevel4();
        yield return Wait.Until(() => World.Time >= lastLookEnds);
        progress = Progress.Level5;
        SetLevel5();
    }

    private void SetLevel1()
    {
        foreach (var (i, (_, man)) in Cast.Index()) PlayAnimation(man, C_Select, OutOfStep(i));
        foreach (var (role, heading, _) in poses) this[role]?.Object.LocalAngles = new(0, heading, 0);
        (SceneCamera.Position, Lens.FieldOfView) = (TrophyLayout.FirstView, Widest);
        SceneCamera.LookAt(trophy.Middle);
        trophy.Object.RotateBy(new(0, Spin * (Widest - Closest) / ZoomIn, 0), (Widest - Closest) / ZoomIn);
    }

    private void SetLevel2()
    {
        progress = Progress.Level2;
        foreach (var (i, (role, _, cheer)) in poses.Index()) PlayAnimation(this[role], cheer, OutOfStep(i));
        PlayAnimation(shooterOpponent, isLeagueMatch ? C_TrophyB : C_TrophyA);
        trophy.HandTo(shooterOpponent!);
        Lens.FieldOfView = OnBearer;
        (SceneCamera.Position, SceneCamera.LocalAngles) = (new(1.5f, 1, 2), new(353, 225, 0));
    }

    private void SetLevel3()
    {
        progress = Progress.Level3;
        (SceneCamera.Position, SceneCamera.LocalAngles) = (new Vector3(2.3f, 1, 5), new(354, 199, 0));
        Sound.PlaySe(isBigStadium ? "38_goal_L" : "37_goal_S");
        textCongratulations.ActiveSelf = true;
        Run(StartParticle());
    }

    private IEnumerator StartParticle()
    {
        yield return Wait.Seconds(ConfettiDelay);
        World.Add(TrophyLayout.Confetti(isLeagueMatch ? [Colours.First, Colours.Second] : TrophyLayout.Gold), Object);
    }

    /// <returns>What waits for its end.</returns>
    private object Zoom(float to, float pace)
    {
        var zoom = Object.Count(Lens.FieldOfView, to, MathF.Abs(to - Lens.FieldOfView) / pace, angle => Lens.FieldOfView = angle);
        return Wait.Until(() => zoom.IsOver);
    }

    /// <summary>Where in his clip a man begins, so that no two move as one.</summary>
    private static float OutOfStep(int man) => man * .37f % 1;
}
