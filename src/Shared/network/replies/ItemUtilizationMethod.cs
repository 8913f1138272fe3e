namespace Zel.Network;

public enum ItemUtilizationMethod
{
    /// <summary>Only tells what the item would do.</summary>
    DryRun = 0,
    ConsumeActually = 1,
}
