namespace Zel.Footballers;

/// <summary>Asks for a part of a footballer's name.</summary>
public sealed class PlayerListSearchName : GameWindow
{
    private const int Found = 1;

    /// <summary>Takes the key; it is empty when the search was given up.</summary>
    public new delegate void Callback(string searchKey);

    public TextField InputSearchField { get; } = new()
    {
        Size = new(InputWindowLayout.FieldWidth, Theme.InputHeight),
        MaxLength = GameConstantDataManager.Get("MAX_SEARCH_FOOTBALLER_NAME_LENGTH").intValue,
    };

    /// <summary>The field keeps its blanks, so that one can be typed between two names.</summary>
    private string searchStr => InputSearchField.Text.Trim();

    public static PlayerListSearchName Create()
    {
        var window = new PlayerListSearchName();
        InputWindowLayout.Create(window, window.InputSearchField, "SEARCH_NAME_BUTTON", window.Cancel, window.ClickSearchButton_OK,
            "C_FRIEND_BUTTON_SEARCH");
        return window;
    }

    public void OpenWindow(string searchKey, Callback callback)
    {
        InputSearchField.Text = searchKey;
        OpendWindow(result => callback(result == Found ? searchStr : ""));
    }

    public void ClickSearchButton_OK() => Push(() =>
    {
        if (searchStr.Length == 0) Warn("C_FRIEND_MESSAGE_ERROR_INPUT_NAME");
        else CloseWindow(Found);
    });
}
