using Zel.Network;

namespace Zel.Server;

/// <summary>Something on its way to an in-box. Of a footballer only who he is travels.</summary>
internal readonly record struct Parcel(ItemType Type, int Id, int Count = 1)
{
    public static Parcel Of(OwnedFootballerData footballer) => new(
        footballer.footballer_type == OwnedFootballerType.Barcode ? ItemType.BC_FOOTBALLER : ItemType.PC_FOOTBALLER,
        footballer.footballer_id);
}
