/*
 * Spends two stamina points on one starter through his profile, with a cancelled try, a lost
 * answer and two requests that never arrive. AddAPoint prepares a point, and the local ExpectSpent
 * compares the label and the points left with the values noted at the start. The counts given to
 * it are running totals, so the steps can't be reordered without new numbers. At the end the
 * client is restarted to see that the points were kept.
 */
using System.Globalization;
using Zel.Club;
using Zel.Footballers;
using Zel.Match;

namespace Zel.Workbench.Journeys;

internal static class ProfileJourney
{
    private const string Assign = "Assign points", Ok = "C_COMMON_BUTTON_OK", Cancel = "C_PROFILE_BUTTON_CANCEL";

    private static Team Side => TeamManager.Instance!.playerTeam;

    /// <summary>
    /// The bonus is taken off so that the rise can be compared with the points spent alone.
    /// </summary>
    private static int Total => Side.total_Parameter - Side.total_Bonus;

    /// <summary>Points are spent from the team screen, one at a time, and the line breaks each time in another way.</summary>
    [Journey]
    private static void SpendingPoints(GameClient game)
    {
        game.Open("Team");
        var man = Side.fieldPlayers.MaxBy(player => player.AllocatablePt)!;
        // Plain values are noted because the man's own change as points are spent. The number
        // serves to find him again after the restart.
        var (id, points) = (man.NumberInTheClub, man.AllocatablePt);
        var (stamina, power, total) = (man.Stamina, man.PlayerPower, Total);
        // Two requests are to count. If each counted twice, four points would go, and a man with
        // fewer could hide that by running out.
        game.Expect(points > 3, "a starter with points enough for every request to count twice");
        TeamProfiles.Open(TeamManager.Instance!, man);
        game.Picture("profile");

        AddAPoint(game);
        game.Picture("points");
        // Escape with a point not yet confirmed must bring up a choice with Cancel in it, and
        // cancelling must leave the count at 0.
        game.PressKey(Engine.Key.Escape);
        game.Press(Cancel);
        ExpectSpent(0);

        // The answer is lost.
        AddAPoint(game);
        game.Wire.BreakAfter = 0;
        game.Press(Ok);
        game.RegainLine();
        ExpectSpent(1);

        // The request never arrives, and the player gives up; then he tries again.
        foreach (var (then, spent) in ((string, int)[])[(Cancel, 1), (Ok, 2)])
        {
            AddAPoint(game);
            // Cut only after the point is set and before Ok. In the first round Cancel leaves the
            // total at 1; in the second another Ok brings it to 2.
            game.Wire.IsDead = true;
            game.Press(Ok);
            game.RegainLine();
            game.Press(then);
            ExpectSpent(spent);
        }
        game.Picture("better");

        game.PressKey(Engine.Key.Escape);
        game.Rest();
        game.Expect(!PlayerDragAndDrop.windowOn && !game.IsCovered, "the team screen to be free");
        var shown = game.World.FindAll<PlayerListItem>(includeInactive: true).First(row => row.m_refPlayer == man).playerParam.Text;
        game.Expect(shown == $"{power + 2}" && Total == total + 2, "the new power in his row and in the total");
        // The bar may lag behind, hence the wait. It shows the total with its bonus, written like
        // 12,345.
        game.WaitFor("the new total on the bar", () => game.Shows(Side.total_Parameter.ToString("N0", CultureInfo.InvariantCulture)));

        // ComeBack hands over another client, and the man must be looked up anew in it.
        game = game.ComeBack(TimeSpan.FromMinutes(1));
        game.Open("Team");
        man = Side.fieldPlayers.First(player => player.NumberInTheClub == id);
        game.Expect((man.Stamina, man.AllocatablePt) == (stamina + 2, points - 2), "the same man after a restart");

        void ExpectSpent(int spent)
        {
            game.WaitFor("the profile", () => game.CanPress("Close"));
            game.Rest();
            var value = game.World.FindAll<PlayerParameterRenderer>().First(one => one.index == PlayerParameterRenderer.paramIndex.Stamina);
            // With 50 stamina and 6 points at the start, 2 spent must show as 52 on the label and
            // 4 left on the man.
            game.Expect(value.Get<Label>()!.Text == $"{stamina + spent}" && man.AllocatablePt == points - spent, $"{spent} points spent");
        }
    }

    private static void AddAPoint(GameClient game)
    {
        game.Press(Assign);
        // A row has more than one button, so the one clicked must be the Plus of the stamina row.
        game.Click<LabelButton>(button => button.Object.GetInParents<PointRow>() is { Ability.Word: "STAMINA" } row && row.Plus == button);
    }
}
