namespace Zel.Workbench.Journeys;

/// <summary>The levels before the top page.</summary>
internal static class WayIn
{
    [Entrance("Initial")]
    private static void ShowSign(GameClient game) => game.World.LoadLevel("Initial");

    [Entrance(GameStateManager.LOGIN_SCENE)]
    private static void StayAtTitle(GameClient game) => game.WaitForTitle();

    [Entrance(GameClient.Founding, IsNewcomer = true)]
    private static void BeginFounding(GameClient game) => game.Arrive();
}
