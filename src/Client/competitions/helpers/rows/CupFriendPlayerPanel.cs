using Zel.Engine;
using Zel.Footballers;

namespace Zel.Competitions;

/// <summary>The row of a club and the footballer whom it lends. It needs the whole width of a page.</summary>
public static class CupFriendPlayerPanel
{
    private const float ClubWidth = 196, NameWidth = 172, ManLeft = 284, FactsLeft = 522, FactWidth = 64, Line = 11;
    private const float PowerEnd = 652, InfoX = 684;

    /// <param name="end">Puts what the screen offers at the right end; it has 200 there.</param>
    public static SceneObject Create(HelperFootballer helper, Action openProfile, Action<Area>? end = null) => ListRow.Create(
        row =>
        {
            var (club, man) = (new ClubRowHead { NameWidth = ClubWidth }, helper.user_footballer!);
            club.Show(helper.user!);
            row.Put(Edge.Left, Theme.RowPadding, 0, club, new Abridged())
                .Put(Edge.Left, ManLeft, 0, new FootballerRowHead(man) { NameWidth = NameWidth }, new Abridged())
                .Put(Edge.Left, InfoX, 0, new PlayerInformationButton { Clicked = openProfile });
            PutFacts(row, man, Edge.Left, FactsLeft, PowerEnd);
            end?.Invoke(row);
        },
        isTouchable: false);

    /// <summary>His year over his level, and his power.</summary>
    internal static void PutFacts(Area row, OwnedFootballerData man, Edge edge, float factsLeft, float powerEnd)
    {
        var level = TextDataManager.Format("C_COMMON_LABEL_LEVEL", man.level);
        row.Put(edge, factsLeft, Line, TextLine.Left(man.commonData!.playing_year, TextStyles.Label, FactWidth))
            .Put(edge, factsLeft, -Line, TextLine.Left(level, TextStyles.Label, FactWidth))
            .Put(edge, powerEnd, 0, TextLine.Right($"{man.GetTotal()}", TextStyles.ValueLarge, 58));
    }
}
