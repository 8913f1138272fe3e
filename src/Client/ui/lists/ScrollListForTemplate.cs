using Zel.Engine;

namespace Zel;

/// <summary>Builds the rows of a list from records, shows by two signs whether there is more, and tells who was picked.</summary>
public sealed class ScrollListForTemplate : Component
{
    private ListItem? selected;

    /// <summary>The list; that of the same object when the layout names none.</summary>
    public RowList? m_List { get; set; }

    public Func<SceneObject> RowTemplate { get; init; } = () => new("Row") { Components = { new LabelListItem(), new NumberListItem() } };

    /// <summary>Seen while there is more below.</summary>
    public SceneObject? m_objUpScroll { get; init; }

    /// <summary>Seen while there is more above.</summary>
    public SceneObject? m_objDownScroll { get; init; }

    public Component? scriptWithMethodToInvoke { get; set; }

    /// <summary>Called at once with the picked row.</summary>
    public string methodToInvokeOnSelect { get; set; } = "";

    public ListItem? SelectItem
    {
        get => selected;
        set
        {
            selected = value;
            SelectIndex = value?.Index ?? -1;
        }
    }

    /// <summary>The number of the list's selected row, -1 for none.</summary>
    public int SelectIndex
    {
        get => m_List?.SelectedItem?.Index ?? -1;
        set => m_List?.SetSelectedItem(value);
    }

    /// <summary>Adds a row for each record and fills it through its component of a type; returns how many.</summary>
    public int SetItem(Type? type, IReadOnlyList<IEnumerable<KeyValuePair<string, object?>>>? records)
    {
        if (records is null || m_List is null) return 0;
        if (type is null)
        {
            Debug.LogError("CoverFlowList error:Type is not found.");
            return 0;
        }
        foreach (var record in records)
            if (RowRecord.Find(m_List.CreateItem(RowTemplate).Object, type) is { } row)
                RowRecord.Fill(row, record);
        return records.Count;
    }

    public void Clear() => m_List?.ClearList();

    protected override void OnCreate() => m_List ??= Get<RowList>();

    protected override void OnStart()
    {
        if (m_List is null) return;
        m_List.SetSelectedItem(0);
        m_List.ValueChanged = OnSelectScrollListItem;
    }

    protected override void OnFrame()
    {
        if (m_List is null) return;
        if (m_objUpScroll is not null) m_objUpScroll.ActiveSelf = m_List.Scroller.Offset < m_List.Scroller.Max;
        if (m_objDownScroll is not null) m_objDownScroll.ActiveSelf = m_List.Scroller.Offset > 0;
    }

    private void OnSelectScrollListItem()
    {
        selected = m_List!.SelectedItem;
        scriptWithMethodToInvoke?.Send(methodToInvokeOnSelect, selected);
    }
}
