namespace Zel;

/// <summary>What never changes about a footballer.</summary>
[JsonSerializable]
public class CommonFootballerData : DataBasis
{
    public const int SKILL_COUNT = 3;

    public int rarity_id;
    public FootballerPositionType position_id;
    public int nationality_id;
    public string name = "";

    /// <summary>The year of his great days, mostly empty.</summary>
    public string playing_year = "";
    public int kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving;

    /// <summary>Rows of the skill table, 0 for none.</summary>
    public int skill_id1, skill_id2, skill_id3;

    /// <summary>The footballer of the catalogue that this one derives from, -1 for none.</summary>
    [JsonNonSerialized] public int parent_footballer_id = -1;

    [NonSerialized, JsonNonSerialized] public PersonAvatarInfomation person = new();
    [NonSerialized, JsonNonSerialized] public RarityData rarityData = null!;
    [NonSerialized, JsonNonSerialized] public NationalityData nationalityData = null!;

    public override void AfterSetup()
    {
        rarityData = RarityDataManager.Get(rarity_id);
        nationalityData = NationalityDataManager.Get(nationality_id);
    }
}
