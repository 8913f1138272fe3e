using Zel.Engine;

namespace Zel;

/// <summary>
/// A button with words, a sign or both. It brings its own face and caption; a layout that wants others puts a <see cref="Zel.Face"/>
/// on its object and a <see cref="Label"/> below it.
/// </summary>
public class LabelButton : TouchButton, IHideable
{
    /// <summary>The click sound of the whole interface.</summary>
    public const string DEFAULT_SE_CLICK = "13_button";

    private const float IconSize = 22, IconGap = 8;

    private string caption = "", captionId = "";
    private bool isVisible = true;
    private Icon? icon;
    private float sink;

    public ButtonKind Kind { get; init; }

    /// <summary>A sign from the icons, before the words or alone.</summary>
    public string Icon { get; init; } = "";

    /// <summary>The style of the words, if not the one that goes with the button's height.</summary>
    public TextStyle? Style { get; init; }

    /// <summary>The words begin at the left, as in a column of choices.</summary>
    public bool IsLeft { get; init; }

    protected Face face { get; private set; } = null!;

    /// <summary>The label that shows the caption; none while there are no words.</summary>
    public Label? view { get; private set; }

    /// <summary>Whether a click is heard.</summary>
    public bool isPlaySeClick { get; set; } = true;

    /// <summary>The click's sound; empty for the usual one.</summary>
    public string seNameClick { get; set; } = "";

    public string Text
    {
        get => caption;
        set
        {
            (caption, captionId) = (value, "");
            UpdateView();
        }
    }

    /// <summary>The key of the caption in the text tables; while it is set, it wins.</summary>
    public string textId
    {
        get => captionId;
        set
        {
            captionId = value;
            UpdateView();
        }
    }

    /// <summary>A button as dialogs and other windows have them at their foot.</summary>
    public static LabelButton InDialog(string textId, float width, Action click, ButtonKind kind = ButtonKind.Secondary) =>
        new() { Kind = kind, Size = new(width, Theme.ButtonHeightInDialog), textId = textId, Clicked = click };

    public bool IsVisible() => isVisible;

    /// <summary>Shows or hides the button with everything on it; hidden it takes no touches.</summary>
    public void SetVisible(bool value)
    {
        isVisible = value;
        if (Object is null) return;
        if (Collider is { } box) box.Enabled = value;
        foreach (var renderer in Object.GetAllInChildren<Renderer>()) renderer.Enabled = value;
        foreach (var label in Object.GetAllInChildren<Label>()) label.SetVisible(value);
    }

    /// <summary>Shows the caption as it is now.</summary>
    public void UpdateView()
    {
        if (captionId.Length > 0) caption = TextCode.ReadSize(TextDataManager.Change(captionId)).Text;
        if (face is null) return;
        if (view is null && caption.Length > 0) AddLabel();
        if (captionId.Length > 0) view?.textId = captionId;
        else view?.Text = caption;
        Arrange();
    }

    protected override void OnCreate()
    {
        face = Object.Get<Face>() ?? Object.Add(MakeFace());
        if (Size == default) Size = face.Size;
        view = Object.Children.Select(c => c.Get<Label>()).FirstOrDefault(l => l is not null);
        if (view is not null && caption.Length + captionId.Length == 0) (caption, captionId) = (view.text, view.textId);
        if (Icon.Length > 0) AddIcon();
        base.OnCreate();
        UpdateView();
        FollowFace();
        if (!isVisible) SetVisible(false);
    }

    // After the movements, on which a colour may depend.
    protected override void OnLateFrame() => FollowFace();

    protected override void OnResize()
    {
        if (face is null) return;
        face.Size = Size;
        Arrange();
    }

    protected override void OnState()
    {
        base.OnState();
        if (view is not null && face is TabFace && Style is null) view.Style = WordStyle;
        FollowFace();
    }

    protected override void OnClick()
    {
        if (isPlaySeClick) Sound.PlaySe(seNameClick.Length > 0 ? seNameClick : DEFAULT_SE_CLICK);
        base.OnClick();
    }

    private Face MakeFace() =>
        Icon.Length > 0 && caption.Length == 0 && captionId.Length == 0
            ? new IconButtonFace { Size = Size, Kind = Kind == ButtonKind.Primary ? IconButtonKind.Accent : IconButtonKind.Alone }
            : new ButtonFace { Size = Size, Kind = Kind };

    private void AddLabel()
    {
        var align = IsLeft ? Label.Align.Left : Label.Align.Center;
        view = new Label { Style = WordStyle, drawAlign = align, VerticalAlign = VerticalAlign.Middle };
        Object.Children.Add(new SceneObject("Label") { Layer = Object.Layer, Components = { view } });
    }

    private void AddIcon()
    {
        icon = new Icon { Symbol = Icon, Size = new(IconSize) };
        Object.Children.Add(new SceneObject("Icon") { Layer = Object.Layer, Components = { icon } });
    }

    private TextStyle WordStyle =>
        Style is not null ? Style
        : face is TabFace { IsChosen: false } ? TextStyles.Body
        : Size.Y >= Theme.ButtonHeightInDialog ? TextStyles.ButtonInDialog
        : Size.Y >= Theme.TabHeight ? TextStyles.Button
        : TextStyles.ButtonInRow;

    /// <summary>Puts sign and words beside each other around the middle.</summary>
    protected virtual void Arrange()
    {
        var room = icon is null ? 0 : IconSize + (caption.Length > 0 ? IconGap : 0);
        if (view is not null)
        {
            var padding = IsLeft ? Theme.RowPadding : Slant.Overhang(Size.Y) + Theme.RowPadding / 4;
            (view.textWidth, view.textHeight) = (Size.X - 2 * padding - room, Size.Y);
            view.Object.LocalPosition = new(room / 2, -sink, 0);
        }
        var words = IsLeft ? view?.textWidth : view?.DrawnWidth;
        if (icon is not null) icon.Object.LocalPosition = new((IconSize - room - (words ?? 0)) / 2, -sink, 0);
    }

    /// <summary>Words and sign take the face's colour and go down with it.</summary>
    private void FollowFace()
    {
        if (face is null) return;
        if (icon is not null) icon.Tint = face.LabelColour;
        if (view is not null) view.textColor = face.LabelColour;
        if (sink == face.Sink) return;
        sink = face.Sink;
        Arrange();
    }
}
