using Zel.Engine;

namespace Zel.Tests;

public class RoutingTests
{
    private readonly GameStage stage = new();
    private readonly List<string> log = [];

    /// <summary>
    /// Scenes without a label have no level and are skipped. ItemCombine gets an object that plays
    /// a closing animation. Each test then starts from an arrived Top scene.
    /// </summary>
    public RoutingTests()
    {
        foreach (var scene in Enum.GetValues<GameScene>())
            if (scene.GetLabel() is { Length: > 0 } level)
                stage.World.Catalogue.AddLevel(level, () => []);
        stage.World.Catalogue.AddLevel("ItemCombine", () => [new("Scene") { Components = { new Closing(log) } }]);
        stage.World.LevelLoaded += level => log.Add(level);
        _ = GameStateManager.Instance;
        GameStateManager.GotoScene(GameScene.Top, force: true);
        Arrive();
    }

    /// <summary>
    /// The expected text is "levels | scene delivery", so nothing loaded leaves the front empty and
    /// nothing delivered leaves a blank at the end. The veto stops Top to Inventory but not Top to
    /// League, and the delivery is dropped on the way from Training. League reloads itself, while
    /// Shop and Training stay as they are.
    /// </summary>
    public static TheoryData<GameScene, GameScene, string?, bool, string> MenuSwitches => new()
    {
        // from, to, delivery, whether a veto refuses, and what comes of it: levels, the scene, what was delivered
        { GameScene.Top, GameScene.League, null, true, "League | League " },
        { GameScene.Top, GameScene.Inventory, "item", false, "Inventory | Inventory item" },
        { GameScene.Top, GameScene.Inventory, "item", true, " | Top " },
        { GameScene.League, GameScene.Top, null, true, " | League " },
        { GameScene.League, GameScene.League, null, false, "League | League " },
        { GameScene.Shop, GameScene.Shop, null, false, " | Shop " },
        { GameScene.Training, GameScene.League, null, true, " | Training " },
        { GameScene.Training, GameScene.Inventory, "item", false, "Inventory | Inventory " },
        { GameScene.Training, GameScene.Training, null, false, " | Training " },
        { GameScene.ItemCombine, GameScene.Shop, "item", false, "closes Shop | Shop item" },
    };

    [Theory]
    [MemberData(nameof(MenuSwitches))]
    public void The_menu_leads_on_unless_the_scene_refuses(GameScene from, GameScene to, string? delivery, bool isRefused, string outcome)
    {
        // The forced start gets past any refusal, and the log is cleared afterwards so that only
        // the menu's switch is judged.
        GameStateManager.GotoScene(from, force: true);
        Arrive();
        log.Clear();
        if (isRefused) GameStateManager.OnChangeScene = _ => false;
        GameStateManager.GotoSceneFromMenuBar(to, delivery);
        Arrive();
        Assert.Equal(outcome, $"{string.Join(' ', log)} | {GameStateManager.Scene} {GameStateManager.SceneDeliveryData}");
        Assert.False(DialogManager.Instance.IsModal);
    }

    /// <summary>
    /// Going to the scene one is already in returns false. Going back swaps the current and
    /// previous scenes and drops the delivered item.
    /// </summary>
    [Fact]
    public void Plain_switches_deliver_nothing_and_know_the_way_back()
    {
        GameStateManager.GotoScene(GameScene.Inventory, "item", force: false);
        Assert.Equal("item", GameStateManager.SceneDeliveryData);
        Arrive();
        log.Clear();
        Assert.False(GameStateManager.GotoScene(GameScene.Inventory));
        Assert.True(GameStateManager.GotoPrevScene());
        Assert.Equal((GameScene.Top, GameScene.Inventory), (GameStateManager.Scene, GameStateManager.PrevScene));
        Assert.Null(GameStateManager.SceneDeliveryData);
        Arrive();
        Assert.Equal(["Top"], log);
    }

    /// <summary>
    /// The modal lock holds during the change and is released on arrival. A level that does not
    /// exist must release it too, leaving one error with its name.
    /// </summary>
    [Fact]
    public void A_screen_that_changes_takes_no_touches_and_a_missing_one_locks_nothing()
    {
        GameStateManager.LoadLevelAndEffect("League");
        Assert.True(DialogManager.Instance.IsModal);
        Arrive();
        GameStateManager.LoadLevelAndEffect("Nowhere");
        Arrive();
        Assert.False(DialogManager.Instance.IsModal);
        Assert.Contains("Nowhere", Assert.Single(stage.Errors));
    }

    private void Arrive() => stage.Wait(.1f);

    /// <summary>
    /// Logs before calling back, so "closes Shop" in the expected outcome proves that the animation
    /// comes before the new level.
    /// </summary>
    private sealed class Closing(List<string> log) : Component, IClosingScene
    {
        public void PlayCloseAnim(Action callback)
        {
            log.Add("closes");
            callback();
        }
    }
}
