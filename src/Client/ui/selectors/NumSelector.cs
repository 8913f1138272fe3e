using Zel.Engine;

namespace Zel;

/// <summary>A number or short text picked from a list of entries. While the list is open, buttons and strips of the scene rest.</summary>
public sealed class NumSelector : Component
{
    // The switches of buttons and strips as they were before the list opened.
    private (bool SimpleButton, bool CoverFlowList)? before;

    public IReadOnlyList<string> m_strList { get; init; } = new string[10];

    public ScrollListForTemplate? m_List { get; set; }

    /// <summary>Shows the current entry.</summary>
    public Label? m_Number { get; set; }

    /// <summary>The entries are keys of the text tables.</summary>
    public bool m_bUseTextId { get; init; }

    /// <summary>Whether a click opens the list.</summary>
    public bool EnableList { get; set; } = true;

    public Component? scriptWithMethodToInvoke { get; set; }

    public string methodToInvokeOnSelect { get; set; } = "";

    public string m_strSelectedSe { get; set; } = LabelButton.DEFAULT_SE_CLICK;

    public bool m_bShowList => before is not null;

    /// <summary>The current entry itself, also when it is a key.</summary>
    public string Number { get; private set; } = "";

    public int Index
    {
        get;
        set
        {
            field = value;
            Number = m_strList[value];
            if (m_Number is null) return;
            if (m_bUseTextId) m_Number.textId = Number;
            else m_Number.Text = Number;
        }
    } = -1;

    private RowList? Rows => m_List?.m_List;

    public void OnClickNumSelect()
    {
        if (!EnableList)
        {
            Close();
            return;
        }
        if (m_bShowList) return;
        before = (SimpleButton.Enable, CoverFlowList.Enable);
        SimpleButton.Enable = CoverFlowList.Enable = false;
        ShowList();
        if (Rows is not { } rows) return;
        rows.SetSelectedItem(Index);
        ListKeys.Open(rows, Close);
    }

    /// <summary>Takes the row that was picked in the list.</summary>
    public void OnNumSelect(ListItem? row)
    {
        if (row is not null)
        {
            Index = row.Index;
            scriptWithMethodToInvoke?.Send(methodToInvokeOnSelect);
        }
        Sound.PlaySe(m_strSelectedSe);
        Close();
    }

    protected override void OnStart()
    {
        if (m_List is not null && m_strList.Count > 0)
        {
            (m_List.scriptWithMethodToInvoke, m_List.methodToInvokeOnSelect) = (this, nameof(OnNumSelect));
            m_List.SetItem(typeof(NumberListItem), [.. m_strList.Select(Entry)]);
        }
        ShowList();
        if (m_strList.Count > 0 && Index < 0) Index = 0;
    }

    protected override void OnFrame()
    {
        if (!m_bShowList) return;
        var isElsewhere = World.Input.IsPressed && !World.Touches.IsEcho
            && (World.Touches.Held as Component)?.Object.GetInParents<NumSelector>() != this;
        var isTabbedOut = World.Focus.Current is Component other && other.Object.GetInParents<NumSelector>() != this;
        if (isElsewhere || isTabbedOut || DialogManager.Instance.IsModal) Close(handsBack: false);
        else if (Rows is { } rows && ListKeys.IsLeft(rows)) Close();
    }

    protected override void OnDisable() => Close();

    private Dictionary<string, object?> Entry(string entry, int number) =>
        new() { ["Id"] = number, ["Number"] = m_bUseTextId ? TextDataManager.Change(entry) : entry };

    private void Close() => Close(handsBack: true);

    private void Close(bool handsBack)
    {
        if (before is not var (buttons, strips)) return;
        (SimpleButton.Enable, CoverFlowList.Enable, before) = (buttons, strips, null);
        ShowList();
        ListKeys.Close(handsBack ? Get<TouchButton>() : null, Close);
    }

    private void ShowList()
    {
        if (m_List is not null) m_List.Object.ActiveSelf = m_bShowList;
    }
}
