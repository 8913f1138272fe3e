namespace Zel;

/// <summary>A footballer of a club: his level, what he learned, his skills and what he is bound to.</summary>
[JsonSerializable]
public class OwnedFootballerData : FootballerInterface, IDataAfterSetup
{
    public long id;
    public int user_id;
    public OwnedFootballerType footballer_type;

    /// <summary>Id in the catalogue, or of the <see cref="PitchwrightData"/> for one made from a barcode.</summary>
    public int footballer_id;
    public int level;

    /// <summary>Not 0 once his level may rise above the normal top.</summary>
    public int is_extra_level;
    public long experience;

    /// <summary>Experience gathered within the level.</summary>
    public int level_experience;

    /// <summary>Points to be spread over the abilities.</summary>
    public int bonus_point;

    /// <summary>What he learned on top of what he was born with.</summary>
    public int kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving;

    /// <summary>Above 0 while he is offered in a trade.</summary>
    public int trade;
    public int is_cup_helper;
    public int is_legend_helper;
    public int can_gift;
    public int skill_id1, skill_id2, skill_id3;

    /// <summary>Which of the three skills came from a skill ball, 0 for none.</summary>
    public int skill_slot_number;
    [JsonOptionalSerialized] public string? updated_at;

    [JsonNonSerialized] public PcFootballerData? pcData;
    [JsonNonSerialized] public PitchwrightData? barcodeData;

    /// <summary>Who he is, from the catalogue or a barcode; null until his barcode record is known.</summary>
    [JsonNonSerialized] public CommonFootballerData? commonData;
    [JsonNonSerialized] public DynamicFootballerData? dynamicData;
    [JsonNonSerialized] public FootballerLevelData? levelData;
    [JsonNonSerialized] public int levelMax;

    public OwnedFootballerData()
    {
    }

    public OwnedFootballerData(long id, int user_id, OwnedFootballerType footballer_type, int footballer_id)
    {
        this.id = id;
        this.user_id = user_id;
        this.footballer_type = footballer_type;
        this.footballer_id = footballer_id;
    }

    public void AfterSetup() => SetupMyTeam();

    public void SetupMyTeam() => SetupCommon(true, null);

    /// <summary>For another club's footballers, with that club's records of those made from barcodes.</summary>
    public void SetupOtherTeam(PitchwrightData[]? records) => SetupCommon(false, records);

    /// <summary>For a borrowed footballer.</summary>
    public void SetupHelper(PitchwrightData? record) => SetupCommon(false, record == null ? null : [record]);

    /// <summary>Finds out who he is and what he can do.</summary>
    /// <param name="isIgnoreSearch">Leaves another club's barcode footballer alone instead of looking through the records.</param>
    public void SetupCommon(bool isIgnoreSearch, PitchwrightData[]? records)
    {
        (pcData, barcodeData) = (null, null);
        SetupCommon(footballer_type switch
        {
            OwnedFootballerType.Pc or OwnedFootballerType.Center => pcData = PcFootballerDataManager.Get(footballer_id),
            OwnedFootballerType.Barcode => barcodeData = FindBarcodeRecord(isIgnoreSearch, records),
            _ => throw new InvalidOperationException($"OwnedFootballerData#SetupCommon wrong footballer_type={footballer_type}"),
        });
    }

    /// <summary>Makes him that person.</summary>
    public void SetupCommon(CommonFootballerData? person)
    {
        commonData = person;
        (levelData, levelMax, dynamicData) = (null, 0, null);
        if (person == null) return;
        levelData = FootballerLevelDataManager.Find(person.rarity_id, level, is_extra_level);
        levelMax = (is_extra_level != 0 ? FootballerLevelDataManager.ExLevelMax : FootballerLevelDataManager.LevelMax)[person.rarity_id];
        dynamicData = new DynamicFootballerData(this);
    }

    /// <summary>Takes over what training changes; kind, skills and bonds stay.</summary>
    public void ParamCopyFrom(OwnedFootballerData src)
    {
        (level, is_extra_level) = (src.level, src.is_extra_level);
        (experience, level_experience, bonus_point) = (src.experience, src.level_experience, src.bonus_point);
        (kick, heading, speed, toughness) = (src.kick, src.heading, src.speed, src.toughness);
        (finish, assist, control, defense) = (src.finish, src.assist, src.control, src.defense);
        (strategy, stamina, jump, saving) = (src.strategy, src.stamina, src.jump, src.saving);
        can_gift = src.can_gift;
        SetupMyTeam();
    }

    /// <summary>Turns all that he learned back into points to be spread.</summary>
    public void Unlearn()
    {
        bonus_point += GetParamTotal();
        kick = heading = speed = toughness = finish = assist = control = defense = strategy = stamina = jump = saving = 0;
    }

    /// <summary>A record of its own for the same man, on which a change can be tried.</summary>
    public OwnedFootballerData Clone() => (OwnedFootballerData)MemberwiseClone();

    /// <summary>His power: the sum of the abilities that count for his position.</summary>
    public int GetTotal() => commonData is null || dynamicData is null ? 0 : dynamicData.GetPower(commonData.position_id);

    /// <summary>The sum of what he learned.</summary>
    public int GetParamTotal() => Growth.Sum();

    /// <summary>All the points that his levels brought.</summary>
    public int GetTotalBonus() => level + level / 10 + (level == levelMax ? 8 : 0) - 1;

    /// <summary>The points his levels brought, what he learned, and the points still to be spread.</summary>
    public int[] GetAbilities() => [GetTotalBonus(), .. Growth, bonus_point];

    public bool IsFw() => commonData?.position_id == FootballerPositionType.FW;
    public bool IsMf() => commonData?.position_id == FootballerPositionType.MF;
    public bool IsDf() => commonData?.position_id == FootballerPositionType.DF;
    public bool IsGk() => commonData?.position_id == FootballerPositionType.GK;
    public int GetRarity() => commonData?.rarity_id ?? 0;
    public int GetLevel() => level;

    /// <summary>His name in the catalogue.</summary>
    public string GetName() => PcFootballerDataManager.GetPcFootBaller(footballer_id)?.name ?? "";

    public string GetNameInSafeWay() => commonData?.name ?? "";

    /// <summary>The name of the skill in slot 1 to 3.</summary>
    public string GetSkillName(int slot)
    {
        var skill = slot switch { 1 => skill_id1, 2 => skill_id2, 3 => skill_id3, _ => 0 };
        return skill == 0 ? "" : SkillDataManager.Get(skill).name;
    }

    public override bool Equals(object? other) => other is OwnedFootballerData footballer && footballer.id == id;

    public override int GetHashCode() => id.GetHashCode();

    private int[] Growth => [kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving];

    private PitchwrightData? FindBarcodeRecord(bool isIgnoreSearch, PitchwrightData[]? records)
    {
        if (user_id == ClientState.Current.UserId) return ClientState.Current.Pitchwrights?.GetValueOrDefault(footballer_id);
        if (isIgnoreSearch) return null;
        return records?.FirstOrDefault(record => record.id == footballer_id) ?? throw new InvalidOperationException(
            $"OwnedFootballerData#SetupCommon nothing barcode-footballer idnt={footballer_id} user_id={user_id}");
    }
}
