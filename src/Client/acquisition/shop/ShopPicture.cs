using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>The picture of an offer. One without a picture of its own has that of its item, with the item's colour on it.</summary>
internal static class ShopPicture
{
    public static SceneObject Create(ShopItemData offer, float side)
    {
        var item = offer.icon_id.Length == 0 ? offer.content[0].itemData : null;
        var name = item?.image_id ?? offer.icon_id;
        var picture = Piece.At(0, 0, -1, new NamedPicture { Size = side, Picture = new(name, AssetBundleData.Type.ITEM) });
        if (Colour.Read(item?.texture_name ?? "") is { } colour
            && Pictures.Find(new(name + "_color", AssetBundleData.Type.ITEM)) is { } part)
            picture.Children.Add(Piece.At(0, 0, -.01f, new Picture { Texture = part, Size = new(side), Tint = colour }));
        return picture;
    }
}
