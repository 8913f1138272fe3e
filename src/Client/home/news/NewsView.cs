using Zel.Engine;

namespace Zel.Home;

/// <summary>
/// The panel in which the game shows pages of the web. It slides in from below and closes by its button or the back key. Pages of the
/// game's own hosts may ask the server for something on behalf of the player.
/// </summary>
public sealed class NewsView : Component
{
    private const float BASE_W = 960, BASE_H = 640, SCREEN_H = -BASE_H;

    /// <summary>In units a second.</summary>
    private const float SCROLL_SPEED = 2000;

    /// <summary>The share of the window above the page.</summary>
    private const float HEADLINE_OFFSET_Y = .115f;

    private const float Widest = 16f / 9;

    /// <summary>How much further out the edges of a wide page lie.</summary>
    private const float EdgeShift = 89;

    private int screenVersion = -1;
    private float buttonX, headlineX;
    private IFocusable? focusBefore;
    private Action<WebView, string>? onLoadedCallback, onJSCallback;

    public int MARGIN_TOP { get; private set; }
    public int MARGIN_LEFT { get; private set; }
    public int MARGIN_RIGHT { get; private set; }
    public int MARGIN_BOTTOM { get; private set; }

    public required WebView webView { get; init; }

    /// <summary>Names the page.</summary>
    public required Label Headline { get; init; }

    public required SceneObject Buttons { get; init; }

    /// <summary>Beside the one that closes, while a link has led to the page.</summary>
    public required SceneObject ReturnButton { get; init; }

    public bool isOpen { get; private set; }

    public bool IsOpen() => isOpen;

    /// <param name="onLoaded">Takes the place of what usually happens when the page is there.</param>
    /// <param name="onMessage">Takes the place of what usually happens when the page says something.</param>
    public void Open(string url, Action<WebView, string>? onLoaded = null, Action<WebView, string>? onMessage = null)
    {
        (onLoadedCallback, onJSCallback) = (onLoaded, onMessage);
        EscapeHandler.Instance.RemoveIfContain(StepBack);
        EscapeHandler.Instance.Push(StepBack);
        if (!isOpen) focusBefore = World.Focus.Current;
        isOpen = true;
        Object.SetActiveRecursively(true);
        Headline.Text = "";
        screenVersion = -1;
        Fit();
        webView.LoadURL(url);
    }

    public void Close()
    {
        EscapeHandler.Instance.RemoveIfContain(StepBack);
        webView.Clear();
        Object.SetActiveRecursively(false);
        SetPosY(SCREEN_H);
        if (isOpen) World.Focus.Return(focusBefore);
        isOpen = false;
    }

    public void OnClickBackButton() => Close();

    /// <summary>The back key leads to the page before, and from the first one out.</summary>
    public void StepBack()
    {
        if (webView.CanGoBack) webView.GoBack();
        else Close();
    }

    /// <summary>Places the panel, and the page with it.</summary>
    public void SetPosY(float y)
    {
        // The panel goes by heights of the canvas, which ends at the bands of a high window.
        var down = (int)(-y / BASE_H * (World.Screen.Height - 2 * MARGIN_BOTTOM));
        Object.LocalPosition = Object.LocalPosition with { Y = y };
        webView.SetMargins(MARGIN_LEFT, MARGIN_TOP + down, MARGIN_RIGHT, MARGIN_BOTTOM - down);
    }

    protected override void OnCreate()
    {
        (buttonX, headlineX) = (Buttons.LocalPosition.X, Headline.Object.LocalPosition.X);
        webView.Loaded = OnLoaded;
        webView.Said = OnMessage;
        Fit();
        Close();
    }

    protected override void OnDestroy() => EscapeHandler.Instance.RemoveIfContain(StepBack);

    protected override void OnFrame()
    {
        if (!isOpen) return;
        ReturnButton.ActiveSelf = webView.CanGoBack;
        var y = Object.LocalPosition.Y;
        if (y < 0) SetPosY(MathF.Min(y + World.Delta * SCROLL_SPEED, 0));
    }

    /// <summary>Not before the camera has taken the window's new shape.</summary>
    protected override void OnLateFrame()
    {
        if (isOpen) Fit();
    }

    /// <summary>Works out where the page lies in a window of this shape: below the headline, and never wider than 16:9.</summary>
    private void Fit()
    {
        if (screenVersion == World.Screen.Version) return;
        screenVersion = World.Screen.Version;
        float width = World.Screen.Width, height = World.Screen.Height, share = width / height / (BASE_W / BASE_H);
        var isWide = VekScreenHelper.GetScreenRatio() == VekScreenHelper.SCREEN_RATIO.W16_H9;
        MARGIN_BOTTOM = share < 1 ? (int)((1 - share) * height * .5f) : 0;
        MARGIN_TOP = (int)(MathF.Min(share, 1) * height * HEADLINE_OFFSET_Y + MathF.Max(1 - share, 0) * height * .5f);
        MARGIN_LEFT = MARGIN_RIGHT = share < 1 ? 0 : (int)((1 - (isWide ? Widest : BASE_W / BASE_H) / (width / height)) * width * .5f);
        var shift = isWide ? EdgeShift : 0;
        Buttons.LocalPosition = Buttons.LocalPosition with { X = buttonX + shift };
        Headline.Object.LocalPosition = Headline.Object.LocalPosition with { X = headlineX - shift };
        SetPosY(Object.LocalPosition.Y);
    }

    private void OnLoaded()
    {
        Headline.Text = webView.Title;
        if (onLoadedCallback != null) onLoadedCallback(webView, "");
        else webView.EvaluateJS("callbackFromHost({type: 'init'})");
    }

    private void OnMessage(string message)
    {
        if (onJSCallback != null) onJSCallback(webView, message);
        else PageRequest.Answer(webView, message);
    }
}
