/*
 * Plays the celebration as one StepMachine, which SetStart builds: Flight, Save and Title append
 * their steps to the machine they are given, and a last step blinks the prompt until OnClickImage
 * reports a click. The cuts share one ball and one mask. Flight and Save place both anew in each
 * frame through ShowBall and Fade, while Title hides the ball and takes over the mask as Save left
 * it. After the click the screen hides itself and hands itself to the callback.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>
/// Celebrates a club's new level over the whole screen, in three cuts: the ball flies, it passes the keeper, the title lands. Then it
/// waits for a click.
/// </summary>
public sealed class ImageScreenForLevelUp : Component
{
    public const string Template = "GUI/ImageScreenForLevelUp";
    public const float SCREEN_W = 1138, BALL_W = 442;

    private const float WAIT_TOUCH_BLINK = 1;
    private const float CUT1_DISP_TIME = 1.5f, CUT1_FADEOUT_TIME = .3f, CUT1_SCROLL_SPEED = 1200;
    private const float CUT1_BALL_SIZE = 232, CUT1_BALL_ROT_SPEED = -1800, CUT1_BALL_OX = 200;
    private const float CUT2_DISP_TIME = .5f, CUT2_FADEOUT_TIME = .5f;
    private const float CUT2_BALL_INIT_SIZE = 48, CUT2_BALL_SCL_SPEED = 1.5f, CUT2_BALL_ROT_SPEED = -72;
    private const float CUT3_BG_INIT_X = 320, CUT3_BG_SPEED = 1024, CUT3_STAR_DISP_TIME = .3f, CUT3_FADEOUT_TIME = .2f;
    /// <summary>
    /// The title's times are distance divided by speed: from .5 to 1.6 at 6 per second takes about
    /// .18 s, and back to 1 takes .1 s.
    /// </summary>
    private const float CUT3_LEVELUP_SCL_SPEED = 6, CUT3_LEVELUP_SCL_INIT = .5f, CUT3_LEVELUP_SCL_MAX = 1.6f, CUT3_STAR_ADD_ADD_Y = -2;
    /// <summary>
    /// A smaller z is nearer. At -8 the mask covers the pieces of the cuts, down to the stars at
    /// -4; at 1 it lies behind them.
    /// </summary>
    private const float MaskInFront = -8, MaskBehind = 1;

    private static readonly Vector2 CUT2_BALL_INIT = new(64, -64), CUT2_GL_INIT = new(-480, -270), CUT2_GL_ADD = new(504, 336);

    /// <summary>
    /// The stars' speeds in units per second, by the same index as aoStars, which therefore must
    /// not hold more than six.
    /// </summary>
    private readonly Vector2[] avecStar = new Vector2[6];
    private StepMachine? steps;
    private bool isClicked;

    public required SceneObject imageBall { get; init; }
    public required FlatRenderer imageMask { get; init; }
    public required SceneObject imageTouch { get; init; }
    public required SceneObject cut1_root { get; init; }
    public required SceneObject cut2_root { get; init; }
    public required SceneObject cut2_imageGK { get; init; }
    public required SceneObject cut3_imageBackT { get; init; }
    public required SceneObject cut3_imageLevelUpT { get; init; }

    /// <summary>Three at the left of the title, then three at its right.</summary>
    public required SceneObject[] aoStars { get; init; }

    /// <summary>All is shown, and a click ends it.</summary>
    public bool IsWaiting => steps is { IsWaiting: true };

    public void SetStart(Action<ImageScreenForLevelUp> callback)
    {
        Object.ActiveSelf = true;
        // The calls run from the inside out, so Flight comes first, then Save, then Title. The
        // prompt shows in the first second of waiting, hides in the next, and so on.
        steps = Title(Save(Flight(new())))
            .Until(() => isClicked, time => imageTouch.ActiveSelf = (int)(time / WAIT_TOUCH_BLINK) % 2 == 0)
            .Do(() =>
            {
                // Hiding is all the screen does to its object. Whether it is destroyed is up to
                // the callback, as in LevelUpReport.
                Object.ActiveSelf = false;
                callback(this);
            })
            .Play(this);
    }

    public void OnClickImage()
    {
        // Clicks during the cuts have no effect, and a second click before the machine moves on
        // plays no second sound.
        if (!IsWaiting || isClicked) return;
        Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
        isClicked = true;
    }

    private StepMachine Flight(StepMachine machine) => Cut(machine, cut1_root, CUT1_DISP_TIME, CUT1_FADEOUT_TIME, time =>
    {
        // The remainder makes the scroll wrap: after 1 s it has gone 1200 units, so the root
        // stands at -62. The second picture at the root's right fills the gap meanwhile.
        Move(cut1_root, new(-(time * CUT1_SCROLL_SPEED % SCREEN_W), 0));
        ShowBall(new(CUT1_BALL_OX, 0), CUT1_BALL_SIZE / BALL_W, time * CUT1_BALL_ROT_SPEED);
    });

    private StepMachine Save(StepMachine machine) => Cut(machine, cut2_root, CUT2_DISP_TIME, CUT2_FADEOUT_TIME, time =>
    {
        // Within the cut's full second, fade included, the keeper gets from (-480, -270) to (24,
        // 66).
        Move(cut2_imageGK, CUT2_GL_INIT + time * CUT2_GL_ADD);
        // The ball comes nearer: its scale grows from 48 / 442, about .11, to about 1.61 at the
        // end of the cut.
        ShowBall(CUT2_BALL_INIT, CUT2_BALL_INIT_SIZE / BALL_W + time * CUT2_BALL_SCL_SPEED, time * CUT2_BALL_ROT_SPEED);
    });

    /// <summary>Its background slides in before the mask that ended the cut before.</summary>
    private StepMachine Title(StepMachine machine) => machine
        .Do(() => (imageBall.ActiveSelf, cut3_imageBackT.ActiveSelf) = (false, true))
        .Over(CUT3_BG_INIT_X / CUT3_BG_SPEED, share =>
        {
            // Save ended with the full mask in front. Moving it behind at the same strength lets
            // the background slide over it without a flash of what lies below.
            Fade(1, MaskBehind);
            Move(cut3_imageBackT, new(CUT3_BG_INIT_X * (1 - share), 0));
        })
        .Do(() => (imageMask.Enabled, cut3_imageLevelUpT.ActiveSelf) = (false, true))
        .Over((CUT3_LEVELUP_SCL_MAX - CUT3_LEVELUP_SCL_INIT) / CUT3_LEVELUP_SCL_SPEED, Zoom(CUT3_LEVELUP_SCL_INIT, CUT3_LEVELUP_SCL_MAX))
        .Over((CUT3_LEVELUP_SCL_MAX - 1) / CUT3_LEVELUP_SCL_SPEED, Zoom(CUT3_LEVELUP_SCL_MAX, 1))
        .Do(PlaceStars)
        .Over(CUT3_STAR_DISP_TIME, _ => MoveStars())
        .Do(() => Array.ForEach(aoStars, star => star.ActiveSelf = false))
        .Over(CUT3_FADEOUT_TIME, share => Fade(share))
        .Do(() => imageMask.Enabled = false);

    /// <param name="show">Takes the seconds since the cut began; it goes on while the cut fades.</param>
    private StepMachine Cut(StepMachine machine, SceneObject root, float seconds, float fade, Action<float> show) => machine
        .Do(() => root.ActiveSelf = true)
        .Over(seconds + fade, share =>
        {
            // Turns the share from 0 to 1 back into seconds. Until the fade begins the alpha below
            // is negative, which keeps the mask off; in the first cut 1.65 s gives .15 / .3 = .5.
            // At the end the mask is full, so nobody sees the root vanish.
            var time = share * (seconds + fade);
            show(time);
            Fade((time - seconds) / fade);
        })
        .Do(() => root.ActiveSelf = false);

    /// <summary>
    /// An alpha of 0 or less turns the mask off, and one above 1 counts as 1. The depth is set at
    /// each call, so the last fade brings the mask to the front again after Title had put it
    /// behind.
    /// </summary>
    private void Fade(float alpha, float z = MaskInFront)
    {
        (imageMask.Enabled, imageMask.Tint) = (alpha > 0, imageMask.Tint with { A = Math.Clamp(alpha, 0, 1) });
        imageMask.Object.LocalPosition = new(0, 0, z);
    }

    private void ShowBall(Vector2 place, float scale, float degrees)
    {
        Move(imageBall, place);
        (imageBall.LocalScale, imageBall.LocalAngles) = (new(scale, scale, 1), new(0, 0, degrees));
    }

    private Action<float> Zoom(float from, float to) =>
        share => cut3_imageLevelUpT.LocalScale = new(new Vector2(float.Lerp(from, to, share)), 1);

    private void PlaceStars()
    {
        foreach (var (i, star) in aoStars.Index())
        {
            // Of six stars, 0 to 2 go left and 3 to 5 right. The sign is applied to both place and
            // speed, so that each star flies away from the title.
            var side = i < aoStars.Length / 2 ? -1 : 1;
            var x = side * Draw(256, 320);
            avecStar[i] = new(side * Draw(64, 192), Draw(-128, -160));
            Move(star, new(x, Draw(-80, -48)));
            star.ActiveSelf = true;
        }

        float Draw(float from, float to) => float.Lerp(from, to, World.Random.NextSingle());
    }

    private void MoveStars()
    {
        foreach (var (i, star) in aoStars.Index())
        {
            star.LocalPosition += new Vector3(avecStar[i] * World.Delta, 0);
            avecStar[i].Y += CUT3_STAR_ADD_ADD_Y;
        }
    }

    /// <summary>
    /// Keeps the depth that the layout gave the piece; only x and y change.
    /// </summary>
    private static void Move(SceneObject piece, Vector2 place) => piece.LocalPosition = new(place, piece.LocalPosition.Z);
}
