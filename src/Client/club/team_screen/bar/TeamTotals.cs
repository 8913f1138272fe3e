/*
 * Writes the team's numbers into the labels that TeamBarLayout made. Begin subscribes to the own
 * team's TotalChanged and reads the cost limit once; Show refreshes the cost and covers the
 * strengths while the opponent is on show. Changes of the totals arrive apart from Show: the first
 * ten are written at once, later ones through a short wait.
 */
using System.Collections;
using System.Globalization;
using Zel.Engine;
using Zel.Match;

namespace Zel.Club;

/// <summary>The numbers of the top bar: cost, base, bonus and total. The opponent's strength stays a secret.</summary>
public sealed class TeamTotals(TeamManager screen) : TeamPiece(screen)
{
    private const float Delay = .6f;
    private const int PlainDisplays = 10;
    private const string Secret = "???";

    private int firstTimeCount, maxCost;
    private bool showingChange;

    public required Label cost { get; init; }
    public required TotalNumber baseParam { get; init; }
    public required TotalNumber advantage { get; init; }
    public required TotalNumber total { get; init; }
    public required ScoreBoard scoreBoard { get; init; }

    /// <param name="maxCost">0 when there is no limit.</param>
    public void SetupCostLabel(int nowCost, int maxCost)
    {
        scoreBoard.SetDeckCost(true);
        // A cost of 7 reads 07 without a limit and 07/12 with one of 12; a cost equal to the limit
        // still counts as kept.
        cost.Text = string.Format(CultureInfo.InvariantCulture, maxCost == 0 ? "{0:00}" : "{0:00}/{1:00}", nowCost, maxCost);
        cost.textColor = maxCost != 0 && nowCost > maxCost ? Theme.DangerText : Theme.Success;
    }

    protected override void Begin()
    {
        teamManager.playerTeam.TotalChanged += ShowingTeamParameters;
        maxCost = TeamLimits.OfCost(teamManager);
    }

    protected override void Show()
    {
        SetupCostLabel(teamManager.nowShowing.ToDeck().GetMaxRearityCost(), maxCost);
        foreach (var number in (TotalNumber[])[baseParam, advantage, total]) number.Cover(teamManager.IsScouting ? Secret : null);
    }

    /// <summary>
    /// The team may be missing if the screen goes before its sides are there.
    /// </summary>
    protected override void OnDestroy() => teamManager.playerTeam?.TotalChanged -= ShowingTeamParameters;

    /// <summary>Lining up works the totals out once for every man; only what changes later is worth a show.</summary>
    private void ShowingTeamParameters(Team team)
    {
        // The eleventh change is the first to wait. Changes during a wait start no second one.
        if (firstTimeCount++ < PlainDisplays) Write(team, animate: false);
        else if (!showingChange) Run(WriteSoon(team));
    }

    private IEnumerator WriteSoon(Team team)
    {
        showingChange = true;
        yield return Wait.Seconds(Delay);
        showingChange = false;
        // Reads the team after the wait, so changes made meanwhile are included.
        Write(team, animate: !teamManager.IsScouting);
    }

    private void Write(Team team, bool animate)
    {
        // A total of 1,200 with a bonus of 150 shows a base of 1,050.
        baseParam.Show(team.total_Parameter - team.total_Bonus, animate);
        advantage.Show(team.total_Bonus, animate);
        total.Show(team.total_Parameter, animate);
    }
}
