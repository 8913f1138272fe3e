/*
 * Keeps the topic list and the page in step through selectIndex. Clicks and arrow keys both go
 * through Choose, which ignores the topic already shown, and otherwise moves the mark and calls
 * ShowPage. OnOpen calls ShowPage itself, because Choose would drop index 0 while selectIndex is
 * still 0.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The help: its topics beside the page of the chosen one.</summary>
public sealed class OP_HelpView : GameWindow
{
    public required OP_HelpMenuListGenerator HelpMenuList { get; init; }
    public required OP_HelpListGenerator HelpList { get; init; }

    /// <summary>Names the topic above its page.</summary>
    public required Label Heading { get; init; }

    public int selectIndex { get; private set; }

    public void ClickMenuPanel() => Choose(HelpMenuList.SelectedItem?.Index ?? selectIndex);

    protected override void OnOpen()
    {
        HelpMenuList.SetList(HelpMenuDataManager.AllDataToArray());
        ShowPage(0);
    }

    protected override void OnFrame()
    {
        // Held within the list: with 5 topics, a step down from index 4 stays at 4. The inner Max
        // keeps the upper bound at 0 for an empty list, where Math.Clamp would throw on -1.
        if (World.Focus.TakeSteps(Key.Up, Key.Down) + World.Focus.TakeSteps(Key.Left, Key.Right) is not 0 and var steps)
            Choose(Math.Clamp(selectIndex + steps, 0, Math.Max(HelpMenuList.dataList.Length - 1, 0)));
    }

    private void Choose(int index) => Push(() =>
    {
        if (index == selectIndex) return;
        HelpMenuList.Mark(index);
        ShowPage(index);
    });

    private void ShowPage(int index)
    {
        selectIndex = index;
        var topic = HelpMenuList.dataList.ElementAtOrDefault(index);
        var page = topic is null ? null : OP_HelpDataView.Create(HelpList.List!.ViewSize.X);
        // Comes before SetList, which sizes the row from the finished page's height.
        page?.SetData(HelpTextDataManager.GetHelpTextDataList(topic!.help_id), Label.Align.Left);
        Heading.Text = topic?.text ?? "";
        HelpList.SetList(page);
    }
}
