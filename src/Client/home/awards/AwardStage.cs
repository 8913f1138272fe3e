/*
 * Shows three award windows side by side, two of the common layout and one for the night, and
 * starts their changes from an AtStart component.
 */
using Zel.Engine;

namespace Zel;

internal static class AwardStage
{
    /// <summary>
    /// NightCup may equal CupWithFootballer because it goes to a NightAwardWindow, not an
    /// AwardWindow.
    /// </summary>
    private const int CupWithFootballer = 1, CupWithThings = 2, NightCup = 1;

    [Level("Awards", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        var (big, small, night) = (AwardWindowLayout.Create(), AwardWindowLayout.Create(), AwardWindowLayout.CreateForNight());
        return GalleryPage.Create("Awards",
        [
            Place(-1, big), Place(0, small), Place(1, night),
            GalleryPage.At(0, 0, new AtStart(() =>
            {
                big.Get<AwardWindow>()!.startChange(CupWithFootballer);
                small.Get<AwardWindow>()!.startChange(CupWithThings);
                night.Get<NightAwardWindow>()!.startChange(NightCup);
            })),
        ]);

        // Columns lie 260 apart around 0: column -1 gives x = -260 less half the width.
        static SceneObject Place(int column, SceneObject window) =>
            GalleryPage.Place(column * 260 - AwardWindowLayout.Width / 2, AwardWindowLayout.Height / 2, window);
    }
}
