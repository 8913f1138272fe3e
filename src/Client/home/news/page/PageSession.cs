using AngleSharp;
using AngleSharp.Browser;
using AngleSharp.Css;
using AngleSharp.Dom;
using AngleSharp.Dom.Events;
using AngleSharp.Html.Dom;
using AngleSharp.Io;
using AngleSharp.Js;
using AngleSharp.Scripting;
using Jint;

namespace Zel.Home;

/// <summary>
/// A page that was fetched from the web. Everything about it happens on a thread of its own, one thing after the other: its scripts,
/// and laying it out. Only pages of the game's own hosts have scripts, and they may call <c>toHost(TEXT)</c>.
/// </summary>
internal sealed class PageSession : IDisposable
{
    private const string ToHost = "toHost";

    private static readonly TimeSpan LongestScript = TimeSpan.FromSeconds(5);

    private static Task? warmUp;

    private readonly IBrowsingContext context;
    private readonly IEventLoop loop;
    private IDocument page = null!;
    private (float Width, string Content) shown;

    private PageSession(bool hasScripts, Action<string> hear)
    {
        var config = Configuration.Default.WithCss().WithRenderDevice(new DefaultRenderDevice
        {
            DeviceWidth = (int)Canvas.LeastWidth, ViewPortWidth = (int)Canvas.LeastWidth,
            DeviceHeight = (int)Canvas.Height, ViewPortHeight = (int)Canvas.Height,
        });
        config = config.With(new PageRequester()).WithDefaultLoader(new LoaderOptions { IsResourceLoadingEnabled = true });
        config = config.WithEventLoop(owner => new JsEventLoop(owner));
        if (hasScripts)
        {
            var scripts = new JsScriptingService { External = { [ToHost] = hear } };
            config = config.With(scripts).With(new EngineCreator((_, options) => new(options.TimeoutInterval(LongestScript))));
        }
        context = BrowsingContext.New(config);
        loop = context.GetService<IEventLoop>()!;
    }

    public string Title => page.Title ?? "";

    /// <summary>Fetches a page and runs its scripts; null when there is none.</summary>
    /// <param name="hear">Takes what the page says, on the page's thread.</param>
    public static Task<PageSession?> Open(Uri address, Action<string> hear)
    {
        var isOwn = PageHosts.IsTrusted(address);
        // The game's own pages show their times by the player's clock.
        var difference = (int)ClientState.Current.TimeDifference.TotalSeconds;
        var link = isOwn ? WebPage.WithQuery(address.AbsoluteUri, (Network.Key.offset, difference)) : address.AbsoluteUri;
        return Task.Run(async () =>
        {
            var session = new PageSession(isOwn, hear);
            var isThere = false;
            try
            {
                session.page = await session.context.OpenAsync(new Url(link)).ConfigureAwait(false);
                isThere = (int)session.page.StatusCode is >= 200 and < 300;
                return isThere ? session : null;
            }
            finally
            {
                if (!isThere) session.Dispose();
            }
        });
    }

    /// <summary>Gets everything ready that the first page needs, so that it comes as quickly as the others.</summary>
    public static void WarmUp() => warmUp ??= Task.Run(async () =>
    {
        using var session = new PageSession(hasScripts: true, _ => { });
        const string Page = "<style>p { color: #fff }</style><p>1</p><table><tr><td>2</table><script>document.title = 3</script>";
        session.page = await session.context.OpenAsync(request => request.Content(Page)).ConfigureAwait(false);
        await session.LayOut(Canvas.LeastWidth).ConfigureAwait(false);
    });

    public Task Run(string script) => Do(() =>
    {
        page.ExecuteScript(script);
        return true;
    });

    /// <summary>Tells the page of a click. Gives back the address that it leads to, null when the page answers it itself.</summary>
    public Task<Uri?> Click(IElement element) => Do(() =>
    {
        var isLeftToUs = element.Dispatch(new Event("click", bubbles: true, cancelable: true));
        var isLink = Uri.TryCreate((element as IHtmlAnchorElement)?.Href, UriKind.Absolute, out var address);
        return isLeftToUs && isLink ? address : null;
    });

    /// <summary>Lays the page out; null when it looks as it did the last time.</summary>
    public Task<List<PagePiece>?> LayOut(float width) => Do(() =>
    {
        var content = (width, page.DocumentElement.OuterHtml);
        if (content == shown) return null;
        shown = content;
        return PageFlow.LayOut(page, width);
    });

    public void Dispose()
    {
        loop.CancelAll();
        context.Dispose();
    }

    private Task<T> Do<T>(Func<T> work)
    {
        var result = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        loop.Enqueue(_ =>
        {
            try
            {
                result.SetResult(work());
            }
            catch (Exception error)
            {
                result.SetException(error);
            }
        }, TaskPriority.Normal);
        return result.Task;
    }
}
