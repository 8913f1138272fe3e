using System.Numerics;
using Zel.Engine;

namespace Zel.Competitions;

/// <summary>How a result opens: its title slides together and settles, the unit comes in, the place drops and flashes.</summary>
public sealed class CupResultAction(CupResultNameImage name, CupResultNameImage twin, CupResultRankImage rank)
{
    // A step lets the next one begin when it has this share of its way left.
    private const float Overlap = .4f, SlideAlpha = .25f, FlashTime = 1;

    private static readonly Step start = new(1000, 1800), cupName = new(.5f, 1.5f), grade = new(500, 1500), drop = new(4, 15);

    /// <param name="landed">Called when the place has come down.</param>
    public StepMachine Create(Action landed)
    {
        var (middle, unitPlace) = (name.Object.LocalPosition, rank.Grade?.LocalPosition ?? default);
        var gradeAt = (1 - Overlap) * cupName.Time;
        var dropAt = gradeAt + (rank.Grade is null ? 0 : (1 - Overlap) * grade.Time);
        var length = dropAt + drop.Time;
        Fade(rank.Value, 0);
        Fade(rank.Grade, 0);
        return new StepMachine()
            .Over(start.Time, share => Slide(start.Length * (1 - share)))
            .Do(twin.Object.Destroy)
            .Over(length, share => Settle(share * length))
            .Do(landed).Do(() => rank.StartEffect())
            .Wait(FlashTime);

        void Slide(float left)
        {
            (name.Object.LocalPosition, twin.Object.LocalPosition) = (middle + left * Vector3.UnitX, middle - left * Vector3.UnitX);
            Fade(name.Object, SlideAlpha);
            Fade(twin.Object, SlideAlpha);
        }

        void Settle(float time)
        {
            name.Object.LocalScale = new(1 + cupName.LeftAt(time));
            Fade(name.Object, 1 - cupName.LeftAt(time));
            rank.Grade?.LocalPosition = unitPlace + grade.LeftAt(time - gradeAt) * Vector3.UnitX;
            Fade(rank.Grade, 1 - grade.LeftAt(time - gradeAt) / grade.Length);
            rank.Value.LocalScale = new(1 + drop.LeftAt(time - dropAt));
            Fade(rank.Value, time < dropAt ? 0 : 1);
        }
    }

    private static void Fade(SceneObject? piece, float opacity) => piece?.GetOrAdd<Opacity>().Value = opacity;

    /// <param name="Length">A distance, or a scale on top of the usual one.</param>
    private sealed record Step(float Length, float Speed)
    {
        public float Time => Length / Speed;

        public float LeftAt(float time) => Math.Clamp(Length - time * Speed, 0, Length);
    }
}
