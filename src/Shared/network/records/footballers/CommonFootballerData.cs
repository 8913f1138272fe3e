namespace Zel;

/// <summary>What never changes about a footballer: who he is, and his abilities before any training.</summary>
[JsonSerializable]
public class CommonFootballerData : DataBasis
{
    public const int SKILL_COUNT = 3;

    public int rarity_id;
    public FootballerPositionType position_id;
    public int nationality_id;
    public string name = "";
    public string playing_year = "";
    public int kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving;

    /// <summary>Rows of the skill table, 0 for none.</summary>
    public int skill_id1, skill_id2, skill_id3;

    [JsonNonSerialized, NonSerialized] public PersonAvatarInfomation person = new();
    [JsonNonSerialized, NonSerialized] public RarityData rarityData = null!;
    [JsonNonSerialized, NonSerialized] public NationalityData nationalityData = null!;

    /// <summary>Bit n - 1 is set while the footballer is in state n of <see cref="FootballerInfoType"/>.</summary>
    [JsonNonSerialized, NonSerialized] public int Present_sale_state;

    /// <summary>The footballer of the catalogue that this one derives from, -1 for none.</summary>
    [JsonNonSerialized] public int parent_footballer_id = -1;
    [JsonNonSerialized, NonSerialized] public int footballer_id;

    /// <summary>In which season he was as good as this, for those who have room for more than the year.</summary>
    public string Season => playing_year.Length == 0 ? "" : TextDataManager.Format("C_COMMON_LABEL_SEASON", playing_year);

    public override void AfterSetup() => AfterSetup(false);

    public void AfterSetup(bool skipRarity)
    {
        if (!skipRarity) rarityData = RarityDataManager.Get(rarity_id);
        nationalityData = NationalityDataManager.Get(nationality_id);
    }

    /// <summary>Whether he is somebody and has just the abilities that his position uses.</summary>
    public bool IsValid()
    {
        if (rarity_id < 1 || position_id < FootballerPositionType.FW || nationality_id < 1 || string.IsNullOrEmpty(name)) return false;
        int[] shared = [toughness, defense, stamina], keeping = [jump, saving];
        int[] playing = [kick, heading, speed, finish, assist, control, strategy];
        var (used, unused) = position_id == FootballerPositionType.GK ? (keeping, playing) : (playing, keeping);
        return shared.Concat(used).All(ability => ability >= 1) && unused.All(ability => ability == 0);
    }

    public bool IsState(FootballerInfoType state) => state == FootballerInfoType.PRESENT_OK
        ? Present_sale_state == 0
        : state > FootballerInfoType.PRESENT_OK && (Present_sale_state >> (int)state - 1 & 1) == 1;

    public int GetTotal() => Abilities.Sum();

    /// <summary>What lists and profile call his power while he is untrained: not all abilities count for it.</summary>
    public int GetPower() => new DynamicFootballerData(new() { commonData = this }).GetPower(position_id);

    /// <summary>The total, then the twelve abilities.</summary>
    public int[] GetAbilities() => [GetTotal(), .. Abilities];

    private int[] Abilities =>
        [kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving];
}
