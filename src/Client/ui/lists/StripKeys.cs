using Zel.Engine;

namespace Zel;

/// <summary>The keys that move whatever is swiped sideways.</summary>
internal static class StripKeys
{
    private const int UsualPage = 10;

    /// <summary>Takes the keys of this frame, and tells how many places they lead on, or back when it is negative.</summary>
    /// <param name="length">How many places there are.</param>
    /// <param name="page">How many of them the page keys pass.</param>
    public static int Take(Focus keys, int length, int page = UsualPage) => keys.TakeSteps(Key.Left, Key.Right)
        + keys.TakeSteps(Key.PageUp, Key.PageDown) * page + keys.TakeSteps(Key.Home, Key.End) * length;
}
