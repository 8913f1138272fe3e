using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Who plays which part, and where he begins.</summary>
public abstract partial class CutScene
{
    private readonly Player?[] actors = new Player?[Enum.GetValues<Role>().Length];
    private readonly Dictionary<Player, Role> placed = [];

    /// <summary>Everybody stands on his marker.</summary>
    public event Action? Placed;

    /// <summary>The men have left the pitch. They outlive the scene: what was hung on them must go now.</summary>
    public event Action? Cleared;

    public bool IsPlaced { get; private set; }

    /// <summary>Those who are on the pitch, each once.</summary>
    public IEnumerable<(Role Role, Player Man)> Cast => placed.Select(part => (part.Value, part.Key));

    public Player? initiator => this[Role.Initiator];
    public Player? initiatorOpponent => this[Role.InitiatorOpponent];
    public Player? lastPasser => this[Role.LastPasser];
    public Player? lastPasserOpponent => this[Role.LastPasserOpponent];
    public Player? shooter => this[Role.Shooter];
    public Player? shooterOpponent => this[Role.ShooterOpponent];
    public Player? theKeeper => this[Role.Keeper];

    /// <summary>Who takes the penalty that the chance ends in.</summary>
    public Player? shooter_PK => theResult?.shooter_PK;

    public Player? this[Role role]
    {
        get => actors[(int)role];
        set => actors[(int)role] = value;
    }

    /// <summary>The first of a side who plays in a position and is not taken, else the first who is not taken at all.</summary>
    protected static Player? Select(Team side, Team.Roles position, ICollection<Player?> taken) =>
        side.roleIndex[(int)position].Select(slot => side.fieldPlayers[slot]).Concat(side.fieldPlayers)
            .FirstOrDefault(man => !taken.Contains(man));

    /// <summary>Null for a part that the scene does not show.</summary>
    protected SceneObject? MarkerOf(Role role) => Find(MarkersName)?.Child(role.ToString());

    /// <summary>Puts the ball and everybody who has a marker on it.</summary>
    /// <param name="_rot">They also look the way it does.</param>
    protected void Positioning(bool _rot)
    {
        if (theBall is not null && Find(MarkersName)?.Child(BallMarkerName) is { } spot) Put(theBall, spot, _rot);
        foreach (var role in Enum.GetValues<Role>())
        {
            if (this[role] is not { } man || MarkerOf(role) is not { } marker) continue;
            if (isDebug) TestCast.GiveBody(man);
            man.ShowOrHide(true);
            man.Object.ChangeLayerTo(World.Layers.NameOf(role.Layer()));
            Put(man.Object, marker, _rot);
            if (!placed.ContainsKey(man)) PlaneShadow.setCaster(man.Object);
            placed[man] = role;
        }
    }

    /// <summary>Lets two who are on the pitch begin on each other's markers.</summary>
    internal void Exchange(Role first, Role second)
    {
        if (this[first] is { } one && this[second] is { } other && placed.ContainsKey(one) && placed.ContainsKey(other))
            (one.Object.Position, other.Object.Position) = (other.Object.Position, one.Object.Position);
    }

    private static void Put(SceneObject actor, SceneObject marker, bool isTurned) =>
        (actor.Position, actor.Rotation) = (marker.Position, isTurned ? marker.Rotation : Quaternion.Identity);

    private void CastMainRoles(FinishPattern c)
    {
        Player?[] six = Script.FreeKick is null
            ? [c.initiator, c.initiatorOpponent, c.lastPasser, c.lastPasserOpponent, c.shooter, c.shooterOpponent]
            :
            [
                c.initiatorInFoulScene, c.initiatorOpponentInFoulScene, c.lastPasserInFoulScene, c.lastPasserOpponentInFoulScene,
                c.shooterInFoulScene, c.shooterOpponentInFoulScene,
            ];
        six.CopyTo(actors, 0);
        // The chance names the penalty's taker; the attack before the foul had another man in front.
        if (c.LevelOfSuccess == FinishPattern.Result.Fauled) this[Role.Shooter] = c.previousShooter;
        this[Role.Keeper] = c.TheGoalKeeper;
    }
}
