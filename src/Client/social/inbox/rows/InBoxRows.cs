/*
 * Builds the list rows for entries that wait in the in-box and for those in its histories. Waiting
 * and Past both end in Create, which puts the picture, name, reason and optional date on the left,
 * then hands the row to a callback for its right end: buttons for a waiting entry, dates for a
 * past one. Past first turns the history record into an InBoxItemData, so that both kinds share
 * this path. The buttons of a waiting row call the InBoxScene.
 */
using Zel.Acquisition;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;

namespace Zel.Social;

/// <summary>The rows of the in-box and of its histories: what it is, why it came, and then the buttons or the dates.</summary>
internal static class InBoxRows
{
    private const string PLYAER_ICON_PATH = "Inbox/uiInBoxIndividualIcon";
    /// <summary>
    /// The places are tied together: a footballer's name ends at 76 + 176 = 252, just before
    /// FactsX, and an item's at 76 + 290 = 366, before ReasonX.
    /// </summary>
    private const float Side = 48, PictureX = Theme.RowPadding + Side / 2, NameX = 76, NameWidth = 176, ItemNameWidth = 290;
    private const float FactsX = 258, InfoX = 352, ReasonX = 384, Line = 12;
    private const float ButtonStep = 92, ButtonWidth = 82, DateWidth = 128, EndWidth = 3 * ButtonStep + Theme.RowPadding;

    public static Label CreateRange() => TextLine.Left("", TextStyles.Label, 240);

    public static SceneObject Waiting(InBoxItemData entry, InBoxScene scene)
    {
        // Made before the row, because the callback hands it the buttons; it joins the tree once
        // that exists.
        var item = new InBoxListItem(entry);
        var tree = Create(entry, InBoxWords.ReasonOf(entry), entry.stored_at, row =>
        {
            if (entry.MayBePassedOn() && FriendRules.OffersPresents(GameStateManager.UserData.Value!))
                item.mPresentButton = PutButton(row, 2, "C_INBOX_BUTTON_GIVE", () => scene.giftPlayerInBox(entry));
            // Only a can_sell of 0 takes the button away. Item or person may be null here, and
            // null does not match the pattern, so the missing one never blocks the sale.
            if (entry.Item() is not { can_sell: 0 } && entry.Person() is not { can_sell: 0 })
                item.mSaleButton = PutButton(row, 1, "C_INBOX_BUTTON_SELL", () => scene.saleInBox(entry));
            item.mButton = PutButton(row, 0, "C_INBOX_LABEL_GET_BUTTON", () => scene.receiveInBox(entry));
        });
        tree.Add(item);
        return tree;
    }

    /// <summary>
    /// Takes a received or a sent record; one of another type fails at the cast below.
    /// </summary>
    public static SceneObject Past(BoxHistoryData past)
    {
        var entry = new InBoxItemData
        {
            reason_id = (InBoxReason)Payload.ToInt(past.reason_id), target_type = (ItemType)Payload.ToInt(past.target_type),
            target_id = Payload.ToInt(past.target_id), cnt = Payload.ToInt(past.cnt), name = past.name,
        };
        if (past is InBoxHistoryItemData received)
        {
            entry.send_club_name = received.send_club_name;
            // While received is "0" there is no date of an end to show, so a text stands in its
            // place.
            var end = received.received == "0" ? TextDataManager.Change("C_PRESENT_RECEIVED") : received.updated_at;
            // A sale is tested first, so it wins over a gift; an entry with neither mark gets the
            // general caption.
            var what = received.sell == "1" ? "C_PRESENT_SALE_RECEVIED" : received.given == "1" ? "C_PRESENT_SEND_CREATED_AT"
                : "C_PRESENT_UPDATED_AT";
            return Create(entry, InBoxWords.ReasonOf(entry), date: null, row =>
            {
                PutDate(row, 1, "C_PRESENT_CREATED_AT", received.created_at);
                PutDate(row, 0, what, end);
            });
        }
        // Must come before Create, which chooses picture and name by the type of the entry.
        if (entry.target_type == ItemType.FOOTBALLER_CENTER) entry.target_type = ItemType.PC_FOOTBALLER;
        var receiver = TextDataManager.Format("C_INBOX_LABEL_SEND_USER", ((InBoxSendHistoryItemData)past).receive_club_name);
        return Create(entry, receiver, date: null, row => PutDate(row, 0, "C_PRESENT_SEND_CREATED_AT", past.created_at));
    }

