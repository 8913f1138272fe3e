/*
 * Plays a closing scene on two step machines that start together: one drifts the background, the
 * other runs the darkness, the logo, the flash and the wait for a click. SetStart starts both and
 * expects the background and the logo to be hidden; the steps switch them on when their turn
 * comes. After the click the screen darkens, both are hidden again, the darkness lifts and the
 * callback gets this component. Nothing here removes the sheet from the world.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The curtain of the first tutorial: the stadium drifts by, and the game's name slides in and flashes.</summary>
public sealed class ImageScreenForTutorialFinish : Component
{
    public const float ZOOM_BACK = 1.2f;

    private const float WAIT_SCREEN_FADEOUT = .5f, WAIT_FADEIN = .5f, WAIT_FADEOUT = .5f, WAIT_SCREEN_FADEIN = .5f;
    private const float WAIT_LOGO_MOVE_1 = .5f, WAIT_LOGO_MOVE_2 = .1f, WAIT_LOGO_MOVE_3 = .05f, Beyond = 100, Short = -50;
    private const float WAIT_LOGO_COMPLETE = .25f, WAIT_LOGO_FLASH = .5f, WAIT_COMPLETE = 1, WAIT_BACK_SCROLL = 2.9f;

    public delegate void Callback(ImageScreenForTutorialFinish screen);

    public required FlatRenderer imageMask { get; init; }
    public required SceneObject imageBack { get; init; }
    public required FlatRenderer imageLogo { get; init; }
    public required FlatRenderer imageFlash { get; init; }
    public required TouchPrompt imageTouch { get; init; }

    private float Width => Canvas.Size(World.Screen).X;

    public void SetStart(Callback callback)
    {
        imageTouch.Touched = () =>
        {
            if (!TutorialManager.IsExec()) FlurryEvent.Log(FirstLoginEvent.EVENT_NAME, FirstLoginEvent.TOUCH_SCREEN);
        };
        // At scale 1.2 a background as wide as the screen juts out by a tenth of that width on
        // either side. The drift goes left by just this much, 96 on a width of 960, so its right
        // edge ends at the screen's. Its .5 + 2.9 seconds equal the 3.4 of the entrance below, so
        // a change to one needs a change to the other.
        new StepMachine()
            .Wait(WAIT_SCREEN_FADEOUT)
            .Over(WAIT_BACK_SCROLL, t => MoveTo(imageBack, -t * (ZOOM_BACK - 1) * Width / 2))
            .Play(this);
        // The logo starts right outside the left edge, at -720 for a screen of 960 and a logo of
        // 480, then overshoots to 100, swings back to -50 and rests at 0. The flash rises to half
        // opacity at t = .5 and is back at 0 when its step ends.
        var entrance = new StepMachine()
            .Over(WAIT_SCREEN_FADEOUT, Darken)
            .Do(() => imageBack.ActiveSelf = true)
            .Over(WAIT_FADEIN, t => Darken(1 - t))
            .Do(() => imageLogo.Object.ActiveSelf = true)
            .Over(WAIT_LOGO_MOVE_1, t => Slide(-(Width + imageLogo.Size.X) / 2, Beyond, t))
            .Do(() => Sound.PlaySe("32_ball_kick_L"))
            .Over(WAIT_LOGO_MOVE_2, t => Slide(Beyond, Short, t))
            .Over(WAIT_LOGO_MOVE_3, t => Slide(Short, 0, t))
            .Wait(WAIT_LOGO_COMPLETE)
            .Do(() => Sound.PlaySe("34_clap_L"))
            .Over(WAIT_LOGO_FLASH, t => imageFlash.Tint = Colour.White with { A = Math.Min(t, 1 - t) })
            .Wait(WAIT_COMPLETE);
        imageTouch.Ask(entrance)
            .Over(WAIT_FADEOUT, Darken)
            .Do(() => imageBack.ActiveSelf = imageLogo.Object.ActiveSelf = false)
            .Over(WAIT_SCREEN_FADEIN, t => Darken(1 - t))
            .Do(() => callback(this))
            .Play(this);
    }

    /// <summary>
    /// A click before the prompt waits has no effect, because Answer returns at once.
    /// </summary>
    public void OnClickImage() => imageTouch.Answer();

    private static void MoveTo(SceneObject piece, float x) => piece.LocalPosition = piece.LocalPosition with { X = x };

    private void Slide(float from, float to, float share) => MoveTo(imageLogo.Object, float.Lerp(from, to, share));

    private void Darken(float share) => imageMask.Tint = Colour.Black with { A = share };
}
