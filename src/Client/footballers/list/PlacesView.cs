/*
 * Shows how full squad and centre are, each as a line of words with a meter. Build hangs labels
 * and meters in a group that starts inactive; Show fills those same objects and switches the group
 * on, so it can be called again with new counts.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>Squad and centre as two meters under their numbers, above and to the right of its object. Empty until it is told.</summary>
public sealed class PlacesView(float width) : Composite
{
    private const float Pitch = 44, WordsY = 22;

    private readonly SceneObject lines = new("Lines") { ActiveSelf = false, IsSwitchedAlone = true };
    private readonly Label[] centerInfo = [TextLine.Left("", TextStyles.Label, width), TextLine.Left("", TextStyles.Label, width)];
    private readonly Meter[] meters = [new(), new()];

    public void Show(ClubPlaces places)
    {
        lines.ActiveSelf = true;
        // Zip stops at the shorter side: a third line of text would be dropped, and a missing
        // second one would leave its label unchanged.
        foreach (var (label, words) in centerInfo.Zip(places.Describe("CENTER_INFO").Split('\n'))) label.Text = words;
        (meters[0].Value, meters[1].Value) = (places.SquadShare, places.CenterShare);
    }

    protected override IEnumerable<SceneObject> Build()
    {
        foreach (var (line, y) in ((float[])[Pitch, 0]).Index())
        {
            lines.Children.Add(At(0, y + WordsY, centerInfo[line]));
            lines.Children.Add(At(width / 2, y + 4, new MeterFace { Size = new(width, Theme.MeterHeight) }, meters[line]));
        }
        return [lines];
    }
}
