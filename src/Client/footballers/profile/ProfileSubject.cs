using Zel.Club;
using Zel.Match;
using Zel.PlayerAvatar;

namespace Zel.Footballers;

/// <summary>Whom a profile is about, and what it may tell of him. It only reads a footballer who is lined up somewhere.</summary>
internal sealed record ProfileSubject(Player Player, AvatarInfomation Look, bool IsOpponent)
{
    /// <summary>The club's record of him; none for men of other clubs and for those who are not here yet.</summary>
    public OwnedFootballerData? Record { get; init; }

    public bool IsTrading { get; init; }

    /// <summary>The club that lends him.</summary>
    public UserData? Lender { get; init; } = (Player.helperData as HelperFootballer ?? Player.legend_helperData)?.user;

    /// <summary>What the other side of a match can do is not told.</summary>
    public bool IsSecret => PlayerParameterRenderer.IsSecret(IsOpponent);

    public int Points => Record is null ? 0 : Player.AllocatablePt;

    /// <summary>The cap of his abilities, whoever owns him.</summary>
    public int Top => PcFootballerDataManager.Find(Player.AvatarID)?.max_param ?? PcFootballerData.DEFAULT_MAX_PARAM;

    /// <summary>The skill that came from a skill ball, from 1 to 3; else 0.</summary>
    public int SkillBallSlot => Record?.skill_slot_number ?? 0;

    public bool IsFromBarcode => Player.footballer_type == OwnedFootballerType.Barcode
        || (Player.footballer_type == OwnedFootballerType.Pc && Utility.IsBarcodeAwards(Player.id));

    /// <summary>The name of the place that he gains by; empty off the pitch.</summary>
    public string PlaceName => Player switch
    {
        FieldPlayer man => PositionBonusDataManager.Find(man.GetPositionBonusIdnt(man.positionID))?.description ?? "",
        GoalKeeper { positionID: 0 } => nameof(FootballerPositionType.GK),
        _ => "",
    };

    /// <summary>Says that he can't be given away, if that is so.</summary>
    public string PresentNote => Record is null || CanBeGiven(Record) ? "" :
        TextDataManager.Change(IsTrading ? "VK_PRESENT_LABEL_SEND_NG" : "C_PRESENT_LABEL_SEND_NG");

    /// <summary>A man of the own club stands where the saved line-up has him.</summary>
    public static ProfileSubject Of(OwnedFootballerData record, UserData? club = null)
    {
        var isOwn = record.user_id == ClientState.Current.UserId;
        var player = Unplaced(PlayerFilling.Create(record));
        if (isOwn && ClientState.Current.Team is { } team) Place(player, record.id, team);
        var number = player.positionID < Team.FIELD_PLAYER_NUM && player is FieldPlayer ? player.positionID + 2 : 0;
        return new(player, FootballerLook.Of(record, club, number), !isOwn) { Record = isOwn ? record : null };
    }

    public static ProfileSubject Of(HelperFootballer helper) =>
        new(Unplaced(PlayerFilling.Create(helper)), FootballerLook.Of(helper.user_footballer!), IsOpponent: true) { Lender = helper.user };

    /// <summary>As he would arrive.</summary>
    public static ProfileSubject Of(PcFootballerData person)
    {
        var newcomer = new OwnedFootballerData(0, 0, OwnedFootballerType.Pc, person.id)
        {
            level = Math.Max(person.initial_level, 1),
            skill_id1 = person.skill_id1, skill_id2 = person.skill_id2, skill_id3 = person.skill_id3,
        };
        newcomer.AfterSetup();
        return Of(newcomer) with { IsOpponent = false };
    }

    public static ProfileSubject Of(Player player, Kits kits, bool isOpponent) => new(player, player.GetLook(kits), isOpponent)
    {
        Record = isOpponent || player.IsBorrowed() ? null : Find(player.NumberInTheClub),
    };

    /// <summary>The club's footballer as it holds him now.</summary>
    public static OwnedFootballerData? Find(long id) => GameStateManager.OwnedFootballerData.Value?.GetValueOrDefault(id);

    /// <summary>The same man after he has learned something; null when the club has him no more.</summary>
    public ProfileSubject? Renew()
    {
        if (Find(Player.NumberInTheClub) is not { } record) return null;
        if (Player.hisTeam is null) return Of(record) with { IsTrading = IsTrading };

        if (TeamManager.Instance is { } screen) screen.UpdatePlayerList();
        else (Player.Fill(record) as FieldPlayer)?.Positioning();
        return this with { Record = record };
    }

    private static Player Unplaced(Player player)
    {
        player.positionID = Team.RESERVER_INDEX;
        return player;
    }

    private static void Place(Player player, long id, TeamData team)
    {
        if (player is GoalKeeper keeper && id == team.goalKeeper)
        {
            (keeper.positionID, keeper.gkCoachSysBonus) = (0, (SavedTeam.Own?.GetGKBonusTotalPoint() ?? 0) / GoalKeeper.AbilityCount);
        }
        else if (player is FieldPlayer field && Array.IndexOf(team.fieldPlayers, id) is >= 0 and var slot)
        {
            (field.positionID, field.formationID, field.isNoGame) = (slot, team.formation_id, true);
            field.Positioning();
        }
    }

    private static bool CanBeGiven(OwnedFootballerData record) => record.footballer_type switch
    {
        OwnedFootballerType.Barcode => record.barcodeData is { can_gift: not 0 },
        OwnedFootballerType.Pc => record is { can_gift: not 0, pcData.can_gift: not 0 },
        _ => false,
    };
}
