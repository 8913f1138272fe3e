namespace Zel;

/// <summary>A club as the server knows it.</summary>
[JsonSerializable]
public partial class UserData : IDataAfterSetup
{
    public int id;

    /// <summary>What another club types in to be counted as invited by this one.</summary>
    public string? invitation_id;
    public string? facebook_id;
    public string? twitter_id;
    public int domain_id;
    public string club_name = "";
    public int level;
    public long supporter_cnt;

    /// <summary>Supporters gathered within the level.</summary>
    public int level_supporter_cnt;
    public int max_footballer_cnt;
    public int emblem_id;
    public int hometown_id;
    public int league_id;
    public int club_phrases_id1, club_phrases_id2, club_phrases_id3;

    /// <summary>The club's money.</summary>
    public long game_point;

    /// <summary>ZEL points on other devices; see <see cref="Money"/>.</summary>
    public int money;
    public int money_android;

    /// <summary>2 for an established club. Missing in some replies, which means a new one.</summary>
    public int is_newbie = 2;

    /// <summary>Colour of the shirt numbers as HTML writes it; empty for black.</summary>
    public string num_color = "";
    public int invitation_point;

    /// <summary>Friend points.</summary>
    public int greeting_point;
    public int tactical_training_id;

    /// <summary>The three staminas, each with its top and the seconds until it is full.</summary>
    public int training_point, max_training_point, seconds_to_recover_training_point;
    public int match_point, max_match_point, seconds_to_recover_match_point;
    public int legend_point, max_legend_point, seconds_to_recover_legend_point;
    public UniformItemSet field_uniform_items = new();
    public UniformItemSet keeper_uniform_items = new();
    public int friend_count;
    public int friend_inviting_count;
    public int friend_invited_count;

    /// <summary>Clubs that came by this club's invitation.</summary>
    public int invitation_count;
    public int was_invited;

    /// <summary>Entries that wait in the in-box.</summary>
    public int user_box_cnt;
    public TutorialState tutorial;
    public Tutorial2State tutorial2 = new();

    /// <summary>Ids of other clubs, parted by commas.</summary>
    public string? greeted_list, friend_list, inviting_list, invited_list;

    /// <summary>One bit for each <see cref="HelpFlag"/> whose page was shown.</summary>
    public int help;
    public int notified_cup_schedule_id;
    public string? played_at;
    public string? device_token;

    /// <summary>0 until the terms of use are accepted.</summary>
    public int use_agreement;

    /// <summary>The legend title that the club bears.</summary>
    public int? user_nickname_id;
    public string nickname = "";
    public int extra_slot_count;
    [JsonOptionalSerialized] public int extra_center_headcount;

    [JsonNonSerialized] public ClubLevelData? clubLevelData;
    [JsonNonSerialized] public UniformAvatarInfomation field_uniform = new(PlayerAvatarType.FieldPlayer);
    [JsonNonSerialized] public UniformAvatarInfomation keeper_uniform = new(PlayerAvatarType.GoalKeeper);

    /// <summary>New clubs are kept from some features.</summary>
    public bool IsEstablished => is_newbie == 2;

    /// <summary>For friends and for clubs that it has asked. Those that ask take none.</summary>
    public int FriendSlots => ClubLevelDataManager.Get(level).max_friend_cnt;
    public int TakenFriendSlots => friend_count + friend_inviting_count;

    /// <summary>The ZEL points, which this kind of client keeps in an account of its own.</summary>
    public int Money
    {
        get => money_android;
        set => money_android = value;
    }

    public void AfterSetup()
    {
        clubLevelData = ClubLevelDataManager.Get(level);
        UpdateWorkUniform();
    }

    public void UpdateWorkUniform()
    {
        field_uniform_items.SetupUniform(field_uniform);
        keeper_uniform_items.SetupUniform(keeper_uniform);
    }

    public UserData Clone()
    {
        var clone = new UserData();
        clone.CopyFrom(this);
        return clone;
    }

    /// <summary>Copies everything; the board of beginner missions remembers what the copy newly cleared.</summary>
    public void CopyFrom(UserData src)
    {
        var board = tutorial2;
        foreach (var field in FieldSet.Of(typeof(UserData))) field.SetValue(this, field.GetValue(src));
        tutorial2 = board;
        tutorial2.CopyFrom(src.tutorial2);
        field_uniform_items = src.field_uniform_items.Clone();
        keeper_uniform_items = src.keeper_uniform_items.Clone();
        field_uniform = src.field_uniform.Clone();
        keeper_uniform = src.keeper_uniform.Clone();
    }

    public string CreateClubPhrase() =>
        string.Concat(new[] { club_phrases_id1, club_phrases_id2, club_phrases_id3 }
            .Where(ClubPhraseDataManager.ContainsId).Select(id => ClubPhraseDataManager.Get(id).phrase));

    public bool IsHelp(HelpFlag flag) => (help >> (int)flag & 1) == 1;

    /// <summary>Save the record afterwards.</summary>
    public void SetHelp(HelpFlag flag, bool on) => help = on ? help | 1 << (int)flag : help & ~(1 << (int)flag);

    public bool IsGreeting(int _user_id) => Holds(greeted_list, _user_id);

    /// <summary>Whether the clubs are friends or one has asked the other.</summary>
    public bool IsFriend(int _user_id) => Holds(friend_list, _user_id) || Holds(inviting_list, _user_id) || Holds(invited_list, _user_id);

    public bool IsCompletedTutorial() => tutorial < 0;

    private static bool Holds(string? list, int id) =>
        list != null && list.Split(',').Any(piece => int.TryParse(piece, out var other) && other == id);
}
