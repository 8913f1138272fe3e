/*
 * Plays the clearing of one numbered panel as timed steps: ball flight, break, burst, veil,
 * caption. Add appends these steps to a sequence of the caller, while StartAction sets them
 * between a fade from black and a closing prompt and plays the whole itself. The pieces from Build
 * start hidden and hand state from step to step, so Crash finds the ball where Fly left it. Play
 * keeps one effect at a time in shown, and End removes it together with the veil.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>The clear of a mission: the ball spins into its panel, that bursts, and the caption comes.</summary>
public sealed class T2_ClearAction : Composite
{
    private const float STEP1_WAIT = .4f, STEP2_WAIT = .3f, Shrink = .8f, Spin = 1440, Lob = 140, ShadowShift = -50, ShadowAlpha = .7f;
    private const float BALL_DEFAULT_ALPHA = .3f, CRASH_DEFAULT_SCALE = .6f, CRASH_SUB_SCALE = .8f;
    private const float START_WAIT = .5f, STEP5_WAIT = 2;

    private static readonly Vector2 kickOff = new(420, -460);
    private static readonly Colour warmth = new(1, .4f, 0, .1f);

    private readonly FlatRenderer imageBall = MissionEffectLayout.Ball(320), imageBall2 = MissionEffectLayout.Ball(320);
    private readonly FlatRenderer imageCrash = new Burst(), veil = OverlayLayout.Cover(warmth);
    private readonly FlatRenderer objectComplete = MissionPanels.CreatePicture();
    private SceneObject? shown;

    public required MissionPanels Panels { get; init; }

    /// <summary>Appends the clear to a sequence. Its caption stays until <see cref="End"/>.</summary>
    public StepMachine Add(StepMachine steps, int no, bool hasShadow = true) => steps
        .Do(() => Sound.PlaySe("32_ball_kick_L"))
        .Over(STEP1_WAIT, t => Fly(PlaceOf(no), t, hasShadow))
        .Do(() => Break(no))
        .Over(STEP2_WAIT, Crash)
        .Do(() => Veil(warmth))
        .Await(done => Play(MissionEffectLayout.CreateClear(), done));

    /// <summary>The clear by itself, without shutter and awards: it comes out of the black, and ends with a click.</summary>
    /// <param name="isComplete">The whole picture takes the place of the caption.</param>
    public bool StartAction(int no, TouchPrompt prompt, MissionEffect.Callback callback, bool isComplete = true)
    {
        var steps = Add(new StepMachine().Over(START_WAIT, t => Veil(Colour.Black with { A = 1 - t })), no, hasShadow: false);
        // Do and Wait append to steps itself, so their result can be dropped, and the prompt below
        // comes after the two seconds.
        if (isComplete) steps.Do(ShowWholePicture).Wait(STEP5_WAIT);
        prompt.Ask(steps).Do(() => callback(0)).Play(this);
        return true;
    }

    /// <summary>Lets an effect take the place of the one before.</summary>
    public void Play(SceneObject effect, Action? done = null)
    {
        // The old effect goes first: the caption thus removes what is left of the panel break.
        shown?.Destroy();
        effect.SetLayerRecursively(Object.Layer);
        (shown = World.Add(effect, Object)).Get<MissionEffect>()!.StartAction(_ => done?.Invoke());
    }

    public void End()
    {
        shown?.Destroy();
        veil.Object.ActiveSelf = false;
    }

    /// <summary>
    /// Z falls with the place in the array, from 1 for the veil to -3 for the whole picture, so the
    /// order here is the order in depth.
    /// </summary>
    protected override IEnumerable<SceneObject> Build() => new[] { veil, imageBall2, imageCrash, imageBall, objectComplete }
        .Select((piece, place) => OverlayLayout.Hidden(Piece.At(0, 0, 1 - place, piece)));

    /// <summary>
    /// Keeps the Z that Build gave, so moving a piece doesn't change its depth.
    /// </summary>
    private static void Show(FlatRenderer piece, Vector2 place, float scale, float angle, Colour tint)
    {
        (piece.Object.ActiveSelf, piece.Object.LocalPosition) = (true, new(place, piece.Object.LocalPosition.Z));
        (piece.Object.LocalScale, piece.Object.LocalAngles, piece.Tint) = (new(scale, scale, 1), new(0, 0, angle), tint);
    }

    private Vector2 PlaceOf(int no) => Object.ToLocal(Panels.PlaceOf(no)).AsVector2();

    private void Veil(Colour tint) => (veil.Object.ActiveSelf, veil.Tint) = (true, tint);

    private void ShowWholePicture()
    {
        // End must come before Veil, as it switches off the same veil that the picture needs.
        End();
        Veil(Theme.Background);
        objectComplete.Object.ActiveSelf = true;
    }

    private void Fly(Vector2 panel, float t, bool hasShadow)
    {
        // The sine is 0 at both ends and 1 in the middle, so the lob of 140 leaves start and goal
        // where they are.
        var place = Vector2.Lerp(kickOff, panel, t) + Lob * MathF.Sin(t * MathF.PI) * Vector2.UnitY;
        // At t = 1 the ball has a scale of .2 and has turned by 1440 * .4 = 576 degrees.
        var (scale, angle) = (1 - Shrink * t, Spin * STEP1_WAIT * t);
        Show(imageBall, place, scale, angle, Colour.White);
        // The shift shrinks with the ball, from -50 to -10 on both axes.
        if (hasShadow) Show(imageBall2, place + new Vector2(ShadowShift * scale), scale, angle, Colour.Black with { A = ShadowAlpha });
    }

    private void Break(int no)
    {
        Sound.PlaySe("80_post");
        Panels.Free(no);
        imageBall2.Object.ActiveSelf = false;
        var place = PlaceOf(no);
        Play(Piece.Place(place.X, place.Y, MissionEffectLayout.CreatePanelBreak()));
    }

    private void Crash(float t)
    {
        var place = imageBall.Object.LocalPosition.AsVector2();
        Show(imageCrash, place, CRASH_DEFAULT_SCALE + CRASH_SUB_SCALE * t, 0, Theme.Accent with { A = 1 - t });
        imageBall.Tint = Colour.White with { A = BALL_DEFAULT_ALPHA * (1 - t) };
        imageBall.Object.ActiveSelf = imageCrash.Object.ActiveSelf = t < 1;
    }
}
