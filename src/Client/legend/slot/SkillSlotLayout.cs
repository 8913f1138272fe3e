/*
 * Builds the object tree of the slot level and wires it together. Create makes the reel, the
 * lights and the result first, since the scene component requires them, then hooks the buttons to
 * the scene and hangs the remaining parts of the machine under the lights' object. That object and
 * the result's are separate branches, so the scene can swap one for the other by switching them on
 * and off. Depth runs towards the viewer as z falls: the backdrop is at 12, the cabinet at 0, the
 * white sheets at -260.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Footballers;
using static Zel.Legend.LegendArt;
using static Zel.Piece;

namespace Zel.Legend;

internal static class SkillSlotLayout
{
    /// <summary>
    /// Feet is the height on which the captain stands, and CaptainRoom the space he keeps to the
    /// canvas's left edge. Front lies before everything of the machine, so a sheet there covers it.
    /// </summary>
    private const float CaptainX = -419, CaptainRoom = 130, Feet = -284, LeverX = 246, Front = -260;

    /// <summary>The level's objects, and the scene among them.</summary>
    public static SceneObject[] Create(out SkillSlotScene scene)
    {
        var (reel, show, result) = (new SkillSlotCamera(), CreateLights(), CreateResult(out var leave));
        // Made before the lever, which takes its Opacity to blink it and hides the whole object
        // while it cannot be pulled.
        var hint = new SceneObject("Hint")
        {
            LocalPosition = new(LeverX + 84, 170, -2),
            Components = { new Opacity() },
            Children =
            {
                At(0, 28, TextLine.Centre(TextDataManager.Change("C_LEGEND_LABEL_PULL"), TextStyles.Title, 90)),
                At(0, -24, new Icon { Symbol = "arrow-down", Size = new(52), Tint = Theme.Accent }),
            },
        };
        // The pivot is at one end, which therefore stays put when CLever.Show shrinks the bar,
        // from 200 to 116 at the bottom of the pull.
        var bar =
            At(LeverX, -14, -2, new Plate { IsSlanted = false, Size = new(14, 200), Radius = 7, Pivot = new(.5f, 0), Tint = Theme.Muted });
        var lever = new CLever { Size = new(96), m_BarObj = bar, m_arrowDown = hint.Get<Opacity>()! };
        // A click outside a spin does nothing, as skipProduction returns unless the reel is
        // running.
        var skip = new TouchButton { Size = SkillSlotCamera.Window, Clicked = reel.Reel.skipProduction };
        // The portrait's middle counts from the captain's feet: -130 + 284 = 154 above them. The
        // click handlers are set afterwards because they are methods of this scene.
        scene = new()
        {
            m_skillSlot = reel,
            Lever = lever,
            m_mainSlotGUI = show,
            m_resultSlot = result,
            Captain = new(420, 388, -130 - Feet),
            m_captainLabel = TextLine.Centre("", TextStyles.SkillName, 344),
            SkipButton = new("Skip")
            {
                ActiveSelf = false, LocalPosition = new(0, 0, -20), Components = { skip, new EnterKey(), new EscapeKey() },
            },
        };
        (lever.Clicked, leave.Clicked) = (scene.OnPull, scene.OnButtonClick);
        // All this becomes part of the machine and vanishes with it when the result is shown. The
        // plate at -4 lies behind the reel at -5 and marks the centre row.
        show.Object.Children.Add(
        [
            At(0, 0, new SlotCabinet()), At(0, 252, -2, new LevelUpArt.Ball()).Sized(50 / ImageScreenForLevelUp.BALL_W),
            At(0, SlotCabinet.SignY, -2, TextLine.Centre(
                TextDataManager.Change("C_LEGEND_LABEL_SLOT"), TextStyles.BoardValue with { Colour = Gold }, 290)),
            At(0, SlotCabinet.TrayY, -2, scene.m_captainLabel),
            At(0, 0, -4, new Plate { Size = new(SkillSlotCamera.Window.X - 14, SlotReel.m_movePos - 3) }), At(0, 0, -5, reel),
            scene.SkipButton,
            bar, hint,
            // The draw is made already, so the way back leads through it.
            At(LeverX, CLever.m_defaultPosY, -8, lever, new LeverKnob { Size = new(64) }, new EnterKey(), new EscapeKey()),
        ]);
        var captain = At(CaptainX, Feet, -10, scene.Captain);
        // On a canvas narrower than 1098 the captain moves inwards to keep his distance from the
        // edge: at a width of 1000 he stands at 130 - 500 = -370 instead of -419.
        captain.Add(new CanvasFit(width =>
            captain.LocalPosition = captain.LocalPosition with { X = MathF.Max(CaptainX, CaptainRoom - width / 2) }));
        // The scene has an object of its own, so its steps and requests do not depend on the
        // machine, which it switches off itself.
        return
        [
            InterfaceCamera.Create(), At(0, 0, 12, Sheet(Night, Canvas.Everywhere)),
            At(0, 0, 11, new Floodlight { Size = new(1500, Canvas.Height), Floor = 48 }), captain, show.Object, result.Object,
            At(0, 0, scene),
        ];
    }

    [Level("SkillSlotScene")]
    private static IEnumerable<SceneObject> Build() => Create(out _);

    private static CMainSlotGUI CreateLights()
    {
        // Four colours repeat evenly round the 24 sockets. CMainSlotGUI delays lamp i by a quarter
        // of a round, so lamps of one colour shine together. The sparks take only their number
        // from this list.
        Colour[] colours = [Gold, Theme.DangerText, Theme.Success, Theme.Info];
        var show = new CMainSlotGUI
        {
            m_cBlueEffectObj = Unlit(Theme.Info, new(300)),
            m_cBlueFrameObj = Unlit(Violet, new(900, 860)),
            m_cRedEffect1Obj = Unlit(Theme.DangerText, new(420, 130)),
            m_cRedEffect1_WhiteObj = Unlit(Violet, new(420, 130)),
            Lamps = [.. SlotCabinet.Sockets.Select((_, i) => Unlit(colours[i % colours.Length], new(40), hasBulb: true))],
            m_cBlueEffectGroup = [.. colours.Select(_ => Hidden("Spark", -SlotCabinet.Half, 228, -3, At(0, 0, Spark(Colour.White))))],
            footballAnimation = Unlit(Gold, new(190)),
            m_fade = Sheet(Colour.White with { A = 0 }, Canvas.Everywhere),
        };
        const float X = SlotCabinet.Half;
        // Follows the outline of the cabinet's body clockwise, with its corners cut by 28. The
        // last node repeats the first, so a looping spark does not jump.
        var path = new MotionPath
        {
            PathName = CMainSlotGUI.GroupPath,
            Nodes = [.. new Vector2[]
            {
                new(-X, 200), new(-X + 28, 228), new(0, 228), new(X - 28, 228), new(X, 200), new(X, 0), new(X, -212), new(X - 28, -240),
                new(0, -240), new(-X + 28, -240), new(-X, -212), new(-X, 0), new(-X, 200),
            }.Select(node => new Vector3(node, -3))],
        };
        // The object is not kept in a variable because it is reached through show.Object. Glows at
        // 3 and 4 shine from behind the cabinet, those at -1 lie between it and the sign's text or
        // the ball.
        _ = new SceneObject("Machine")
        {
            Components = { show, path },
            Children =
            {
                At(0, 0, 3, show.m_cBlueEffectObj), At(0, 0, 4, show.m_cBlueFrameObj), At(0, 252, -1, show.footballAnimation),
                At(0, SlotCabinet.SignY, -1, show.m_cRedEffect1Obj), At(0, SlotCabinet.SignY, -1, show.m_cRedEffect1_WhiteObj),
                show.Lamps.Zip(SlotCabinet.Sockets, (lamp, socket) => At(socket.X, socket.Y, -2, lamp)),
                show.m_cBlueEffectGroup, At(0, 0, Front, show.m_fade),
            },
        };
        return show;
    }

    /// <summary>
    /// Hands out the leave button, since its click belongs to a scene that does not exist yet.
    /// </summary>
    private static CResultSlotGUI CreateResult(out TouchButton leave)
    {
        const float BallY = 72, Orbit = 150;
        leave = new() { Size = Canvas.Everywhere };
        var result = new CResultSlotGUI
        {
            Ball = new() { Size = 192 },
            SkillName = TextLine.Centre("", TextStyles.Score, 680),
            m_skillStringObj = new(),
            m_preseTouchStringObj = new(),
            m_greenFrameObj = Unlit(Gold, new(520)),
            m_yellowLampObj = Spark(Gold),
            m_greenLampGroupObj = [Unlit(Violet, new(520)), Unlit(Violet, new(760)), Unlit(Deep, new(1000))],
            Afterglow = Sheet(Colour.White, Canvas.Everywhere),
        };
        // Thirteen points in steps of 30 degrees, clockwise from the top at (0, 222), where the
        // lamp is placed. The last closes the circle.
        var orbit = Enumerable.Range(0, 13).Select(i => i * MathF.Tau / 12)
            .Select(a => new Vector3(Orbit * MathF.Sin(a), BallY + Orbit * MathF.Cos(a), -3));
        // Asleep until callOnMaskActive. The leave button covers the canvas in front of the
        // afterglow, so a touch anywhere counts.
        _ = new SceneObject("Result")
        {
            ActiveSelf = false,
            Components = { result, new MotionPath { PathName = CResultSlotGUI.LampPath, Nodes = [.. orbit] } },
            Children =
            {
                result.m_greenLampGroupObj.Select(light => At(0, BallY, 3, light)), At(0, 0, 2, new Glitter()),
                At(0, BallY, 1, result.m_greenFrameObj), At(0, BallY, result.Ball), At(0, BallY + Orbit, -3, result.m_yellowLampObj),
                new SceneObject("Skill")
                {
                    Components = { result.m_skillStringObj },
                    Children =
                    {
                        At(0, -112, -2, result.SkillName), At(0, -196, -1, new Plate { Size = new(320, 52), Tint = Dusk(.45f) }),
                        At(-120, -196, -2, new Icon { Symbol = "gift", Size = new(28), Tint = Gold }),
                        At(18, -196, -2, TextLine.Centre(TextDataManager.Change("C_LEGEND_LABEL_IN_BOX"), TextStyles.SkillName, 240)),
                    },
                },
                At(0, -280, -2, TextLine.Centre(
                    TextDataManager.Change("CAMPAIGN_TOUCH"), TextStyles.BodyLarge, 400), result.m_preseTouchStringObj),
                At(0, 0, Front, result.Afterglow), At(0, 0, Front - 1, leave, new EnterKey(), new EscapeKey()),
            },
        };
        return result;
    }

    /// <summary>
    /// Has its colour but no alpha, so it stays dark until it is first faded in.
    /// </summary>
    private static Glow Unlit(Colour colour, Vector2 size, bool hasBulb = false) =>
        new() { Tint = colour with { A = 0 }, Size = size, HasBulb = hasBulb };

    /// <summary>
    /// Visible from the start, unlike Unlit: the sparks of the machine are hidden by their objects,
    /// and the result's lamp is faded frame by frame.
    /// </summary>
    private static Glow Spark(Colour colour) => new() { Tint = colour, Size = new(44), HasBulb = true };

    /// <summary>
    /// Returns the piece so that it can be scaled within a list of children.
    /// </summary>
    private static SceneObject Sized(this SceneObject piece, float scale)
    {
        piece.Scale(scale);
        return piece;
    }
}
