using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Match;

/// <summary>Which level shows what.</summary>
public static class SceneNames
{
    public const string Counter = "CtoC_Counter", PenaltyKick = "PenaltyKick", Goal = "Goal", Trophy = "LeaguePromotion";
    public const string LongFreeKick = "L_FreeKick", ShortFreeKick = "ShortRange_FreeKick";
    public const string Win = "Result_Win", Draw = "Result_Draw", Loss = "Result_Loss";

    /// <summary>The scene with which a chance begins; both wings of a pattern share one.</summary>
    public static string Of(Formation.FinishPattern pattern) =>
        SceneScripts.All.FirstOrDefault(script => script.Kind == SceneKind.Attack && script.Patterns.Contains(pattern))?.Scene ?? Counter;

    /// <summary>Null for a match that has no result.</summary>
    public static string? Of(GameResult.Result result) => result switch
    {
        GameResult.Result.WIN => Win,
        GameResult.Result.Draw => Draw,
        GameResult.Result.Loss => Loss,
        _ => null,
    };

    /// <summary>Where a match, or the ceremony for a title, leads back to.</summary>
    public static GameScene CompetitionOf(Kind kind, bool isVictory) => kind switch
    {
        Kind.RealtimeMatch => GameScene.RealtimeMatch,
        Kind.NightRepresentationGame => GameScene.NightRepresentationGame,
        _ when isVictory => GameScene.RepresentationGame,
        Kind.RepresentationGame => GameScene.RepresentationGame,
        Kind.TrainingMatch => GameScene.Training,
        Kind.FriendlyMatch => GameScene.FriendMatchList,
        Kind.LegendMission => GameScene.Legend,
        _ => GameScene.League,
    };
}
