using Zel.Engine;

namespace Zel;

/// <summary>Puts a copy of a button template in its place and tells it what to say and whom to call.</summary>
public sealed class LabelButtonWrapper : Component
{
    /// <summary>Makes the button; a plain one if the layout has no wish.</summary>
    public Func<LabelButton> ButtonTemplate { get; init; } = () => new();

    public string textId { get; set; } = "";

    public Component? scriptWithMethodToInvoke { get; set; }

    public string methodToInvoke { get; set; } = "";

    public LabelButton Button { get; private set; } = null!;

    /// <summary>Takes effect with the next <see cref="UpdatePart"/>.</summary>
    public string Text
    {
        get;
        set
        {
            field = value;
            textId = "";
        }
    } = "";

    /// <summary>Gives the button its text and its target.</summary>
    public void UpdatePart()
    {
        (Button.scriptWithMethodToInvoke, Button.methodToInvoke) = (scriptWithMethodToInvoke, methodToInvoke);
        if (textId.Length > 0) Button.textId = textId;
        else Button.Text = Text;
    }

    protected override void OnCreate()
    {
        Button = ButtonTemplate();
        Object.Children.Add(new SceneObject("Button") { Layer = Object.Layer, Components = { Button } });
        UpdatePart();
    }

    protected override void OnStart() => UpdatePart();
}
