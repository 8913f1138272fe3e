/*
 * Shows one order on a stage, with its texts, price and two buttons to the right. Build lays the
 * parts out; Show then fills them for an order, and ShowButtons sets the buttons separately. An
 * AVATAR_SET offer is worn by figures that OnFrame keeps turning, while other offers get a picture
 * that Show destroys and makes anew.
 */
using Zel.Engine;
using Zel.PlayerAvatar;
using Zel.Footballers;
using static Zel.Acquisition.ShopWords;

namespace Zel.Acquisition;

/// <summary>One order, before or after it is bought: its picture, or two men who turn in the kit, and beside that the sum.</summary>
internal sealed class ShopSheet(Action goOn, Action goBack) : Component
{
    private const float StageWidth = 400, StageHeight = 428, Left = StageWidth + 32, ButtonWidth = 220, ButtonsY = 42;
    private const float FigureHeight = 300, FirstAngle = -45, DegreesASecond = 15;

    private readonly SceneObject stage = Piece.At(0, 0, new Panel { Size = new(StageWidth, StageHeight) });
    private readonly FootballerPreview men = new() { Height = FigureHeight, Spacing = .56f };
    private readonly Label title = TextLine.Left("", TextStyles.DialogTitle, 0), info = Paragraph.Left(TextStyles.Body, lines: 3);
    private readonly Label sum = Paragraph.Left(TextStyles.BodyLarge, lines: 4), note = TextLine.Left("", TextStyles.RowName, 0);
    private readonly PriceTag total = new(TextStyles.Score);
    private readonly LabelButton on = LabelButton.InDialog("C_SHOP_BUTTON_BUY", ButtonWidth, goOn, ButtonKind.Primary);
    private readonly LabelButton back = LabelButton.InDialog("C_GACHA_BUTTON_BACK", ButtonWidth, goBack);
    private SceneObject? picture;
    private float m_fRotY;

    public void Build(Area panel)
    {
        stage.Children.Add(Piece.At(0, -FigureHeight / 2 - 8, -1, men));
        on.IsWary = back.IsWary = true;
        panel.Root.Add(this);
        // Texts start at 432 (stage 400 plus 32) and take the width that is left, so a size of
        // 1000 gives them 568.
        panel.Put(Edge.TopLeft, StageWidth / 2, StageHeight / 2, stage)
            .Put(Edge.TopLeft, Left, 22, title).Put(Edge.TopLeft, Left, 48, info).Put(Edge.TopLeft, Left, 122, sum)
            .Put(Edge.TopLeft, Left, 268, total).Put(Edge.TopLeft, Left, 338, note)
            .Put(Edge.BottomLeft, Left + ButtonWidth / 2 + 6, ButtonsY, back, new EscapeKey())
            .Put(Edge.BottomLeft, Left + 1.5f * ButtonWidth + 22, ButtonsY, on, new EnterKey())
            .Fit(size => title.textWidth = info.textWidth = sum.textWidth = note.textWidth = size.X - Left);
    }

    /// <param name="remark">The key of a line above the buttons; empty for none.</param>
    public void Show(ShopOrder order, string remark, Colour colour)
    {
        var (offer, isKit) = (order.Offer, order.Offer.category_id == ShopItemCategoryId.AVATAR_SET);
        (title.Text, info.Text) = (offer.name, TextDataManager.Change("C_SHOP_LABEL_INFO") + offer.description);
        (note.Text, note.textColor) = (remark.Length == 0 ? "" : TextDataManager.Change(remark), colour);
        // The buy count is in pieces, not packs: a pack of 5 ordered 3 times shows 15. This branch
        // reads content[0], so an ITEM offer must have content.
        sum.Text = offer.category_id != ShopItemCategoryId.ITEM ? PriceOf(order) : string.Join(
            '\n',
            Holding(order),
            PriceOf(order),
            Line("C_SHOP_LABEL_BUY_COUNT", offer.content[0].quantity * order.Count),
            Line("C_SHOP_LABEL_TOTAL_PRICE", order.Total));
        total.Show(order);
        picture?.Destroy();
        // Becomes null for a kit, so that the next call doesn't destroy the old picture a second
        // time.
        picture = isKit ? null : World.Add(ShopPicture.Create(offer, 224), stage);
        men.Show(isKit ? TryOn(offer) : []);
        m_fRotY = FirstAngle;
    }

    /// <summary>Takes the keys of their words; without one there is no main button.</summary>
    public void ShowButtons(string backText, string? onText) =>
        (back.textId, on.textId, on.Object.ActiveSelf) = (backText, onText ?? on.textId, onText is not null);

    protected override void OnFrame()
    {
        // A full turn takes 24 seconds. The remainder keeps the angle small, so a sheet left open
        // doesn't lose float precision.
        m_fRotY = (m_fRotY + DegreesASecond * World.Delta) % 360;
        foreach (var man in men.Figures) man.Object.LocalAngles = new(0, 180 + m_fRotY, 0);
    }

    /// <summary>
    /// Dresses the last field player in the first kit and the goalkeeper in the second; Zip stops
    /// at the shorter list. The user, squad and team data must be loaded, and the team needs a
    /// field player. An id that the squad lacks gets a blank person instead of failing.
    /// </summary>
    private static IEnumerable<AvatarInfomation> TryOn(ShopItemData offer)
    {
        var kits = GameStateManager.UserData.Value!.GetUniforms();
        foreach (var piece in offer.content) piece.itemData!.SetupUniform(kits);
        var (squad, team) = (GameStateManager.OwnedFootballerData.Value!, GameStateManager.TeamData.Value!);
        return kits.Zip([team.fieldPlayers[^1], team.goalKeeper],
            (kit, id) => FootballerLook.Of(squad.GetValueOrDefault(id)?.commonData?.person ?? new(), kit));
    }
}
