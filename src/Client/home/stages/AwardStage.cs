/*
 * Shows two award windows and the night cup's window side by side. They are built first and handed
 * to the page; their startChange calls wait in AtStart until the page runs.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

internal static class AwardStage
{
    private const int CupWithFootballer = 1, CupWithThings = 2, NightCup = 1;

    [Level("Awards", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        var (big, small, night) = (AwardWindowLayout.Create(), AwardWindowLayout.Create(), AwardWindowLayout.CreateForNight());
        return GalleryPage.Create("Awards",
        [
            InColumn(-1, big), InColumn(0, small), InColumn(1, night),
            At(0, 0, new AtStart(() =>
            {
                big.Get<AwardWindow>()!.startChange(CupWithFootballer);
                small.Get<AwardWindow>()!.startChange(CupWithThings);
                night.Get<NightAwardWindow>()!.startChange(NightCup);
            })),
        ]);

        // Columns -1, 0 and 1 stand for x = -260, 0 and 260; half the window's size is then taken
        // off to the left and added upwards.
        static SceneObject InColumn(int column, SceneObject window) =>
            Place(column * 260 - AwardWindowLayout.Width / 2, AwardWindowLayout.Height / 2, window);
    }
}
