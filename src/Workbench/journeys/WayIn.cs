/*
 * Drives the game from its first scenes to the founding of a club, pressing buttons by name and
 * taking pictures on the way. The methods marked Entrance bring the game to one scene, and those
 * marked Journey walk on through the screens. They share nothing but the GameClient handed to
 * them, so the order of calls matters: a press counts on the screen that the step before has left
 * open.
 */
namespace Zel.Workbench.Journeys;

/// <summary>All that comes before the top page.</summary>
internal static class WayIn
{
    [Entrance("Initial", IsNewcomer = true)]
    private static void ShowSign(GameClient game) => game.World.LoadLevel("Initial");

    [Entrance(GameStateManager.LOGIN_SCENE)]
    private static void StayAtTitle(GameClient game) => game.WaitForTitle();

    [Entrance(GameClient.Founding, IsNewcomer = true)]
    private static void BeginFounding(GameClient game) => game.Arrive();

    [Journey]
    private static void Title(GameClient game)
    {
        game.Press("C_LOGIN_BUTTON_NEWS");
        game.Picture("news");
        game.PressKey(Key.Escape);
        game.Press("C_LOGIN_BUTTON_DEVICE_CHANGE");
        game.Picture("server");
        game.Press("C_LOGIN_BUTTON_CONTINUE");
        game.Picture("moving a club");
        game.PressKey(Key.Escape);
        game.SignIn();
        // Logging out is pictured from the title with somebody signed in, so the title is loaded
        // again after SignIn and waited for before the press.
        GameStateManager.GotoLogin();
        game.WaitForTitle();
        game.Press("C_LOGIN_BUTTON_LOGOUT");
        game.Picture("signing out");
    }

    [Journey(IsNewcomer = true)]
    private static void Founding(GameClient game)
    {
        const string Next = "C_CREATECLUB_BUTTON_NEXT", Name = "Lamp Shop Rovers";
        game.Arrive();
        game.Picture("empty form");
        game.Choose("C_CREATECLUB_LISTITEM_SELECT_AREA", 1);
        game.Choose("C_CREATECLUB_LISTITEM_SELECT_HOMETOWN", 1);
        game.Type(Name);
        game.Press(Next);
        game.Press("C_CREATECLUB_BUTTON_BACK");
        // Next and Back have led to the form again, so the first round pictures it and presses
        // Next once more. Kit and emblem follow, and the third Next leads to the last look.
        foreach (var panel in new[] { "form after Back", "kit", "emblem" })
        {
            game.Picture(panel);
            game.Press(Next);
        }
        game.Picture("last look");
        game.Press("C_CREATECLUB_BUTTON_FOUND");
        game.Press("C_COMMON_BUTTON_YES");
        game.ReadNotices(() => game.Picture("notice"));
        game.Expect(game.Shows(Name), "the new club on its top page");
        game.Picture("top page");
    }

    /// <summary>Every sign fills its square, and together they fill the field.</summary>
    [Journey(IsNewcomer = true)]
    private static void WideName(GameClient game)
    {
        game.Arrive();
        game.FoundClub(new string('蹴', 18));
        game.ReadNotices();
        game.Picture("top page");
    }
}
