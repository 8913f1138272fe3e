using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>Shows the top panel piece by piece, once in a run of the game.</summary>
public sealed class RtmOpening
{
    private const float StepTime = .16f;
    private const int LastStep = 9;

    private Action? finished;

    public enum EffectStatus
    {
        IDOL,
        PLAY_START,
        PLAYING,
        FINISH,
    }

    public static EffectStatus effectStatus { get; set; } = EffectStatus.PLAY_START;

    /// <summary>Bears the movements that time the steps.</summary>
    public required SceneObject Stage { get; init; }

    /// <summary>Joining, opening a room, and the quick match if there is one.</summary>
    public required RtmCard[] Cards { get; init; }

    public required SceneObject Title { get; init; }

    /// <summary>The buttons and counts around the cards.</summary>
    public required SceneObject[] Rest { get; init; }

    private IEnumerable<SceneObject> All => [.. Cards.SelectMany(card => new[] { card.Button, card.Sign, card.Words }), Title, .. Rest];

    /// <summary>A press ends it. Its deed may be refused, and then the player goes on from here.</summary>
    public void Stop()
    {
        if (effectStatus == EffectStatus.PLAYING) Switch(true);
        effectStatus = EffectStatus.IDOL;
    }

    /// <summary>Plays it if that is still to come, and else shows everything at once.</summary>
    public void Start(Action then)
    {
        var isDue = effectStatus == EffectStatus.PLAY_START;
        Switch(!isDue);
        if (!isDue)
        {
            Stop();
            then();
            return;
        }
        (effectStatus, finished) = (EffectStatus.PLAYING, then);
        Await(1);
    }

    private void onEffectComplete(int step)
    {
        if (effectStatus != EffectStatus.PLAYING) return;
        if (step == LastStep)
        {
            effectStatus = EffectStatus.FINISH;
            finished!();
            return;
        }
        IEnumerable<SceneObject> shown = step switch
        {
            <= 3 => Cards.Skip(step - 1).Take(1).Select(card => card.Button),
            5 => [Title],
            7 => Cards.Select(card => card.Sign),
            8 => Cards.Select(card => card.Words).Concat(Rest),
            _ => [],
        };
        foreach (var piece in shown) Show(piece);
        // The fourth step is a lightning over the last card, the sixth one over all.
        var lit = step switch { <= 3 => Cards.Skip(step - 1).Take(1), 4 => Cards.TakeLast(1), 6 => Cards, _ => [] };
        foreach (var card in lit) RtmFlash.Over(card.Button, RtmCard.Size, isSlanted: true);
        Await(step + 1);
    }

    private void Switch(bool isOn)
    {
        foreach (var piece in All) piece.ActiveSelf = isOn;
    }

    private static void Show(SceneObject piece)
    {
        var opacity = piece.GetOrAdd<Opacity>();
        (piece.ActiveSelf, opacity.Value) = (true, 0);
        piece.Count(0, 1, Theme.PanelInTime, value => opacity.Value = value, EaseType.OutCubic);
    }

    private void Await(int step) => Stage.Children.Add(Piece.At(0, 0, new TweenHelperTop
    {
        mMethod = TweenHelper.Method.ScaleTo, mDuration = StepTime, completeParam = step, onCompleteCallback = onEffectComplete,
    }));
}
