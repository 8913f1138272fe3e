/*
 * Searches for clubs by level, town, name or invitation code, and leaves the finds in the
 * manager's searchDataList. For a code, Open only asks through FD_InviteInputWindow; the other
 * kinds get a window of this class, whose ClickButton_OK checks the input, sends the search and
 * closes with 1. On both paths CallbackSearch runs before the opener is told, so a failed search
 * has already emptied the list by then.
 */
using System.Globalization;
using static Zel.Social.FD_FriendDataManager;

namespace Zel.Social;

/// <summary>Asks what to search for, and has the manager's search list filled with it.</summary>
public sealed class FD_UserSearchView : GameWindow
{
    private const string Search = "C_FRIEND_BUTTON_SEARCH";

    private readonly TextField InputSearchField = FormLayout.CreateField();
    private readonly Choice areaChoice = new(), townChoice = new();
    private readonly CreateClubTownListGenerator towns = new() { RowTemplate = DropDownLayout.CreateRow, ListsQuestion = true };
    private readonly SEARCH_TYPE searchType;
    /// <summary>
    /// The last value taken, which TakeLevel falls back on when a new entry will not do.
    /// </summary>
    private string searchStr = "";

    private FD_UserSearchView(SEARCH_TYPE type) => searchType = type;

    public enum SEARCH_TYPE
    {
        /// <summary>
        /// The numbers go to GetFriendCandidates as they are, so they cannot be changed here alone.
        /// </summary>
        LEVEL = 1,
        TOWN = 2,
        NAME = 3,

        /// <summary>By invitation code.</summary>
        INVAIT = 4,
    }

    private static UserData Club => GameStateManager.UserData.Value!;

    /// <param name="searched">Called when the search list has changed, with the code if it was one that was looked up.</param>
    public static void Open(SEARCH_TYPE type, Action<string?> searched)
    {
        if (type == SEARCH_TYPE.INVAIT)
        {
            FD_InviteInputWindow.Ask("C_FRIEND_LABEL_SEARCH_CODE", Search, code => GetInstance().GetFriendships_Invite(
                result =>
                {
                    CallbackSearch(result);
                    searched(code);
                },
                code));
            return;
        }
        var window = new FD_UserSearchView(type);
        window.SetupWindow();
        window.OpendWindow(isSearched =>
        {
            if (isSearched != 0) searched(null);
        });
    }

    /// <summary>
    /// Called by name when an area is chosen, and directly by OnStart. The towns need their new
    /// area before the button is updated from them.
    /// </summary>
    public void OnChoiceArea()
    {
        towns.SetArea(ValueOf(areaChoice));
        townChoice.UpdateButton();
    }

    public void ClickButton_OK() => Push(() =>
    {
        if (searchType == SEARCH_TYPE.TOWN) searchStr = ValueOf(townChoice) is > 0 and var town ? $"{town}" : "";
        else if (!TakeField()) return;
        // Catches a town that was not chosen and an empty name, which TakeName lets through
        // without a warning.
        if (searchStr.Length == 0)
        {
            Warn(searchType == SEARCH_TYPE.TOWN ? "C_FRIEND_MESSAGE_ERROR_SELECT_HOMETOWN" : "C_FRIEND_MESSAGE_ERROR_INPUT_NAME");
            return;
        }
        isPushButton = true;
        GetInstance().GetFriendCandidates(
            result =>
            {
                CallbackSearch(result);
                CloseWindow(1);
            },
            (int)searchType, searchStr);
    });

    /// <summary>
    /// Starts the town search at the player's own hometown. The order matters: the area must be
    /// selected before OnChoiceArea passes it to the towns, and only then can the town itself be
    /// selected.
    /// </summary>
    protected override void OnStart()
    {
        if (searchType != SEARCH_TYPE.TOWN || HometownDataManager.Find(Club.hometown_id) is not { } home) return;
        areaChoice.SetupList();
        areaChoice.SetSelectedItemWithData(home.area_id);
        OnChoiceArea();
        townChoice.SetSelectedItemWithData(home.id);
    }

