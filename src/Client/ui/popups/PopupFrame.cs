using Zel.Engine;

namespace Zel;

/// <summary>The window of a popup: a title, a text, whatever the popup adds below, and one or two buttons.</summary>
public sealed class PopupFrame
{
    private const float Width = Theme.DialogWidth, Margin = 40, Top = 30, TitleGap = 8, ContentGap = 20, ButtonGap = 32, Bottom = 28;
    private const float SecondaryWidth = 176, PrimaryWidth = 196, Between = 16;

    public const float ContentWidth = Width - 2 * Margin;

    private readonly WindowFace window = new();
    private readonly TextDrawing title = new() { Pivot = new(0, 1), Size = new(ContentWidth, 0) };
    private readonly LongText text = new() { HasColours = true };
    // Before the buttons, so that Tab comes to it first.
    private readonly SceneObject content = new("Content") { LocalPosition = new(0, 0, -1) };
    private readonly SceneObject buttons = new("Buttons") { LocalPosition = new(0, 0, -1) };
    private float contentHeight;

    /// <param name="ok">what the main button does</param>
    /// <param name="cancel">what the button beside it does</param>
    public PopupFrame(Popup popup, Action ok, Action? cancel = null)
    {
        OkButton = new()
        {
            Kind = ButtonKind.Primary, Size = new(PrimaryWidth, Theme.ButtonHeightInDialog), Clicked = ok, textId = "C_COMMON_BUTTON_OK",
        };
        CancelButton = new() { Size = new(SecondaryWidth, Theme.ButtonHeightInDialog), Clicked = cancel };
        buttons.Children.Add(new SceneObject("Cancel") { ActiveSelf = cancel is not null, Components = { CancelButton } });
        buttons.Children.Add(new SceneObject("OK") { Components = { OkButton, new EnterKey() } });
        Root = new("Popup")
        {
            Components = { popup, new WindowMotion() },
            Children =
            {
                new SceneObject("Shade") { LocalPosition = new(0, 0, 1), Components = { new Shade() } },
                new SceneObject("Window") { Components = { window } },
                new SceneObject("Title") { LocalPosition = new(0, 0, -1), Components = { title } },
                new SceneObject("Text") { LocalPosition = new(0, 0, -1), Components = { text } },
                content,
                buttons,
            },
        };
    }

    public SceneObject Root { get; }

    public LabelButton OkButton { get; }

    public LabelButton CancelButton { get; }

    /// <summary>Shows the words, which the game may colour, and arranges everything around them.</summary>
    public void Show(string title, string text)
    {
        (this.title.Text, this.title.Parts) = (title, TextMarkup.Read(title, TextStyles.DialogTitle));
        this.text.Show(text, ContentWidth);
        Arrange();
    }

    /// <summary>Puts something as wide as the window's inside below the text; its middle lies on the object.</summary>
    public void Add(SceneObject content, float height)
    {
        contentHeight = height;
        Root.World!.Add(content, this.content);
        Arrange();
    }

    private void Arrange()
    {
        var titleHeight = title.Text.Length == 0 ? 0 : title.Size.Y;
        var textTop = Top + titleHeight + (titleHeight > 0 ? TitleGap : 0);
        var contentTop = textTop + text.Height + (contentHeight == 0 ? 0 : text.Height > 0 ? ContentGap : TitleGap);
        var buttonTop = contentTop + contentHeight + ButtonGap;
        var height = buttonTop + Theme.ButtonHeightInDialog + Bottom;
        window.Size = new(Width, height);
        Put(title.Object, Margin, Top);
        Put(text.Object, Margin, textTop);
        Put(content, Width / 2, contentTop + contentHeight / 2);
        Put(buttons, Margin, buttonTop + Theme.ButtonHeightInDialog / 2);
        OkButton.IsWary = CancelButton.Object.ActiveSelf;
        // The way out stands left of the way on.
        var left = Slant.Overhang(Theme.ButtonHeightInDialog);
        CancelButton.Object.LocalPosition = new(left + SecondaryWidth / 2, 0, 0);
        if (CancelButton.Object.ActiveSelf) left += SecondaryWidth + Between;
        OkButton.Object.LocalPosition = new(left + PrimaryWidth / 2, 0, 0);

        void Put(SceneObject piece, float x, float y) => piece.LocalPosition = new(x - Width / 2, height / 2 - y, piece.LocalPosition.Z);
    }
}
