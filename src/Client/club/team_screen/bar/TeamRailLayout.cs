/*
 * Puts together the rail's items for the mode at hand and returns it with a function that places
 * them. Create builds the items first, since Arrange moves objects that exist only after
 * RailItem.Create. The caller runs Arrange with the pitch's middle and the chosen form. Each
 * filter is shared by a RailItem, which opens it, and a BonusCycle on the rail, which acts on its
 * choice.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>Help, filters and switches: a rail right of the pitch, or a line under the top bar where there is no room for it.</summary>
internal static class TeamRailLayout
{
    /// <summary>What the rail takes beside the pitch.</summary>
    public const float Width = 92;

    private const float Z = 460, ChoicesZ = -300, TopY = 160, LineY = 246;

    /// <summary>The rail, and what puts it beside a pitch: by the pitch's middle, and whether there is room.</summary>
    public static (SceneObject Rail, Action<float, bool> Arrange) Create(TeamManager screen)
    {
        var rail = new SceneObject("Rail") { LocalPosition = new(0, 0, Z) };
        // GetItems adds components to the rail as it runs, so it is enumerated once and kept; a
        // second pass would add further cycles and filters.
        var items = GetItems(screen, rail).ToArray();
        foreach (var item in items) rail.Children.Add(item.Create());
        // The lists hang on the rail itself and not on their items, so Arrange can place them
        // apart.
        var filters = items.Select(item => item.Filter?.myTrans_parent).OfType<SceneObject>().ToArray();
        rail.Children.Add(filters);
        return (rail, Arrange);

        void Arrange(float middle, bool isUpright)
        {
            var (left, right) = (middle - PitchTable.Top.X / 2, middle + PitchTable.Top.X / 2);
            foreach (var (index, item) in items.Index())
            {
                item.Arrange(isUpright);
                // In a line the items' middles are at left + 58, left + 158 and so on; upright
                // they step down from 160 to 92 and 24.
                var x = left + (index + .5f) * RailItem.Width + 8;
                item.Object.LocalPosition = isUpright ? new(right + Width / 2 + 6, TopY - index * RailItem.Height, 0) : new(x, LineY, 0);
                // Upright, a list reaches from right - 188 to right + 12, over the pitch. In a
                // line its left edge is x - 50, the same as its item's.
                item.Filter?.myTrans_parent.LocalPosition = isUpright
                    ? new(right + 12 - BonusFilterButton.Width / 2, TopY - RailItem.Height, ChoicesZ)
                    : new(x + BonusFilterButton.Width / 4, LineY - RailItem.Height * .75f, ChoicesZ);
            }
        }
    }

    /// <summary>
    /// The order of the yields is the order on the rail; an item left out leaves no hole, as places
    /// are counted afterwards.
    /// </summary>
    private static IEnumerable<RailItem> GetItems(TeamManager screen, SceneObject rail)
    {
        yield return new(screen, "help", "C_TEAM_RAIL_HELP") { Clicked = () => TeamHelp.ShowHelp(screen) };
        if (screen.Mode == TeamMode.Legend && !screen.isHalf)
            yield return new(screen, "list-check", "C_TEAM_RAIL_MISSION") { Clicked = Legend.LegendMissionButton.Onclick_Mission };
        (Mark?, string) all = (null, "C_FILTERTYPE_ALL");
        // Has to match the choices built from it: BonusCycle takes 1 off the index for "all", so
        // choice 2 shows kinds[1], MONTH_S.
        BONUS_TYPE[] kinds = [BONUS_TYPE.MONTH, BONUS_TYPE.MONTH_S, BONUS_TYPE.EVENT];
        var bonuses = new BonusFilterButton([all, .. kinds.Select(kind => (Mark.Bonuses[(int)kind], "C_TEAM_BONUS_" + kind))]);
        var setting = screen.isCupUI ? "TEAM_BOUNS_FILTER_TYPE_CUP" : "TEAM_BOUNS_FILTER_TYPE";
        rail.Add(new BonusCycle(screen, bonuses, setting, kinds.Length, (player, kind) => player.ShowBonusIcon(kinds[kind])));
        yield return new(screen, "filter", "C_TEAM_RAIL_BONUS") { Filter = bonuses, IsForOwnSide = true };
        if (screen.isCupUI)
        {
            var groups = new BonusFilterButton([
                all, .. Mark.CupGroups.Select((mark, group) => (mark, TeamHelp.NameOfGroup(group))),
                (Mark.Bonuses[(int)BONUS_TYPE.OFF], "C_TEAM_BONUS_OFF"),
            ]);
            // The last choice, off, gives a kind equal to the number of groups. Taking turns stops
            // one short of it, so it shows only when picked.
            rail.Add(new BonusCycle(screen, groups, "TEAM_CUP_BOUNS_FILTER_TYPE_CUP", Mark.CupGroups.Length, PlayerIcons.ShowCupBonusIcon));
            yield return new(screen, "icons", "C_TEAM_RAIL_CUP_GROUPS") { Filter = groups, IsForOwnSide = true };
        }
        // Without a click these two get no button; their lamp and word are worked out anew at each
        // Show.
        yield return new(screen, "speakerphone", "C_TEAM_RAIL_COACH") { IsOn = () => screen.HasRoles };
        yield return new(screen, "users", "C_TEAM_RAIL_PARTNER") { IsOn = () => screen.playerTeam.CoachSystem.IsPartnerOn };
        if (screen.cupNumber < 1) yield break;
        // One earned bonus is enough to light the lamp; empty entries don't count.
        yield return new(screen, "trophy", "C_TEAM_RAIL_CUP_BONUS")
        {
            Clicked = () => TeamHelp.ShowCupBonuses(screen), IsOn = () => screen.playerTeam.cupConditionBonus.Exists(tier => tier != null),
        };
    }
}
