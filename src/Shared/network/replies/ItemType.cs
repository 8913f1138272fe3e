namespace Zel.Network;

/// <summary>What kind of thing is sold, given or received; some requests write the label instead of the number.</summary>
public enum ItemType
{
    [Label("none")] NONE = 0,
    [Label("item")] ITEM = 1,
    [Label("pc_footballer")] PC_FOOTBALLER = 2,
    [Label("pitchwright")] BC_FOOTBALLER = 3,
    [Label("footballer_center")] FOOTBALLER_CENTER = 4,
}
