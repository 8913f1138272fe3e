/*
 * Builds and fills the text side of a presentation: card, message, touch prompt and skip buttons.
 * Build makes the fixed parts and ties the buttons to the scene; Fill then adds what depends on
 * the footballer, and LightStars turns on the stars that Fill left dark. Card and message wait
 * inactive beyond the left edge, and nothing here moves them in. Skip buttons and prompt take
 * turns: WaitForTouch swaps them.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Match;
using static Zel.Footballers.PlayerGetLayout;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>The words of a presentation and its buttons: his card and the message, which come in from the left.</summary>
internal sealed class PlayerGetOverlay
{
    private const float Left = 56, NameWidth = 440, NameLine = 96, LastNameY = 40, StarsY = -42, StarSide = 36, StarStep = 39;
    private const float StarTime = .13f, StarVolume = .5f;
    private const float MessageY = -144, PromptY = -258, OutOfView = -700, ButtonWidth = 132;
    private static readonly Vector2 messageSize = new(540, 88);

    /// <summary>The pitch of each star. They ring on together, over music: a scale of five notes agrees with both.</summary>
    private static readonly float[] scale = [1, 9 / 8f, 5 / 4f, 3 / 2f, 5 / 3f, 2, 9 / 4f];

    private readonly SceneObject card = Corner(-1, 0), message = Corner(-1, 0), prompt = Corner(-1, 0), skips = Corner(1, -1);
    private readonly SceneObject allSkipButton = new("Skip all") { ActiveSelf = false };
    /// <summary>
    /// The stars still to be lit: Fill adds them, LightStars empties the list.
    /// </summary>
    private readonly List<SceneObject> starObject = [];

    public SceneObject playerInfoView { get; } = new("Card") { ActiveSelf = false, LocalPosition = new(OutOfView, 0, 0) };
    public SceneObject messageView { get; } = new("Message") { ActiveSelf = false, LocalPosition = new(OutOfView, 0, 0) };
    public ScreenFadeInOut fadeScreen { get; } = new();

    /// <summary>
    /// ActionPlayer reports to the PlayerGetScene among its parents, so this strip must hang below
    /// one when its motion completes.
    /// </summary>
    public SceneObject shineView { get; } = new("GetMessageShine")
    {
        ActiveSelf = false,
        Components = { new Plate { Size = messageSize with { X = 70 }, Tint = Theme.Text with { A = .14f } }, new ActionPlayer() },
    };

    public SceneObject[] Build(PlayerGetScene scene)
    {
        playerInfoView.Children.Add(card);
        messageView.Children.Add(message);
        // The shine is a child of the clip area, so it shows just where it crosses the message.
        var maskView = At(messageSize.X / 2 - 40, MessageY, -2, new ClipArea { Size = messageSize });
        maskView.Children.Add(shineView);
        message.Children.Add([At(messageSize.X / 2 - 30, MessageY, new Plate { Size = messageSize, Tint = Theme.Raised }), maskView]);
        prompt.ActiveSelf = false;
        prompt.Children.Add([
            At(Left + 12, PromptY, new Icon { Symbol = "hand-click", Tint = Theme.Accent }),
            At(Left + 36, PromptY, TextLine.Left(TextDataManager.Change("C_GACHA_LABEL_TOUCH"), TextStyles.BodyLarge, 320)),
        ]);
        allSkipButton.Add(Button("C_GACHA_BUTTON_SKIP_ALL", scene.AllSkipAction));
        // Escape and Enter belong to the skip button here and to the screen button in the prompt;
        // the two groups are not shown together, so a key has one meaning at a time. The second
        // button's centre lies 148 further left, which leaves 16 between them.
        skips.Children.Add([
            At(-106, 48, -20, Button("C_GACHA_BUTTON_SKIP", scene.SkipAction), new EscapeKey(), new EnterKey()),
            Place(-122 - ButtonWidth, 48, allSkipButton, -20),
        ]);
        var screenButton =
            new TouchButton { Size = Canvas.Everywhere, Clicked = scene.OnClickScreenButton, IsWary = true, IsHarmless = true };
        prompt.Children.Add(At(Left, 0, -5, screenButton, new EscapeKey(), new EnterKey()));
        // The W and M paths have a single node, the origin, where card and message stand when in
        // view; the shine's path crosses the message from left to right.
        return
        [
            playerInfoView, messageView, prompt, skips, At(0, 0, -10, fadeScreen),
            .. ((string[])["WPath1", "WPath2", "MPath1", "MPath2"]).Select(name => Path(name, Vector3.Zero)),
            Path("SPath1", new(-520, MessageY, -2), new(-60, MessageY, -2)),
        ];
    }

    /// <summary>
    /// This adds to card and message without emptying them, so an overlay serves one footballer; a
    /// second call would lay his texts over the first.
    /// </summary>
    public void Fill(CommonFootballerData man, bool showAllSkip)
    {
        allSkipButton.ActiveSelf = showAllSkip;
        // Split at the first space: "Ann Lee May" gives "Ann" and "Lee May". A name without a
        // space, or with one at its very start, stays a single line.
        var lines = man.name.IndexOf(' ', StringComparison.Ordinal) is > 0 and var gap
            ? new[] { man.name[..gap], man.name[(gap + 1)..] }
            : [man.name];
        // The widest line decides the style, so that both lines of a name share it.
        var style = FootballerSheet.Name(
            lines.MaxBy(line => TextLayout.Width(line, TextStyles.NewFootballer))!, TextStyles.NewFootballer, NameWidth).Style;
        // The row with position and flag rises with the name: 118 for one line, 214 for two.
        var top = LastNameY + (lines.Length - 1) * NameLine + 78;
        // Stars start disabled for LightStars to turn on. Their centres lie at 74, 113, 152 and so
        // on, and the season's text moves right with their number.
        starObject.AddRange(Enumerable.Range(0, man.rarity_id).Select(star => At(
            Left + StarSide / 2 + star * StarStep, StarsY,
            new Icon { Symbol = "star-filled", Size = new(StarSide), Tint = Theme.Rarity(man.rarity_id), Enabled = false })));
        // The last line of the name stays at LastNameY and the one before it stands above.
        card.Children.Add([
            At(Left + 26, top, new PositionPlate { Position = man.position_id.ToString(), Size = new(52, 38) }),
            At(Left + 85, top, new Flag { Nationality = man.nationalityData, Size = new(42, 28) }),
            At(Left + 118, top, TextLine.Left(man.nationalityData?.name ?? "", TextStyles.BodyLarge, 300)),
            .. lines.Select((line, i) => At(Left, LastNameY + (lines.Length - 1 - i) * NameLine, TextLine.Left(line, style, NameWidth))),
            .. starObject,
            At(Left + man.rarity_id * StarStep + 12, StarsY,
                TextLine.Left(man.Season, TextStyles.BodyLarge with { Colour = Theme.Muted }, 160)),
        ]);
        var rarity = RarityDataManager.Get(man.rarity_id);
        message.Children.Add([
            At(Left, MessageY + 14, -1,
                TextLine.Left(rarity.name, TextStyles.Heading with { Colour = Theme.Rarity(man.rarity_id) }, NameWidth)),
            At(Left, MessageY - 15, -1, TextLine.Left(rarity.reward_msg, TextStyles.BodyLarge, NameWidth)),
        ]);
    }

    /// <summary>One by one, each falling into its place.</summary>
    public void LightStars(float delay)
    {
        // The count serves as a timer: the first star lights after delay, the fifth after delay +
        // .52.
        foreach (var (number, star) in starObject.Index())
            star.Count(0, 1, delay + number * StarTime, _ => { }).Then(() => Light(star, number));
        // The timers hold their own stars, so the list can be emptied at once, and a second call
        // lights none again.
        starObject.Clear();

        // The icon is enabled as its fall from double size begins. The note's index stops at the
        // last of seven, so an eighth star would repeat that pitch.
        static void Light(SceneObject star, int number)
        {
            star.Get<Icon>()!.Enabled = true;
            star.ScaleFrom(new(2, 2, 1), 2 * StarTime, EaseType.OutBack);
            Sound.PlaySe("70_star", StarVolume, scale[Math.Min(number, scale.Length - 1)]);
        }
    }

    /// <summary>
    /// From here a touch anywhere, Escape or Enter goes to OnClickScreenButton, and skipping is no
    /// longer offered.
    /// </summary>
    public void WaitForTouch() => (skips.ActiveSelf, prompt.ActiveSelf) = (false, true);

    private static LabelButton Button(string text, Action click) =>
        new() { textId = text, Size = new(ButtonWidth, Theme.ButtonHeight), Clicked = click };
}
