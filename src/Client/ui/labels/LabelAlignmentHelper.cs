using Zel.Engine;

namespace Zel;

/// <summary>Aligns the label beside it as a game constant says, and goes.</summary>
public sealed class LabelAlignmentHelper : Component
{
    public string CONSTANT_KEY { get; set; } = "";

    protected override void OnStart()
    {
        if (GameConstantDataManager.GetConstantData(CONSTANT_KEY) is { } constant && Get<Label>() is { } label)
            label.drawAlign = (Label.Align)constant.intValue;
        Remove();
    }
}
