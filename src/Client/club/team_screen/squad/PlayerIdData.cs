using Zel.Match;

namespace Zel.Club;

public sealed partial class TeamManager
{
    /// <summary>A reserve as the pager sees him. Borrowed ones too are known by their owned id.</summary>
    public sealed record playerIdData(Player Footballer) : FootballerInterface
    {
        public long PlayerID => Footballer.NumberInTheClub;

        public bool IsFw() => Footballer.positionCategory == FootballerPositionType.FW;

        public bool IsMf() => Footballer.positionCategory == FootballerPositionType.MF;

        public bool IsDf() => Footballer.positionCategory == FootballerPositionType.DF;

        public bool IsGk() => Footballer.positionCategory == FootballerPositionType.GK;

        public string GetNameInSafeWay() => "";

        public int GetRarity() => Footballer.rarityCount;

        public int GetLevel() => Footballer.CurrentLevel;
    }
}
