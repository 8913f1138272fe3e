/*
 * Offers the steps that journeys share when they deal with items, as extension methods on
 * GameClient. OpenItem finds an item on its shelf, GiveTo goes on from there to the picker and a
 * man's row, and ClickRow does the scrolling and clicking for any list. Answer and ExpectText deal
 * with the dialogs that follow. Books describes the club, squad and stacks in one string, so that
 * two moments can be compared, as ExpectTheSameAfterRestart does.
 */
using Zel.Acquisition;
using Zel.Engine;

namespace Zel.Workbench.Journeys;

/// <summary>What a player does again and again among his items.</summary>
internal static class ItemSteps
{
    public const string Level = "Inventory", Yes = "C_COMMON_BUTTON_YES", Ok = "C_COMMON_BUTTON_OK", Use = "C_ITEM_BUTTON_USE";
    public const string Another = ItemConstants.ITEM_BUTTON_NEG_OTHER, LostLine = "C_NETWORK_MESSGE_ERROR_CONNECT";

    /// <summary>
    /// Looked up at each use, so it follows a restart, and an old value has to be copied before the
    /// step that changes it.
    /// </summary>
    public static UserData Own => GameStateManager.UserData.Value!;
    public static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;

    /// <summary>All that items change, as this device knows it.</summary>
    public static string Books => string.Join(
        " | ", Own.club_name, Own.game_point, Own.Money, Own.emblem_id, Own.num_color, Own.max_footballer_cnt,
        Own.extra_center_headcount, Write(Own.field_uniform_items), string.Join(' ', Squad.Values.Select(Describe).Order()),
        string.Join(' ', GameStateManager.ItemStack.Value!.Values.Select(stack => $"{stack.item_id}x{stack.cnt}").Order()));

    public static int Held(int itemId) => GameStateManager.HaveItemStack(itemId);

    /// <summary>
    /// Holds the values by which a change to a man shows. Books sorts these lines, so the order of
    /// the squad does not matter.
    /// </summary>
    public static string Describe(OwnedFootballerData man) =>
        $"{man.id}:{man.footballer_id},{man.level},{man.level_experience},{man.bonus_point},{man.GetTotal()},"
        + $"{string.Join('/', SkillSlots.Of(man))},{man.skill_slot_number}";

    public static void ShowTab(this GameClient game, string key) =>
        game.Click<LabelButton>(button => button.Name == TextDataManager.Change(key));

    /// <summary>Goes to the item's tab, slides it to the middle and opens it.</summary>
    public static void OpenItem(this GameClient game, int itemId)
    {
        var item = ItemDataManager.Get(itemId);
        // Avatars and emblems have tabs named after their category, such as C_ITEM_TAB_AVATAR, and
        // the rest share one. Avatars are divided further by part, and that second tab can be
        // pressed only after the first.
        game.ShowTab(
            item.category_id is ItemCategoryId.AVATAR or ItemCategoryId.EMBLEM ? $"C_ITEM_TAB_{item.category_id}" : "C_ITEM_TAB_ITEM");
        if (item.category_id == ItemCategoryId.AVATAR) game.ShowTab($"C_ITEM_PART_{item.avatar_part_type}");
        var shelf = game.World.Find<ItemTabPanelItem>()!.Shelf;
        // Tries the places from 0 until the item is in the middle. An item at place 2 takes three
        // moves, one already there takes none. The loop also ends after the last place, so the
        // check below decides whether it was found.
        for (var place = 0; place < shelf.Flow.Length && shelf.Selected != item; place++) shelf.Flow.SelectIndex = place;
        game.Expect(shelf.Selected == item, $"{item.name} on its tab");
        game.Press("C_ITEM_BUTTON_OPEN");
    }

    /// <summary>Opens the picker for an item, turns its pages and presses the button of a man.</summary>
    public static void GiveTo(this GameClient game, int itemId, OwnedFootballerData man, string? picture = null)
    {
        game.OpenItem(itemId);
        game.Press(Use);
        game.Rest();
        var picker = game.World.Find<SelectPlayerWindow>()!;
        // The man has to be in the picker's list under its present filter, or no page would end
        // the loop.
        while (!picker.footballerFilterAndSort.GetCurrentPageProcessFootballerList().Contains(man))
            game.Click<LabelButton>(button => button == picker.PagerBar.Pages.Next);
        game.ClickRow(picker.playerList, man.Equals, "Action", picture);
    }

    /// <summary>Scrolls to a row and clicks on it, or on one of its buttons.</summary>
    public static void ClickRow(
        this GameClient game, ListPane pane, Predicate<object?> isMeant, string? button = null, string? picture = null)
    {
        // First throws when no row is meant. The row is scrolled to before the picture, so that it
        // can be seen there.
        var row = Enumerable.Range(0, pane.List.Count).Select(pane.List.GetItem).First(one => isMeant(one.Data));
        pane.List.ScrollToItem(row);
        if (picture != null) game.Picture(picture);
        game.Click<TouchButton>(piece => piece.Object == (button == null ? row.Object : row.Object.Child(button)));
    }

    /// <summary>Presses a button of the dialog on show, and waits until that is gone.</summary>
    public static string Answer(this GameClient game, string button)
    {
        game.WaitFor("a dialog", () => game.Dialog != null);
        // The text is read before the press, as it goes with the dialog. The wait is for this
        // dialog's end and not for none at all, because the answer may open the next.
        var (dialog, text) = (game.World.Find<SystemDialog>()!, game.Dialog!);
        game.Press(button);
        game.WaitFor("the dialog's end", () => !dialog.IsAlive);
        return text;
    }

    public static void ExpectText(this GameClient game, string key, params object?[] values)
    {
        // CloseDialog returns the words it closes, so the dialog is gone even when they turn out
        // wrong.
        var (text, said) = (TextDataManager.Format(key, values), game.CloseDialog());
        game.Expect(said == text, $"\"{text}\", not \"{said}\"");
    }

    public static void ExpectToSee(this GameClient game, string words)
    {
        game.Rest();
        game.Expect(game.Shows(words), $"\"{words}\" on the screen");
    }

    public static void Escape(this GameClient game)
    {
        // Rests first, so that the key reaches the page that is meant and not one still on its
        // way.
        game.Rest();
        game.PressKey(Key.Escape);
        game.Rest();
    }

    public static GameClient ExpectTheSameAfterRestart(this GameClient game, string level = Level)
    {
        // Taken as a string before the restart, since Books reads live data. The caller must go on
        // with the client returned.
        var before = Books;
        game = game.ComeBack(TimeSpan.Zero);
        game.Open(level);
        game.Expect(Books == before, $"the books {before}, not {Books}");
        return game;
    }

    /// <summary>
    /// Written out as JSON, so that Books compares the contents of the record.
    /// </summary>
    private static string Write(object record) => JsonWriter.Write(JsonHelper.ToJson(record)!);
}