    /// <summary>
    /// No selection, or one whose data is no int, counts as 0, which ClickButton_OK treats as no
    /// town.
    /// </summary>
    private static int ValueOf(Choice choice) => choice.list!.SelectedItem?.Data as int? ?? 0;

    /// <summary>A failed search leaves no old finds, and an empty one says so.</summary>
    internal static void CallbackSearch(RESULT result)
    {
        var found = GetInstance().searchDataList;
        if (result != RESULT.SUCCESS) found.Clear();
        else if (found.Count == 0)
            DialogManager.Instance.CallDefaulSuccesseDialog(TextDataManager.Change("C_FRIEND_MESSAGE_SEARCH_NOT_FOUND"));
    }

    private void SetupWindow()
    {
        if (searchType == SEARCH_TYPE.TOWN)
        {
            (areaChoice.scriptWithMethodToInvoke, areaChoice.methodToInvokeOnChoice) = (this, nameof(OnChoiceArea));
            var areas = new CreateClubAreaListGenerator { RowTemplate = DropDownLayout.CreateRow, ListsQuestion = true };
            FormLayout.Create(this, "C_FRIEND_LABEL_SEARCH_HOMETOWN", Search, ClickButton_OK,
                DropDownLayout.Create(areaChoice, areas, FormLayout.Half), DropDownLayout.Create(townChoice, towns, FormLayout.Half));
            return;
        }
        var isLevel = InputSearchField.IsNumber = searchType == SEARCH_TYPE.LEVEL;
        InputSearchField.Text = searchStr = isLevel ? $"{Club.level}" : "";
        FormLayout.Create(this, isLevel ? "C_FRIEND_LABEL_SEARCH_LEVEL" : "C_FRIEND_LABEL_SEARCH_NAME", Search, ClickButton_OK,
            Piece.At(0, 0, InputSearchField));
    }

    /// <summary>Puts the field right; false when the player had to be told so.</summary>
    private bool TakeField()
    {
        var text = InputSearchField.Text.ReplaceLineEndings("").Trim();
        var warning = searchType == SEARCH_TYPE.LEVEL ? TakeLevel(text) : TakeName(text);
        // The field is set even after a refusal, so it shows exactly the value that the next press
        // would search for.
        InputSearchField.Text = searchStr;
        if (warning is not null) InputSearchField.Refuse(warning);
        return warning is null;
    }

    private string? TakeName(string text)
    {
        var longest = FriendRules.Constant("LENGTH_CLUB_NAME");
        // Cuts by runes and not by chars, so a surrogate pair is not split. With a limit of 3,
        // "abcd" becomes "abc" and the player is warned.
        searchStr = string.Concat(text.EnumerateRunes().Take(longest));
        return searchStr == text ? null : TextDataManager.Format("C_CREATECLUB_MESSAGE_INPUTNAME_MAX_OVER", longest);
    }

    private string? TakeLevel(string text)
    {
        // An emptied field gets back the last value taken, at first the club's own level, and the
        // search goes on with it.
        if (text.Length == 0) return null;
        var (top, isNumber) = (ClubLevelDataManager.LevelMax, int.TryParse(text, CultureInfo.InvariantCulture, out var level));
        // The length keeps out padded numbers: with a top level of 50, "007" parses to 7 but is
        // longer than "50".
        var isLevel = level >= 1 && level <= top && text.Length <= $"{top}".Length;
        // A number that is refused brings back the last value taken; anything else brings back the
        // club's own level. An entry too large for an int fails to parse and so belongs to the
        // second kind.
        searchStr = isLevel ? text : isNumber ? searchStr : $"{Club.level}";
        return isLevel ? null : TextDataManager.Format("C_FRIEND_MESSAGE_ERROR_INPUT_LEVEL_NOTNUMBER", 1, top);
    }
}
