/*
 * Leads the sale of one footballer from the check of the squad through the dialog to the request
 * and its booking. StartSellFootballer is the way in: it warns, asks about a skill ball or opens
 * the dialog, whose confirm callback is Sell. When the sale succeeds, CallbackSellItem changes the
 * client's data and fetches the team, and Announce follows. One dialog object serves the whole
 * sale and does not close itself, so the paths here decide whether it stays open.
 */
using Zel.Network;

namespace Zel.Footballers;

/// <summary>The sale of one man of the squad, from the first question to the last word.</summary>
internal sealed class FootballerSale(OwnedFootballerData footballer, RequestGuard guard, SquadRoll roll)
{
    /// <summary>
    /// The squad must hold more than this before a field player goes, keepers counted in: with 12
    /// one may be sold, with 11 none.
    /// </summary>
    private const int Eleven = 11;

    private static readonly Refusals refusals = new() { [StatusCode.ITEM_CANNOT_SELL] = "C_PLAYERLIST_MESSAGE_NOT_SELL_THIS_PLAYER" };

    private readonly PlayerSaleDialog dialog = new();

    private static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;

    private ItemType Type => footballer.footballer_type == OwnedFootballerType.Barcode ? ItemType.BC_FOOTBALLER : ItemType.PC_FOOTBALLER;

    /// <summary>Whether the club still has a team without him.</summary>
    public static bool IsCanSalePlayer(OwnedFootballerData footballer) =>
        footballer.IsGk() ? Squad.Values.Any(other => other.IsGk() && other.id != footballer.id) : Squad.Count > Eleven;

    public void StartSellFootballer()
    {
        if (!IsCanSalePlayer(footballer))
            TextDialogs.Warn(footballer.IsGk() ? "C_PLAYERLIST_MESSAGE_NOT_SELL_KEEPER" : "C_PLAYERLIST_MESSAGE_NOT_SELL_MEMBER11");
        else if (footballer.skill_slot_number != 0)
            TextDialogs.Ask(OpenDialog, "C_INBOX__MESSAGE_CONFIRM_SKILL_BALL", footballer.GetNameInSafeWay());
        else OpenDialog();
    }

    private void OpenDialog()
    {
        // A barcode price wins even if it is 0, since only null leads on to pcData. A footballer
        // without barcodeData must therefore have pcData.
        var price = footballer.barcodeData?.sell_price ?? footballer.pcData!.sell_price;
        var question = TextDataManager.Format("C_INBOX__MESSAGE_CONFIRM_SELL", price, footballer.GetNameInSafeWay());
        dialog.InitSelectSalesPanel(question, price, Type, footballer.footballer_id, footballer.GetTotal());
        dialog.SetSaleConfirmCallBack(Sell);
        // While a request is on its way cancel does nothing, so the dialog is still there when the
        // reply comes.
        dialog.SetCallBack(() =>
        {
            if (!guard.IsBusy) dialog.CloseWindow();
        });
        dialog.OpendWindow();
    }

    private void Sell(int reward)
    {
        var chosen = footballer.pcData?.GetSaleItem(reward);
        // Without pcData, or when no item belongs to the reward, chosen is null and the check is
        // skipped. A full store stops the sale before anything is sent, and the dialog stays open
        // for another choice.
        if (chosen is var (item, count) && ItemDataManager.IsOverMax(item, count))
        {
            WarnOfLimit();
            return;
        }
        guard.Send(
            done => new MessageSellItem(done, Type, footballer.footballer_id, reward), CallbackSellItem, refusals,
            failed: reply =>
            {
                // After a refusal he may choose again.
                if (!reply.IsRefused) dialog.CloseWindow();
                roll.Recover(reply);
            },
            // Friends may have brought points since the club was fetched.
            handle: reply => reply.StatusCode == StatusCode.ITEM_CANNOT_SELL_STATE && WarnOfLimit());

        // Gives true so that handle can return it; for other status codes the && gives false
        // before any warning.
        bool WarnOfLimit()
        {
            TextDialogs.Warn("C_INBOX_MESSAGE_ITEM_LIMIT", chosen?.Item.name);
            return true;
        }
    }

    /// <summary>The sale is booked here at once, so that all is true even if the team does not come.</summary>
    private void CallbackSellItem(MessageSellItem sale)
    {
        TakeReward(sale);
        // Two keys are in use: this record goes by footballer_id, the squad entry below by id.
        if (Type == ItemType.BC_FOOTBALLER) GameStateManager.PitchwrightData.Value?.Remove(footballer.footballer_id);
        GameStateManager.OwnedFootballerDataReSetup(Squad.Where(one => one.Key != footballer.id).ToDictionary());
        dialog.CloseWindow();
        roll.Changed();
        roll.FetchTeam(() => Announce(sale), failed: reply =>
        {
            // The sale is booked by now, so a lost connection does not hold back the announcement.
            if (reply.ErrorType == ErrorType.Connect) Announce(sale);
        });
    }

    private static void TakeReward(MessageSellItem sale)
    {
        // Points are cut to the maximum before AdoptUser gets them. When MyData is null the right
        // side is not evaluated, so nothing is read from it.
        sale.MyData?.game_point = Math.Min(sale.MyData.game_point, GameConstantDataManager.Get("MAX_GAME_POINT").longValue);
        GameStateManager.AdoptUser(sale.MyData);
        if (ItemDataManager.Find(sale.InBoxItemID) is { } item) ClubBooks.Stack(item, sale.InBoxItemCount);
    }

    private void Announce(MessageSellItem sale)
    {
        var name = footballer.GetNameInSafeWay();
        if (ItemDataManager.Find(sale.InBoxItemID) is { } item)
            TextDialogs.Tell("C_INBOX_MESSAGE_SALE_ITEM_COMPLETED", item.name, sale.InBoxItemCount, name);
        else TextDialogs.Tell("C_INBOX_MESSAGE_SALE_CONPLETED", name);
    }
}
