namespace Zel.Engine;

/// <summary>A button that is on or off; its faces show the state as selected.</summary>
public class CheckBox : TouchButton
{
    protected override void OnClick()
    {
        IsSelected = !IsSelected;
        base.OnClick();
    }
}
