using Zel.Engine;

namespace Zel;

/// <summary>The field that players type into, with the sounds of the interface.</summary>
public class TextField : TextInput
{
    private InputFace face = null!;

    public TextField()
    {
        Size = new(240, Theme.InputHeight);
        Style = TextStyles.Choice;
        Padding = Theme.RowPadding;
        SelectionColour = Theme.Accent with { A = .3f };
    }

    /// <summary>Whether entering the field is heard.</summary>
    public bool isPlaySeStart { get; set; } = true;

    public bool isPlaySeFinish { get; set; } = true;

    /// <summary>Tells what is wrong with the input; afterwards the player can type on where he was.</summary>
    public void Refuse(string reason) => DialogManager.Instance.CallDefaultFailureDialog(reason, (_, _) =>
    {
        if (IsWorking) World.Focus.Set(this);
    });

    public override string GetInputText()
    {
        if (isPlaySeStart) Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
        return base.GetInputText();
    }

    protected override void OnCreate()
    {
        face = Object.Get<InputFace>() ?? Object.Add(new InputFace());
        base.OnCreate();
    }

    protected override void OnState()
    {
        base.OnState();
        Style = Style with { Colour = controlIsEnabled ? Theme.Text : Theme.Faint };
    }

    protected override void OnResize()
    {
        if (face is not null) face.Size = Size;
        base.OnResize();
    }

    protected override void OnFinish()
    {
        if (isPlaySeFinish) Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
        base.OnFinish();
    }
}
