/*
 * Sizes the window of a system dialog and places its pieces. SetAppearance has to come first, as
 * it fixes the text width; Reserve then measures all pages, and Show fills in one of them. Changes
 * that affect the layout lead to Arrange, which works out every position anew from the current
 * state, with Measure supplying the text heights. Positions are reckoned from the window's upper
 * left corner and converted only at the end.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel;

/// <summary>
/// What a system dialog shows. The window is as high as its longest page needs, so that the buttons stay where they are while
/// the pages are turned.
/// </summary>
internal sealed class SystemDialogView
{
    public const float ColumnWidth = 400;
    /// <summary>A list has the width of the window: its rows are wide.</summary>
    public const float ListWidth = Width - 2 * Left;

    /// <summary>
    /// The 76 wide plate around x = 70 ends at 108, which leaves 24 before the text column at 132.
    /// </summary>
    private const float Width = Theme.DialogWidth, Left = 40, ColumnLeft = 132, PlateX = 70, PlateTop = 34, PlateHeight = 64;
    public const float ListHeight = 236, PrizesHeight = 336;
    private const float TextTop = 30, TitleGap = 7, PictureGap = 16, PictureHeight = 150, ButtonGap = 32, Bottom = 28;

    public required WindowFace Window { get; init; }
    public required SceneObject Symbol { get; init; }
    public required Plate Plate { get; init; }
    public required Icon Sign { get; init; }
    public required SceneObject ExtraLevelUp { get; init; }
    public required Label Title { get; init; }
    public required LongText Message { get; init; }
    public required Picture Image { get; init; }
    public required Picture Flag { get; init; }
    public required ScrollList List { get; init; }
    public required SceneObject Buttons { get; init; }

    private bool hasPlate;
    /// <summary>
    /// The lower end of the longest page's text, counted from the window's upper edge and so
    /// including the space above it.
    /// </summary>
    private float contentHeight;
    /// <summary>
    /// Null until the first Show; Arrange then leaves title, message and picture where they are.
    /// </summary>
    private DialogPage? shown;

    private float TextLeft => hasPlate ? ColumnLeft : Left;

    private float TextWidth => hasPlate ? ColumnWidth : Width - 2 * Left;

    public void SetAppearance(SystemDialog.AppearanceType type)
    {
        var look = DialogLook.Of(type);
        // An appearance without a look has no plate, and its text starts at 40 instead of 132.
        hasPlate = look is not null;
        Symbol.ActiveSelf = hasPlate;
        ExtraLevelUp.ActiveSelf = type == SystemDialog.AppearanceType.ExLevelUp;
        List.Object.ActiveSelf = type is SystemDialog.AppearanceType.FootballerLevelUp or SystemDialog.AppearanceType.LeagueUp;
        if (look is not null) (Plate.Tint, Sign.Symbol, Sign.Tint) = (look.Plate, look.Symbol, look.Sign);
        Arrange();
    }

    /// <summary>Makes room for the longest of the pages.</summary>
    public void Reserve(IEnumerable<DialogPage> pages)
    {
        // Max throws on an empty sequence, so at least one page is needed; splitting a message
        // always yields one.
        contentHeight = pages.Max(page => Measure(page).Height);
        Arrange();
    }

    public void Show(DialogPage page)
    {
        // Must be set before SetImage, whose Arrange measures this page. A page without a picture
        // also clears one that was set from outside.
        shown = page;
        Title.Text = page.Headline;
        Message.Show(page.Body, TextWidth, page.Style);
        SetImage(page.Image is { } name ? Pictures.Load(new(name, AssetBundleData.Type.ITEM)) : null);
    }

    public void SetRows(IEnumerable<SceneObject> rows, float mostHeight = ListHeight)
    {
        // Rows are dropped while the list is hidden, which is why ShowPrizes activates it first.
        if (!List.Object.ActiveSelf) return;
        // The sum also inserts the rows. The gap after the last row is taken off again, so no rows
        // give no positive height and the list is hidden.
        var height = rows.Sum(row => List.InsertItem(row).Size.Y + Theme.RowGap) - Theme.RowGap;
        if (height > 0) List.ViewSize = new(ListWidth, MathF.Min(height, mostHeight));
        else List.Object.ActiveSelf = false;
        Arrange();
    }

    public void SetImage(Texture? texture)
    {
        Image.Texture = texture;
        Image.Enabled = texture is not null;
        if (texture is not null) Image.Size = Fit(texture, new(TextWidth, PictureHeight));
        Arrange();
    }

    public void SetFlag(Texture? texture)
    {
        Flag.Texture = texture;
        Flag.Enabled = texture is not null;
        // The flag takes the sign's place on the plate, so nothing needs arranging.
        Sign.Enabled = texture is null;
        if (texture is not null) Flag.Size = Fit(texture, new(48, 32));
    }

    private void Arrange()
    {
        // The content never ends above the plate's lower edge at 98: a text ending at 80 still
        // puts the buttons at 98 + 32 = 130.
        var bottom = Math.Max(contentHeight, PlateTop + PlateHeight);
        // Only the shown page's picture counts, so the window can grow beyond the reserved height
        // while it is visible.
        if (Image.Enabled && shown is not null) bottom = Math.Max(bottom, Measure(shown).Height + PictureGap + Image.Size.Y);
        var listTop = bottom + PictureGap;
        if (List.Object.ActiveSelf) bottom = listTop + List.ViewSize.Y;
        var height = bottom + ButtonGap + Theme.ButtonHeightInDialog + Bottom;
        Window.Size = new(Width, height);
        Put(Symbol, PlateX, PlateTop + PlateHeight / 2);
        Put(List.Object, Width / 2, listTop + List.ViewSize.Y / 2);
        Put(Buttons, TextLeft, bottom + ButtonGap + Theme.ButtonHeightInDialog / 2);
        if (shown is null) return;
        var (titleHeight, textHeight, textTop, end) = Measure(shown);
        (Title.textWidth, Title.textHeight) = (TextWidth, titleHeight);
        Put(Title.Object, TextLeft, textTop);
        // Placed from the end upwards, which takes in the title gap only where Measure has added
        // one.
        Put(Message.Object, TextLeft, end - textHeight);
        Put(Image.Object, TextLeft + Image.Size.X / 2, end + PictureGap + Image.Size.Y / 2);

        // Turns y downwards from the top into y upwards from the middle: in a window 300 high, 30
        // becomes 120.
        void Put(SceneObject piece, float x, float y) => piece.LocalPosition = new(x - Width / 2, height / 2 - y, piece.LocalPosition.Z);
    }

    /// <summary>Heights of headline and text, and where they begin and end, from the upper edge of the window.</summary>
    private (float Title, float Text, float Top, float Height) Measure(DialogPage page)
    {
        var title = page.Headline.Length == 0 ? 0 : new TextLayout(page.Headline, TextStyles.DialogTitle, new(TextWidth, 0)).Size.Y;
        var text = Message.MeasureHeight(page.Body, TextWidth, page.Style);
        var all = title + text + (title > 0 && text > 0 ? TitleGap : 0);
        // A short text stands beside the middle of the plate.
        var top = hasPlate ? Math.Max(TextTop, PlateTop + (PlateHeight - all) / 2) : TextTop;
        // Beside a plate, 40 of text starts at 34 + 12 = 46 and ends at 86; from 72 on, the start
        // stays at 30.
        return (title, text, top, top + all);
    }

    private static Vector2 Fit(Texture texture, Vector2 box)
    {
        // Keeps the proportions and enlarges too: 300 x 200 in a box of 400 x 150 becomes 225 x
        // 150, and 100 x 50 becomes 300 x 150.
        var size = new Vector2(texture.Width, texture.Height);
        return size * Math.Min(box.X / size.X, box.Y / size.Y);
    }
}
