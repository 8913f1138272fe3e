/*
 * Plays the announcement of a legend as one step machine over pieces that the layout has built and
 * handed in. Show creates the tree, adds it to the world and starts it. Two masks close, the stage
 * is switched on behind them, they open on a shut gate, the wheels turn, the gate parts and the
 * words spring in. Then the machine waits until DestroyObj has recorded a click, and End removes
 * the scene and calls back.
 */
using Zel.Engine;

namespace Zel.Legend;

/// <summary>Announces a legend over the whole screen: darkness, a gate that unlocks, the man, two words, and a click.</summary>
public sealed class CLegendAppearanceScene : Component
{
    private const float MaskShut = 160, MaskOpen = 480, Move = .8f, Darkness = .6f, GateTime = 1, WordTime = 2;
    private const float TopShut = 160, TopOpen = 700, BellowShut = -158, BellowOpen = -480;
    private const float WordFrom = 3, WordTo = 1.25f, SecondWordAfter = .15f;

    private StepMachine? steps;
    private Action? m_callBack;
    private bool isClicked;

    public required LegendScheduleData m_legendScheduleData { get; init; }
    public required SceneObject m_MaskUpObj { get; init; }
    public required SceneObject m_MaskDownObj { get; init; }

    /// <summary>All that the masks uncover.</summary>
    public required SceneObject m_bg { get; init; }
    public required SceneObject m_windowTop { get; init; }
    public required SceneObject m_windowBellow { get; init; }
    public required SceneObject m_engine1 { get; init; }
    public required SceneObject m_engine2Left { get; init; }
    public required SceneObject m_engine2Right { get; init; }
    public required Icon Lock { get; init; }
    public required LegendCaptain m_legendPlayer { get; init; }
    public required SceneObject m_legendStringText { get; init; }
    public required SceneObject m_missionStringText { get; init; }
    public required SceneObject m_windowMissionMessage { get; init; }
    public required SceneObject Prompt { get; init; }

    /// <summary>
    /// False before the first start, since there is no machine yet.
    /// </summary>
    public bool m_isEffectEnd => steps is { IsWaiting: true };

    /// <param name="done">Called when the player has ended it.</param>
    public static void Show(LegendScheduleData visit, Action done) =>
        World.Current.Add(LegendAppearanceLayout.Create(visit)).Get<CLegendAppearanceScene>()!.starteEngineRotation(done);

    public void starteEngineRotation(Action? callBack)
    {
        // An earlier run is stopped first, or two machines would move the same pieces. The lock,
        // the visible pieces and the gate then go back to their first state, so the method can
        // also be called in the middle of a run.
        steps?.Stop();
        (m_callBack, Lock.Symbol) = (callBack, "lock");
        foreach (var piece in (SceneObject[])[m_bg, m_legendStringText, m_missionStringText, m_windowMissionMessage, Prompt])
            piece.ActiveSelf = false;
        MoveGate(0);
        // The masks first run with 1 - share, from open to shut, and later with share, back to
        // open. The steps take .8 + .6 + .8 + .8 + .8 + 1 + 2.15 = 6.95 seconds until the prompt
        // appears.
        steps = new StepMachine()
            .Over(Move, share => MoveMasks(1 - share))
            .Do(() =>
            {
                m_bg.ActiveSelf = true;
                // Built in the dark, where nobody sees the frame that it takes.
                m_legendPlayer.Show(m_legendScheduleData);
            })
            .Wait(Darkness)
            .Over(Move, MoveMasks)
            .Do(() => Sound.PlaySe("75_reel_spin"))
            .Over(Move, share => m_engine1.LocalAngles = new(0, 0, 120 * share))
            .Do(Unlock)
            .Over(Move, share =>
                (m_engine2Left.LocalAngles, m_engine2Right.LocalAngles) = (new(0, 0, -180 * share), new(0, 0, 180 * share)))
            .Do(() => Sound.PlaySe("77_notification"))
            .Over(GateTime, MoveGate)
            .Do(() => Sound.PlaySe("70_star"))
            .Over(WordTime + SecondWordAfter, share => SpringWords(share * (WordTime + SecondWordAfter)))
            .Do(() => Prompt.ActiveSelf = true)
            .Until(() => isClicked)
            .Do(End)
            .Play(this);
    }

    /// <summary>
    /// Destroys nothing itself: it sets the flag that the Until step watches. A click that comes
    /// too early stores false and is forgotten, so it cannot end the scene later.
    /// </summary>
    public void DestroyObj() => isClicked = m_isEffectEnd;

    protected override void OnFrame()
    {
        // Passes null, so after such a restart End closes the scene without calling anyone.
        if (this.WasTyped('d')) starteEngineRotation(null);
    }

    /// <summary>
    /// The callback comes last, so whatever the caller shows next does not share the screen with
    /// this scene.
    /// </summary>
    private void End()
    {
        Object.ActiveSelf = false;
        Object.Destroy();
        m_callBack?.Invoke();
    }

    private void Unlock()
    {
        Lock.Symbol = "lock-open";
        Sound.PlaySe("76_reel_stop");
    }

    /// <summary>
    /// The masks mirror each other: 0 puts them at 160 and -160, .5 at 320 and -320, 1 at 480 and
    /// -480.
    /// </summary>
    private void MoveMasks(float open)
    {
        m_MaskUpObj.MoveY(float.Lerp(MaskShut, MaskOpen, open));
        m_MaskDownObj.MoveY(-float.Lerp(MaskShut, MaskOpen, open));
    }

    private void MoveGate(float open)
    {
        m_windowTop.MoveY(float.Lerp(TopShut, TopOpen, open));
        m_windowBellow.MoveY(float.Lerp(BellowShut, BellowOpen, open));
    }

    /// <summary>
    /// Takes seconds, not a share. At .1 the second word is still hidden, as its own time is -.05;
    /// from .15 on it shows, together with the message. The step lasts 2.15 seconds so that the
    /// second word also gets its full 2.
    /// </summary>
    private void SpringWords(float time)
    {
        Spring(m_legendStringText, time);
        Spring(m_missionStringText, time - SecondWordAfter);
        m_windowMissionMessage.ActiveSelf = m_missionStringText.ActiveSelf;

        // The layout sets the words at the size at which they come to rest, so that they stay sharp.
        static void Spring(SceneObject word, float time)
        {
            word.ActiveSelf = time >= 0;
            // Goes from 3 / 1.25 = 2.4 to 1. The elastic curve runs past its end on the way and
            // Lerp does not clamp, so the word dips below its final size before it settles.
            word.Scale(float.Lerp(WordFrom, WordTo, EaseType.OutElastic.At(Math.Clamp(time / WordTime, 0, 1))) / WordTo);
        }
    }
}
