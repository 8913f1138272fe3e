namespace Zel.PlayerAvatar;

/// <summary>
/// The pieces that a body wears. Each names its texture ({0} design, {1} colour, {2} shirt number) and its place in the body's list of
/// materials, first for field players, then for goalkeepers.
/// </summary>
public enum BodyPart
{
    [PlayerNameFormat("skin_{0:d2}", "skin_{0:d2}"), PlayerMaterialIndex(0, 2)] Skin,
    [PlayerNameFormat("field_shirt_{0:d2}_{1:d2}", "keeper_shirt_{0:d2}_{1:d2}"), PlayerMaterialIndex(4, 0)] Shirt,
    [PlayerNameFormat("pants_{0:d2}_{1:d2}", "pants_{0:d2}_{1:d2}"), PlayerMaterialIndex(3, 4)] Pants,
    [PlayerNameFormat("socks_{0:d2}_{1:d2}", "socks_{0:d2}_{1:d2}"), PlayerMaterialIndex(2, 3)] Socks,
    [PlayerNameFormat("shoes_{0:d2}_{1:d2}", "shoes_{0:d2}_{1:d2}"), PlayerMaterialIndex(1, 1)] Shoes,
    [PlayerNameFormat("dummy", "keeper_glove_{0:d2}_{1:d2}"), PlayerMaterialIndex(-1, 5)] Gloves,
    [PlayerNameFormat("number_{2:d2}_{0:d2}", "number_{2:d2}_{0:d2}"), PlayerMaterialIndex(5, 6)] Number,
    Kind
}
