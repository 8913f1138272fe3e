namespace Zel;

/// <summary>The footballers that a new club begins with, as models for its kits; without a club, those of the catalogue.</summary>
internal static class OwnFootballers
{
    private const int Most = 20;

    /// <summary>Field players, the best first, or goalkeepers.</summary>
    public static PersonAvatarInfomation[] Find(bool isKeeper)
    {
        var owned = ClientState.Current.OwnedFootballers?.Values.Select(footballer => footballer.commonData).OfType<CommonFootballerData>();
        var all = owned?.Any() == true ? owned : PcFootballerDataManager.AllData;
        return
        [
            .. all.Where(man => (man.position_id == FootballerPositionType.GK) == isKeeper)
                .OrderByDescending(man => man.GetTotal()).Take(Most).Select(man => man.person),
        ];
    }
}
