/*
 * Answers the requests by which a device signs in or gets a club, finding the account by the
 * digest of the device's identifier. Login needs an account that exists and FoundProvisional needs
 * that there is none, while Found takes both cases: it reworks the device's club or registers a
 * new one. Both ways of founding pass the player's choices through ReadWishes before storing them,
 * and share Register for a new club. Accounts are changed in memory along the way, so each path
 * has to reach Accounts.Save after its changes.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>Signs devices in, and founds clubs for new ones.</summary>
internal static class LoginRequests
{
    /// <summary>Clubs that may be founded with the same push token.</summary>
    private const int ClubsPerToken = 5;

    private const int LongestModel = 100;

    [Answers(Command.DeviceLogin, IsOpen = true)]
    [Answers(Command.Login, IsOpen = true)]
    public static void Login(Call call)
    {
        var account = Accounts.FindByDevice(call, call.Body.Get<string>(Key.uuid)) ?? throw new Refusal(StatusCode.USER_NOT_FOUND);
        if (account.is_barred != 0) throw new Refusal(StatusCode.LOGIN_BLACKLIST);
        account.device_model = ReadModel(call);

        // OpenSession and DailyBonus.Give change only the object, as the device model above does,
        // so a single Save after them stores it all.
        AnswerSession(call, account, Accounts.OpenSession(call, account));
        Promotions.Grant(call, account.user_id);
        Tutorials.NoteSignIn(call, account);
        // Give raises login_count only at the first sign-in of a day, so the count before it tells
        // below whether BeginDay is due. The list of bonuses couldn't tell, as it may be empty on
        // a new day.
        var daysBefore = account.login_count;
        var bonus = DailyBonus.Give(call, account);
        Accounts.Save(call, account);
        if (account.login_count > daysBefore) Neighbours.BeginDay(call, account.user_id);
        Invitations.RewardInviter(call, account.user_id);
        WelcomeTickets.Redeem(call, Clubs.Get(call, account.user_id));
        call.Answer(Key.login_bonus, bonus.Count > 0 ? 1 : 0);
        call.Answer(Key.login_bonus_friend_point, 0);
        call.Answer(
            Key.login_bonus_items, bonus.Select(item => new JsonObject { [Key.item_id] = item.item_id, [Key.amount] = item.amount }));
        call.Answer(Key.blacklist_type, account.blacklist_type);
        call.Answer(Key.room_session_id, RoomMembers.FindPresent(call, account.user_id)?.session);
        call.Answer(Key.match_count, League.CountToday(call, account.user_id));
        call.Sql.Run($"update clubs set played_at = {call.Now} where id = {account.user_id}");
    }

    /// <summary>Founds a provisional club; the player has just accepted the terms of use.</summary>
    [Answers(Command.SignUpDummy, IsOpen = true, Ration = Ration.Foundings)]
    public static void FoundProvisional(Call call)
    {
        // An empty identifier has no digest and so passes here as unknown; Register refuses it
        // later with INVALID_REQUEST_PARAMETER.
        if (Accounts.FindByDevice(call, call.Body.Get<string>(Key.uuid)) != null) throw new Refusal(StatusCode.USER_ALREADY_EXISTS);
        var club = Founding.Begin(call);
        ReadWishes(call, club);
        club.use_agreement = 1;
        Register(call, club);
    }

    /// <summary>Turns the device's provisional club into the one that the player wants.</summary>
    [Answers(Command.ClubSignUp, IsOpen = true, Ration = Ration.Foundings)]
    [Answers(Command.SignUp, IsOpen = true, Ration = Ration.Foundings)]
    public static void Found(Call call)
    {
        // With an account, the club may be changed while founded_at is null, or afterwards as long
        // as its tutorial still stands at TUTORIAL_FINISH. Without one, the request founds the
        // club at once, with no provisional one before it.
        Club club;
        if (Accounts.FindByDevice(call, call.Body.Get<string>(Key.uuid)) is { } account)
        {
            if (account.is_barred != 0) throw new Refusal(StatusCode.LOGIN_BLACKLIST);
            club = Clubs.Get(call, account.user_id);
            // Whoever hasn't gone on yet may have lost the answer, and have made changes since.
            if (account.founded_at != null && club.tutorial != TutorialState.TUTORIAL_FINISH)
                throw new Refusal(StatusCode.USER_ALREADY_EXISTS);
            // Belongings is worked out twice because ReadWishes changes the club in between: what
            // went with the old choices is taken first, then what goes with the new ones is given.
            // Reading the wishes earlier would take the wrong items.
            foreach (var item in Founding.Belongings(club)) Items.Take(call, club, item);
            ReadWishes(call, club);
            foreach (var item in Founding.Belongings(club)) Items.Give(call, club, item);
            Clubs.Save(call, club);
            // A call that already runs in this club's session keeps it; otherwise a new session
            // opens and ends the one before.
            AnswerSession(call, account, call.UserId == account.user_id ? call.SessionId : Accounts.OpenSession(call, account));
        }
        else
        {
            club = Founding.Begin(call);
            ReadWishes(call, club);
            account = Register(call, club);
        }
        // Register has saved the account already, but without founded_at, so the Save below is
        // needed in both cases.
        account.founded_at = call.Time;
        Tutorials.NoteFounding(call, Clubs.Get(call, club.id));
        Accounts.Save(call, account);
        call.Answer(Key.user, Clubs.Get(call, club.id));
    }

    /// <summary>Takes name, home town, emblem and kits over from the request, as far as a new club may have them.</summary>
    private static void ReadWishes(Call call, Club club)
    {
        club.club_name = ClubName.Check(call.Body.Get<string>(nameof(club.club_name)));
        var (town, emblem) = (call.Body.Get<int>(nameof(club.hometown_id)), call.Body.Get<int>(nameof(club.emblem_id)));
        var (kit, keeperKit) = Kits.Read(call.Body);
        // Both kits have to come from the same set: the field kit of one with the keeper's kit of
        // another is refused.
        var isOffered = HometownDataManager.ContainsId(town)
            && EmblemDataManager.MakeListForCreateClub().Any(row => row.id == emblem)
            && UniformSetDataManager.AllData.Any(set =>
                Kits.AreSame(set.field_uniform_items, kit) && Kits.AreSame(set.keeper_uniform_items, keeperKit));
        if (!isOffered) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        Founding.Settle(club, town);
        (club.emblem_id, club.field_uniform_items, club.keeper_uniform_items) = (emblem, kit, keeperKit);
    }

    /// <summary>Founds a club that the device had none of, and opens its first session.</summary>
    private static Account Register(Call call, Club club)
    {
        // Without a token the digest is null and no limit applies. With one, a device finding 4
        // accounts founds the fifth, and the next finds 5 and is refused.
        var token = Secret.Digest(call.Body.Find(Key.device_token, ""));
        if (token != null && call.Sql.Find<int>($"select count(*) from accounts where push_token = {token}") >= ClubsPerToken)
            throw new Refusal(StatusCode.SAME_DEVICE_TOKEN_LIMIT);
        Founding.Welcome(call, club);
        var account = new Account
        {
            user_id = club.id,
            device = Secret.Digest(call.Body.Get<string>(Key.uuid)) ?? throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER),
            device_model = ReadModel(call),
            push_token = token,
            created_at = call.Time,
        };
        // Claims today's bonus and sets login_count to 1, so a sign-in later on the same day gives
        // nothing, and the next day of play counts as the second.
        DailyBonus.Begin(call, account);
        AnswerSession(call, account, Accounts.OpenSession(call, account));
        Accounts.Save(call, account);
        return account;
    }

    /// <summary>
    /// Counts whole runes, not chars, so the cut can't split a surrogate pair.
    /// </summary>
    private static string ReadModel(Call call) => string.Concat(call.Body.Find(Key.device_model, "").EnumerateRunes().Take(LongestModel));

    /// <summary>
    /// The domain is read from the clubs table, so the club's row has to be stored before this is
    /// called.
    /// </summary>
    private static void AnswerSession(Call call, Account account, string session) => call.AnswerAll(new LoginData
    {
        session_id = session,
        user_id = account.user_id,
        domain_id = call.Sql.Find<int>($"select domain_id from clubs where id = {account.user_id}"),
    });
}
