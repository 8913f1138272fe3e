/*
 * Builds a stage with one button for each entry of the examples table; pressing it runs the
 * entry's action. Most actions ask PopupManager for a popup, while the barcode example finds or
 * adds a window and opens it directly. OnceStarted also opens the name question as soon as the
 * stage starts. A new example needs only a new entry, whose index gives its button a place.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel;

/// <summary>Opens every popup of the kit.</summary>
public static class PopupGallery
{
    private const string LongMessage =
        "Every club agrees to these rules. They keep the game fair, and they are short.\n\n"
        + "One club for each manager. Give it a name that you would say aloud at the ground, and treat other managers as guests. "
        + "Whoever sells a place in his line-up, plays for somebody else or insults others leaves the league.\n\n"
        + "Footballers, items and points belong to the club and stay with it. What you give away is gone, so look twice first.\n\n"
        + "The league changes a little every season: prices, cups and rewards may be different next year. Big changes are told in the news "
        + "a week before.\n\nAnd last: a match is ninety minutes, a season is long, and there is always another one.";

    /// <summary>
    /// The entries hold actions and not results, so filling this static field opens nothing;
    /// PopupManager is first reached when an action runs.
    /// </summary>
    private static readonly (string Name, Action Open)[] examples =
    [
        ("Question", AskForName),
        ("Message", () => ShowMessage("Saved", "Your line-up is ready for the next match.")),
        ("Long message", () => ShowMessage("House rules", LongMessage)),
        ("Prizes", () => ShowPrizes(2)),
        ("Many prizes", () => ShowPrizes(9)),
        ("Barcode", OpenBarcode),
        ("Footballer", () => ShowFootballer(FootballerPositionType.FW, isChanged: false)),
        ("Footballer, changed", () => ShowFootballer(FootballerPositionType.MF, isChanged: true)),
        ("Keeper, changed", () => ShowFootballer(FootballerPositionType.GK, isChanged: true)),
        ("QR code", () => PopupManager.Instance.ShowQRCode()),
    ];

    [Level("Popups", IsStage = true)]
    private static IEnumerable<SceneObject> Build() =>
        GalleryPage.Create("Popups",
        [
            At(0, 0, new OnceStarted { Do = AskForName }),
            .. examples.Select((example, i) => DialogGalleryLayout.Button(i, example.Name, example.Open)),
        ]);

    private static void AskForName() =>
        PopupManager.Instance.ShowMessage(
            MessagePopup.POPUP_TYPE.YES_NO, TextDataManager.Change("C_TITLE_CONFIRM_NAME_CHANGE"),
            TextDataManager.Change("C_MESSAGE_CONFIRM_NAME_CHANGE") + "\nMerrow Bay Rovers");

    private static void ShowFootballer(FootballerPositionType position, bool isChanged)
    {
        // Takes up to two footballers of this position with a rarity of 4 or more. One is enough
        // for the plain view, but the changed view reads the second as well and throws if the
        // table has only one.
        var those = PcFootballerDataManager.AllData.Where(f => f.position_id == position && f.rarity_id >= 4).Take(2).ToArray();
        PopupManager.Instance.ShowFootballerDetail(those[0], isChanged ? those[1] : null);
    }

    private static void OpenBarcode()
    {
        // The search includes inactive windows, so a window that is hidden is used again and a
        // second one is not added beside it.
        var window = World.Current.Find<Barcode_InputWindow>(includeInactive: true)
            ?? World.Current.Add(Barcode_InputWindowLayout.Create()).Get<Barcode_InputWindow>()!;
        window.OpendWindow(_ => { });
    }

    private static void ShowMessage(string title, string text) =>
        PopupManager.Instance.ShowMessage(MessagePopup.POPUP_TYPE.OK, title, text);

    private static void ShowPrizes(int count)
    {
        // Counts rise with the place, so nine prizes run from 1 to 9 pieces. Take gives fewer
        // without complaint if the table is shorter.
        var prizes = ItemDataManager.AllData.Take(count).Select((item, i) =>
            new ItemGachaRewardData { item_id = item.id, item_count = i + 1 });
        // Declared ahead of the call because the callback hides the very popup that the call
        // returns. The null stands only until then, so the callback relies on running after
        // ShowGachaPopup has returned.
        SceneObject popup = null!;
        popup = PopupManager.Instance.ShowGachaPopup("Your prizes", [.. prizes], _ => PopupManager.Instance.HidePopup(popup));
    }

    /// <summary>
    /// Puts the action off until the component starts, so that building the stage only returns
    /// objects and does not open a popup halfway through.
    /// </summary>
    private sealed class OnceStarted : Component
    {
        public required Action Do { get; init; }

        protected override void OnStart() => Do();
    }
}
