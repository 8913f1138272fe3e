using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>The picture of an item around its object. A colour for shirt numbers paints the number on it.</summary>
public sealed class ItemArt(ItemData item, float side) : Composite
{
    protected override IEnumerable<SceneObject> Build()
    {
        var picture = (item.category_id == ItemCategoryId.EMBLEM ? EmblemDataManager.GetData(item)?.Icon : null) ?? item.Icon;
        yield return Piece.At(0, 0, new NamedPicture { Picture = picture, Size = side });
        if (item.category_id != ItemCategoryId.ITEM_NUMBER_COLOR) yield break;
        var number = Pictures.Load(new(item.image_id + "_color", AssetBundleData.Type.ITEM));
        var colour = Colour.Read(item.texture_name) ?? Colour.Black;
        yield return Piece.At(0, 0, -.01f, new Picture { Texture = number, Size = new(side), Tint = colour });
    }
}
