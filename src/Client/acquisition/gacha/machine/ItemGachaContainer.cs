/*
 * Keeps one value on an object that outlives a change of level. GetOrCreateInstance returns the
 * instance already there, so writer and reader share it until RemoveInstance destroys the whole
 * object.
 */
using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>Carries the chosen machine from the list into its own scene.</summary>
public sealed class ItemGachaContainer : Component
{
    public ItemGachaData? selectedItemGachaData { get; set; }

    public static ItemGachaContainer GetOrCreateInstance() => World.Current.Find<ItemGachaContainer>()
        ?? World.Current.Add(new(nameof(ItemGachaContainer)) { KeepAcrossLevels = true, Components = { new ItemGachaContainer() } })
            .Get<ItemGachaContainer>()!;

    public static void RemoveInstance() => World.Current.Find<ItemGachaContainer>()?.Object.Destroy();
}
