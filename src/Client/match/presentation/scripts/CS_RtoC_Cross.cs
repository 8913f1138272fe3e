namespace Zel.Match;

/// <summary>A cross from the right needs no script: it is the one from the left, mirrored.</summary>
public sealed class CS_RtoC_Cross : CutScene
{
    protected override void Begin()
    {
    }
}
