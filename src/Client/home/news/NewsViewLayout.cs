/*
 * Builds the object tree of the panel for web pages: a ground, the page with its two notices, the
 * headline and the buttons. The components are made first and wired to each other, then placed in
 * the tree. NewsView takes the X of headline and buttons from here as their rest, and moves both
 * outwards from it in wide windows.
 */
using Zel.Engine;

namespace Zel.Home;

internal static class NewsViewLayout
{
    public const string Template = "Home/NewsView";

    // In front of the bars, behind popups and dialogs.
    private const float Z = -400;
    /// <summary>
    /// Positions count from the middle of the canvas, so BarY centres a bar that touches the upper
    /// edge: with a height of 640 it is (640 - 74) / 2 = 283.
    /// </summary>
    private const float BarHeight = 74, BarY = (Canvas.Height - BarHeight) / 2, Edge = Canvas.LeastWidth / 2 - Theme.MarginNarrow;
    private const float ButtonWidth = 128, TitleWidth = 620;

    [Template(Template)]
    private static SceneObject Build()
    {
        var headline = new Label { Style = TextStyles.Title, textWidth = TitleWidth, textHeight = 48, Pivot = new(0, .5f) };
        var close = new LabelButton { Size = new(ButtonWidth, Theme.ButtonHeight), textId = "C_COMMON_BUTTON_CLOSE" };
        var (busy, missing) = (new SceneObject("Busy") { Components = { new BusyMark(), new LateShow() } }, new SceneObject("Missing"));
        missing.Components.Add(new Label
        {
            Style = TextStyles.BodyLarge, textId = "NEWS_PAGE_MISSING", textWidth = TitleWidth, drawAlign = Label.Align.Center,
        });
        var page = new WebView { Busy = busy, Missing = missing };
        var back = new LabelButton { Size = close.Size, Icon = "arrow-left", textId = "NEWS_PAGE_BACK", Clicked = page.GoBack };
        // Stands one button and a gap left of the one that closes. It starts hidden, and NewsView
        // shows it while the page can go back.
        var before = new SceneObject("Return")
        {
            ActiveSelf = false, IsSwitchedAlone = true, LocalPosition = new(-ButtonWidth - Theme.PanelGap, 0, 0), Components = { back },
        };
        var buttons = new SceneObject("Buttons")
        {
            LocalPosition = new(Edge - ButtonWidth / 2, 0, 0),
            Children = { before, new SceneObject("Button_Back") { Components = { close } } },
        };
        var view = new NewsView { webView = page, Headline = headline, Buttons = buttons, ReturnButton = before };
        // Set only now, since the view has to be given the buttons, this one among them, before it
        // exists.
        close.Clicked = view.OnClickBackButton;
        var ground = ScreenMaskLayout.CreateClear("Ground");
        ground.LocalPosition = new(0, 0, 3);
        ground.Components.Add(new PageBackground { IsForLists = true });
        return new()
        {
            LocalPosition = new(0, 0, Z),
            Components = { view },
            Children =
            {
                ground,
                new SceneObject("Page") { Components = { page }, Children = { busy, missing } },
                new SceneObject("Headline") { LocalPosition = new(-Edge, BarY, -1), Components = { headline } },
                new SceneObject("Bar_Bottom") { LocalPosition = new(0, BarY, -1), Children = { buttons } },
            },
        };
    }
}
