using System.Collections;
using Zel.Engine;

namespace Zel.Home;

/// <summary>A simple menu that stays while it loads one page after the other on top of its own level. The game uses the menu bar.</summary>
public sealed class MainMenu : Component
{
    private const float ClosingTime = .1f;

    private static readonly GameScene[] pages =
        [GameScene.Top, GameScene.Team, GameScene.League, GameScene.Friends, GameScene.Shop, GameScene.Config];

    /// <summary>The number of the open page; any other number for none.</summary>
    public int pageState { get; set; }

    public IEnumerator GoToTopPage() => GoTo(0);
    public IEnumerator GoToTeamManager() => GoTo(1);
    public IEnumerator GoToLeague() => GoTo(2);
    public IEnumerator GoToFriendList() => GoTo(3);
    public IEnumerator GoToShop() => GoTo(4);
    public IEnumerator OpenConfig() => GoTo(5);

    /// <summary>The page goes with its camera, or it would show through the next one.</summary>
    public IEnumerator CloseCurrentPage()
    {
        foreach (var root in World.Roots.Where(root => root != Object && !root.KeepAcrossLevels).ToArray()) root.Destroy();
        if (pageState >= 0 && pageState < pages.Length) yield return Wait.Seconds(ClosingTime);
    }

    private IEnumerator GoTo(int page)
    {
        if (page == pageState) yield break;
        yield return CloseCurrentPage();
        pageState = page;
        World.LoadLevel(pages[page].GetLabel(), onTop: true);
    }
}
