namespace Zel;

/// <summary>The drop-downs of the sign-in screen: the region's says what it is for while nothing is chosen.</summary>
public sealed class ChoiceForRegionAndServer : Choice
{
    protected override float ListViewY => .04f;

    public override void UpdateButton()
    {
        base.UpdateButton();
        if (button is { Text: "" } && methodToInvokeOnChoice == "OnChoicePanelNameRegion")
            button.Text = TextDataManager.Change("C_REGION_SELECTOR_NAME");
    }
}
