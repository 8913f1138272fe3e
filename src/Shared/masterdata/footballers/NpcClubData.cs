/*
 * Adds a level and eleven footballer ids, ten for the field and one keeper, to a club with kits.
 */
namespace Zel;

/// <summary>A computer-run club.</summary>
public class NpcClubData : UniformedClubData
{
    public int level;
    public int npc_footballer_id1, npc_footballer_id2, npc_footballer_id3, npc_footballer_id4, npc_footballer_id5;
    public int npc_footballer_id6, npc_footballer_id7, npc_footballer_id8, npc_footballer_id9, npc_footballer_id10;
    public int npc_footballer_id_keeper;

    /// <summary>
    /// Builds a new array in column order, index 0 being npc_footballer_id1; the keeper is left
    /// out.
    /// </summary>
    public int[] GetFieldPlayers() =>
    [
        npc_footballer_id1, npc_footballer_id2, npc_footballer_id3, npc_footballer_id4, npc_footballer_id5,
        npc_footballer_id6, npc_footballer_id7, npc_footballer_id8, npc_footballer_id9, npc_footballer_id10,
    ];
}
