/*
 * Fills a row with a footballer's data and passes presses on to the team screen. UpdatePlayer
 * comes first, as the other methods and the position plate read the footballer it stores, and it
 * can be called again to give the same row to another man. Where things stand is left to
 * PlayerListItemLayout.Arrange, which runs after an update of a working row and whenever the row
 * is enabled.
 */
using System.Globalization;
using System.Numerics;
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;

namespace Zel.Club;

/// <summary>A footballer's row: who he is, his power, roles and bonuses. It only shows; what a press does is the screen's affair.</summary>
public sealed class PlayerListItem(TeamManager screen) : Component
{
    private const float BadgeTime = 1.4f;
    /// <summary>
    /// Takes the first three entries of Mark.Bonuses. Their index is cast to BONUS_TYPE below, so
    /// both orders must agree.
    /// </summary>
    private const int BonusKinds = 3;

    public Player m_refPlayer { get; private set; } = null!;

    public required FootballerRowHead Head { get; init; }
    public required PlayerYearLabel yearLabel { get; init; }
    public required Label playerParam { get; init; }
    public required MarkRow Roles { get; init; }
    public required MarkRow Bonuses { get; init; }
    public required PlayerPositionLabel posLabel { get; init; }
    public required LabelButton coachButton { get; init; }
    public PlayerInformationButton informationButton => field ??= new() { Clicked = OnClickProfile };

    /// <summary>Names the roles for a moment after a tap.</summary>
    public required Label Badge { get; init; }

    public void UpdatePlayer(Player player)
    {
        m_refPlayer = player;
        var isOwn = player.hisTeam == screen.playerTeam;
        // Below RESERVER_INDEX the surname alone is shown, from there on the full name.
        Head.Show(player.positionID < Team.RESERVER_INDEX ? player.GetSurname() : player.Name, player.positionCategory, player.rarityCount);
        yearLabel.UpdatePlayerYear(player);
        playerParam.Text = player.GetPower().Power.ToString(CultureInfo.InvariantCulture);
        Roles.Marks = [.. Mark.OfRoles(player)];
        // An opponent's row shows no bonuses. For an own footballer the cup groups come first, and
        // only on the cup screen; the index in Mark.CupGroups is the group's number.
        Bonuses.Marks = !isOwn ? [] :
        [
            .. Mark.CupGroups.Where((_, group) => screen.isCupUI && player.MeetsCupGroup(group)),
            .. Mark.Bonuses[..BonusKinds].Where((_, kind) => player.HasBonus((BONUS_TYPE)kind)),
        ];
        coachButton.SetVisible(screen.CanToggleRole(player));
        (informationButton.HasPoints, informationButton.IsBorrowed) = (isOwn && player.AllocatablePt > 0, player.IsBorrowed());
        // The highlight marks the footballer who is being held, not the row pressed last.
        Get<ListItem>()!.IsSelected = screen.dAndD.player == player;
        // Arrange measures the new texts and marks, so it comes last. A row that is not working
        // yet gets its turn in OnEnable.
        if (IsWorking) PlayerListItemLayout.Arrange(this);
    }

    public void OnClickCoachSystemButton()
    {
        // Read before the toggle, because only the comparison tells a role given up from one that
        // could not be had: Captain to None ends in "NONE", None to None in "TAKEN". Captain and
        // Star together give "BOTH", while SuperSub outweighs whatever else is set.
        var before = m_refPlayer.GetRoles();
        screen.ToggleCoachSystem(m_refPlayer);
        var roles = m_refPlayer.GetRoles();
        Badge.textId = "C_TEAM_ROLE_" + (roles.HasFlag(CoachRole.SuperSub) ? CoachRole.SuperSub : roles) switch
        {
            CoachRole.None when before == CoachRole.None => "TAKEN",
            CoachRole.Captain | CoachRole.Star => "BOTH",
            var role => role.ToString().ToUpperInvariant(),
        };
        var badge = Badge.Object.Parent!;
        // A second tap within the fade would otherwise leave two tweens setting the same opacity.
        badge.StopTweens();
        // InQuint keeps the word readable for long: halfway through the 1.4 seconds it has lost
        // only about 3 % (0.5 to the fifth power) of its opacity.
        badge.Count(1, 0, BadgeTime, share => badge.Get<Opacity>()!.Value = share, EaseType.InQuint);
    }

    /// <summary>Drops the held footballer on this one, else shows who he is.</summary>
    public void OnClickRow()
    {
        // Clears the list's own selection, since the highlight belongs to the held footballer.
        Get<ListItem>()!.List!.SelectedItem = null;
        if (screen.dAndD.player != null) screen.dAndD.Choose(m_refPlayer);
        else OnClickProfile();
    }

    /// <summary>Whoever pulls the row itself towards the pitch means its plate, by which the footballer is picked up.</summary>
    public void OnPulledOut(Vector3 from)
    {
        // The plate takes over the touch, so that the drag and the release that follow reach its
        // handlers; the press is then passed on with the point where the pull began.
        World.Touches.Grab(posLabel);
        posLabel.OnPress(from);
    }

    public void OnClickProfile() => TeamProfiles.Open(screen, m_refPlayer);

    protected override void OnEnable() => PlayerListItemLayout.Arrange(this);

    protected override void OnDisable()
    {
        // Stops the fade and hides the badge, or a row switched off halfway would come back with a
        // stale word on it.
        Badge.Object.Parent!.StopTweens();
        Badge.Object.Parent.Get<Opacity>()?.Value = 0;
    }
}
