/*
 * Answers a player's requests about his club: profile, kits and emblem, home town, name and title.
 * Changes mostly load the record with Clubs.Get, alter the object and write it back with
 * Clubs.Save; ChooseTitle writes its one column directly. Save and SaveKits share Dress, which
 * checks kits and emblem against what the club owns. Bad input is either passed over, leaving the
 * old value, or ends the request with a Refusal.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>A club's record, and what its player may change in it.</summary>
internal static class ClubRequests
{
    /// <summary>A club keeps a new name for a while.</summary>
    private const int NamePause = 7 * 24 * 3600;

    [Answers(Command.GetUser, Reads = true)]
    public static void Get(Call call)
    {
        // Without a user_id in the query the player sees his own club; for any other id Clubs.Show
        // veils the record.
        var id = call.Query(Key.user_id, call.UserId);
        call.Answer(Key.user, Clubs.Show(call, id));
        call.Answer(Key.emblem_ids, Clubs.Emblems(call, id));
        call.Answer(Key.friend_status, Relations.Between(call, call.UserId, id));
        call.Answer(Key.total_login_count, Clubs.CountDays(call, id));
    }

    /// <summary>Takes over what the player may set himself. Of all else in the record the server knows better.</summary>
    [Answers(Command.SaveUser)]
    public static void Save(Call call)
    {
        var (club, body) = (Clubs.Get(call, call.UserId), call.Body);
        club.help = body.Get<int>(nameof(club.help));
        club.notified_cup_schedule_id = body.Get<int>(nameof(club.notified_cup_schedule_id));
        TakePhrases(club, body);
        // Must be read before Tutorials.Take changes the club: the neighbours' welcome belongs
        // only to the request that completes the tutorial.
        var wasFounded = club.IsCompletedTutorial();
        Tutorials.Take(club, body);
        if (!wasFounded && club.IsCompletedTutorial()) Neighbours.Welcome(call, club);
        Dress(call, club, body.Get<int>(Key.emblem_id), Kits.Read(body));
        var training = body.Get<int>(nameof(club.tactical_training_id));
        // A training that isn't open to the club is passed over without a refusal, and the rest is
        // still saved.
        if (Trainings.Open(call, club.id).ContainsKey(training)) club.tactical_training_id = training;
        Clubs.Save(call, club);
    }

    [Answers(Command.SaveUserUniform)]
    public static void SaveKits(Call call)
    {
        var (club, body) = (Clubs.Get(call, call.UserId), call.Body);
        // Whatever the body lacks falls back on what the club has now, so a client may send the
        // emblem or one kit alone.
        Dress(call, club, body.Find(Key.emblem_id, club.emblem_id), (
            body.Has(Key.field_uniform_items) ? body.Record<UniformItemSet>(Key.field_uniform_items) : club.field_uniform_items,
            body.Has(Key.keeper_uniform_items) ? body.Record<UniformItemSet>(Key.keeper_uniform_items) : club.keeper_uniform_items));
        Clubs.Save(call, club);
        call.Answer(Key.user, club);
    }

    [Answers(Command.RequestSwitchHometown)]
    public static void MoveHome(Call call)
    {
        var town = call.Body.Get<int>(Key.hometown_id);
        // Has to come before Settle, which looks the town up to get its block.
        if (!HometownDataManager.ContainsId(town)) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        var club = Clubs.Get(call, call.UserId);
        Founding.Settle(club, town);
        Clubs.Save(call, club);
        call.Answer(Key.user, club);
    }

    /// <summary>Tells how long the club has to keep its name, or gives it a new one for an item.</summary>
    [Answers(Command.UseItemChangeName)]
    public static void Rename(Call call)
    {
        var club = Clubs.Get(call, call.UserId);
        // Seconds left, never below 0: two days after a renaming, 604800 - 172800 = 432000.
        var wait = Math.Max(0, club.renamed_at + NamePause - call.Time);
        if (!call.Body.Get<bool>(Key.isCheck))
        {
            var item = call.Body.Get<int>(Key.item_id);
            if (wait > 0) throw new Refusal(StatusCode.ITEM_CD_NOT_FINISHED);
            if (ItemDataManager.Find(item)?.category_id != ItemCategoryId.ITEM_CHANGE_NAME)
                throw new Refusal(StatusCode.ITEM_CANNOT_BE_USED);
            club.club_name = ClubName.Check(call.Body.Get<string>(Key.updatedName));
            // Taken only after the pause, the item's kind and the name have been checked, so a
            // refusal there costs no item.
            if (!Items.Take(call, club, item)) throw new Refusal(StatusCode.ITEM_COUNT_NOT_ENOUGH);
            (club.renamed_at, wait) = (call.Time, NamePause);
            Clubs.Save(call, club);
        }
        call.Answer(Key.user, club);
        call.Answer(Key.timeRemain, wait);
    }

    [Answers(Command.GetNickNames, Reads = true)]
    public static void GetTitles(Call call) => call.Answer(
        Key.nicknames, call.Sql.All<CNickNameData>($"select * from nicknames where user_id = {call.UserId} order by id desc"));

    /// <summary>0 takes the title off.</summary>
    [Answers(Command.SaveNickName)]
    public static void ChooseTitle(Call call)
    {
        var id = call.Body.Get<int>(Key.id);
        // Looks for id and owner together, so another player's title is refused like an unknown
        // one.
        if (id != 0 && call.Sql.Find<int>($"select id from nicknames where id = {id} and user_id = {call.UserId}") == 0)
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        // 0 is stored as null, for which Clubs.Get finds no title and shows an empty nickname.
        call.Sql.Run($"update clubs set user_nickname_id = nullif({id}, 0) where id = {call.UserId}");
    }

    /// <summary>Clients tell where their players go to look. Nothing of it is kept.</summary>
    [Answers(Command.SaveAccessHistory, Reads = true)]
    public static void NoteVisit(Call call) => call.Answer(Key.user, Clubs.Get(call, call.UserId));

    /// <summary>One phrase of each category.</summary>
    private static void TakePhrases(Club club, Body body)
    {
        string[] names = [nameof(club.club_phrases_id1), nameof(club.club_phrases_id2), nameof(club.club_phrases_id3)];
        var phrases = Array.ConvertAll(names, body.Get<int>);
        // The place in the array plus 1 is the category: the first id must be in list 1, the
        // second in list 2, the third in list 3. One id out of place leaves all three phrases
        // unchanged.
        if (phrases.Index().All(phrase => ClubPhraseDataManager.MakeList(phrase.Index + 1).Any(row => row.id == phrase.Item)))
            (club.club_phrases_id1, club.club_phrases_id2, club.club_phrases_id3) = (phrases[0], phrases[1], phrases[2]);
    }

    /// <summary>Puts on whatever the club owns; a foreign piece leaves the kit as it was.</summary>
    private static void Dress(Call call, Club club, int emblem, (UniformItemSet Field, UniformItemSet Keeper) kits)
    {
        // Kits.Pieces gives 0 for a missing piece, so 0 has to count as owned or no incomplete kit
        // could be worn.
        var owned = Items.All(call, club.id).Select(stack => stack.item_id).Append(0).ToHashSet();
        if (EmblemDataManager.Find(emblem) is { } known && owned.Contains(known.item_id)) club.emblem_id = emblem;
        if (IsWearable(kits.Field, PlayerAvatarType.FieldPlayer)) club.field_uniform_items = kits.Field;
        if (IsWearable(kits.Keeper, PlayerAvatarType.GoalKeeper)) club.keeper_uniform_items = kits.Keeper;

        // Each kit is judged as a whole and apart from the other: a refused field kit doesn't keep
        // the keeper's from changing.
        bool IsWearable(UniformItemSet kit, PlayerAvatarType player) => Kits.Pieces(kit).All(owned.Contains) && Kits.Fits(kit, player);
    }
}
