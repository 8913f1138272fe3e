using Zel.Engine;

namespace Zel;

/// <summary>An item with its picture, its name and how many there are of it.</summary>
public sealed class ItemPicture() : PicturedName("gift")
{
    public ItemPicture(ItemData item, long? count = null) : this() => Show(item, count);

    protected override TextStyle NoteStyle => TextStyles.ValueSmall;

    /// <param name="count">Null where the number does not matter.</param>
    public void Show(ItemData item, long? count = null) =>
        Show(item.Icon, item.name, count is { } known ? ItemWords.CountOf(item, known) : "");
}
