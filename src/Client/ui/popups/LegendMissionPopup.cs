using Zel.Engine;

namespace Zel;

/// <summary>The missions of the stage that the club plays in the legend missions.</summary>
public sealed class LegendMissionPopup : Popup
{
    private const string Mark = "。";

    private readonly PopupFrame frame;
    private Action<bool>? myOKCallBack;

    public LegendMissionPopup() => frame = new(this, OnClick_OK);

    public SceneObject Root => frame.Root;

    public void Open(Action<bool>? callBack = null)
    {
        myOKCallBack = callBack;
        var legend = ClientState.Current.Legend;
        var stage = legend is null ? null : LegendMissionsDataManager.GetStageData(legend.GetNowCircleId(), legend.stage_now);
        int?[] missions = [stage?.mission_type_id1, stage?.mission_type_id2, stage?.mission_type_id3, stage?.mission_type_id4];
        var texts = missions.Where(mission => mission > 0).Select(mission => Mark + GetMissionText(mission!.Value));
        frame.Show(stage?.description ?? "", string.Join('\n', texts));
    }

    public static string GetMissionText(int type_id) => LegendMissionTypesDataManager.Get(type_id).text;

    public void OnClick_OK() => CloseAfter(() => myOKCallBack?.Invoke(true));

    protected override void Leave() => OnClick_OK();
}
