using Zel.Engine;

namespace Zel;

/// <summary>One entry of a number selector's list; filled by key.</summary>
public sealed class NumberListItem : Component
{
    public int m_nId { get; private set; }

    public string m_strNumber { get; private set; } = "";

    public void Id(int id) => m_nId = id;

    public void Number(string number)
    {
        m_strNumber = number;
        if (Get<LabelListItem>() is { } row) row.Text = number;
        else if (Object.GetInChildren<Label>() is { } label) label.Text = number;
    }
}
