namespace Zel.Home;

/// <summary>Offers the emblems that the club owns. Putting one on is left to the opener.</summary>
public sealed class TP_ChangeEmblemView : GameWindow
{
    public const int None = -1;

    private EmblemData[] list = [];

    public required CoverFlowList emblemList { get; init; }
    public required Label emblemName { get; init; }

    private EmblemData? Selected => list.ElementAtOrDefault(emblemList.SelectIndex);

    /// <param name="callback">Takes the id of the chosen emblem, or <see cref="None"/>.</param>
    public void OpenWindow(Callback callback)
    {
        OpendWindow(id => callback(id == 0 ? None : id));
        Setup(GameStateManager.UserData.Value!.emblem_id);
    }

    /// <summary>Begins on an emblem, or in the middle when the club does not own it.</summary>
    public void Setup(int emblemId)
    {
        var items = (GameStateManager.ItemStack.Value ?? []).Keys.Select(id => ItemDataManager.Find(id));
        list = [.. items.Where(item => item?.category_id == ItemCategoryId.EMBLEM).Select(EmblemDataManager.GetData).OfType<EmblemData>()];
        emblemList.SetItem(typeof(CoverFlowListItem), [.. list.Select(emblem => new Dictionary<string, object?>
        {
            [nameof(CoverFlowListItem.SetTexture)] = Pictures.Load(emblem.Icon),
            [nameof(CoverFlowListItem.Id)] = (long)emblem.id,
        })]);
        emblemList.Reset();
        emblemList.SelectIndex = Array.FindIndex(list, emblem => emblem.id == emblemId) is >= 0 and var worn ? worn : list.Length / 2;
    }

    public void OnClickButtonOK() => Push(() => CloseWindow(Selected?.id ?? None));

    protected override void OnFrame()
    {
        var name = Selected?.name ?? TextDataManager.Change("C_TOP_MESSAGE_NO_EMBLEMS");
        if (emblemName.Text != name) emblemName.Text = name;
    }
}
