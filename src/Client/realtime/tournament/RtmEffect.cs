/*
 * Holds the announcements of a tournament and plays them over a given object. Emit sounds the
 * jingle and hands two sweeps to an RtmEffectEmitter, first the band and then the word. The
 * emitter makes each one when its turn comes, and the returned value lets a routine wait until
 * both are gone.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>A moment of a tournament: a slanted band that sweeps in with one word.</summary>
/// <param name="Word">The key of the word.</param>
public sealed record RtmEffect(string Word, string Jingle, Colour Band, Colour Ink)
{
    public static readonly RtmEffect
        Trophy = new("C_LIVE_WORD_TROPHY", "70_star", Theme.Rarity(7), Theme.OnAccent),
        Prologue = new("C_LIVE_WORD_PROLOGUE", "83_crowd_L", Theme.Chalk, Theme.OnAccent),
        StartMatch = new("C_LIVE_WORD_START", "63_whistle_S", Theme.Accent, Theme.OnAccent),
        StartReMatch = new("C_LIVE_WORD_REMATCH", "63_whistle_S", Theme.Info, Theme.OnAccent),
        Winning1st = new("C_LIVE_WORD_THROUGH", "33_clap_S", Theme.Success, Theme.OnAccent),
        WinningToFinal = new("C_LIVE_WORD_FINAL", "34_clap_L", Theme.Success, Theme.OnAccent),
        Lose = new("C_LIVE_WORD_OUT", "39_kansei_sippai_L", Theme.Danger, Theme.Text),
        TrophyAdd = new("C_LIVE_CHAMPION", "38_goal_L", Theme.Rarity(7), Theme.OnAccent);

    /// <summary>
    /// Times are in seconds. StayTime counts from the start of a sweep and includes InTime, so the
    /// band stands still for .6 and is gone after 1.05.
    /// </summary>
    private const float Way = 320, InTime = .25f, StayTime = .85f, OutTime = .2f, WordDelay = .08f;

    private static readonly Vector2 Size = new(560, 124);

    /// <returns>what a routine yields to wait for its end</returns>
    public object Emit(SceneObject anchor)
    {
        Sound.PlaySe(Jingle);
        // The band comes from -320 and the word from 80 on the other side. The word starts .08
        // late and stays .08 less, so both fade together: .08 + .77 + .2 is again 1.05.
        return new RtmEffectEmitter(
            new(0, () => Sweep(-Way, StayTime, 0, new Plate { Size = Size, Tint = Band, Radius = Theme.PanelRadius })),
            new(WordDelay, () => Sweep(
                Way / 4, StayTime - WordDelay, -1,
                TextLine.Centre(TextDataManager.Change(Word), TextStyles.Score with { Colour = Ink }, Size.X))))
            .Create(anchor);
    }

    private static SceneObject Sweep(float from, float stay, float z, Component face)
    {
        // The arrival must not clear itself away, as the face has to stand until the fade is over.
        var comes = new TweenHelper
        {
            mMethod = TweenHelper.Method.MoveFrom, mElements = [new("x", from)], mDuration = InTime, mEaseType = EaseType.OutCubic,
            mIsAutoDestroy = false,
        };
        // Sits on the parent while the arrival sits on the child, so that each has an object of
        // its own to move or fade.
        var goes = new TweenHelper
        {
            mMethod = TweenHelper.Method.AlphaTo, mElements = [new("alpha", 0)], mDelay = stay, mDuration = OutTime,
        };
        return new("Sweep") { Components = { goes }, Children = { Piece.At(0, 0, z, face, comes) } };
    }
}
