using Zel.Engine;

namespace Zel.Home;

/// <summary>The phrases of one category, each row with the id of its own.</summary>
public sealed class TP_PhraseListGenerator : ListGenerator
{
    private ClubPhraseData[] phraseList = [];

    public required int Category { get; init; }

    protected override int GetListCount() => (phraseList = ClubPhraseDataManager.MakeList(Category)).Length;

    protected override int GetSelectIndex() => -1;

    protected override void SetListItem(ListItem item) =>
        (item.Data, ((LabelListItem)item).Text) = (phraseList[item.Index].id, phraseList[item.Index].phrase);
}
