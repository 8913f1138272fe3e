/*
 * Builds the tree of the mission board and wires its buttons to Tutorial2Scene. Build makes the
 * parts that several owners share, hands them to the scene component, and then stacks everything
 * by depth, with a lower z nearer to the viewer. Base, close button, start page and mission window
 * begin hidden; the scene shows them as its steps run. The helpers below each build one of these
 * groups, or a piece of one.
 */
using Zel.Engine;
using static Zel.Home.OverlayLayout;
using static Zel.Piece;

namespace Zel.Home;

internal static class Tutorial2SceneLayout
{
    /// <summary>
    /// MissionBoard.Open creates the tree by this key and then gets the Tutorial2Scene from it.
    /// </summary>
    public const string Template = "Tutorial2/Tutorial2Manager";

    /// <summary>
    /// The board is 600 wide, so its middle lies 300 right of Left: it reaches from -456 to 144.
    /// </summary>
    private const float Left = -456, Right = 456, HeadY = 266, BoardX = Left + 300, BoardY = -20;
    /// <summary>
    /// The side panel reaches from 168 to 456, which leaves 24 between it and the board.
    /// </summary>
    private const float SideWidth = 288, SideX = Right - SideWidth / 2;
    private const float WindowWidth = 640, WindowHeight = 400, Inside = WindowWidth - 2 * WindowLayout.Margin;
    /// <summary>
    /// Two wells and the gap between them fill the inside of the window exactly.
    /// </summary>
    private const float WellWidth = (Inside - Theme.PanelGap) / 2;

    /// <summary>
    /// The row for all missions together. It is the same whichever mission is open, so its picture
    /// and name are set while building.
    /// </summary>
    private static Tutorial2Data Prize => Tutorial2DataManager.Get(MissionBoard.Completion);

    [Template(Template)]
    private static SceneObject Build()
    {
        // MissionPanels writes this label, but CreateBase places it in the side panel.
        var panels = new MissionPanels { Count = TextLine.Centre("", TextStyles.Rank with { Colour = Theme.Accent }, SideWidth) };
        var close = new LabelButton { Icon = "x", Size = new(Theme.HitMinimum) };
        var (back, go) = (Button("C_COMMON_BUTTON_CLOSE", ButtonKind.Secondary), Button("C_TUTORIAL2_BUTTON_GO", ButtonKind.Primary));
        var info = CreateInfo(back, go);
        // The scene and its clear action get the same panels, so what a clear frees is what the
        // board shows. The object with the close button serves as objectsNormal: its visibility is
        // also what isNormal reads.
        var board = new Tutorial2Scene
        {
            Shutter = new(),
            Panels = panels,
            objectsInfo = info.Get<MissionInfo>()!,
            Clear = new() { Panels = panels },
            Prompt = new() { Place = new(0, -290) },
            objectsBase = CreateBase(panels),
            objectsNormal = At(Right - Theme.HitMinimum / 2, HeadY, -3, close),
            objectsStart = CreateStart(),
        };
        (panels.Chosen, close.Clicked) = (board.OpenMissionInfo, board.OnClick_Close);
        (back.Clicked, go.Clicked) = (board.OnClickChallengeBackButton, board.OnClickChallengeButton);
        // The depths keep the prompt in front of a clear effect, and the shutter in front of
        // everything, so that its leaves can hide the change to the board.
        return Create(
            board, Hidden(board.objectsBase), Hidden(board.objectsNormal), Hidden(board.objectsStart), Hidden(info),
            At(0, 0, -20, board.Clear), At(0, 0, -35, board.Prompt), At(0, 0, -40, board.Shutter));

        static LabelButton Button(string text, ButtonKind kind) =>
            new() { Kind = kind, Size = new(158, Theme.ButtonHeightInDialog), textId = text };
    }

    /// <summary>
    /// The well in the side panel is 274 high around -107, so it ends at -244, 16 above the panel's
    /// lower edge at -260; its width leaves the same 16 at each side.
    /// </summary>
    private static SceneObject CreateBase(MissionPanels panels) => new("Base")
    {
        LocalPosition = new(0, 0, -1),
        Children =
        {
            At(0, 0, new PageBackground { IsForLists = true }),
            At(Left, HeadY, -1, TextLine.Left(Text("TITLE"), TextStyles.Title, 600)),
            At(BoardX, BoardY, -1, panels),
            At(SideX, BoardY, -1, new Panel { Size = new(SideWidth, 3 * MissionPanels.PanelSize.Y) }),
            At(SideX, 140, -2, panels.Count),
            At(SideX, 72, -2, TextLine.Centre(Text("COUNT"), TextStyles.Label, SideWidth)),
            At(SideX, -107, -2, new Panel { Size = new(SideWidth - 32, 274), Fill = Theme.Well, HasBands = false }),
            At(SideX, 0, -3, TextLine.Centre(Text("PRIZE"), TextStyles.Label, SideWidth)),
            At(SideX, -90, -3, new NamedPicture { Size = 128, Picture = new(Prize.icon) }),
            At(SideX, -198, -3, Words(Prize.award_name, TextStyles.RowName, SideWidth - 80, 52, Label.Align.Center)),
        },
    };

