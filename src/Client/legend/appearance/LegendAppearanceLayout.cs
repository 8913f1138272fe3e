/*
 * Builds the whole tree for the announcement of a legend and wires its controller to the pieces
 * that it moves. Create makes the wheels, the padlock, the captain and the gate leaves first,
 * because both the tree and the controller need the same objects. Much of it starts hidden, and
 * the controller's steps switch it on. From back to front come the stage, the words, the gate, the
 * black masks and the button that takes the clicks.
 */
using Zel.Engine;
using static Zel.Legend.LegendArt;
using static Zel.Piece;

namespace Zel.Legend;

internal static class LegendAppearanceLayout
{
    // Before the bars and behind the dialogs, with room for the captain between ground and words.
    private const float Z = -410, Front = -290, ArtWidth = 1500, Leaf = 324, ManX = -21, Feet = -192, WordY = 96;

    public static SceneObject Create(LegendScheduleData visit)
    {
        var (ring, left, right) = (At(0, -160, -3, new Wheel { Size = new(300) }), SideWheel(-1), SideWheel(1));
        var (padlock, captain) = (new Icon { Size = new(84), Tint = Gold }, new LegendCaptain(470, 532, 246));
        // The wheels and the padlock belong to the upper leaf and rise with it. They hang at -160
        // and the shut leaf's parent stands at 160, so they appear at the middle of the screen,
        // over the seam.
        var top = GateLeaf(
            isUpper: true, At(0, -160, -1, new Glow { Size = new(640), Tint = Deep }), ring, left, right, At(0, -160, -4, padlock));
        var bellow = GateLeaf(isUpper: false);
        // Feet counts from the middle of the screen but Floor from the lower edge, hence the added
        // half height: a canvas 600 high would give 300 - 192 = 108.
        var effect = new CLegendAppearanceScene
        {
            m_legendScheduleData = visit,
            m_MaskUpObj = Mask(),
            m_MaskDownObj = Mask(),
            m_bg = Hidden("Stage", 0, 0, 0,
                At(0, 0, 2, Sheet(Night, Canvas.Everywhere)),
                At(ManX, 0, 1, new Floodlight { Size = new(ArtWidth, Canvas.Height), Floor = Canvas.Height / 2 + Feet }),
                At(0, 0, new Glitter()), At(ManX, Feet, -1, captain), top, bellow),
            m_windowTop = top,
            m_windowBellow = bellow,
            m_engine1 = ring,
            m_engine2Left = left,
            m_engine2Right = right,
            Lock = padlock,
            m_legendPlayer = captain,
            m_legendStringText = Word("C_LEGEND_LABEL_WORD_1", -312, Theme.Text),
            m_missionStringText = Word("C_LEGEND_LABEL_WORD_2", 284, Gold),
            m_windowMissionMessage = Message(visit),
            Prompt = Hidden("Prompt", 0, -301, Front, At(0, 0, TextLine.Centre(
                TextDataManager.Change("CAMPAIGN_TOUCH"), TextStyles.BodyLarge with { Colour = Theme.Muted }, 400))),
        };
        // Made after the controller, whose method it calls. It lies before the masks and takes
        // clicks during the whole show; the controller decides whether one counts.
        var button = new TouchButton { Size = Canvas.Everywhere, Clicked = effect.DestroyObj };
        return new("Legend appearance")
        {
            LocalPosition = new(0, 0, Z),
            Components = { effect },
            Children =
            {
                effect.m_bg, effect.m_legendStringText, effect.m_missionStringText, effect.m_windowMissionMessage, effect.Prompt,
                effect.m_MaskUpObj, effect.m_MaskDownObj, At(0, 0, Front - 30, button, new EnterKey(), new EscapeKey()),
            },
        };
    }

    /// <summary>
    /// Half the canvas high, so that two of them can cover it. MoveMasks sets their height on the
    /// screen.
    /// </summary>
    private static SceneObject Mask() => At(0, 0, Front - 20, Sheet(Colour.Black, new(Canvas.Everywhere.X, Canvas.Height / 2)));

    /// <summary>
    /// Side is -1 for left and 1 for right.
    /// </summary>
    private static SceneObject SideWheel(int side) => At(side * 208, -160, -2, new Wheel { Size = new(132), Teeth = 12 });

    /// <summary>It is drawn once and stretched over a very wide window.</summary>
    private static SceneObject GateLeaf(bool isUpper, params SceneObject[] pieces)
    {
        // These offsets belong to the controller's shut heights. The upper leaf's middle is at 160
        // + 2 = 162 and the lower one's at -158 - 4 = -162; with half a leaf being 162, their
        // edges meet at 0.
        var leaf = At(0, isUpper ? 2 : -4, new Gate { Size = new(ArtWidth, Leaf), IsUpper = isUpper });
        // Up to a width of 1500 the scale stays 1; at 1800 it is 1.2. Only the leaf is stretched:
        // the wheels are its siblings, so they stay round.
        leaf.Add(new CanvasFit(width => leaf.LocalScale = new(MathF.Max(width / ArtWidth, 1), 1, 1)));
        return new("Gate") { LocalPosition = new(0, 0, Front - (isUpper ? 6 : 5)), Children = { leaf, pieces } };
    }

    /// <summary>
    /// The outer object carries place and visibility and is the one that the controller scales, so
    /// the word grows around its own middle.
    /// </summary>
    private static SceneObject Word(string key, float x, Colour colour) =>
        Hidden(
            "Word", x, WordY, Front, At(0, 0, TextLine.Centre(TextDataManager.Change(key), TextStyles.Rank with { Colour = colour }, 340)));

    /// <summary>
    /// Without a leader's name the upper line stays empty, while the lower one still shows the
    /// visit's name.
    /// </summary>
    private static SceneObject Message(LegendScheduleData visit) => Hidden("Message", 0, -240, Front,
        At(0, 0, 1, new Plate { Size = new(600, 80), Radius = Theme.PanelRadius, Tint = Dusk(.3f) }),
        At(-240, 0, new NamedPicture { Sign = "shield", Size = 64, Picture = EmblemDataManager.Get(visit.emblem_id).Icon }),
        At(-192, 14, TextLine.Left(
            visit.GetLeaderName() is { } name ? LegendTextDataManager.Format("LEGEND_MISSION_START_NAME", name) : "",
            TextStyles.Heading, 470)),
        At(-192, -17, TextLine.Left(visit.name, TextStyles.BodyLarge with { Colour = Violet }, 470)));
}
