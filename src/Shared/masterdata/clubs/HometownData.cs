/*
 * Places a town in an area; AfterSetup turns area_id into the area and its block.
 */
namespace Zel;

public class HometownData : DataBasis
{
    public int id;
    public Region region_id;
    public int area_id;
    public string name = "";

    [NonSerialized] public AreaData areaData = null!;
    [NonSerialized] public BlockData blockData = null!;

    public override void AfterSetup()
    {
        areaData = AreaDataManager.Get(area_id);
        // Read from the area only once, so the area must have its block by now.
        blockData = areaData.blockData;
    }
}
