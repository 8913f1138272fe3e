using System.Collections;
using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>
/// Shows a page of the web in a part of the window. The page is fetched, scripted and laid out elsewhere; here its rows are made when
/// they come into view.
/// </summary>
public sealed class WebView : Component
{
    private const float BarRoom = 24, BarDistance = 10;

    /// <summary>Buttons lean out of the column that the page has.</summary>
    private const float Overhang = 8;

    private readonly Queue<string> heard = [];

    /// <summary>The pages that links led through, and how far each was scrolled then; the one on show lies on top.</summary>
    private readonly Stack<(string Address, float Offset)> trail = [];
    private ScrollList? list;
    private Task<PageSession?>? opening;
    private PageSession? page;
    private Vector2 size;
    private int visit, changes;

    /// <summary>Whether the page's own thread has answered everything.</summary>
    public bool IsAtRest => changes == 0 && !Busy.ActiveSelf;

    /// <summary>Shown while a page is on its way.</summary>
    public required SceneObject Busy { get; init; }

    /// <summary>Shown when there is no page.</summary>
    public required SceneObject Missing { get; init; }

    /// <summary>A page has been loaded.</summary>
    public Action? Loaded { get; set; }

    /// <summary>The page says something.</summary>
    public Action<string>? Said { get; set; }

    /// <summary>The page's own title.</summary>
    public string Title => page?.Title ?? "";

    /// <summary>A link has led to this page.</summary>
    public bool CanGoBack => trail.Count > 1;

    /// <summary>Leaves room at the edges of the window, in pixels.</summary>
    public void SetMargins(int left, int top, int right, int bottom)
    {
        if (Utility.GetUiCamera() is not { } camera) return;
        var (width, height) = (World.Screen.Width, World.Screen.Height);
        var depth = Object.Position.Z - camera.Object.Position.Z;
        var low = camera.ScreenToWorld(new(left, bottom, depth));
        var high = camera.ScreenToWorld(new(width - right, height - top, depth));
        Object.Position = (low + high) / 2;
        var next = new Vector2(high.X - low.X, high.Y - low.Y);
        if (Vector2.Distance(next, size) < 1) return;
        size = next;
        if (page != null) Run(Show(visit));
    }

    public void LoadURL(string address)
    {
        trail.Clear();
        Visit(address);
    }

    /// <summary>Returns to the page whose link led here, and to the place of the link.</summary>
    public void GoBack()
    {
        if (!CanGoBack) return;
        trail.Pop();
        var (address, offset) = trail.Pop();
        Visit(address, offset);
    }

    /// <summary>Runs a script in the page.</summary>
    public void EvaluateJS(string script)
    {
        if (page != null) Run(Change(page.Run(script), visit));
    }

    /// <summary>Forgets the page. One that is still on its way ends when it arrives.</summary>
    public void Clear()
    {
        visit++;
        StopRoutines();
        opening?.ContinueWith(static opened => opened.Result?.Dispose(), TaskContinuationOptions.OnlyOnRanToCompletion);
        (opening, page) = (null, null);
        list?.Object.Destroy();
        list = null;
        lock (heard) heard.Clear();
    }

    protected override void OnCreate() => PageSession.WarmUp();

    protected override void OnFrame()
    {
        while (true)
        {
            string text;
            lock (heard)
            {
                if (!heard.TryDequeue(out text!)) return;
            }
            Said?.Invoke(text);
        }
    }

    protected override void OnDestroy() => Clear();

    private void Visit(string address, float offset = 0)
    {
        Clear();
        trail.Push((address, offset));
        Run(Load(address, ++visit));
    }

    private IEnumerator Load(string address, int visit)
    {
        Busy.ActiveSelf = true;
        Missing.ActiveSelf = false;
        opening = Uri.TryCreate(address, UriKind.Absolute, out var uri)
            ? PageSession.Open(uri, text => Hear(text, visit))
            : Task.FromResult<PageSession?>(null);
        yield return opening;
        page = opening.IsCompletedSuccessfully ? opening.Result : null;
        if (page != null) yield return Show(visit);
        Busy.ActiveSelf = false;
        Missing.ActiveSelf = page == null;
        if (page != null) Loaded?.Invoke();
    }

    private void Hear(string text, int visit)
    {
        lock (heard)
        {
            if (visit == this.visit) heard.Enqueue(text);
        }
    }

    /// <summary>Shows the page again after something may have changed it.</summary>
    private IEnumerator Change(Task change, int visit)
    {
        changes++;
        try
        {
            yield return change;
            if (change.Exception is { } error) Debug.LogWarning($"a page's script failed e={error.InnerException?.Message}");
            yield return Show(visit);
        }
        finally
        {
            changes--;
        }
    }

    private IEnumerator Show(int visit)
    {
        var width = size.X - 2 * BarRoom;
        var layout = page!.LayOut(width);
        yield return layout;
        if (layout.Exception is { } error) Debug.LogError($"a page can't be laid out e={error.InnerException}");
        if (visit != this.visit || !layout.IsCompletedSuccessfully || layout.Result is not { } pieces) yield break;
        var offset = list?.Scroller.Offset ?? trail.Peek().Offset;
        // A page that changes keeps its list: the keyboard stays in its row.
        if (list == null)
        {
            list = new() { ScrollBarDistance = BarDistance - Overhang, RowSpacing = 0, EndSpacing = Theme.PanelPadding };
            World.Add(new SceneObject("Page") { Components = { list } }, Object);
        }
        list.ViewSize = new(width + 2 * Overhang, size.Y);
        list.ClearList();
        foreach (var row in PageRow.Divide(pieces, width, this)) list.InsertItem(row);
        list.ScrollListTo(0);
        list.Scroller.JumpTo(offset);
        list.ClipItems();
        foreach (var row in list.Object.GetAllInChildren<PageRow>(includeInactive: false)) row.Fill();
    }

    /// <summary>Tells the page of a click. A link to the game's own pages leads on here, any other one to the player's browser.</summary>
    internal void Click(AngleSharp.Dom.IElement element)
    {
        if (page != null) Run(Follow(page.Click(element), visit));
    }

    private IEnumerator Follow(Task<Uri?> click, int visit)
    {
        yield return Change(click, visit);
        if (!click.IsCompletedSuccessfully || click.Result is not { } address) yield break;
        if (!PageHosts.IsTrusted(address))
        {
            WebPage.Open(address.AbsoluteUri);
            yield break;
        }
        trail.Push(trail.Pop() with { Offset = list?.Scroller.Offset ?? 0 });
        Visit(address.AbsoluteUri);
    }
}
