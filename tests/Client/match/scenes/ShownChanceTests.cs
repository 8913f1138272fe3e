/*
 * Plays 2500 simulated matches and watches every chance that shows something new to this run,
 * gathering the faults the watcher reports. Novelties turns a chance into keys, and the set of
 * seen keys decides whether the chance gets a full watch or is skipped. In the end the watched
 * chances must have covered all finish patterns but the penalty kick, with no fault among them.
 */
using Zel.Match;

namespace Zel.Tests;

public class ShownChanceTests(Xunit.Abstractions.ITestOutputHelper output)
{
    private const int Matches = 2500;

    [Fact]
    public void Every_kind_of_chance_ends_leads_on_and_tells_the_truth()
    {
        using var match = new ShownMatch();
        var (seen, patterns, faults) = (new HashSet<object>(), new HashSet<Formation.FinishPattern>(), new SortedSet<string>());
        float[] frames = [1f / 30, 1f / 60, 1f / 30, 1f / 144, 1f / 30];
        var shown = 0;
        // Two halves make a match: an even number kicks off a new one, the odd one after it plays
        // on with the same men.
        for (var half = 0; half < 2 * Matches; half++)
        {
            if (half % 2 == 0) match.KickOff();
            foreach (var chance in match.PlayHalf(is2ndHalf: half % 2 == 1))
            {
                // Count runs through all keys and so records each of them; a test that stopped at
                // the first new key would leave the others unseen and cause needless watching
                // later.
                if (Novelties(chance, match.Game.is2ndHalf).Count(seen.Add) == 0) continue;
                patterns.Add(chance.FinishPatternID);
                match.Frame = frames[shown++ % frames.Length];
                faults.UnionWith(new ChanceWatcher(match, chance).Watch());
            }
        }
        output.WriteLine($"{shown} chances");
        Assert.Equal([Formation.FinishPattern.PenaltyKick], Enum.GetValues<Formation.FinishPattern>().Except(patterns));
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    /// <summary>A chance is worth watching while one of these is new.</summary>
    private static IEnumerable<object> Novelties(FinishPattern c, bool is2ndHalf)
    {
        var scene = SceneNames.Of(c.FinishPatternID);
        var variant = (c.whichTypeOfShot == FinishPattern.ShotType.DirectShot, c.isIntercepted, c.isCutInShot, c.secondKickersShot);
        yield return (c.FinishPatternID, c.LevelOfSuccess, c.result_PK, variant);
        yield return (c.FinishPatternID, is2ndHalf, c.IsUserAttacking);
        yield return (scene, c.isKeeperFk);
        yield return (scene, c.anotherSideStriker == c.shooter, c.anotherSideStriker == c.lastPasser, c.anotherSideStriker == c.initiator);
        foreach (var (field, skill) in ChanceWatcher.SkillsOf(c))
        {
            yield return (scene, field);
            // In one of its categories it is another one's to name, and may find nobody who does.
            if (SkillTypeDataManager.AllData.Any(row => row.logic_skill_id == (int)skill && row.is_disp_name == 0))
                yield return (scene, field, skill);
            yield return skill;
        }
    }
}
