namespace Zel;

/// <summary>A line-up as the rules of competitions count it, made by the client from its side and by the server from its records.</summary>
public sealed record Deck(int FormationId, Deck.Member[] Starters, Deck.Member[] Substitutes)
{
    /// <summary>The tiers of the cup's bonus that it has reached.</summary>
    public IReadOnlyList<CupConditionBonusData?> CupBonuses { get; init; } = [];

    /// <summary>All of the club's footballers, in the line-up or not.</summary>
    public IEnumerable<OwnedFootballerData> Owned { get; init; } = [];

    /// <param name="footballers">By owned id, with who they are; every one of the line-up is among them.</param>
    /// <param name="cup">The number of the cup that it is for, 0 for none.</param>
    public static Deck Of(TeamData lineUp, IReadOnlyDictionary<long, OwnedFootballerData> footballers, int cup = 0)
    {
        var deck = new Deck(lineUp.formation_id, Meet([lineUp.goalKeeper, .. lineUp.fieldPlayers]), Meet(lineUp.subPlayers));
        return deck with { CupBonuses = CupConditionBonusDataManager.Check(cup, deck.GetUserCupCondition()), Owned = footballers.Values };

        Member[] Meet(long[] ids) => [.. ids.Where(id => id != 0).Select(id => Member.Of(footballers[id]))];
    }

    public int GetMaxRearityCost() => Starters.Sum(man => man.Rarity);

    public int GetMaxRearity() => Starters.Max(man => man.Rarity);

    /// <summary>How many starters were made from barcodes or won with them.</summary>
    public int GetPitchwrightNum() => Starters.Count(man => man.Type == OwnedFootballerType.Barcode || Utility.IsBarcodeAwards(man.Id));

    public int GetLegendNum() => Starters.Count(man => man.IsLegend);

    public int GetNationalityNum(int nationalityID) => Starters.Count(man => man.Nationality == nationalityID);

    /// <summary>How many starters and substitutes other clubs lent.</summary>
    public int GetFriendPlayerNum() => Starters.Concat(Substitutes).Count(man => man.IsBorrowed);

    /// <summary>The size of the largest group of starters with one parent. The keeper, who comes first, counts even without one.</summary>
    public int GetNowDuplicatedNum() => Starters.Where((man, place) => place == 0 || man.Parent != PcFootballerData.NO_PARENT_FOOTBALLER)
        .CountBy(man => man.Parent).Max(parent => parent.Value);

    /// <summary>For each condition of cups how many starters fulfil it.</summary>
    public Dictionary<int, int> GetUserCupCondition() =>
        Starters.SelectMany(man => CupConditionDataManager.GetCupConditionID(man.Type, man.Id))
            .CountBy(condition => condition).ToDictionary();

    /// <summary>The name of the footballer of the catalogue when the line-up has him, else null.</summary>
    public string? GetAwardPlayerName(int footballerId) => footballerId <= 0 ? null :
        Starters.Where(man => man.Type == OwnedFootballerType.Pc).Concat(Substitutes).FirstOrDefault(man => man.Id == footballerId)?.Name;

    /// <param name="Id">In the catalogue, or among those made from barcodes.</param>
    public sealed record Member(
        string Name, OwnedFootballerType Type, int Id, int Rarity, int Nationality, int Parent, bool IsLegend, bool IsBorrowed = false)
    {
        public static Member Of(OwnedFootballerData footballer)
        {
            var (person, row) = (footballer.commonData!, footballer.commonData as PcFootballerData);
            return new(
                person.name, footballer.footballer_type, footballer.footballer_id, person.rarity_id, person.nationality_id,
                row?.parent_footballer_id ?? person.parent_footballer_id,
                footballer.footballer_type == OwnedFootballerType.Pc && row?.legend == 1);
        }
    }
}
