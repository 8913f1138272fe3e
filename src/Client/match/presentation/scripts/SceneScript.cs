using static Zel.Match.FinishPattern;

namespace Zel.Match;

public enum SceneKind
{
    /// <summary>The scene with which a chance begins.</summary>
    Attack,
    SetPiece,
    Goal,
    Result,
    Trophy,
}

/// <summary>What a scene adds to the chance that it shows: the further men, and the commentary.</summary>
public sealed record SceneScript(string Scene)
{
    /// <summary>A further man: the one whom the chance names, else the first who is free in a position, else any who is.</summary>
    /// <param name="Position">None for a part that only the chance can fill.</param>
    public sealed record Extra(Role Role, Team.Roles? Position)
    {
        public Func<FinishPattern, Player?>? Named { get; init; }

        /// <summary>The position on the other wing.</summary>
        public Team.Roles? Mirrored { get; init; }
    }

    /// <summary>The further men of one side, in the order in which they are chosen.</summary>
    /// <param name="Taken">Whom they can't be.</param>
    public sealed record Casting(Role[] Taken, params Extra[] Extras);

    /// <param name="Key">Without the beginning that all lines have.</param>
    /// <param name="When">Lets it replace an earlier line of its slot only sometimes.</param>
    public sealed record Line(CutScene.Commentary Slot, string Key, Predicate<CutScene>? When = null);

    public SceneKind Kind { get; init; }

    /// <summary>The chances that show it: the one that plays as written, then the mirrored one.</summary>
    public Formation.FinishPattern[] Patterns { get; init; } = [];

    public Casting Defenders { get; init; } = new([]);
    public Casting Attackers { get; init; } = new([]);
    public Line[] Lines { get; init; } = [];

    /// <summary>The stage whose value the counter begins with; 0 without one.</summary>
    public AttackingProcess? Counter { get; init; }

    /// <summary>The free kick that follows a foul scene.</summary>
    public string? FreeKick { get; init; }

    /// <summary>What matches bring about here.</summary>
    public Result[] Endings { get; init; } = [Result.Goaled, Result.ShotSaved, Result.ShotFailed];

    /// <summary>Its other ways to go, in the words of a <see cref="Take"/>.</summary>
    public string[] Variants { get; init; } = [];

    /// <summary>The parts that come with the chance.</summary>
    public Role[] MainRoles { get; init; } =
    [
        Role.Initiator, Role.InitiatorOpponent, Role.LastPasser, Role.LastPasserOpponent, Role.Shooter, Role.ShooterOpponent, Role.Keeper,
    ];

    /// <summary>What is done before and after the men are placed.</summary>
    public Action<CutScene>? Opening { get; init; }
    public Action<CutScene>? Closing { get; init; }

    /// <summary>Makes the component that runs it.</summary>
    public Func<CutScene> Create { get; init; } = () => new ScriptedScene();

    /// <summary>All the parts that it can fill.</summary>
    public IEnumerable<Role> Roles => MainRoles.Concat(Defenders.Extras.Concat(Attackers.Extras).Select(extra => extra.Role));

    public IEnumerable<CutScene.Commentary> Slots => Lines.Select(line => line.Slot).Distinct();
}
