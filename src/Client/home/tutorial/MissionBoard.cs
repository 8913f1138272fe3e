namespace Zel.Home;

/// <summary>How screens reach the board of beginner missions. There is none to show yet, so every caller goes on at once.</summary>
public static class MissionBoard
{
    /// <summary>Opens the board above the screen.</summary>
    public static void StartScene(Action? closed = null) => closed?.Invoke();

    /// <summary>While the missions run, presents the first of these that was newly cleared.</summary>
    /// <param name="then">Called in any case: when the board has closed, or at once when there is nothing to present.</param>
    public static void StartClearAction(Action? then, params Tutorial2State.MISSION[] missions) => then?.Invoke();
}
