using Zel.Network;

namespace Zel.Server;

/// <summary>Finds and keeps clubs.</summary>
internal static class Clubs
{
    public const string Table = "clubs";

    /// <summary>A club as its own player may see it.</summary>
    public static Club Get(Work work, int id)
    {
        var club = work.Sql.Find<Club>($"select * from clubs where id = {id}") ?? throw new Refusal(StatusCode.USER_NOT_FOUND);
        club.Reckon(work.Time);
        club.user_box_cnt = InBox.Count(work, id);
        club.nickname = work.Sql.Find<string>($"select nickname from nicknames where id = {club.user_nickname_id}") ?? "";
        club.is_newbie = IsEstablished(work, club) ? 2 : 1;
        Relations.Tell(work, club);
        club.greeted_list = string.Join(',', Greetings.Today(work, id));
        club.invitation_count = Invitations.Count(work, id);
        if (club.is_computer != 0) club.played_at = Neighbours.LastPlayed(work, club);
        return club;
    }

    public static bool Exists(Work work, int id) => work.Sql.Find<bool>($"select 1 from clubs where id = {id}");

    /// <summary>Whether others can find, ask and greet a club, and play against it.</summary>
    public static bool IsOpen(Work work, int id) => work.Sql.Find<bool>($"select 1 from open_clubs where id = {id}");

    /// <summary>Whether a club may neither give, get nor trade.</summary>
    public static bool IsBlacklisted(Work work, int id) =>
        work.Sql.Find<int>($"select blacklist_type from accounts where user_id = {id}") != 0;

    /// <summary>A club as the one that asks may see it.</summary>
    public static Club Show(Call call, int id) => id == call.UserId ? Get(call, id) : Get(call, id).Veil();

    public static void Save(Work work, Club club) => work.Sql.Save(Table, club);

    /// <summary>The emblems that a club has earned or bought.</summary>
    public static List<int> Emblems(Work work, int id)
    {
        var items = Items.All(work, id).Select(stack => stack.item_id).ToHashSet();
        return [.. EmblemDataManager.AllData.Where(emblem => items.Contains(emblem.item_id)).Select(emblem => emblem.id)];
    }

    /// <summary>Days on which a club's player came; 0 for a computer-run club.</summary>
    public static int CountDays(Work work, int id) => work.Sql.Find<int>($"select login_count from accounts where user_id = {id}");

    /// <summary>Whether a club isn't new any more.</summary>
    public static bool IsEstablished(Work work, Club club) =>
        club.is_computer != 0 || PresentRules.IsEstablished(CountDays(work, club.id), club.level);

    [SetsRight]
    public static void PullBack(Work work)
    {
        work.Sql.Run($"update clubs set renamed_at = {work.Time} where renamed_at > {work.Time}");
        work.Sql.Run($"update clubs set played_at = {work.Now} where played_at > {work.Now}");
        var tired = work.Sql.All<int>($"select id from clubs where max(training_full_at, match_full_at, legend_full_at) > {work.Time}");
        foreach (var id in tired)
        {
            var club = Get(work, id);
            club.PullBack(work.Time);
            Save(work, club);
        }
    }
}
