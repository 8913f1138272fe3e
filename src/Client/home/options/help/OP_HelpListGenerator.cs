using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>Shows a page as the only row of its list, from its top.</summary>
public sealed class OP_HelpListGenerator : ListGenerator
{
    public OP_HelpListGenerator() => RowTemplate = () => new("Row") { Components = { new ListItem { IsTouchable = false } } };

    public OP_HelpDataView? data { get; private set; }

    /// <summary>The page before goes with its row.</summary>
    public void SetList(OP_HelpDataView? page)
    {
        data = page;
        SetupList();
    }

    protected override int GetListCount() => data is null ? 0 : 1;

    protected override void SetListItem(ListItem item)
    {
        item.Size = new Vector2(data!.Width, data.height) * data.Object.LocalScale.X;
        World.Add(data.Object, item.Object);
    }
}
