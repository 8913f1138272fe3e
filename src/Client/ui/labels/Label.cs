using System.Globalization;
using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// A text in a box around its object. A single line is centred by the height of its capitals; a box as high as two letters
/// takes several lines from its top. What is too long shrinks a little and then ends with "…", but a number is never cut.
/// </summary>
public class Label : Component, IHideable
{
    public enum Align
    {
        Left,
        Center,
        Right,
    }

    /// <summary>The scale of all texts when no game constant sets one.</summary>
    public const float FONT_SIZE_RATIO = 1;

    private static readonly string[] ratioKeys = ["UI_LABEL_FONT_SIZE_RATIO_ANDROID", "UI_LABEL_FONT_SIZE_RATIO"];

    private TextStyle style = TextStyles.Body;
    private string ownText = "", initText = "", initTextId = "";
    private int newFontSizeValue;
    private bool mustUpdate = true, isVisible = true, mayBeStale = true;

    /// <summary>A role from <see cref="TextStyles"/>; it also sets size and colour, which may then be changed.</summary>
    public TextStyle Style
    {
        get => style;
        set
        {
            style = value;
            (textSize, textColor) = (value.Size, value.Colour);
            Changed();
        }
    }

    /// <summary>The text in the layout. It may be a stand-in, so it is not seen before the screen has started.</summary>
    public string text
    {
        get => ownText;
        set => Change(ref ownText, value);
    }

    /// <summary>The key of a text in the tables; while it is set, it wins.</summary>
    public string textId
    {
        get;
        set
        {
            mayBeStale &= value.Length == 0;
            Change(ref field, value);
            ShowOrHide();
        }
    } = "";

    public float textSize
    {
        get;
        set => Change(ref field, value);
    } = TextStyles.Body.Size;

    public float textWidth
    {
        get;
        set => Change(ref field, value);
    } = 200;

    public float textHeight
    {
        get;
        set => Change(ref field, value);
    } = 30;

    public Colour textColor
    {
        get;
        set => Change(ref field, value);
    } = TextStyles.Body.Colour;

    public Align drawAlign
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>A long text in one line shrinks until all of it has room.</summary>
    public bool IsNeverCut
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Where the lines stand in the box, for texts that want it otherwise.</summary>
    public VerticalAlign? VerticalAlign
    {
        get;
        set => Change(ref field, value);
    }

    /// <summary>Which point of the box lies on the object.</summary>
    public Vector2 Pivot { get; set; } = new(.5f);

    /// <summary>The text to show, as it stands: no sign in it has a meaning, whoever wrote it.</summary>
    public string Text
    {
        get => text;
        set
        {
            mayBeStale = false;
            textId = "";
            text = value;
            ShowOrHide();
        }
    }

    /// <summary>The width that the text takes.</summary>
    public float DrawnWidth => View?.Layout.Size.X ?? 0;

    /// <summary>What draws the text; none before the label is created.</summary>
    public TextDrawing? View { get; private set; }

    /// <summary>Shows a text of the tables with values put into it. Only the table's own text may begin with a size.</summary>
    public void SetText(string key, params object?[] values) =>
        Text = string.Format(CultureInfo.InvariantCulture, DetectCustomKey(TextDataManager.Change(key)), values);

    public void SetInitialText() => Text = initText;

    public void SetInitialTextId() => textId = initTextId;

    public void SetVisible(bool value)
    {
        isVisible = value;
        ShowOrHide();
    }

    /// <summary>Brings the drawing up to date; changes do so by themselves while the label is switched on.</summary>
    public void UpdateView()
    {
        if (View is null) return;
        mustUpdate = false;
        if (textId.Length > 0) ownText = DetectCustomKey(TextDataManager.Change(textId));
        var size = GetFinalTextSize();
        var isOneLine = size <= 0 || (int)(textHeight / size) < 2;
        View.Style = style with { Size = Fit(size), Colour = Colour.White, Align = (TextAlign)drawAlign };
        View.VerticalAlign = VerticalAlign ?? (isOneLine ? Engine.VerticalAlign.Middle : Engine.VerticalAlign.Top);
        View.MaxLines = isOneLine ? 1 : 0;
        View.Size = new(textWidth, textHeight);
        View.Pivot = Pivot;
        View.Tint = textColor;
        View.Text = text;
    }

    /// <summary>The size that a text of the tables asked for, else the label's own times the scale of all texts.</summary>
    public float GetFinalTextSize() => newFontSizeValue != 0 ? newFontSizeValue : MathF.Round(textSize * GetRatio());

    public static float GetRatio() =>
        ratioKeys.Select(GameConstantDataManager.GetConstantData).FirstOrDefault(c => c is not null)?.floatValue ?? FONT_SIZE_RATIO;

    protected override void OnCreate()
    {
        (initText, initTextId) = (text, textId);
        View = Object.GetOrAdd<TextDrawing>();
        UpdateView();
        ShowOrHide();
    }

    protected override void OnStart()
    {
        mayBeStale = false;
        ShowOrHide();
    }

    protected override void OnEnable()
    {
        if (mustUpdate) UpdateView();
    }

    /// <summary>The size that a text asks for holds until another one comes.</summary>
    private string DetectCustomKey(string master)
    {
        var (words, size) = TextCode.ReadSize(master);
        if (size != 0) newFontSizeValue = size;
        return words;
    }

    /// <summary>A number that lost a digit would be another number.</summary>
    private float Fit(float size)
    {
        if (!IsNeverCut && (text.Length == 0 || text.Any(char.IsLetter))) return size;
        var width = TextLayout.Width(text, style with { Size = size });
        return width > textWidth ? size * textWidth / width : size;
    }

    private void ShowOrHide()
    {
        if (View is not null) View.Enabled = isVisible && !mayBeStale;
    }

    private void Change<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        Changed();
    }

    private void Changed()
    {
        mustUpdate = true;
        if (View is not null && IsWorking) UpdateView();
    }
}
