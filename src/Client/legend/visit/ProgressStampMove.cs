/*
 * Plays the stamp of a card as one chain of timed steps: a pause, the falling ball, the press, the
 * flare, a pause and the end. Pressed is called as the ball lands, so the owner can show the stamp
 * under the light, and Ended after the object has been destroyed. The screen is modal from
 * OnCreate until Release.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Legend;

/// <summary>A ball drops onto its object, a light flares, and a stamp is there. Meanwhile the screen is modal.</summary>
public sealed class ProgressStampMove : Composite
{
    /// <summary>Of the places on a card, from 1.</summary>
    public static readonly IReadOnlyList<float> x_pos = [0, -365, -230, -92, 43, 181];

    private const float B_SPEED = .13f, L_SPEED = .3f, SPEED2 = 300, BallFrom = 220, BallTo = 40, Pause = .35f;
    /// <summary>
    /// Seconds: 180 / (40 / .13) is about .585. The ball thus starts about (105, 140) away from its
    /// goal.
    /// </summary>
    private const float Fall = (BallFrom - BallTo) / (BallTo / B_SPEED);

    private static readonly Vector2 lightTo = new(300, 170), fallFrom = Vector2.Normalize(new(3, 4)) * SPEED2 * Fall;

    private readonly SceneObject pBall = Piece.At(0, 0, -1, new LevelUpArt.Ball());
    private readonly Glow plight = new() { Size = lightTo, Tint = LegendArt.Gold, Enabled = false };
    private DialogManager? heldBy;

    public required Action Pressed { get; init; }
    public required Action Ended { get; init; }

    protected override IEnumerable<SceneObject> Build() => [pBall, Piece.At(0, 0, plight)];

    protected override void OnCreate()
    {
        base.OnCreate();
        (heldBy = DialogManager.Instance).AddModal();
        pBall.ActiveSelf = false;
        new StepMachine()
            .Wait(Pause)
            .Over(Fall, Drop)
            .Do(Press)
            .Over(L_SPEED, Flare)
            .Do(() => plight.Enabled = false)
            .Wait(Pause)
            .Do(End)
            .Play(this);
    }

    protected override void OnDestroy() => Release();

    private void Drop(float share)
    {
        (pBall.ActiveSelf, pBall.LocalPosition, pBall.LocalAngles) = (true, new(fallFrom * (1 - share), -1), new(0, 0, 200 * share));
        pBall.Scale(float.Lerp(BallFrom, BallTo, share) / ImageScreenForLevelUp.BALL_W);
    }

    private void Press()
    {
        (pBall.ActiveSelf, plight.Enabled) = (false, true);
        Sound.PlaySe("78_stamp");
        Pressed();
    }

    /// <summary>Height grows as fast as width, and so is there first.</summary>
    private void Flare(float share)
    {
        // Width and height both grow to 300 times the share, but height stops at 170, which it
        // reaches at a share of about .57.
        plight.Object.LocalScale = new(Vector2.Min(new(lightTo.X * share), lightTo) / lightTo, 1);
        plight.Fade(3 * (1 - share));
    }

    private void End()
    {
        // Comes before Ended, so that what the owner opens there does not find this hold still in
        // place.
        Release();
        Object.Destroy();
        Ended();
    }

    /// <summary>
    /// Called by End and again by OnDestroy, which also covers a stamp destroyed halfway. Clearing
    /// heldBy makes the second call do nothing, so the modal count goes down once.
    /// </summary>
    private void Release()
    {
        if (heldBy is { IsAlive: true }) heldBy.SubModal();
        heldBy = null;
    }
}
