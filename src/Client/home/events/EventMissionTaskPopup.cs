/*
 * Opening the popup takes the first active mission, if there is one, and loads its tasks.
 * SetUpImages makes a tab for each different unlock day, and picking a tab has ShowUnlockDayTask
 * fill the shared list pane with the rows of that day. The OK button and leaving the popup both
 * end in OnClick_OK, which closes it and then reports true to the callback.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>Shows the tasks of the running event, day by day. Nothing counts them, so its buttons for rewards are idle.</summary>
public sealed class EventMissionTaskPopup : Popup
{
    private readonly PopupFrame frame;
    private readonly ListPane myContent = new() { Empty = new("target-arrow", "EVENT_MISSION_NO_TASKS") };
    private EventMissionTaskData[] myLst_TaskData = [];
    /// <summary>
    /// Starts at -1, so that the first call for day 0 gets past the check for a repeated day.
    /// </summary>
    private int myCurrentUnlockDay = -1;

    public EventMissionTaskPopup() => frame = new(this, OnClick_OK);

    public SceneObject Root => frame.Root;
    public Action<bool>? myOKCallBack { get; set; }

    public void Open(Action<bool>? callBack = null)
    {
        SetUpImages(EventMissionDataManager.GetActiveMission().FirstOrDefault());
        myOKCallBack = callBack;
    }

    public void SetUpImages(EventMissionData? mission)
    {
        myLst_TaskData = mission is null ? [] : EventMissionTaskDataManager.getAllTasksByMissionId(mission.id);
        // Days count from 0 but are shown from 1: tasks with unlock_day 0 and 2 give tabs numbered
        // 1 and 3.
        var days = myLst_TaskData.Select(task => task.unlock_day).Distinct().ToArray();
        var tabs = days.Length == 0 ? null : new TabBar
        {
            Texts = [.. days.Select(day => TextDataManager.Format("EVENT_MISSION_TAB", day + 1))],
            Selected = Array.IndexOf(days, 0),
            Chosen = tab => ShowUnlockDayTask(days[tab]),
        };
        frame.Show(TextCode.Neutralise(mission?.mission_name ?? ""), "");
        frame.Add(EventMissionLayout.Create(tabs, myContent, hasMission: mission is not null), EventMissionLayout.Height);
        ShowUnlockDayTask(0);
    }

    public void ShowUnlockDayTask(int unlockday)
    {
        if (unlockday == myCurrentUnlockDay) return;
        myCurrentUnlockDay = unlockday;
        myContent.Show(myLst_TaskData.Where(task => task.unlock_day == unlockday), task => new EventMissionTaskItem(task).Create());
    }

    public void OnClick_OK() => CloseAfter(() => myOKCallBack?.Invoke(true));

    protected override void Leave() => OnClick_OK();
}
