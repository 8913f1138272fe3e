using Zel.Engine;

namespace Zel;

/// <summary>A check box that each click ticks or unticks. Its words stand to the right of it, and take clicks too.</summary>
public sealed class TickBox : TouchButton
{
    private const float Gap = 10;

    private readonly CheckBoxFace face = new();

    public TickBox() => Size = new(Theme.HitMinimum);

    /// <summary>The key of the words; empty for none.</summary>
    public string Caption { get; init; } = "";

    /// <summary>Setting it tells nobody.</summary>
    public bool IsTicked
    {
        get;
        set
        {
            field = value;
            OnState();
        }
    }

    /// <summary>Hears what the player has made of it.</summary>
    public Action<bool>? Toggled { get; set; }

    protected override void OnCreate()
    {
        var x = (Theme.HitMinimum - Size.X) / 2;
        Add(x, face);
        if (Caption.Length > 0)
        {
            var width = Size.X - Theme.HitMinimum - Gap;
            Add(x + CheckBoxFace.Side / 2 + Gap, TextLine.Left(TextDataManager.Change(Caption), TextStyles.Body, width));
        }
        base.OnCreate();
        OnState();
    }

    protected override void OnState() => face.State = State | (IsTicked ? FaceState.Selected : 0);

    protected override void OnClick()
    {
        Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
        IsTicked = !IsTicked;
        Toggled?.Invoke(IsTicked);
        base.OnClick();
    }

    private void Add(float x, Component piece)
    {
        var part = Piece.At(x, 0, piece);
        part.Layer = Object.Layer;
        Object.Children.Add(part);
    }
}
