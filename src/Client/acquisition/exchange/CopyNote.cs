namespace Zel.Acquisition;

/// <summary>What is said before a club pays for a footballer whom it has already.</summary>
internal static class CopyNote
{
    /// <summary>Adds it to a question, unless he would be new.</summary>
    /// <param name="inCenter">The men in the footballer centre.</param>
    public static string AddTo(string question, int personId, IEnumerable<OwnedFootballerData> inCenter)
    {
        var own = GameStateManager.SearchOwnedFootballerData(OwnedFootballerType.Pc, personId)
            ?? inCenter.FirstOrDefault(man => man.footballer_id == personId);
        if (own == null) return question;
        return question + "\n" + TextDataManager.Format(
            own.level < own.levelMax ? "C_EXCHANGE_MESSAGE_OWNED" : "C_EXCHANGE_MESSAGE_OWNED_AT_TOP", own.GetName());
    }
}
