using System.Globalization;

namespace Zel.Match;

/// <summary>Named values about the chances of league and friend matches, one line a row, for those who study them.</summary>
public sealed class MatchLog
{
    private const string Empty = "empty";

    private readonly List<string> masterHeader = [];
    private readonly List<Dictionary<string, string>> matchLogData = [];

    /// <summary>The columns that every file has.</summary>
    public enum ColumnHeader
    {
        AutoMatchNums,
        Date,
        TransactionID,
        CallMethod,
        FNP_NAME,
        SceneNo,
        SceneName,
        Role,
        AttackTeamName,
        AttackerName,
        AttackerEnergy,
        DefenseTeamName,
        DefenserName,
        DefenserEnergy,
        SkillID,
        SkillRandomRatio,
        SkillRatio,
        EmitBaseSkill,
        ForceEmit,
        SkillRatioMultiplier,
    }

    public static MatchLog Instance { get; } = new();

    /// <summary>Null for kinds of matches that are not logged.</summary>
    public static string? GetFileName(TheGame.MatchType kind) => kind switch
    {
        TheGame.MatchType.OfficialLeague => "LeagueMatch_MATCH_VK_LOG",
        TheGame.MatchType.FriendlyMatch => "FriendlyMatch_MATCH_VK_LOG",
        _ => null,
    };

    public string GetMasterHeader() => string.Join(',', masterHeader);

    /// <param name="newLine">Begins a row; otherwise the values belong to the last one.</param>
    /// <param name="values">Names, each with its value behind it.</param>
    public void AddData(bool newLine, params object?[] values)
    {
        if (values.Length % 2 != 0) throw new ArgumentException("Incorrect matchlog data length ");
        if (newLine || matchLogData.Count == 0) matchLogData.Add([]);
        foreach (var pair in values.Chunk(2)) matchLogData[^1][ToText(pair[0])] = ToText(pair[1]);
    }

    /// <summary>Writes the rows of a match and forgets them.</summary>
    public void WriteMatchLog(TheGame.MatchType kind, string transactionId, DateTime now)
    {
        if (GetFileName(kind) is not { } file) return;
        if (!TextOut.FileExist(file)) masterHeader.Clear();
        var columns = Enum.GetNames<ColumnHeader>().Concat(matchLogData.SelectMany(row => row.Keys));
        masterHeader.AddRange(columns.Except(masterHeader).ToArray());
        var played = GetAutoMatchNums(kind == TheGame.MatchType.OfficialLeague ? "League" : "Friend");
        foreach (var row in matchLogData)
        {
            row.TryAdd(nameof(ColumnHeader.AutoMatchNums), played);
            row.TryAdd(nameof(ColumnHeader.Date), now.ToString("yyyy/MM/dd HH:mm:ss", CultureInfo.InvariantCulture));
            row.TryAdd(nameof(ColumnHeader.TransactionID), transactionId);
            TextOut.write(string.Join(',', masterHeader.Select(column => row.GetValueOrDefault(column, Empty))), file);
        }
        matchLogData.Clear();
    }

    /// <summary>How many of the matches that were asked for in a row are played.</summary>
    private static string GetAutoMatchNums(string kind)
    {
        var most = Preferences.Current.GetInt($"Auto{kind}MatchNumsMax");
        return $"{most - Preferences.Current.GetInt($"Auto{kind}MatchNums")}/{most}";
    }

    private static string ToText(object? value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";
}
