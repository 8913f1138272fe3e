using System.Numerics;

namespace Zel.Engine;

/// <summary>
/// One line that the player types into, with the keyboard he has: caret, selection, clipboard and undo. It tells its target
/// when he has finished, by Enter or by going elsewhere.
/// </summary>
public class TextInput : TouchButton
{
    private const float BlinkTime = .53f;
    private const float CaretWidth = 2;
    /// <summary>The height of caret and selection as a multiple of the text's size.</summary>
    private const float MarkHeight = 1.35f;

    private readonly TextEdit edit = new();
    private readonly TextDrawing drawing = new() { Pivot = new(0, .5f) };

    /// <summary>Stands behind the letter before it, not on it.</summary>
    private readonly Fill caret = new() { Pivot = new(0, .5f), Enabled = false };

    private readonly Fill selection = new() { Pivot = new(0, .5f), Enabled = false };
    private readonly ClipArea window = new();
    private SceneObject line = null!;
    private float sinceMove;
    private bool isEditing, isEntering;

    public TextStyle Style
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Show();
        }
    } = new();

    public Colour SelectionColour { get; set; } = Colour.White with { A = .3f };

    /// <summary>The room between the edges and the text.</summary>
    public float Padding { get; set; } = 14;

    /// <summary>Enter goes on to the main button of the screen. False for a field that has nothing to do with that button.</summary>
    public bool IsInForm { get; init; } = true;

    /// <summary>The click that enters the field selects the whole text, which the player will rather replace than add to.</summary>
    public bool SelectsAtFirstClick { get; init; }

    /// <summary>Takes only the digits 0 to 9.</summary>
    public bool IsNumber { get; set; }

    /// <summary>Shows a dot for each letter.</summary>
    public bool IsSecret { get; set; }

    /// <summary>The longest text in characters, 0 for no limit.</summary>
    public int MaxLength
    {
        get => edit.MaxLength;
        set => edit.MaxLength = value;
    }

    /// <summary>What stands in the field. Setting it is no input: it tells nobody.</summary>
    public virtual string Text
    {
        get => edit.Text;
        set
        {
            edit.SetText(Clean(value));
            Show();
        }
    }

    /// <summary>Hears of every letter.</summary>
    public Action? Edited { get; set; }

    /// <summary>Hears of the end of an input.</summary>
    public Action? Finished { get; set; }

    protected override bool ShowsFocus => HasFocus;

    /// <summary>The text to begin with when the player enters the field.</summary>
    public virtual string GetInputText() => Text;

    public override void OnPress(Vector3 point)
    {
        isEntering = SelectsAtFirstClick && !isEditing;
        base.OnPress(point);
        if (!isEntering) MoveTo(point, selects: false);
    }

    public override void OnDrag(Vector3 point)
    {
        base.OnDrag(point);
        if (!isEntering) MoveTo(point, selects: true);
    }

    public override void OnFocus(bool hasIt)
    {
        base.OnFocus(hasIt);
        if (hasIt == isEditing) return;
        isEditing = hasIt;
        if (hasIt)
        {
            edit.SetText(GetInputText());
            if (World.Focus.IsShown || isEntering) edit.SelectAll();
        }
        else
        {
            isEntering = false;
            if (IsWorking) OnFinish();
        }
        Show();
    }

    public override bool OnKey(Key key, bool shift)
    {
        if (!controlIsEnabled) return false;
        var before = edit.Text;
        switch (key)
        {
            case Key.Left: edit.Left(shift); break;
            case Key.Right: edit.Right(shift); break;
            case Key.Home: edit.MoveTo(0, shift); break;
            case Key.End: edit.MoveTo(edit.Text.Length, shift); break;
            case Key.Backspace: edit.Backspace(); break;
            case Key.Delete: edit.Delete(); break;
            case Key.SelectAll: edit.SelectAll(); break;
            case Key.Undo: edit.Undo(); break;
            case Key.Paste: edit.Insert(Admit(Clean(World.Input.ReadClipboard()))); break;
            case Key.Copy or Key.Cut when edit.Selected.Length > 0 && !IsSecret:
                World.Input.WriteClipboard(edit.Selected);
                if (key == Key.Cut) edit.Delete();
                break;
            case Key.Enter: World.Focus.Set(null); return !IsInForm;
            // The letter itself arrives as text.
            case Key.Space: return true;
            default: return false;
        }
        Show();
        if (edit.Text != before) Edited?.Invoke();
        return true;
    }

    public override void OnType(string text)
    {
        if (!controlIsEnabled) return;
        edit.Insert(Admit(Clean(text)));
        Show();
        Edited?.Invoke();
    }

    /// <summary>The player has finished; derived fields put their own work before it.</summary>
    protected virtual void OnFinish() => CallTarget(Finished);

    /// <summary>What the field takes of a text that is typed or pasted.</summary>
    protected virtual string Admit(string text) => text;

    /// <summary>A click only brings the caret.</summary>
    protected override void OnClick() { }

    protected override void OnCreate()
    {
        line = new("Line")
        {
            Children =
            {
                new SceneObject("Selection") { Components = { selection } },
                new SceneObject("Text") { Components = { drawing } },
                new SceneObject("Caret") { Components = { caret } },
            },
        };
        var view = new SceneObject("View") { Components = { window }, Children = { line } };
        view.SetLayerRecursively(Object.Layer);
        Object.Children.Add(view);
        base.OnCreate();
        Show();
    }

    protected override void OnResize()
    {
        window.Size = new(Size.X - 2 * Padding + 2 * CaretWidth, Size.Y);
        if (line is not null) Show();
    }

    protected override void OnFrame()
    {
        if (!isEditing) return;
        sinceMove += World.Delta;
        caret.Enabled = (int)(sinceMove / BlinkTime) % 2 == 0;
    }

    /// <summary>Only what can stand in one line and mean nothing but itself.</summary>
    private string Clean(string text) =>
        string.Concat(text.ReplaceLineEndings(" ").Where(c => IsNumber ? char.IsAsciiDigit(c) : !char.IsControl(c)));

    private void MoveTo(Vector3 point, bool selects)
    {
        if (!isEditing) return;
        edit.MoveTo(drawing.Layout.IndexAt(new(line.ToLocal(point).X, 0)), selects);
        Show();
    }

    /// <summary>Draws text, selection and caret, moved so that the caret can be seen.</summary>
    private void Show()
    {
        if (line is null) return;
        drawing.Style = Style;
        drawing.Text = IsSecret ? new('•', edit.Text.Length) : edit.Text;
        float room = Size.X - 2 * Padding, at = XOf(edit.Caret), width = drawing.Layout.Size.X;
        var left = line.LocalPosition.X + room / 2;
        left = isEditing ? Math.Clamp(left, -at, room - at) : 0;
        line.LocalPosition = new(Math.Clamp(left, MathF.Min(room - width, 0), 0) - room / 2, 0, 0);
        var height = Style.Size * MarkHeight;
        (caret.Size, caret.Tint) = (new(CaretWidth, height), Style.Colour);
        caret.Object.LocalPosition = new(at, 0, 0);
        (selection.Size, selection.Tint) = (new(XOf(edit.End) - XOf(edit.Start), height), SelectionColour);
        selection.Object.LocalPosition = new(XOf(edit.Start), 0, 0);
        selection.Enabled = isEditing && edit.Start != edit.End;
        caret.Enabled = isEditing;
        sinceMove = 0;
    }

    private float XOf(int place) => drawing.Layout.Caret(place).X;
}
