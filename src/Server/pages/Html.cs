using System.Globalization;
using System.Net;

namespace Zel.Server;

/// <summary>Writes parts of pages.</summary>
internal static class Html
{
    /// <summary>A text as it stands: nothing in it acts as a mark, whoever wrote it.</summary>
    public static string Text(string text) => WebUtility.HtmlEncode(text);

    public static string Row(params IEnumerable<string> cells) => Row(isOwn: false, cells);

    /// <param name="isOwn">It tells of the reader's club.</param>
    public static string Row(bool isOwn, params IEnumerable<string> cells) =>
        $"<tr{(isOwn ? " class=\"own\"" : "")}>{string.Concat(cells.Select(cell => $"<td>{cell}</td>"))}</tr>";

    public static string Number(long number) => $"<b class=\"number\">{number.ToString("N0", CultureInfo.InvariantCulture)}</b>";

    /// <summary>"#5".</summary>
    public static string Rank(int rank) => $"<b class=\"number\">#{rank}</b>";

    /// <summary>One of the game's own pictures.</summary>
    public static string Picture(PictureName picture, int side) =>
        $"<img src=\"game:{picture.Bundle?.GetLabel()}/{Text(picture.Name)}\" width=\"{side}\" height=\"{side}\" alt=\"\">";

    /// <summary>"Monday, 4 May".</summary>
    public static string Day(DateTime moment) => moment.ToString("dddd, d MMMM", CultureInfo.InvariantCulture);

    /// <summary>"18:00".</summary>
    public static string Time(DateTime moment) => moment.ToString("HH:mm", CultureInfo.InvariantCulture);

    /// <summary>"18:00 to 23:59", or "18:00 to Sunday, 23:59".</summary>
    public static string Hours(DateTime start, DateTime end) =>
        $"{Time(start)} to {(end.Date == start.Date ? "" : $"{end.DayOfWeek}, ")}{Time(end)}";

    /// <summary>"x1,200".</summary>
    public static string Count(int count) => "x" + count.ToString("N0", CultureInfo.InvariantCulture);

    /// <summary>As the game writes it: "Training drink x2", "Friend points 150pt".</summary>
    public static string Item(int id, int count)
    {
        var item = ItemDataManager.Get(id);
        return string.Create(
            CultureInfo.InvariantCulture,
            $"{Text(item.name)} {(item.category_id == ItemCategoryId.FRIEND_POINT ? $"{count:N0}pt" : Count(count))}");
    }
}
