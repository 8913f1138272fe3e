using System.Globalization;

namespace Zel;

/// <summary>When a game's points were scored, as it is told to the server: "ShootingStart,7.40:GD,12.05:EX,End".</summary>
public sealed class MinigameLog(MINIGAME_TYPE game)
{
    private const string End = "End";

    /// <summary>The count-down, the least time between two balls, and by how much a clock may have been held up.</summary>
    private const decimal Beginning = 4, Pause = .4m, Grace = 10;

    /// <summary>The seconds that a shot takes. The best of 9,000 games by a player who never hesitates needed 1.5 on average.</summary>
    private const decimal Shot = 1.4m;

    /// <summary>
    /// The speeds between which these hold. A slower ball is kicked up less high, and is back sooner; a faster one comes sooner to be shot.
    /// </summary>
    private const decimal Slow = 200, Fast = 300;

    private readonly List<(decimal Seconds, Mark Mark)> entries = [];

    public enum Mark
    {
        /// <summary>A kick in lifting.</summary>
        SP,

        /// <summary>A good shot.</summary>
        GD,

        /// <summary>An excellent shot.</summary>
        EX,
    }

    public int Score { get; private set; }

    private string Start => game == MINIGAME_TYPE.LIFTING ? "LiftingStart" : "ShootingStart";

    private Mark[] Marks => game == MINIGAME_TYPE.LIFTING ? [Mark.SP] : [Mark.GD, Mark.EX];

    /// <summary>Null for a text that is no log of this game.</summary>
    public static MinigameLog? Read(MINIGAME_TYPE game, string text)
    {
        var log = new MinigameLog(game);
        if (text.Split(',') is not [var start, .. var middle, End] || start != log.Start) return null;
        foreach (var entry in middle)
        {
            if (entry.Split(':') is not [var time, var name]
                || !decimal.TryParse(time, NumberStyles.AllowDecimalPoint, CultureInfo.InvariantCulture, out var seconds)
                || log.Marks.Where(mark => mark.ToString() == name).ToArray() is not [var known])
                return null;
            log.Add(seconds, known);
        }
        return log;
    }

    public void Add(decimal seconds, Mark mark)
    {
        entries.Add((seconds, mark));
        Score += mark switch { Mark.EX => MinigameTerms.ExcellentPoint, Mark.GD => MinigameTerms.GoodPoint, _ => 1 };
    }

    public int Count(Mark mark) => entries.Count(entry => entry.Mark == mark);

    /// <summary>Whether a game can have gone like this.</summary>
    public bool IsPossible(IndividualTrainingData row)
    {
        var pause = game == MINIGAME_TYPE.LIFTING ? Pause * Math.Min(row.speed / Slow, 1) : Pause;
        var shot = Pause + (Shot - Pause) * Fast / Math.Max(row.speed, Fast);
        return entries.All(entry => entry.Seconds > Beginning)
            && entries.Zip(entries.Skip(1)).All(pair => pair.Second.Seconds - pair.First.Seconds >= pause)
            && (game == MINIGAME_TYPE.LIFTING
                ? entries.Count <= MinigameTerms.ClearPoint
                : entries.Count * shot <= row.timelimit && entries.All(entry => entry.Seconds <= row.timelimit + Grace));
    }

    public override string ToString() => string.Join(
        ',', [Start, .. entries.Select(entry => string.Create(CultureInfo.InvariantCulture, $"{entry.Seconds:0.00}:{entry.Mark}")), End]);
}
