using Zel.Acquisition;
using Zel.DataBase;
using Zel.Engine;
using Zel.Network;

namespace Zel.Social;

/// <summary>The present box: what the club can give to one friend, on four tabs. The server says what belongs there.</summary>
internal sealed class PresentScene(UserData friend) : GameWindow
{
    public const int PlayerTab = 0, ItemTab = 1, AvatarTab = 2, EmblemTab = 3;

    private const int mPresentCountPerRequest = 100;

    private Dictionary<DataBasis, int>[] lists = [];

    public UserData Friend => friend;

    public ItemTabs Tabs { get; set; } = null!;

    /// <summary>Tabs and panels, which are hidden while the gift list is not known.</summary>
    public SceneObject Content { get; set; } = null!;

    /// <summary>Stands in their place when it did not come.</summary>
    public EmptyState Failure { get; } = new();

    public RequestGuard Requests => Guard;

    public static void presentStart(UserData friend)
    {
        var box = new PresentScene(friend);
        PresentSceneLayout.Create(box);
        box.OpendWindow();
    }

    /// <summary>The entries of each tab with their counts. The club keeps one copy of what it wears.</summary>
    public static Dictionary<DataBasis, int>[] collectItems(IEnumerable<ItemGift> itemGifts)
    {
        Dictionary<DataBasis, int>[] lists = [[], [], [], []];
        foreach (var gift in itemGifts)
        {
            if (PresentMessenger.FindFootballer(gift)?.commonData is { } person) lists[PlayerTab][person] = 1;
            if (gift.type != ItemType.ITEM.GetLabel()) continue;
            var (item, held) = (ItemDataManager.Get(gift.id), GameStateManager.HaveItemStack(gift.id));
            var spare = held - (ClubItems.IsWorn(item, GameStateManager.UserData.Value!) ? 1 : 0);
            if (item.category_id is not (ItemCategoryId.AVATAR or ItemCategoryId.EMBLEM)) lists[ItemTab][item] = held;
            else if (spare > 0) lists[item.category_id == ItemCategoryId.AVATAR ? AvatarTab : EmblemTab][item] = spare;
        }
        return lists;
    }

    public new void Push(Action answer) => base.Push(answer);

    /// <summary>Fetches the gift list, after the club itself if an answer was lost, and shows the chosen tab.</summary>
    public void Fetch()
    {
        (Content.ActiveSelf, Failure.Object.ActiveSelf) = (false, false);
        ClubBooks.Settle(Guard, () => new PresentMessenger(Guard).sendGetGifts(mPresentCountPerRequest, Show, _ => Fail()), Fail);

        void Fail() => Failure.Object.ActiveSelf = true;
    }

    protected override void OnOpen()
    {
        Tabs.Chosen = tab => Tabs.activatePanel(Tabs[tab], lists[tab]);
        Failure.SayFailure(Fetch);
        Fetch();
    }

    private void Show(Dictionary<int, ItemGift> itemGifts)
    {
        (lists, Content.ActiveSelf) = (collectItems(itemGifts.Values), true);
        Tabs[Tabs.Bar.Selected].activate(lists[Tabs.Bar.Selected]);
    }
}