    /// <param name="place">Counted from the right.</param>
    public static LabelButton PutButton(Area row, int place, string text, Action click)
    {
        var button = new LabelButton { Size = new(ButtonWidth, Theme.ButtonHeightInRow), textId = text, Clicked = click };
        // Each place is fixed, so a button that is not offered leaves a gap and the others stay
        // aligned from row to row. Place 2 has its middle 184 further left than place 0.
        row.Put(Edge.Right, Theme.RowPadding + ButtonWidth / 2 + place * ButtonStep, 0, button);
        return button;
    }

    private static SceneObject Create(InBoxItemData entry, string reason, string? date, Action<Area> end) => ListRow.Create(
        row =>
        {
            if (entry.Item() is { } item) row.Put(Edge.Left, PictureX, 0, new ItemArt(item, Side));
            else if (entry.IsFootballer()) PutFootballer(row, entry.Person());
            // With a known person the name moves up by 12 and gets narrower, to make room for the
            // stars below and the facts beside it. Items, and footballers without data, keep the
            // wide name in the middle.
            var (y, width) = entry.Person() == null ? (0, ItemNameWidth) : (Line, NameWidth);
            // The width of 0 is provisional: Fit below sets it from the width of the row, less
            // ReasonX and the space for three buttons, but to no less than DateWidth.
            var why = TextLine.Left(reason, TextStyles.Label, 0);
            row.Put(Edge.Left, NameX, y, TextLine.Left(InBoxWords.NameOf(entry), TextStyles.RowName, width), new Abridged())
                .Fit(size => why.textWidth = MathF.Max(size.X - ReasonX - EndWidth, DateWidth))
                .Put(Edge.Left, ReasonX, date == null ? 0 : Line - 2, why, new Abridged());
            if (date != null) row.Put(Edge.Left, ReasonX, -Line, TextLine.Left(date, TextStyles.Time, DateWidth));
            end(row);
        },
        isTouchable: false);

    /// <param name="person">Null for one who was made from a barcode: only his name is known.</param>
    private static void PutFootballer(Area row, PcFootballerData? person)
    {
        // One without data is tinted as rarity 1.
        var tint = Theme.Rarity(person?.rarity_id ?? 1);
        row.Put(Edge.Left, PictureX, 0, new Picture { Texture = Pictures.Load(new(PLYAER_ICON_PATH)), Size = new(Side), Tint = tint });
        // What follows reads the person's data, so a row without it ends with the picture.
        if (person == null) return;
        row.Put(Edge.Left, NameX, -Line - 2, new Stars { Pivot = new(0, .5f), Rarity = person.rarity_id })
            .Put(Edge.Left, FactsX, -Line - 2, TextLine.Left(person.playing_year, TextStyles.Label, 70))
            .Put(Edge.Left, InfoX, 0, new PlayerInformationButton { Clicked = () => PlayerInformationWindow.Open(person) });
        if (IsOn("ENABLE_INBOX_POSITION_ICON"))
        {
            var position = $"{person.position_id}";
            row.Put(Edge.Left, FactsX, Line, TextLine.Left(position, TextStyles.Position with { Colour = Theme.Position(position) }, 36));
        }
        if (IsOn("ENABLE_INBOX_NATIONALITY_ICON"))
            row.Put(Edge.Left, FactsX + 50, Line, new Flag { Size = new(24, 16), Nationality = person.nationalityData });
    }

    private static void PutDate(Area row, int place, string caption, string date)
    {
        // The text runs to the right from x, so place 0 starts one DateWidth and one padding from
        // the edge and ends at the padding; place 1 starts twice as far in.
        var x = (place + 1) * (DateWidth + Theme.RowPadding);
        row.Put(Edge.Right, x, Line - 2, TextLine.Left(TextDataManager.Change(caption), TextStyles.Body, DateWidth))
            .Put(Edge.Right, x, -Line, TextLine.Left(date, TextStyles.Time, DateWidth));
    }

    /// <summary>
    /// A constant that is not in the data counts as off.
    /// </summary>
    private static bool IsOn(string constant) => GameConstantDataManager.GetConstantData(constant)?.intValue == 1;
}
