using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>The chalk line into a slot. It lies faint on the grass until a club has come that way.</summary>
public sealed class RtmTournamentLineMask(Vector2[] upperWay, Vector2[] lowerWay) : Composite
{
    /// <summary>Seconds for each straight piece.</summary>
    public const float PROGRESS_DURATION = .2f;

    private const float Width = 3;

    public bool isProgressed { get; private set; }

    /// <summary>Draws the way from the upper or the lower slot before, unless one is drawn already.</summary>
    /// <param name="duration">Of each piece; 0 draws it at once.</param>
    /// <returns>the drawing while it goes on</returns>
    public StepMachine ProgressMask(bool isUpMask, float duration)
    {
        var steps = new StepMachine();
        if (isProgressed) return steps;
        isProgressed = true;
        foreach (var (from, to) in Pieces(isUpMask ? upperWay : lowerWay))
        {
            var chalk = CreateLine(from, from, Theme.Chalk, z: -.2f);
            chalk.ActiveSelf = false;
            Object.Children.Add(chalk);
            steps.Do(() => chalk.ActiveSelf = true).Over(duration, share => Stretch(chalk, from, Vector2.Lerp(from, to, share)));
        }
        return steps.Play(this);
    }

    protected override IEnumerable<SceneObject> Build() =>
        Pieces(upperWay).Union(Pieces(lowerWay)).Select(piece => CreateLine(piece.From, piece.To, Theme.Line, z: 0));

    private static IEnumerable<(Vector2 From, Vector2 To)> Pieces(Vector2[] way) => way.Zip(way.Skip(1));

    private static SceneObject CreateLine(Vector2 from, Vector2 to, Colour colour, float z)
    {
        var line = Piece.At(0, 0, z, new Picture { Texture = Shade.White, Tint = colour });
        Stretch(line, from, to);
        return line;
    }

    private static void Stretch(SceneObject line, Vector2 from, Vector2 to)
    {
        line.LocalPosition = new((from + to) / 2, line.LocalPosition.Z);
        line.Get<Picture>()!.Size = Vector2.Abs(to - from) + new Vector2(Width);
    }
}
