namespace Zel;

public class NgWordDataManager() : ManagerBase<NgWordDataManager, NgWordData>("ng_words", null)
{
    /// <summary>Whether a player's text is free of forbidden words, in any letter case.</summary>
    public static bool IsValid(string text) =>
        !AllData.Any(ng => ng.word.Length > 0 && text.Contains(ng.word, StringComparison.OrdinalIgnoreCase));
}
