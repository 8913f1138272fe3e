/*
 * Builds a side column with the club's greeting points on top and captioned numbers below, and
 * refills it from a club's data. The static table pairs each caption with the way to read its
 * number, and the labels are made from that table, so one index means the same row in both.
 * PutInto places the drawings; Show only writes values into them.
 */
using Zel.Engine;

namespace Zel.Social;

/// <summary>The club's friend points, and how its slots for friends are taken.</summary>
internal sealed class FriendCounts
{
    private const float Inset = 20, FirstLine = 182, LineStep = 64;

    /// <summary>
    /// The order here is the order on screen, and a new entry gets its label and its row without
    /// further code.
    /// </summary>
    private static readonly (string Caption, Func<UserData, int> Count)[] lines =
    [
        ("C_FRIEND_LABEL_COUNT_FRIENDS", club => club.friend_count),
        ("C_FRIEND_LABEL_COUNT_INVITED", club => club.friend_invited_count),
        ("C_FRIEND_LABEL_COUNT_INVITING", club => club.friend_inviting_count),
        ("C_FRIEND_LABEL_COUNT_FREE", club => club.FriendSlots - club.TakenFriendSlots),
    ];

    private readonly CountingNumber points = new() { Write = value => TextDataManager.Format("C_FRIEND_LABEL_POINTS_VALUE", value) };
    private readonly Label[] counts = Array.ConvertAll(lines, _ => TextLine.Right("", TextStyles.Value, 48));

    public void PutInto(Area side)
    {
        var panel = new Panel { Fill = Theme.Surface };
        var hero = new TextDrawing { Style = TextStyles.BoardValue with { Colour = Theme.FriendPoints } };
        side.Put(Edge.Middle, 0, 0, Piece.At(0, 0, panel)).Fit(size => panel.Size = size)
            .Put(Edge.Top, 0, 42, TextLine.Centre(TextDataManager.Change("C_FRIEND_LABEL_POINTS"), TextStyles.Label, 170))
            .Put(Edge.Top, 0, 88, hero, points);
        foreach (var (i, line) in lines.Index())
        {
            // The rows lie at 182, 246, 310 and 374, and each rule half a step above its row, the
            // first at 150. A column narrower than both insets gives a rule of width 0, not a
            // negative one.
            var (y, rule) = (FirstLine + i * LineStep, new Picture { Texture = Shade.White, Tint = Theme.Line });
            side.Put(Edge.Top, 0, y - LineStep / 2, rule).Fit(size => rule.Size = new(MathF.Max(size.X - 2 * Inset, 0), Theme.LineWidth))
                .Put(Edge.TopLeft, Inset, y, TextLine.Left(TextDataManager.Change(line.Caption), TextStyles.Body, 122))
                .Put(Edge.TopRight, Inset, y, counts[i]);
        }
    }

    public void Show(UserData club)
    {
        points.Value = club.greeting_point;
        foreach (var (label, line) in counts.Zip(lines)) label.Text = $"{line.Count(club)}";
    }
}
