using Zel.Engine;

namespace Zel;

/// <summary>A row as wide as its list, whose pieces hold on to its ends.</summary>
public sealed class ListRow : ListItem
{
    private const float LineWidth = 2;

    private readonly RowFace face = new();
    private Area inside = null!;

    /// <summary>A row that can't be chosen is dimmed; it should say why.</summary>
    public bool IsAvailable
    {
        get;
        set
        {
            field = controlIsEnabled = value;
            Object.GetOrAdd<Opacity>().Value = value ? 1 : Theme.UnavailableAlpha;
        }
    } = true;

    /// <param name="fill">Puts the pieces into the row.</param>
    /// <param name="click">What a click on the row itself does.</param>
    /// <param name="isTouchable">False for a row that only tells something; buttons in it still answer.</param>
    public static SceneObject Create(
        Action<Area> fill, Action? click = null, bool isAvailable = true, float height = Theme.RowHeight, bool isTouchable = true)
    {
        var tree = new SceneObject("Row");
        var row = new ListRow { inside = new(tree), Clicked = click, IsTouchable = isTouchable };
        tree.Add(row.face);
        tree.Add(row).Size = new(0, height);
        if (!isAvailable) row.IsAvailable = false;
        fill(row.inside);
        return tree;
    }

    /// <summary>A row of a table: it has no panel, only a line below it, and takes no touches.</summary>
    public static SceneObject CreateLine(float height, Action<Area> fill, bool hasLine = true) => Create(
        row =>
        {
            var line = new Picture { Texture = Shade.White, Tint = Theme.Line, Enabled = hasLine };
            row.Root.Get<RowFace>()!.Enabled = false;
            fill(row.Fit(size => line.Size = new(size.X, LineWidth)).Put(Edge.Bottom, 0, 0, line));
        },
        height: height,
        isTouchable: false);

    protected override void OnCreate()
    {
        FollowList();
        base.OnCreate();
    }

    protected override void OnFrame() => FollowList();

    protected override void OnResize() => face.Size = inside.Size = Size;

    private void FollowList()
    {
        if (List is not null && Size.X != List.ViewSize.X) Size = Size with { X = List.ViewSize.X };
    }
}