    /// <summary>
    /// Covers the board with the picture that lies under the panels. StartScene shows it only while
    /// progress is NONE, and ShowNormal takes it away.
    /// </summary>
    private static SceneObject CreateStart() => new("Start")
    {
        LocalPosition = new(0, 0, -8),
        Components = { new PageBackground { Backdrop = Pictures.Load(new("Tutorial2/board")) } },
        Children =
        {
            ScreenMaskLayout.CreateClear("Mask"),
            At(0, 50, -1, TextLine.Centre(Text("TITLE"), TextStyles.NewFootballer, 900)),
            At(0, -20, -1, new Plate { Size = new(120, 8) }),
            At(0, -90, -1, Words(Text("START"), TextStyles.Commentary, 640, 70, Label.Align.Center)),
        },
    };

    private static SceneObject CreateInfo(LabelButton back, LabelButton go)
    {
        // The foot row lies at 54 - 200 = -146. The buttons are 158 wide and 174 apart, which
        // leaves 16 between them.
        const float Edge = Inside / 2, FootY = 54 - WindowHeight / 2, GoX = Edge - 85, WellX = (WellWidth + Theme.PanelGap) / 2;
        // MissionInfo.Show fills the empty labels and the picture without a source.
        var info = new MissionInfo
        {
            labelMissionName = TextLine.Left("", TextStyles.DialogTitle, Inside),
            labelMissionInfo = Words("", TextStyles.Message, Inside, 60, Label.Align.Left),
            labelAwardName1 = AwardName(""),
            imageAward1 = new() { Size = 72 },
            buttonChallenge = go,
            Cleared = At(
                GoX - 20, FootY, -1, TextLine.Left(Text("CLEARED"), TextStyles.ButtonInDialog with { Colour = Theme.Success }, 110)),
        };
        info.Cleared.Children.Add(At(-20, 0, new Icon { Symbol = "check", Tint = Theme.Success }));
        // The motion sits on this inner object, apart from the mask around it.
        var window = new SceneObject("Window")
        {
            LocalPosition = new(0, 0, -1),
            Components = { new WindowMotion() },
            Children =
            {
                At(0, 0, new WindowFace { Size = new(WindowWidth, WindowHeight) }),
                At(-Edge, 152, -1, info.labelMissionName),
                At(0, 94, -1, info.labelMissionInfo),
                Award(-WellX, "AWARD", info.imageAward1, info.labelAwardName1),
                Award(WellX, "PRIZE", new() { Size = 72, Picture = new(Prize.icon) }, AwardName(Prize.award_name)),
                At(GoX - 174, FootY, -1, back),
                At(GoX, FootY, -1, go, new EnterKey()),
                info.Cleared,
            },
        };
        // MissionInfo sits on the outermost object, so hiding it takes the mask away together with
        // the window.
        return new("Mission")
        {
            LocalPosition = new(0, 0, -10),
            Components = { info, Cover(Theme.Mask) },
            Children = { ScreenMaskLayout.CreateClear("Mask"), window },
        };

        static Label AwardName(string name) => Words(name, TextStyles.Choice, WellWidth - 116, 66, Label.Align.Left);
    }

    /// <summary>
    /// The caption names the object and also completes the text key, so renaming it changes the
    /// text that is looked up. From the well's left edge the picture takes 16 to 88 and the name
    /// starts at 104.
    /// </summary>
    private static SceneObject Award(float x, string caption, NamedPicture picture, Label name) => new(caption)
    {
        LocalPosition = new(x, -22, -1),
        Components = { new Panel { Size = new(WellWidth, 132), Fill = Theme.Well, HasBands = false } },
        Children =
        {
            At(16 - WellWidth / 2, 44, -1, TextLine.Left(Text(caption), TextStyles.Label, WellWidth - 32)),
            At(52 - WellWidth / 2, -14, -1, picture),
            At(46, -14, -1, name),
        },
    };

    /// <summary>
    /// The block is placed by its middle even when its text is aligned left, unlike TextLine.Left,
    /// which is placed by its left end.
    /// </summary>
    private static Label Words(string text, TextStyle style, float width, float height, Label.Align align) => new()
    {
        Style = style, Text = text, textWidth = width, textHeight = height, drawAlign = align, VerticalAlign = VerticalAlign.Middle,
    };

    /// <summary>
    /// "TITLE" looks up C_TUTORIAL2_LABEL_TITLE.
    /// </summary>
    private static string Text(string name) => TextDataManager.Change("C_TUTORIAL2_LABEL_" + name);
}
