namespace Zel.Footballers;

/// <summary>The way between the two pages of training.</summary>
public static class TrainingTabs
{
    /// <summary>Of both pages' lists, so that the tabs stay in their place.</summary>
    public const float SideWidth = 328;

    private static readonly GameScene[] pages = [GameScene.Training, GameScene.SelfTraining];

    public static TabBar Create(GameScene shown)
    {
        TabBar tabs = null!;
        return tabs = new()
        {
            Texts = [TextDataManager.Change("C_TRAINING_TAB_TEAM"), TextDataManager.Change("C_MENUBAR_LABEL_SELFTRAINING")],
            TabSize = new(156, Theme.TabHeight),
            Selected = Array.IndexOf(pages, shown),
            Chosen = tab =>
            {
                // The page may have something to save first, and stays if that fails.
                tabs.Selected = Array.IndexOf(pages, shown);
                if (pages[tab] != shown) GameStateManager.GotoSceneFromMenuBar(pages[tab]);
            },
        };
    }
}
