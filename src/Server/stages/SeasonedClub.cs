using System.Reflection;

namespace Zel.Server;

/// <summary>
/// A club in mid-career, for those who build and try screens. Only the command line can ask for it, and only in a world without
/// players.
/// </summary>
internal static class SeasonedClub
{
    /// <summary>The same world and the same club every time, so that pictures can be compared and a walk repeated.</summary>
    public const int Seed = 24;

    /// <summary>Its world began a whole round of the tables ago: there are past cups, and this week is like a first one.</summary>
    public const int WorldDays = 28;

    public const string Code = "MERRWBAY2";

    private const int Level = 25, League = 10, Hometown = 38, Emblem = 4, KitSet = 2, Days = 60, SecondsADay = 24 * 60 * 60;

    /// <summary>Fills the world first, so that the club can have friends and rivals.</summary>
    /// <param name="luck">makes another country, and decides all that happens in it</param>
    public static async Task Prepare(Database database, WorldClock clock, string uuid, int? luck = null)
    {
        if (database.Read(sql => sql.Find<int>($"select count(*) from accounts")) > 0) return;
        database.Seed(luck ?? Seed);
        await new Population(database, clock).Grow(CancellationToken.None).ConfigureAwait(false);
        await database.Write(sql => Found(new Work(sql, clock.Now), uuid)).ConfigureAwait(false);
    }

    public static Club Found(Work work, string uuid)
    {
        var club = Begin(work);
        Founding.Keep(work, club);
        Missions.CountAsAwarded(work, club);
        var founded = work.Time - (Days * SecondsADay);
        Accounts.Save(work, new()
        {
            user_id = club.id,
            device = Secret.Digest(uuid)!,
            created_at = founded,
            founded_at = founded,
            login_count = Days,
            login_day = work.Day - 1,
        });
        foreach (var seasoning in FindSeasonings())
        {
            club = Clubs.Get(work, club.id);
            seasoning(work, club);
            Clubs.Save(work, club);
        }
        return club;
    }

    private static Club Begin(Work work)
    {
        var club = Founding.Begin(work);
        Founding.Settle(club, Hometown);
        (club.club_name, club.invitation_id) = ("Merrow Bay Rovers", Code);
        (club.level, club.league_id, club.emblem_id) = (Level, League, Emblem);
        club.level_supporter_cnt = ClubLevelDataManager.Get(Level).supporter_cnt * 2 / 5;
        club.supporter_cnt = club.level_supporter_cnt
            + ClubLevelDataManager.AllData.Where(row => row.level < Level).Sum(row => row.supporter_cnt);
        (club.game_point, club.Money, club.greeting_point) = (234_567, 1480, 2600);
        var kits = UniformSetDataManager.Get(KitSet);
        (club.field_uniform_items, club.keeper_uniform_items) = (kits.field_uniform_items, kits.keeper_uniform_items);
        // Nothing is explained to somebody who has played so long.
        (club.tutorial, club.use_agreement, club.help) = (TutorialState.COMPLETION, 1, (1 << (int)HelpFlag.Kind) - 1);
        const int AllMissions = (1 << (int)Tutorial2State.MISSION.MISSION_NUM) - 1;
        club.tutorial2 = new() { progress = Tutorial2State.PROGRESS.END, status = AllMissions, effect_status = AllMissions };
        return club;
    }

    private static IEnumerable<Action<Work, Club>> FindSeasonings() =>
        from type in Assembly.GetExecutingAssembly().GetTypes()
        from method in type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic)
        let mark = method.GetCustomAttribute<SeasoningAttribute>()
        where mark != null
        orderby mark.Order, type.Name, method.Name
        select method.CreateDelegate<Action<Work, Club>>();
}
