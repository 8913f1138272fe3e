using System.Globalization;

namespace Zel.Match;

/// <summary>Makes footballers out of the records that describe them.</summary>
public static class PlayerFilling
{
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
        player.FillPerson(row);
        var growth = leagueLevel > LeagueLevelThreshold ? GetGrowth(player is GoalKeeper, leagueLevel) : 0;
        player.SetAbilities(Array.ConvertAll(row.GetAbilities()[1..], ability => ability + growth));
        player.ownedSkill = new OwnedSkill(row.skill_id1, row.skill_id2, row.skill_id3);
        player.NumberInTheClub = player.npcID = row.id;
        player.FootballerID = row.footballer_id;
        player.ParentFootballerID = row.parent_footballer_id;
        player.CurrentLevel = row.level;
        return player;
    }

    /// <summary>In the order of the tables, from kick to saving.</summary>
    internal static int[] GetAbilities(DynamicFootballerData a) =>
        [a.kick, a.heading, a.speed, a.toughness, a.finish, a.assist, a.control, a.defense, a.strategy, a.stamina, a.jump, a.saving];

    private const int LeagueLevelThreshold = 15;

    private static void FillPerson(this Player player, CommonFootballerData person)
    {
        (player.Name, player.PlayingYear) = (person.name, person.playing_year);
        player.positionCategory = person.position_id;
        player.rarityCount = person.rarity_id;
        player.nationalityID = person.nationality_id;
    }

    private static int GetGrowth(bool isKeeper, int leagueLevel)
    {
        var key = string.Create(CultureInfo.InvariantCulture, $"POWER_UP_LEAGUE_{(isKeeper ? "KEEPER" : "NPC")}_{leagueLevel}");
        if (MatchConstantDataManager.GetConstantData(key) is { } growth) return growth.intValue;
        var threshold = MatchConstantDataManager.GetConstantData("LEAGUE_LEVEL_THRESHOLD")?.intValue ?? LeagueLevelThreshold;
        return Math.Max(0, leagueLevel - threshold) * (isKeeper ? 4 : 2);
    }
}
