using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>Lets the label on its object say that something is on its way, with dots that come and go.</summary>
internal sealed class LoadingWord : Component
{
    private const float DotsASecond = 2, MostDots = 4;

    private float dots;

    protected override void OnFrame()
    {
        dots = (dots + DotsASecond * World.Delta) % MostDots;
        Get<Label>()!.Text = TextDataManager.Change("C_ITEM_COMBINE_LABEL_LOADING") + new string('.', (int)dots);
    }
}
