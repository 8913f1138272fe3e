/*
 * Links an area to its block.
 */
namespace Zel;

/// <summary>Some home towns within a block.</summary>
public class AreaData : DataBasis
{
    public int id;
    public Region region_id;
    public int block_id;
    public string name = "";

    /// <summary>
    /// Not a column: AfterSetup looks it up by block_id, so blocks must be set up first.
    /// </summary>
    [NonSerialized] public BlockData blockData = null!;

    public override void AfterSetup() => blockData = BlockDataManager.Get(block_id);
}
