namespace Zel;

/// <summary>Makes up names for a club from its home town and the words that clubs are named with.</summary>
internal sealed class ClubNameProposer
{
    private ClubNameData.TYPE old_Type = ClubNameData.TYPE.HEAD;

    /// <summary>Nothing when there are no words.</summary>
    public string? Propose(HometownData town, Random random)
    {
        var type = (ClubNameData.TYPE)random.Next(3);
        if (type == ClubNameData.TYPE.BOTH) type = old_Type == ClubNameData.TYPE.HEAD ? ClubNameData.TYPE.BACK : ClubNameData.TYPE.HEAD;
        old_Type = type;
        var words = ClubNameDataManager.GetData(type);
        if (words.Length == 0) return null;
        var word = words[random.Next(words.Length)].name;
        return type == ClubNameData.TYPE.HEAD ? town.name + word : word + town.name;
    }
}
