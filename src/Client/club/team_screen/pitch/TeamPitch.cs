using System.Collections;
using System.Numerics;
using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>Stands the side on show on the pitch and the bench, each man with his token. Its object is where the keeper stands.</summary>
public sealed class TeamPitch(TeamManager screen) : TeamPiece(screen)
{
    public const float movingTime = 1.5f, MenZ = 700;

    private const float UsualAdjuster = 18;

    /// <summary>So much of the way to the own goal lies between where a man walks on and his place.</summary>
    private const float WalkOn = .3f;
    private static readonly Vector2 benchAdjuster = new(19, 18.6f);

    private readonly List<PitchToken> tokens = [];

    public IReadOnlyList<PitchToken> Tokens => tokens;

    /// <summary>Holds the tokens.</summary>
    public SceneObject Men { get; } = new("Men");

    /// <summary>Where the feet of a starter or substitute belong.</summary>
    public Vector3 PlaceOf(Player player)
    {
        var slot = player.positionID;
        var spot = slot >= Team.SUB_PLAYER_INDEX ? Formation.subsPossition[slot - Team.SUB_PLAYER_INDEX] * benchAdjuster
            : player is GoalKeeper ? Vector2.Zero
            : Formation.GetFormationVector(player.hisTeam!.SelectedFormationID, slot) * new Vector2(Adjuster('X'), Adjuster('Y'));
        return new(Object.Position.X - spot.X, Object.Position.Y + spot.Y, MenZ);
    }

    /// <summary>Hides one side and lets the other walk on.</summary>
    public void ShowTeam()
    {
        Clear();
        foreach (var player in teamManager.nowShowing.Members)
        {
            Enter(player);
            player.Object.Position = Vector3.Lerp(PlaceOf(player), PlaceOf(teamManager.nowShowing.goalKeeper), WalkOn);
        }
        MoveToThePosition();
    }

    /// <summary>Lets the starters walk to their places. Nobody can be picked up until they are there.</summary>
    public void MoveToThePosition()
    {
        StopRoutines();
        Run(WaitForArrival());
        foreach (var token in tokens)
        {
            token.Place = PlaceOf(token.Player);
            if (token.Player.positionID >= Team.SUB_PLAYER_INDEX) token.Player.Object.Position = token.Place;
            else token.Player.Object.MoveTo(token.Place, movingTime, EaseType.InOutQuad);
            token.Follow();
        }
    }

    /// <summary>Puts a man where his slot is now, at once. A reserve leaves the pitch.</summary>
    public void PutInPlace(Player player)
    {
        var token = tokens.Find(token => token.Player == player);
        if (player.positionID >= Team.RESERVER_INDEX)
        {
            if (token != null) Leave(token);
            player.Undress();
            return;
        }
        token ??= Enter(player);
        player.Object.StopTweens(TweenKind.Move);
        player.Object.Position = token.Place = PlaceOf(player);
        token.Follow();
        player.NotSelected();
    }

    /// <summary>The pitch has moved with the window's edge.</summary>
    public void Follow()
    {
        foreach (var token in tokens) PutInPlace(token.Player);
        PlayerDragAndDrop.isMoving = false;
    }

    /// <summary>Stops and hides whoever is on show.</summary>
    public void Clear()
    {
        foreach (var token in tokens.ToArray()) Leave(token);
        PlayerDragAndDrop.isMoving = false;
    }

    protected override void Begin() => ShowTeam();

    protected override void Show()
    {
        foreach (var token in tokens) token.Show();
        CaptainBandControl.HandOut(teamManager.playerTeam, teamManager.game);
        if (teamManager.opposingTeam is { } opponent) CaptainBandControl.HandOut(opponent, teamManager.game);
    }

    private static IEnumerator WaitForArrival()
    {
        PlayerDragAndDrop.isMoving = true;
        yield return Wait.Seconds(movingTime);
        PlayerDragAndDrop.isMoving = false;
    }

    private PitchToken Enter(Player player)
    {
        if (player.hisTeam == teamManager.playerTeam) player.Dress(teamManager.Kits);
        player.ShowOrHide(true);
        player.StartRunningAnimation();
        // Men who run in step would look like one machine.
        foreach (var state in player.GetAnimations().SelectMany(animation => animation.Animator.States).Where(state => state.IsPlaying))
            state.NormalisedTime = player.positionID * .37f % 1;
        var token = World.Add(PitchTokenLayout.Create(teamManager, player), Men).Get<PitchToken>()!;
        tokens.Add(token);
        return token;
    }

    private void Leave(PitchToken token)
    {
        tokens.Remove(token);
        token.Player.StopScaling();
        token.Player.Object.StopTweens();
        token.Player.ShowOrHide(false);
        token.Object.Destroy();
    }

    private static float Adjuster(char axis) =>
        GameConstantDataManager.GetConstantData("TEAM_POSITION_ADJUSTER_" + axis)?.floatValue ?? UsualAdjuster;
}
