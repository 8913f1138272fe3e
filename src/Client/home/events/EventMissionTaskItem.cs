using Zel.Engine;

namespace Zel.Home;

/// <summary>The row of a task, and how far a club has come with its targets.</summary>
/// <param name="Status">0 while its reward has not been taken.</param>
internal sealed record EventMissionTaskItem(EventMissionTaskData Task, int Process1 = 0, int Process2 = 0, int Process3 = 0, int Status = 0)
{
    private const float Height = 100, ButtonWidth = 112, TextWidth = PopupFrame.ContentWidth - ButtonWidth - 4 * Theme.RowPadding;

    public string Progress => $"{Process1}/{Task.para1}{Further(Process2, Task.para2)}{Further(Process3, Task.para3)}";

    public SceneObject Create() => ListRow.Create(
        row =>
        {
            row.Put(Edge.Left, Theme.RowPadding, 18, TextLine.Name(Task.task_name, TextStyles.RowName, TextWidth))
                .Put(Edge.Left, Theme.RowPadding, -16, TextLine.Left(Progress, TextStyles.Value, TextWidth));
            if (Status == 0)
                row.Put(Edge.Right, Theme.PanelPadding + ButtonWidth / 2, 0,
                    EventMissionLayout.Idle("C_INBOX_LABEL_GET_BUTTON", ButtonWidth));
        },
        height: Height,
        isTouchable: false);

    private static string Further(int process, int target) => target == 0 ? "" : $", {process}/{target}";
}
