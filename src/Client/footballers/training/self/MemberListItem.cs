/*
 * Builds a list row with the footballer's head, his year and level, and a button. The row and the
 * button call the same handler with his id and differ only in the flag. Create fills the row once,
 * and Show can be called again when his data change.
 */
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>A footballer's row. Its button opens his profile, and is yellow while he has points to spend.</summary>
public sealed class MemberListItem : Component
{
    /// <summary>
    /// The button's middle, counted from the right edge. Twice that distance keeps the facts clear
    /// of it.
    /// </summary>
    private const float Height = 60, Padding = 9, ButtonX = Padding + Theme.HitMinimum / 2, FactsWidth = 96;

    private readonly Label facts = TextLine.Right("", TextStyles.Time, FactsWidth);
    private readonly PlayerInformationButton button;

    private MemberListItem(long id, Action opened) => (FootballerID, button) = (id, new() { Clicked = opened });

    public long FootballerID { get; }

    /// <param name="clicked">Hears his id, and whether the button was meant.</param>
    public static SceneObject Create(OwnedFootballerData footballer, Action<long, bool> clicked)
    {
        // The item comes before the row because its label and button are placed inside it.
        var item = new MemberListItem(footballer.id, () => clicked(footballer.id, true));
        var head = new FootballerRowHead(footballer) { NameWidth = 204, StarSide = 11 };
        var row = ListRow.Create(
            inside => inside.Put(Edge.Left, Padding, 0, head, new Abridged())
                .Put(Edge.Right, 2 * ButtonX, -14, item.facts)
                .Put(Edge.Right, ButtonX, 0, item.button),
            () => clicked(footballer.id, false),
            height: Height);
        row.Add(item).Show(footballer);
        return row;
    }

    public void Show(OwnedFootballerData footballer)
    {
        // Without common data the year is left out and the level still shows.
        facts.Text = $"{footballer.commonData?.playing_year}  {TextDataManager.Format("C_COMMON_LABEL_LEVEL", footballer.level)}";
        button.HasPoints = footballer.bonus_point > 0;
    }
}
