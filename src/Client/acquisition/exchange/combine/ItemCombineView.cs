/*
 * Lays out the combination screen and hands clicks to ItemCombineScene, which owns the order.
 * Create builds the page once and must run before the other methods, since they use its areas.
 * From then on the scene calls List for the recipes, Show when the selection changes, and
 * ShowCosts alone when only the count or the choices do. IsLoading swaps the whole content for a
 * waiting label.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Footballers;
using static Zel.ItemCombineDataManager;
using static Zel.Piece;

namespace Zel.Acquisition;

/// <summary>Recipes at the left; at the right the prize of the selected one, what it takes, and how many shall be made.</summary>
internal sealed class ItemCombineView(ItemCombineScene scene)
{
    private const float RecipesWidth = 292, PrizeWidth = FootballerCard.Width, CostsLeft = PrizeWidth + Theme.PanelPadding;
    /// <summary>
    /// PrizeY is half the height of a card, so that a prize placed by its centre begins at the top
    /// of the body.
    /// </summary>
    private const float CaptionLine = 80, CostsTop = 96, PrizeY = FootballerCard.Height / 2, PrizeSide = 144, CountWidth = 64;

    private readonly Label name = TextLine.Left("", TextStyles.DialogTitle, 0), facts = TextLine.Left("", TextStyles.Label, 0);
    private readonly Label count = TextLine.Centre("", TextStyles.ValueLarge, CountWidth);
    private readonly Label amount = TextLine.Centre("", TextStyles.Heading, PrizeWidth);
    private readonly SceneObject prize = new("Prize"), quantity = new("Quantity");
    private readonly LabelButton fewer = Step("minus", () => scene.OnClickQuantity(-1));
    private readonly LabelButton more = Step("plus", () => scene.OnClickQuantity(1));
    private readonly LabelButton confirm = LabelButton.InDialog("C_ITEM_COMBINE_BUTTON", 196, scene.OnClickConfirm, ButtonKind.Primary);
    private readonly SceneObject loading = At(0, 0, TextLine.Left("", TextStyles.Heading, 200), new LoadingWord());
    /// <summary>
    /// Null until Create has run, and IsLoading, Show and Create's own layout reach the areas
    /// through it.
    /// </summary>
    private PageFrame page = null!;

    public ListPane Recipes { get; } = new();
    public ListPane Costs { get; } = new();

    public bool IsLoading
    {
        set
        {
            loading.ActiveSelf = value;
            foreach (var area in (Area[])[page.Side, page.Body, page.Foot]) area.Root.ActiveSelf = !value;
        }
    }

    /// <param name="recipes">Each with how often it can still be used.</param>
    public void List(Dictionary<ItemCombineData, int> recipes, ItemCombineData? selected)
    {
        // The place is kept when the selection stays the same, as after a combination or a reload,
        // and given up when it moves to another recipe.
        Recipes.Show(recipes.Keys, recipe => ItemCombineRows.Recipe(recipe, recipes[recipe], () => scene.SelectCombineItem(recipe)),
            keepPlace: selected == scene.Order?.Recipe);
        Recipes.List.SetSelectedItemWithData(selected);
    }

    public void Show(CombineOrder? order)
    {
        page.Body.Root.ActiveSelf = order is not null;
        // Loops over a copy, so that Destroy may take objects out of Children meanwhile.
        foreach (var old in prize.Children.ToArray()) old.Destroy();
        if (order is not null)
        {
            (name.Text, facts.Text) = (order.Recipe.name, string.Join(" · ", Facts(order)));
            prize.Children.Add(Prize(order.Recipe));
        }

        ShowCosts(order);
    }

    /// <summary>
    /// A null order makes both comparisons false, so the button and the quantity are switched off
    /// before the early return. The quantity goes by MostAtOnce, not by what remains: a recipe for
    /// up to 5 at once with 1 remaining still shows it, but with the plus disabled.
    /// </summary>
    public void ShowCosts(CombineOrder? order)
    {
        (confirm.controlIsEnabled, quantity.ActiveSelf) = (order?.MostCount > 0, order?.Recipe.MostAtOnce > 1);
        if (order is null) return;
        // The rows are built anew on each call, because need, stock, reason and choice are fixed
        // in a row when it is made.
        Costs.Show(
            order.Costs, cost => ItemCombineRows.Cost(cost, order.myCombineCount, ReasonOf(cost), () => scene.OnClickSelect(cost)));
        // Items are multiplied by the count, so 3 a time made 4 times shows 12. For a group the
        // number is how many different prizes are possible, which the count doesn't change. A
        // footballer's card needs no amount.
        amount.Text = order.Recipe.target_type switch
        {
            TARGET_TYPE.ITEM => TextDataManager.Format("C_COMMON_LABEL_COUNT", order.Recipe.target_cnt * order.myCombineCount),
            TARGET_TYPE.GROUP => TextDataManager.Format("C_ITEM_COMBINE_ONE_OF", order.Recipe.GetGroup().Count),
            _ => "",
        };
        count.Text = order.myCombineCount.ToString(CultureInfo.InvariantCulture);
        (fewer.controlIsEnabled, more.controlIsEnabled) = (order.myCombineCount > 1, order.myCombineCount < order.MostCount);
    }

    [Level("ItemCombine")]
    private static IEnumerable<SceneObject> Build() => [InterfaceCamera.Create(), new ItemCombineScene().View.Create()];

    private static LabelButton Step(string icon, Action click) => new() { Icon = icon, Size = new(Theme.TabHeight), Clicked = click };

    private static Label Caption(string key) => TextLine.Left(TextDataManager.Change(key), TextStyles.Label, 160);

    private static IEnumerable<string> Facts(CombineOrder order)
    {
        var recipe = order.Recipe;
        if (recipe.limit_cnt > 0) yield return TextDataManager.Format("C_KEY_ITEM_COMBINE_REMAIN", order.myRemain, recipe.limit_cnt);
        if (recipe.target_type == TARGET_TYPE.PC_FOOTBALLER) yield return TextDataManager.Change("C_ITEM_COMBINE_GOES_TO_BOX");
        // The var pattern matches anything and only names the converted time. An end a year or
        // more away isn't mentioned: one in 13 months adds no line, one in 11 does.
        if (ServerTime.ToDevice(recipe.end_at) is var end && end < ClientState.Current.Now.AddYears(1))
            yield return TextDataManager.Format("C_ITEM_COMBINE_END_DATE", end);
    }

    private static SceneObject Prize(ItemCombineData recipe)
    {
        if (recipe.target_type == TARGET_TYPE.PC_FOOTBALLER)
        {
            // The card wears the club's own kit, the keeper's for a goalkeeper and the field
            // players' for everyone else.
            var (person, club) = (PcFootballerDataManager.Get(recipe.target_id), GameStateManager.UserData.Value!);
            return FootballerCard.Create(
                person, person.position_id == FootballerPositionType.GK ? club.keeper_uniform : club.field_uniform);
        }

        // The tile has the size of a footballer's card, so the button and the amount fit below or
        // over either kind of prize.
        return new("Tile")
        {
            Components = { new Panel { Size = new(PrizeWidth, FootballerCard.Height) } },
            Children = { At(0, 32, -1, ItemCombineRows.Sign(recipe, PrizeSide)) },
        };
    }

    /// <summary>
    /// Only a footballer can be missing from the centre or locked. For other costs null lets the
    /// row fall back on its words for choosing.
    /// </summary>
    private string? ReasonOf(ItemCombineCostItem cost) =>
        cost.Cost.target_type == CONSUME_TYPE.PC_FOOTBALLER ? scene.ReasonOf(cost.Cost.target_id) : null;

    private SceneObject Create()
    {
        page = new() { Title = "C_MENUBAR_LABEL_ITEMCOMBINE", SideWidth = RecipesWidth, Primary = confirm };
        var detail = new LabelButton
        {
            textId = "C_ITEM_COMBINE_RESULT_DETAIL_TITLE",
            Size = new(PrizeWidth - Theme.PanelGap, Theme.ButtonHeightInRow),
            Clicked = scene.OnClickResultDetail,
        };
        var holding = TextLine.Right(TextDataManager.Change("C_ITEM_COMBINE_LABEL_HOLDING"), TextStyles.Label, 160);
        // The count sits in the middle with a button at 64 to either side, so the group is placed
        // by its centre.
        quantity.Children.Add([At(-CountWidth, 0, fewer), At(0, 0, count), At(CountWidth, 0, more)]);
        page.Side.Put(Edge.TopLeft, 0, 8, Caption("C_ITEM_COMBINE_LIST_LABEL")).Fill(Recipes, top: 24, right: Theme.PanelGap);
        // The name and the facts get what the body has to the right of CostsLeft; this is set in
        // Fit because it changes with the size of the page.
        page.Body.Fit(size => name.textWidth = facts.textWidth = size.X - CostsLeft)
            .Put(Edge.TopLeft, PrizeWidth / 2, PrizeY, prize).Put(Edge.TopLeft, PrizeWidth / 2, FootballerCard.Height + 36, detail)
            .Put(Edge.TopLeft, PrizeWidth / 2, PrizeY + 82, amount)
            .Put(Edge.TopLeft, CostsLeft, 16, name).Put(Edge.TopLeft, CostsLeft, 48, facts)
            .Put(Edge.TopLeft, CostsLeft, CaptionLine, Caption("C_ITEM_COMBINE_DETAIL_LABEL"))
            .Put(Edge.TopRight, Theme.RowPadding, CaptionLine, holding).Fill(Costs, top: CostsTop, left: CostsLeft);
        // The centre of the minus button lies CountWidth to the left of the group's, so this
        // offset puts that button's left edge exactly at CostsLeft, in line with the costs above.
        page.Foot.Put(Edge.Left, CostsLeft + CountWidth + Theme.TabHeight / 2, 0, quantity);
        var root = page.Create(scene);
        // Hangs on the root and not in an area, since the areas are switched off while it shows.
        root.Children.Add(Place(-48, 0, loading));
        return root;
    }
}
