/*
 * Builds the selectable row for one owned footballer. Create lays out the row and hangs this
 * component on its root with the footballer's id and the choice button, so that the holder of the
 * rows can find one by Id and redraw it through Show.
 */
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Competitions;

/// <summary>One of the club's footballers, who could be the one that it lends.</summary>
public sealed class CupPlayerListPanel : Component
{
    private const float NameWidth = 184, FactsLeft = 328, PowerEnd = 200, InfoX = 168;

    private LabelButton button = null!;

    public required long Id { get; init; }

    public static SceneObject Create(OwnedFootballerData man, Action toggle, Action openProfile) => ListRow.Create(
        row =>
        {
            row.Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(man) { NameWidth = NameWidth })
                .Put(Edge.Right, InfoX, 0, new PlayerInformationButton { HasPoints = man.bonus_point > 0, Clicked = openProfile });
            CupFriendPlayerPanel.PutFacts(row, man, Edge.Right, FactsLeft, PowerEnd);
            row.Root.Add(new CupPlayerListPanel { Id = man.id, button = ChoiceButton.PutInto(row, toggle) });
        },
        isTouchable: false);

    /// <summary>
    /// Get finds the ListRow only because Create adds this component to the row's own root.
    /// </summary>
    public void Show(bool isChosen) => (button.textId, Get<ListRow>()!.IsSelected) = (ChoiceButton.Caption(isChosen), isChosen);
}
