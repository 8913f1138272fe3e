using Zel.Engine;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>One picture of the strip, with a mark while the club wears it. It is loaded when it first comes into view.</summary>
internal sealed class ItemOnShelf : Component
{
    public const float Side = 184;

    private ItemData item = null!;
    private SceneObject? mark;

    public void Id(int id) => item = ItemDataManager.Get(id);

    protected override void OnFrame()
    {
        if (mark is null)
        {
            World.Add(At(0, 0, new ItemArt(item, Side)), Object);
            mark = World.Add(Mark(), Object);
        }

        mark.ActiveSelf = GameStateManager.UserData.Value is { } club && ClubItems.IsWorn(item, club);
    }

    private static SceneObject Mark()
    {
        var words = TextLine.Centre(TextDataManager.Change("C_ITEM_LABEL_WORN"), TextStyles.Button with { Colour = Theme.OnAccent }, 72);
        var plate = new Plate { IsSlanted = false, Tint = Theme.Success, Size = new(80, 28) };
        return Place(0, 14 - Side / 2, new("Worn") { Components = { plate }, Children = { At(0, 0, -.01f, words) } }, -.02f);
    }
}
