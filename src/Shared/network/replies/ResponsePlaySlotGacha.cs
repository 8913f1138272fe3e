/*
 * Plain data for a reply that carries one slot id.
 */
namespace Zel.Network;

[JsonSerializable]
public class ResponsePlaySlotGacha
{
    public int slot_id;
}
