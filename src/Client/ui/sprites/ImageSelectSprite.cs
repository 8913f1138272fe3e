using Zel.Engine;

namespace Zel;

/// <summary>A picture with several frames, such as a rank; a label on it stays in front.</summary>
public sealed class ImageSelectSprite : SpriteFrames
{
    /// <summary>The number of the shown frame.</summary>
    public int SelectImage
    {
        get => Frame;
        set => Frame = value;
    }
}
