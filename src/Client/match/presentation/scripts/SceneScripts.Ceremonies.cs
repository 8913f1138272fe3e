/*
 * Builds the rows for the goal, the three results and the trophy, which have neither further men
 * nor commentary lines. Each replaces the default parts and, through Create, the default
 * ScriptedScene with a component of its own.
 */
using static Zel.Match.Role;
using Pattern = Zel.Match.Formation.FinishPattern;

namespace Zel.Match;

/// <summary>The scenes without a ball. Each has a script of its own, and its parts only name markers.</summary>
public static partial class SceneScripts
{
    private static SceneScript[] Ceremonies() =>
    [
        new(SceneNames.Goal)
        {
            // The LtoC_Cross attack has the same two patterns, so a pattern alone doesn't pick a
            // scene; Kind tells them apart.
            Kind = SceneKind.Goal,
            Patterns = [Pattern.LtoC_Cross, Pattern.RtoC_Cross],
            MainRoles = [Shooter, Keeper, AttackerA, AttackerB, AttackerC, DefenderA, DefenderB, DefenderC],
            Endings = oneEnding,
            Create = () => new GoalScene(),
        },
        Ceremony(SceneNames.Win, SceneKind.Result, () => new Result_Win()),
        Ceremony(SceneNames.Draw, SceneKind.Result, () => new Result_Draw()),
        Ceremony(SceneNames.Loss, SceneKind.Result, () => new Result_Loss()),
        Ceremony(SceneNames.Trophy, SceneKind.Trophy, () => new LeaguePromotion()) with { Variants = ["title"] },
    ];

    /// <summary>
    /// Patterns stays empty here, so such a scene is found by its name or Kind.
    /// </summary>
    private static SceneScript Ceremony(string scene, SceneKind kind, Func<CutScene> create) =>
        new(scene) { Kind = kind, MainRoles = [Keeper, .. CeremonyScene.FieldRoles], Endings = oneEnding, Create = create };
}
