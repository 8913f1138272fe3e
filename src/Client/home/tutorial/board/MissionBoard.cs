using Zel.Engine;
using Zel.Match;

namespace Zel.Home;

/// <summary>How screens reach the board of beginner missions. It lies above their level, and ends with it.</summary>
public static class MissionBoard
{
    public const int Count = (int)Tutorial2State.MISSION.MISSION_NUM;

    /// <summary>The number under which the tables keep the prize for all missions.</summary>
    public const int Completion = Count + 1;

    public static bool IsOpen => World.Current.Find<Tutorial2Scene>() != null;

    /// <summary>The board was started, and is not over.</summary>
    public static bool IsRunning => ClientState.Current.User?.tutorial2.progress == Tutorial2State.PROGRESS.START;

    internal static Tutorial2State State => ClientState.Current.User!.tutorial2;

    internal static IEnumerable<int> Numbers => Enumerable.Range(1, Count);

    /// <summary>The missions that are cleared, and whose clear nobody has seen.</summary>
    internal static int[] Unseen => [.. Numbers.Where(no => State.GetState(no) && !State.GetEffectState(no))];

    /// <summary>Opens the board above the screen, unless it is open.</summary>
    public static void StartScene(Action? closed = null)
    {
        if (!IsOpen) Open(closed, (board, callback) => board.StartScene(callback));
    }

    /// <summary>
    /// While the missions run, presents whichever of these were newly cleared. In a match they wait for its result: the board leads away.
    /// </summary>
    /// <param name="then">Called in any case: when the board has closed, or at once when there is nothing to present.</param>
    public static void StartClearAction(Action? then, params Tutorial2State.MISSION[] missions)
    {
        var isFree = IsRunning && !IsOpen && World.Current.Find<TheGame>() == null;
        int[] news = isFree ? [.. missions.Select(mission => (int)mission).Where(IsNews)] : [];
        if (news.Length == 0) then?.Invoke();
        // After the completion there is no board for what is left.
        else Open(then, (board, callback) => board.StartClearAction(State.IsComplete() ? Unseen : news, callback));

        static bool IsNews(int no) => State.IsClear(no) && !State.GetEffectState(no);
    }

    /// <summary>Presents every clear that no screen has shown, and the completion if that is due; false when there is nothing.</summary>
    public static bool CatchUp(Action then)
    {
        if (!IsRunning || IsOpen || (Unseen.Length == 0 && !State.IsComplete())) return false;
        Open(then, (board, callback) => board.StartClearAction(Unseen, callback));
        return true;
    }

    private static void Open(Action? closed, Action<Tutorial2Scene, Tutorial2Scene.Callback> start)
    {
        var board = World.Current.Create(Tutorial2SceneLayout.Template).Get<Tutorial2Scene>()!;
        start(board, _ =>
        {
            board.Object.Destroy();
            closed?.Invoke();
        });
    }
}
