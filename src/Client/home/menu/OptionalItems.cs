using Zel.Engine;

namespace Zel.Home;

/// <summary>The items that are in the menu only while there is something behind them. Those that are not wait beside it.</summary>
internal sealed class OptionalItems(MenuStrip strip, IReadOnlyList<MenuItem> items, SceneObject store)
{
    /// <summary>In the order of the menu.</summary>
    private static readonly (GameScene Scene, Func<bool> IsThere)[] rules =
    [
        (GameScene.Tutorial2, () => GameStateManager.UserData.Value?.tutorial2.progress == Tutorial2State.PROGRESS.START),
        (GameScene.RepresentationGame, () => IsOn("DISPLAY_CUP", otherwise: true)),
        (GameScene.Legend, () => IsOn("LEGEND_ONOFF")),
        (GameScene.Barcode, () => IsOn("DISPLAY_BARCODE")),
        (GameScene.NightRepresentationGame, () => IsOn("NIGHT_CUP_ENABLE")),
        (GameScene.RealtimeMatch, () => IsOn("REALTIME_MATCH_ENABLE")),
        (GameScene.Exchange, () => IsOn("ENABLE_EXCHANGE")),
    ];

    /// <summary>Takes items out and puts them back where they belong.</summary>
    public void Update()
    {
        foreach (var (scene, isThere) in rules)
        {
            var item = items[(int)scene];
            if (isThere() == IsShown(item)) continue;
            if (IsShown(item))
            {
                strip.RemoveItem(item.Index, destroy: false);
                item.Object.SetParent(store);
            }
            else strip.InsertItem(item.Object, (int)scene - CountHidden(scene));
        }
    }

    /// <summary>How many hidden items would stand before one.</summary>
    public int CountHidden(GameScene before)
    {
        var count = 0;
        foreach (var (scene, _) in rules)
            if (scene < before && !IsShown(items[(int)scene]))
                count++;
        return count;
    }

    private static bool IsShown(MenuItem item) => item.List is not null;

    private static bool IsOn(string constant, bool otherwise = false) =>
        GameConstantDataManager.GetConstantData(constant) is { } row ? row.intValue == 1 : otherwise;
}
