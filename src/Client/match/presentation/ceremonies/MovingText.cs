/*
 * Hides a label until the cut scene reaches its second level, then shows it and lets the subclass
 * animate it. OnCreate sets the text and colour that the subclass passes in and starts the wait,
 * which ends in the subclass's Appear.
 */
using System.Collections;
using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The word that tells how a match ended. It appears when its scene reaches the second level.</summary>
public abstract class MovingText(string textId, Colour colour) : Component
{
    protected const float Seconds = .45f;

    protected abstract void Appear();

    protected override void OnCreate()
    {
        var label = Get<Label>()!;
        (label.textId, label.textColor) = (textId, colour);
        label.SetVisible(false);
        Run(Steps(World.Find<CutScene>()!));

        IEnumerator Steps(CutScene cutScene)
        {
            // The test is for equality, so Level2 has to last until the wait is next checked.
            yield return Wait.Until(() => cutScene.progress == CutScene.Progress.Level2);
            label.SetVisible(true);
            Appear();
        }
    }

    /// <summary>
    /// The argument is an offset from the resting place, not a position: (0, 60, 0) starts the word
    /// 60 above it.
    /// </summary>
    protected void SlideIn(Vector3 from)
    {
        Object.MoveFrom(Object.LocalPosition + from, Seconds, EaseType.OutCubic);
        Object.AlphaFrom(0, Seconds, EaseType.OutCubic);
    }
}

/// <summary>Snaps into shape.</summary>
public sealed class MovingText_Win() : MovingText("C_GAME_LABEL_WIN", Theme.Accent)
{
    protected override void Appear() => Object.ScaleFrom(new(2.96f, .47f, 1), Seconds, EaseType.OutBack);
}

/// <summary>Comes from the side.</summary>
public sealed class MovingText_Draw() : MovingText("C_GAME_LABEL_DRAW", Theme.Text)
{
    protected override void Appear() => SlideIn(new(-120, 0, 0));
}

/// <summary>Sinks.</summary>
public sealed class MovingText_Loss() : MovingText("C_GAME_LABEL_LOSS", Theme.Text)
{
    protected override void Appear() => SlideIn(new(0, 60, 0));
}
