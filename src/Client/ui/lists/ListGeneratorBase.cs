using Zel.Engine;

namespace Zel;

/// <summary>Fills the list on its own object. A screen's generator says how many rows there are and fills one at a time.</summary>
public abstract class ListGeneratorBase<TList>(bool callSelected) : Component where TList : ItemList
{
    /// <summary>The list on the generator's object; without one the generator does nothing.</summary>
    protected TList? list;

    /// <summary>Makes one row; a plain row with a text when the layout has no wish.</summary>
    public Func<SceneObject> RowTemplate { get; init; } = () => new("Row") { Components = { new LabelListItem() } };

    /// <summary>Whether a pick by the player calls <see cref="OnListSelect"/>.</summary>
    public bool callSelected { get; init; } = callSelected;

    public TList? List => list;

    public ListItem? SelectedItem
    {
        get => list?.SelectedItem;
        set
        {
            if (list is not null) list.SelectedItem = value;
        }
    }

    /// <summary>Rebuilds the whole list at once, after the screen's data has changed.</summary>
    public void SetupList()
    {
        var count = Begin();
        for (var i = 0; i < count; i++) AddRow();
        if (count > 0) SetSelectedItem(GetSelectIndex());
    }

    public void SetSelectedItem(int index) => list?.SetSelectedItem(index);

    public void SetSelectedItemWithData(object? data) => list?.SetSelectedItemWithData(data);

    public virtual void OnListSelect() { }

    protected abstract int GetListCount();

    /// <summary>Fills a row that was just added; its index says which.</summary>
    protected abstract void SetListItem(ListItem item);

    /// <summary>The row to select after a rebuild.</summary>
    protected virtual int GetSelectIndex() => 0;

    /// <summary>Empties the list and tells how many rows it will get.</summary>
    protected int Begin()
    {
        list ??= Get<TList>();
        list?.ClearList();
        return list is null ? 0 : GetListCount();
    }

    protected void AddRow() => SetListItem(list!.CreateItem(RowTemplate));

    protected override void OnCreate()
    {
        list = Get<TList>();
        if (list is null) Debug.LogError($"{GetType().Name} not found list");
    }

    protected override void OnStart()
    {
        if (list is null) return;
        if (list.Count == 0) SetupList();
        if (callSelected) (list.scriptWithMethodToInvoke, list.methodToInvokeOnSelect) = (this, nameof(OnListSelect));
    }
}
