/*
 * Redeems a campaign code for the campaign picked in the list. The click handler checks the input
 * and sends campaign id and code together; a success goes to Thank, a refusal is looked up in the
 * table of texts. Thank takes over the user data from the reply, closes the window with a message
 * and adds a picture of the present where the tables know one.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Home;

/// <summary>Takes a campaign's code; its present goes to the in-box.</summary>
public sealed class OP_SerialInputView : GameWindow
{
    /// <summary>
    /// Several codes share a text: an unknown code and one that belongs to another campaign both
    /// read as a wrong serial.
    /// </summary>
    private static readonly Refusals refusals = new()
    {
        [StatusCode.CAMPAIGN_ID_AND_SERIAL_NOT_MATCH] = "C_CAMPAIGN_ERROR_SERIAL",
        [StatusCode.CAMPAING_SERIAL_IS_NOT_FOUND] = "C_CAMPAIGN_ERROR_SERIAL",
        [StatusCode.CAMPAIGN_ID_IS_NOT_FOUND] = "C_CAMPAIGN_ERROR_OUTSIDE_PERIOD",
        [StatusCode.CAMPAIGN_EXPIRED] = "C_CAMPAIGN_ERROR_OUTSIDE_PERIOD",
        [StatusCode.CAMPAIGN_ALREADY_USED] = "C_CAMPAIGN_ERROR_PERFOMED",
        [StatusCode.CAMPAIGN_SERIAL_ALREADY_USED] = "C_CAMPAIGN_ERROR_PERFOMED",
        [StatusCode.CAMPAIGN_USER_ALREADY_USED] = "C_CAMPAIGN_ERROR_USER_ALREADY_USED",
    };

    public required CreateCampaignListGenerator Campaigns { get; init; }
    public required TextField inputField { get; init; }

    /// <summary>Seen while the chosen campaign takes one code from each club.</summary>
    public required SceneObject pOnryOnce { get; init; }

    public void OnButtonClickOK() => Push(() =>
    {
        // The campaign is checked before the code, so with both missing only the campaign is asked
        // for. It is held in a local, so Thank names the campaign that was sent even if the
        // selection has changed by the time of the reply.
        if (Campaigns.Chosen is not { } campaign) Warn("C_CAMPAIGN_WARNNING_SELECT");
        else if (inputField.Text.Length == 0) Warn("C_CAMPAIGN_WARNNING_SERIAL_INPUT");
        else Guard.Send(
            done => new MessageSerial(done, campaign.id, inputField.Text), reply => Thank(reply, campaign), refusals,
            failed: _ => TypeOn());
    });

    /// <summary>What a campaign's code brings; empty when the tables don't know it.</summary>
    internal static string NamePresent(CampaignData campaign) =>
        campaign.item_id == 0 ? PcFootballerDataManager.Find(campaign.footballer_id)?.name ?? ""
        : ItemDataManager.Find(campaign.item_id) is not { } item ? ""
        : ItemWords.NameOf(item, campaign.cnt);

    protected override void OnOpen()
    {
        inputField.Text = "";
        // With no campaign to choose from, the window closes at once with a notice.
        if (Campaigns.dataList.Length == 0) CloseWith(TextDataManager.Change("C_CAMPAIGN_NOTHING"));
    }

    /// <summary>
    /// Checked again each frame, as the choice can change at any time; with nothing chosen the note
    /// is hidden.
    /// </summary>
    protected override void OnFrame() => pOnryOnce.ActiveSelf = Campaigns.Chosen is { is_multiple_serial: 0 };

    private void Thank(MessageSerial reply, CampaignData campaign)
    {
        GameStateManager.AdoptUser(reply.MyData);
        var (text, present) = (TextDataManager.Change("C_CAMPAIGN_SUCCESS"), NamePresent(campaign));
        // A present without a name leaves only the line of success, without a second line for an
        // empty name.
        var news = CloseWith(present.Length == 0 ? text : $"{text}\n{TextDataManager.Format("C_CAMPAIGN_SUCCESS_ITEM_GET", present)}");
        // An item is looked for first and a footballer only if there is none; if both are unknown,
        // the message stays without a picture.
        if (ItemDataManager.Find(campaign.item_id) is { } item) news.SetImage(Pictures.Load(item.Icon));
        else if (PcFootballerDataManager.Find(campaign.footballer_id) is { } man) news.ShowPrizes(PrizeRow.Footballers([man]));
    }
}
