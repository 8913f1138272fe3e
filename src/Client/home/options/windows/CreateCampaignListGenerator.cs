using Zel.Engine;

namespace Zel.Home;

/// <summary>The question, and the campaigns that were open when the list was first filled.</summary>
public sealed class CreateCampaignListGenerator : ListGenerator
{
    private const float NoteWidth = 120;

    public CampaignData[] dataList => field ??= CampaignDataManager.MakeList();

    /// <summary>Null while the question is chosen.</summary>
    public CampaignData? Chosen => dataList.ElementAtOrDefault((SelectedItem?.Index ?? 0) - 1);

    /// <summary>Says that a campaign takes one code from each club; it ends on its object.</summary>
    public static SceneObject CreateOnceOnlyNote() => new("ViewOnryOne")
    {
        Components = { TextLine.Right(TextDataManager.Change("C_CAMPAIGN_LABEL_ONCE"), TextStyles.Label, NoteWidth) },
    };

    protected override int GetListCount() => dataList.Length + 1;

    protected override void SetListItem(ListItem item)
    {
        var campaign = dataList.ElementAtOrDefault(item.Index - 1);
        item.Data = campaign?.id ?? (object)-1;
        ((LabelListItem)item).Text = campaign?.name ?? TextDataManager.Change("C_CAMPAIGN_LABEL_SELECT");
        if (campaign is { is_multiple_serial: 0 })
            item.Object.Children.Add(Piece.Place(item.Size.X / 2 - Theme.RowPadding, 0, CreateOnceOnlyNote()));
    }
}
