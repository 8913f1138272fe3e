/*
 * Looks up the current stage from the client's legend state and shows its number as the title and
 * one line of text for each task. The popup is filled once, on opening; OK and Escape both close
 * it and call the callback with true.
 */
using Zel.Engine;

namespace Zel;

/// <summary>The missions of the stage that the club plays in the legend missions.</summary>
public sealed class LegendMissionPopup : Popup
{
    private readonly PopupFrame frame;
    private Action<bool>? myOKCallBack;

    public LegendMissionPopup() => frame = new(this, OnClick_OK);

    public SceneObject Root => frame.Root;

    public void Open(Action<bool>? callBack = null)
    {
        myOKCallBack = callBack;
        var legend = ClientState.Current.Legend;
        var stage = legend is null ? null : LegendMissionsDataManager.GetStageData(legend.GetNowCircleId(), legend.stage_now);
        // Ids of 0 or less are dropped as empty places: tasks 5, 0, 7 give two lines. Without a
        // stage the title and the text are both empty.
        var texts = (stage?.GetTasks() ?? []).Where(task => task > 0)
            .Select(task => LegendTextDataManager.Change("C_LEGEND_PIRIODO") + GetMissionText(task));
        frame.Show(stage is null ? "" : NameOf(stage), string.Join('\n', texts));
    }

    public static string GetMissionText(int type_id) => LegendMissionTypesDataManager.Get(type_id).text;

    public void OnClick_OK() => CloseAfter(() => myOKCallBack?.Invoke(true));

    protected override void Leave() => OnClick_OK();

    private static string NameOf(LegendMissionsData stage) => LegendTextDataManager.Format(
        "LEGEND_MISSION_NUMBER", stage.mission_number, LegendMissionsDataManager.GetStageCnt(stage.legend_circle_id));
}
