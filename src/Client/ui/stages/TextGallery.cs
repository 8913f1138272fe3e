/*
 * Builds one stage that shows text drawings under many conditions at once. Texts gathers them all,
 * with Line for a bare text and Box for a text held to a size in front of a panel. Nothing keeps
 * state or changes over time. A smaller z lies nearer, so the page stands at 100, panels at 1 and
 * texts at 0.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>What texts can do: scripts, sizes, boxes that are too small, colours and shadows.</summary>
internal static class TextGallery
{
    private const string Story =
        "Your keeper has saved three shots in a row, and the supporters sing his name from the terrace behind the goal.";

    private static readonly (string Language, string Text)[] scripts =
    [
        ("English", "Found a club, win the league"),
        ("Tiếng Việt", "Thành lập câu lạc bộ, vô địch"),
        ("ไทย", "ก่อตั้งสโมสร น้ำตาแห่งชัยชนะที่นี่"),
        ("日本語", "クラブを作り、リーグで優勝しよう。"),
        ("中文", "创建俱乐部,赢得联赛冠军。"),
        ("Русский", "Основай клуб и выиграй лигу"),
        ("Ελληνικά", "Ίδρυσε έναν σύλλογο"),
        ("Signs", "★ ✓ ✗ ½ ° € → ♥"),
    ];

    /// <summary>
    /// Places follow from the index: the scripts go down in steps of 30, from 226 to 16. The
    /// samples of "Gg" move right by 46, 74, 102, 130 and 158, so larger letters get more room.
    /// Boxes of shrinking width add half of it to 120, because Box takes a centre; that keeps their
    /// left edges in line.
    /// </summary>
    [Level("Text", IsStage = true)]
    private static IEnumerable<SceneObject> Texts() =>
    [
        InterfaceCamera.Create(),
        At(0, 0, 100, new PageBackground()),
        Line(-440, 280, "Text", TextStyles.Title),
        .. scripts.SelectMany((line, i) => new[]
        {
            Line(-440, 226 - i * 30, line.Language, TextStyles.Label with { Colour = Theme.Muted }),
            Line(-340, 226 - i * 30, line.Text, TextStyles.Body),
        }),
        .. new float[] { 13, 15, 18, 24, 32, 48 }
            .Select((size, i) => Line(-440 + i * i * 14 + i * 32, -20, "Gg", TextStyles.Body with { Size = size })),
        .. new[] { TextAlign.Left, TextAlign.Centre, TextAlign.Right }
            .SelectMany((align, i) => Box(-325 + i * 242, -128, new(206, 116), Story, TextStyles.Body with { Align = align })),
        .. new float[] { 250, 200, 190, 150, 90 }
            .SelectMany((width, i) => Box(120 + width / 2, 222 - i * 40, new(width, 18), "Wanderers of Merrow Bay", TextStyles.RowName, 1)),
        At(300, -92, 0, new TextDrawing
        {
            Parts = TextMarkup.Read("You won <color=yellow>3</color> matches\nand lost <color=red>1</color>.", TextStyles.Message),
            Pivot = new(0, .5f),
        }),
        Line(300, -150, "Over a picture", TextStyles.RowName with { Shadow = new(new(0, 1), 1.5f, Colour.Hex("00140AF2")) }),
        Turned(),
        .. Box(0, -258, new(856, 24),
            "ฝึกซ้อม​นักเตะ​ของ​คุณ​ทุกวัน แล้ว​พา​ทีม​ขึ้น​สู่​ดิวิชั่น​แรก 選手を毎日きたえて、一部リーグへ上がろう。", TextStyles.Label),
    ];

    /// <summary>
    /// The pivot makes x the left edge, so texts of any length start in one column.
    /// </summary>
    private static SceneObject Line(float x, float y, string text, TextStyle style) =>
        At(x, y, 0, new TextDrawing { Text = text, Style = style, Pivot = new(0, .5f) });

    /// <summary>
    /// The panel is 24 wider and 16 higher than the text, which leaves a rim of 12 at the sides and
    /// 8 above and below.
    /// </summary>
    private static SceneObject[] Box(float x, float y, Vector2 size, string text, TextStyle style, int maxLines = 0) =>
    [
        At(x, y, 1, new Panel { Size = size + new Vector2(24, 16), Fill = Theme.Well, HasBands = false }),
        At(x, y, 0, new TextDrawing { Text = text, Style = style, Size = size, MaxLines = maxLines }),
    ];

    private static SceneObject Turned()
    {
        var turned = At(410, 20, 0, new TextDrawing { Text = "Turned", Style = TextStyles.Heading });
        turned.LocalAngles = new(0, 0, 12);
        return turned;
    }
}
