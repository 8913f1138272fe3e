/*
 * Builds one row of the helpers' list: the footballer on the left, his club in the middle, and on
 * the right the greeting and the profile button. What a press does is passed in by the caller, and
 * the row itself keeps no state.
 */
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Competitions;

/// <summary>The row of a footballer who helps in the round, with the club that lends him.</summary>
internal static class CupHelperRow
{
    private const float PowerX = 254, ClubLeft = 292, GreetX = 92, GreetWidth = 72, Line = 13, EmblemSide = 32;
    /// <summary>
    /// The width that is not free for the lender's name: all to the left of it, and on the right
    /// the greeting, which reaches half its width beyond GreetX, so 92 + 36 = 128 from the edge.
    /// </summary>
    private const float AroundLender = ClubLeft + EmblemSide + PicturedName.Gap + GreetX + GreetWidth / 2 + Theme.PanelGap;

    public static SceneObject Create(CupHelper helper, Action greet, Action openProfile) => ListRow.Create(
        row =>
        {
            // Needs a helper with both a footballer and a club.
            var (man, club) = (helper.user_footballer!, helper.user!);
            var lender = new ClubRowHead { Side = EmblemSide, IsNeverCut = true };
            // A rank_skip of 1 drops the whole second line, level as well as origin.
            lender.Show(
                club, helper.rank_skip == 1 ? null : $"{Level(club.level)} · {CupRecordPanel.TellOrigin(club, helper.league_ranking)}");
            row.Fit(size => lender.NameWidth = MathF.Max(size.X - AroundLender, 0))
                .Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(man) { NameWidth = 150, StarSide = 11 }, new Abridged())
                .Put(Edge.Left, PowerX - 30, -Line - 1, TextLine.Right(man.commonData?.playing_year ?? "", TextStyles.Time, 44))
                .Put(Edge.Left, PowerX, Line - 3, TextLine.Centre($"{man.GetTotal()}", TextStyles.Value, 56))
                .Put(Edge.Left, PowerX, -Line - 1, TextLine.Centre(Level(man.level), TextStyles.Time, 48))
                .Put(Edge.Left, ClubLeft, 0, lender, new Abridged())
                .Put(Edge.Right, 28, 0, new PlayerInformationButton { Clicked = openProfile });
            var greeted = TextDataManager.Change("C_FRIEND_LABEL_GREETED");
            // Asked once, while the row is built. The button turns into the words only when the
            // list is built again, as CupMyPage does after a greeting.
            if (GameStateManager.UserData.Value!.IsGreeting(club.id))
                row.Put(Edge.Right, GreetX, 0, TextLine.Centre(greeted, TextStyles.Label, GreetWidth));
            else
                row.Put(Edge.Right, GreetX, 0, new LabelButton
                {
                    textId = "C_FRIEND_LABEL_BUTTON_GREETING", Size = new(GreetWidth, Theme.ButtonHeightInRow), Clicked = greet,
                });
        },
        isTouchable: false);

    private static string Level(int level) => TextDataManager.Format("C_COMMON_LABEL_LEVEL", level);
}
