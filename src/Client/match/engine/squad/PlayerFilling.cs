using System.Globalization;

namespace Zel.Match;

/// <summary>Makes footballers out of the records that describe them.</summary>
public static class PlayerFilling
{
    /// <summary>A keeper or a field player, as the record says.</summary>
    public static Player Create(OwnedFootballerData record) =>
        record.IsGk() ? new GoalKeeper().Fill(record) : new FieldPlayer().Fill(record);

    /// <summary>A footballer whom another club lends.</summary>
    public static Player Create(HelperFootballer helper)
    {
        var player = Create(helper.user_footballer!);
        (player.helperData, player.legend_helperData) = (helper as CupHelper, helper as LegendHelper);
        return player;
    }

    /// <summary>Takes over a footballer of a club, as he is after all his training.</summary>
    public static T Fill<T>(this T player, OwnedFootballerData record) where T : Player
    {
        var person = record.commonData ?? throw new InvalidOperationException($"footballer {record.id} is not set up");
        player.FillPerson(person);
        player.SetAbilities(GetAbilities(record.dynamicData!));
        player.ownedSkill = new OwnedSkill(record.skill_id1, record.skill_id2, record.skill_id3);
        player.NumberInTheClub = record.id;
        player.footballer_type = record.footballer_type;
        player.id = player.FootballerID = record.footballer_id;
        player.AvatarID = record.pcData?.id ?? 0;
        player.legend = record.footballer_type == OwnedFootballerType.Pc ? record.pcData?.legend ?? 0 : 0;
        player.ParentFootballerID = record.pcData?.parent_footballer_id ?? person.parent_footballer_id;
        player.AllocatablePt = record.bonus_point;
        (player.MaxLevel, player.CurrentLevel) = (record.levelMax, record.level);
        (player.CurrentEXP, player.NeededEXP) = (record.level_experience, record.levelData?.experience ?? 0);
        return player;
    }

    /// <summary>Takes over a footballer of a computer-run club, who grows with the league that the playing club has reached.</summary>
    public static T Fill<T>(this T player, NpcFootballerData row, int leagueLevel) where T : Player
    {
        var growth = leagueLevel > LeagueLevelThreshold ? GetGrowth(player, "LEAGUE", "", leagueLevel) : 0;
        player.FillRow(row, row.id, _ => growth);
        player.ParentFootballerID = row.parent_footballer_id;
        player.CurrentLevel = row.level;
        return player;
    }

    /// <summary>Takes over a footballer of a legend's club, made as strong as the mission wants him in his slot.</summary>
    public static T Fill<T>(this T player, PcFootballerData row, LegendInfo mission, int slot, int leagueLevel) where T : Player
    {
        var growth = GetGrowth(player, "LEGEND", "BY_LEAGUE_LEVEL_", leagueLevel);
        var (places, correction) = player is GoalKeeper
            ? (keeperCorrections, mission.GK_Param.param)
            : (fieldCorrections, mission.FP_Param.ElementAtOrDefault(Math.Clamp(slot, 0, Team.FIELD_PLAYER_NUM - 1))?.param);
        var sign = mission.plus_minus ? -1 : 1;
        player.FillRow(row, row.id, ability => growth + sign * (correction?.ElementAtOrDefault(places[ability]) ?? 0));
        player.ParentFootballerID = row.parent_footballer_id;
        (player.CurrentLevel, player.AvatarID, player.FootballerID) = (1, row.id, row.id);
        return player;
    }

    /// <summary>In the order of the tables, from kick to saving.</summary>
    internal static int[] GetAbilities(DynamicFootballerData a) =>
        [a.kick, a.heading, a.speed, a.toughness, a.finish, a.assist, a.control, a.defense, a.strategy, a.stamina, a.jump, a.saving];

    private const int LeagueLevelThreshold = 15;

    /// <summary>Which value of a legend mission's correction goes to each of the twelve abilities. Tactics takes that of stamina.</summary>
    private static readonly int[] fieldCorrections = [0, 1, 2, 3, 4, 5, 6, 7, 8, 8, -1, -1];
    private static readonly int[] keeperCorrections = [-1, -1, -1, 1, -1, -1, -1, 4, -1, 3, 0, 2];

    private static void FillPerson(this Player player, CommonFootballerData person)
    {
        (player.Name, player.PlayingYear) = (person.name, person.playing_year);
        player.positionCategory = person.position_id;
        player.rarityCount = person.rarity_id;
        player.nationalityID = person.nationality_id;
        player.Look = person.person;
    }

    /// <param name="more">What he gains on an ability, by its place among the twelve.</param>
    private static void FillRow(this Player player, TableFootballerData row, int id, Func<int, int> more)
    {
        player.FillPerson(row);
        player.SetAbilities([.. row.GetAbilities()[1..].Select((ability, place) => ability + more(place))]);
        player.ownedSkill = new OwnedSkill(row.skill_id1, row.skill_id2, row.skill_id3);
        player.NumberInTheClub = player.npcID = id;
        player.FootballerID = row.footballer_id;
    }

    /// <summary>What the tables give for that league, else so much for each league above the threshold.</summary>
    private static int GetGrowth(Player player, string competition, string by, int leagueLevel)
    {
        var isKeeper = player is GoalKeeper;
        var key = string.Create(CultureInfo.InvariantCulture, $"POWER_UP_{competition}_{(isKeeper ? "KEEPER" : "NPC")}_{by}{leagueLevel}");
        if (MatchConstantDataManager.GetConstantData(key) is { } growth) return growth.intValue;
        var threshold = MatchConstantDataManager.GetConstantData(competition + "_LEVEL_THRESHOLD")?.intValue ?? LeagueLevelThreshold;
        return Math.Max(0, leagueLevel - threshold) * (isKeeper ? 4 : 2);
    }
}
