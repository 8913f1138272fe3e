namespace Zel;

/// <summary>
/// Changes of the club that screens make on this device, so that what they show stays right until the server is asked again.
/// Without a game they change nothing.
/// </summary>
public sealed partial class GameStateManager
{
    /// <summary>Gives club money, or takes it when it is negative; false when there is too little.</summary>
    public static bool UserDataAddGamePoint(long add) => IsExistInstance && Growth.AddGamePoint(add);

    /// <summary>True when the club is ready for its next level.</summary>
    public static bool UserDataAddSuppoerter(int add) => IsExistInstance && Growth.AddSupporters(add);

    /// <summary>True when the footballer is ready for his next level.</summary>
    public static bool OwnedFootballerDataAddExperience(long idnt, int add) =>
        OwnedFootballerDataAddExperience(idnt, add, Growth.FindCampaign());

    /// <param name="data">The campaign that multiplies the experience, if one runs.</param>
    public static bool OwnedFootballerDataAddExperience(long idnt, int add, CampaginSchedulesData? data) =>
        IsExistInstance && Growth.AddExperience(idnt, add, data);

    /// <summary>True when any footballer is ready for his next level.</summary>
    public static bool OwnedFootballerDataAddExperienceAll(int add)
    {
        if (!IsExistInstance) return false;
        var campaign = Growth.FindCampaign();
        return OwnedFootballerData.Value!.Keys.Count(id => Growth.AddExperience(id, add, campaign)) > 0;
    }

    /// <summary>Replaces the footballers, as after a match or a trade.</summary>
    public static void OwnedFootballerDataReSetup(Dictionary<long, OwnedFootballerData> footballerData)
    {
        if (TeamData.Value != null) OwnedFootballerData.UpdateData(footballerData);
    }

    /// <summary>The club's first footballer of a kind and a base record, null when it has none.</summary>
    public static OwnedFootballerData? SearchOwnedFootballerData(OwnedFootballerType _type, long playerId) =>
        OwnedFootballerData.Value?.Values.FirstOrDefault(
            footballer => footballer.footballer_type == _type && footballer.footballer_id == playerId);

    /// <summary>The club's footballer made from a barcode, null when it has none.</summary>
    public static OwnedFootballerData? OwnedFootballerDataSearchBarcode(string code) =>
        OwnedFootballerData.Value?.Values.FirstOrDefault(footballer => footballer.barcodeData?.code == code);

    /// <summary>How many of an item the club holds.</summary>
    public static int HaveItemStack(int itemId) => ItemStack.Value?.GetValueOrDefault(itemId)?.cnt ?? 0;

    public static void IncItemStack(int itemId, int count)
    {
        if (ItemStack.Value is not { } stacks) return;
        if (!stacks.TryGetValue(itemId, out var stack))
        {
            if (count > 0) stacks.Add(itemId, new(itemId, count));
        }
        else if ((stack.cnt += count) < 1) stacks.Remove(itemId);
    }

    public static void DecItemStack(int itemId, int count) => IncItemStack(itemId, -count);

    /// <summary>Sets a stack to the count that the server has told.</summary>
    public static void ModifyItemStack(int itemId, int count) => IncItemStack(itemId, count - HaveItemStack(itemId));

    /// <summary>Opens every training of a rank of which the club has one.</summary>
    public static void UpdateTrainingTeamState()
    {
        var states = TrainingTeamState.Value!;
        var ranks = states.Values.Where(state => state.status != Zel.TrainingTeamState.Status.Lock)
            .Select(state => TacticalTrainingDataManager.Get(state.tactical_training_id).rank_id).ToHashSet();
        foreach (var row in TacticalTrainingDataManager.AllData)
            if (ranks.Contains(row.rank_id) && states[row.id].status == Zel.TrainingTeamState.Status.Lock)
                states[row.id].status = Zel.TrainingTeamState.Status.Unlock;
    }
}
