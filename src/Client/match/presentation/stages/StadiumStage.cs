using Zel.Engine;
using static Zel.Match.CutScene.Commentary;

namespace Zel.Match;

/// <summary>A match evening to look at and to measure by: one long attack in a full stadium, played as every scene of a match is.</summary>
internal static class StadiumStage
{
    private const string Level = "Stadium";

    [Level(Level, IsStage = true)]
    private static IEnumerable<SceneObject> Create()
    {
        var script = SceneScripts.Get("LtoC_Cross") with
        {
            Scene = Level,
            Lines =
            [
                new(Initiate, "FARSIDE_VOLLEY_1"), new(Intercept, "FARSIDE_VOLLEY_2"), new(Receive1stPass, "FARSIDE_VOLLEY_3"),
                new(LastPassCut, "SHORTPASS_2"), new(LastPass, "CROSS_9"), new(Shot, "CROSS_6"),
            ],
            Endings = [FinishPattern.Result.Goaled],
        };
        return [SceneLevel.Create(script, SceneSet.Create(Level))];
    }
}
