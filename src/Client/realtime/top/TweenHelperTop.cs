using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>A movement of the opening that names the next step when it has ended.</summary>
public sealed class TweenHelperTop : TweenHelper
{
    public required int completeParam { get; init; }

    public required Action<int> onCompleteCallback { get; init; }

    protected override void OnLateFrame()
    {
        if (!Object.HasTweens()) onCompleteCallback(completeParam);
        base.OnLateFrame();
    }
}
