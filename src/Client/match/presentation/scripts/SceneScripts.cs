/*
 * Joins the rows of the four groups into one list and finds them by scene name. It also holds what
 * the groups build with: shared castings, the helpers that describe a further man or number the
 * lines, and the conditions that are asked of a running scene. The rows are made once and shared,
 * so a variation is a copy made by "with".
 */
using static Zel.Match.CutScene;
using static Zel.Match.Role;
using static Zel.Match.SceneScript;
using static Zel.Match.Team.Roles;
using Result = Zel.Match.FinishPattern.Result;

namespace Zel.Match;

/// <summary>The scripts of all scenes, one row each.</summary>
public static partial class SceneScripts
{
    private static readonly Role[] opponents = [InitiatorOpponent, LastPasserOpponent, ShooterOpponent];
    private static readonly Role[] three = [Initiator, LastPasser, Shooter], two = [LastPasser, Shooter];

    private static readonly Result[] neverStopped = [Result.Goaled, Result.ShotSaved], oneEnding = [Result.Goaled];

    // Castings that several scenes share.
    private static readonly SceneScript.Casting flankDefence =
        new(opponents, By(DefenderA, LeftDF), By(DefenderB, LastLine), By(DefenderC, DeffensiveMF));
    private static readonly SceneScript.Casting centreDefence =
        new(opponents, By(DefenderA, DeffensiveMF), By(DefenderB, LastLine), By(DefenderC, LastLine));
    /// <summary>
    /// Men are chosen in this order, so DefenderB has the first pick of the LastLine and DefenderA
    /// the next.
    /// </summary>
    private static readonly SceneScript.Casting dribbleDefence =
        new(opponents, By(DefenderB, LastLine), By(DefenderA, LastLine), By(DefenderC, DeffensiveMF));
    private static readonly SceneScript.Casting anyDefence = new(opponents, Any(DefenderA), Any(DefenderB), Any(DefenderC));
    private static readonly SceneScript.Casting wideAttack =
        new(three, By(AttackerA, RightSide), By(AttackerB, LeftSide), By(AttackerC, CenterMF));
    private static readonly SceneScript.Casting forwards = new(two, By(AttackerA, FW), By(AttackerB, FW), By(AttackerC, LeftSide));
    private static readonly SceneScript.Casting dribbleAttack = new(two, By(AttackerA, FW), By(AttackerC, LeftSide));

    /// <summary>
    /// Static initializers run from top to bottom: the role lists, endings and castings must stay
    /// above this, or the rows would get null for them. CS_CtoC_CutInDribble must stay below, since
    /// Get searches this list.
    /// </summary>
    public static IReadOnlyList<SceneScript> All { get; } = [.. CentreAttacks(), .. WingAttacks(), .. SetPieces(), .. Ceremonies()];

    public static IEnumerable<string> Names => All.Select(script => script.Scene);

    /// <summary>A dribble through the middle with the cast of one from the wing. No chance leads to it.</summary>
    public static SceneScript CS_CtoC_CutInDribble { get; } =
        Get("CtoC_Dribble") with { Patterns = [], Defenders = dribbleDefence, Attackers = dribbleAttack };

    /// <summary>
    /// Ignores case and takes the first match; an unknown name throws instead of giving null.
    /// </summary>
    public static SceneScript Get(string scene) =>
        All.FirstOrDefault(script => script.Scene.Equals(scene, StringComparison.OrdinalIgnoreCase))
        ?? throw new KeyNotFoundException($"There is no scene \"{scene}\".");

    private static Extra By(Role role, Team.Roles position) => new(role, position);

    private static Extra Any(Role role) => new(role, Team.Roles.All);

    /// <summary>
    /// With no position to fall back on, the part stays empty when the chance names nobody.
    /// </summary>
    private static Extra Named(Role role, Func<FinishPattern, Player?> man) => new(role, null) { Named = man };

    /// <summary>The lines of a family, numbered from 1, each in its slot.</summary>
    private static Line[] Numbered(string family, params Commentary[] slots) =>
        [.. slots.Select((slot, i) => new Line(slot, $"{family}_{i + 1}"))];

    private static bool IsMirrored(CutScene scene) => scene.reverseFlag;

    private static bool IsDirect(CutScene scene) => scene.shotType == FinishPattern.ShotType.DirectShot;
}
