using Zel.Engine;

namespace Zel.Home;

/// <summary>Rows of plain words, for the drop-downs of the scene viewer.</summary>
public sealed class CutSceneListGenerator : ListGenerator
{
    private string[]? cutsceneList;

    /// <summary>Stands in two rows until there are words.</summary>
    public string defaultName { get; init; } = "";

    public void SetCutSceneList(string[] names)
    {
        cutsceneList = names;
        SetupList();
    }

    protected override int GetListCount() => cutsceneList?.Length ?? 2;

    protected override void SetListItem(ListItem item) => ((LabelListItem)item).Text = cutsceneList?[item.Index] ?? defaultName;
}
