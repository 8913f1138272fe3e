using Zel.Engine;

namespace Zel.Home;

/// <summary>A stamp card as it is shown.</summary>
public sealed class CLBDisplayData
{
    /// <summary>The day that got its stamp last, from 1.</summary>
    public int day_num { get; init; }

    /// <summary>1 for a day that is stamped now, 2 for one that was stamped before, 0 for a day that was missed.</summary>
    public int clbState { get; init; }

    /// <summary>Lies in place of the usual window.</summary>
    public Texture? bg_Texture { get; init; }

    /// <summary>Shines around the boxes that stand out.</summary>
    public Texture? stampHighLightMaterial { get; init; }

    public Texture? stamp_BG { get; init; }
    public Texture? stamp_BGHIGHLIGHT { get; init; }
    public Texture? stamp_Success { get; init; }
    public Texture? stamp_Fail { get; init; }

    /// <summary>What each day brings: its picture, if there is one, its name, and how many.</summary>
    public required IReadOnlyDictionary<int, (Texture? Picture, string Name, string Count)> item_img { get; init; }
}
