/*
 * Assembles the scene of one machine. Build takes the machine out of the container and hands it to
 * Create, or goes on to the list when there is none. Create makes the ItemGachaControl and places
 * the objects that control owns, so what it animates later is what stands here. Foot fills the
 * panel which the control hides when the lever is pulled.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;
using static Zel.Piece;
using static Zel.TextManagerBase<Zel.TextDataManager, Zel.TextData>;

namespace Zel.Acquisition;

internal static class ItemGachaLayout
{
    private const float ReelY = 18, LeverX = 356, FootY = -272, TextWidth = 420;
    private static readonly TimeSpan farAhead = TimeSpan.FromDays(365);

    public static SceneObject[] Create(ItemGachaData machine)
    {
        var (control, page) = (new ItemGachaControl(machine), new PageFrame { HasBars = false });
        page.SetTitle(machine.name);
        // An end 365 days or more away prints no period. One 400 days off leaves the head without
        // the line, while one already past gives a negative difference and is still shown.
        if (ServerTime.ToDevice(machine.end_at) is var end && end - ClientState.Current.Now < farAhead)
        {
            var period = FormatMoment("C_ITEM_GACHA_MAIN_GUI_END_TIME", end);
            page.Head.Put(Edge.Right, 0, 0, TextLine.Right(period, TextStyles.Label, TextWidth));
        }
        control.m_fade.Size = ItemGachaReel.Size;
        control.m_BlueEffectObj.Add(new Picture { Texture = Glow.Spot, Size = new(420, 260), Tint = Theme.Info with { A = 0 } });
        // The mask is inactive until the reel has stopped. From then on a click anywhere or Enter
        // shows the prize before the control's own delay has run out, and the control lets just
        // the first call through.
        control.m_ItemSlotScreenMask.Components.Add(
            [new TouchButton { Size = Canvas.Everywhere, Clicked = control.OnButtonClick }, new EnterKey()]);
        control.m_backButtonPanel.Children.Add(Foot(control, machine));
        // A smaller third number lies nearer to the player: the pattern at 100 is at the back, the
        // lamps at -2 and the flash at -3 cover the reel at 0, and the mask at -20 lies before
        // them.
        return
        [
            InterfaceCamera.Create(),
            page.Create(control, new GachaMusic()),
            At(0, 0, 100, new BackgroundLoader(machine.background)),
            Place(0, ReelY, control.m_BlueEffectObj, 50),
            At(0, ReelY + 9, 20, new WindowFace { Size = ItemGachaReel.Size + new Vector2(48, 66) }),
            At(0, ReelY, 10, new Fill { Size = ItemGachaReel.Size, Tint = Theme.Well }),
            At(0, ReelY, control.Reel),
            At(0, ReelY, -2, control.Lamps),
            At(0, ReelY, -3, control.m_fade),
            Place(LeverX, ReelY, new("Lever") { Components = { control.Lever, new EnterKey() } }),
            control.m_backButtonPanel,
            Place(0, 0, control.m_ItemSlotScreenMask, -20),
        ];
    }

    /// <summary>A banner may lead here without a machine; then the way goes on to the list.</summary>
    [Level("ItemGachaScene")]
    private static IEnumerable<SceneObject> Build()
    {
        var machine = ItemGachaContainer.GetOrCreateInstance().selectedItemGachaData;
        // The machine is read first, as this destroys its holder. Left in place, the holder would
        // outlive the level and offer the same machine to a later visit.
        ItemGachaContainer.RemoveInstance();
        return machine is null
            ? [InterfaceCamera.Create(), At(0, 0, new AtStart(() => GameStateManager.GotoScene(GameScene.Gachapon)))]
            : Create(machine);
    }

    private static SceneObject[] Foot(ItemGachaControl control, ItemGachaData machine)
    {
        var (card, plays, price) =
            (GachaTexts.CardOf(machine), ItemGachaControl.CountPlays(machine), new PriceTag(TextStyles.BoardValue, pivot: 1));
        price.Show(card.Item, card.Cost);
        // Item 0 has no stock to count, so the price text of the card takes the place of the held
        // amount.
        var held = card.Item == 0 ? card.Price
            : Format("C_ITEM_GACHA_MAIN_GUI_BACK_PANEL_LINE1", GachaPurse.Held(card.Item), ItemDataManager.Get(card.Item).name);
        // A limited machine tells what remains of its limit. Without a limit the line tells how
        // many plays the club can pay for, in the danger colour below 1.
        var (rest, colour) = machine.limit_count > 0
            ? (card.Remain, Theme.Muted)
            : (Format("C_ITEM_GACHA_MAIN_GUI_BACK_PANEL_LINE2", plays), plays < 1 ? Theme.DangerText : Theme.Muted);
        var back = LabelButton.InDialog("C_GACHA_BUTTON_BACK", GachaButtons.BackWidth, control.OnReturnButtonClick);
        return
        [
            At(-LeverX - 16, FootY + 16, back, new EscapeKey()),
            At(-ItemGachaReel.Width / 2, FootY + 29, TextLine.Left(held, TextStyles.BodyLarge, 350)),
            At(-ItemGachaReel.Width / 2, FootY + 3, TextLine.Left(rest, TextStyles.Body with { Colour = colour }, 350)),
            At(ItemGachaReel.Width / 2 + 24, FootY + 16, price),
        ];
    }
}
