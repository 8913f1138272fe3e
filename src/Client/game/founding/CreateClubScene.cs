/*
 * Leads a new player through four panels and keeps his kit and emblem in fields until the last one
 * shows them. The moves between panels go through Show, which sets camera, kit strip, team photo
 * and panel together and then fills the new panel. The Decide methods for kit and emblem store the
 * choice, then move on or warn; the Back methods and GoBack, which is pushed onto the escape
 * handler, only move. The last panel is filled from the stored fields, so a choice must be stored
 * before Show is called.
 */
using Zel.Engine;
using Zel.Match;

namespace Zel;

/// <summary>
/// A new player founds his club, panel by panel: name and home, kit, emblem, and a last look. What was chosen stays chosen when he
/// goes back.
/// </summary>
public sealed partial class CreateClubScene : Component
{
    /// <summary>
    /// The values are numbers of panels: they index PanelManager, the children of "Panels" in the
    /// layout and the views of FoundingGround, so a step inserted or moved here must be so there
    /// too.
    /// </summary>
    private enum Step
    {
        Name,
        Uniform,
        Emblem,
        Confirm,
    }

    /// <summary>Chosen kit, emblem and its place among the emblems; -1 for no emblem.</summary>
    private int uniformId, emblemId = -1, emblemSelectIndex;
    /// <summary>
    /// True once the emblems are listed; SetupEmblems then leaves the list as it is.
    /// </summary>
    private bool setupEmblemFlag;

    public required PanelManager panelManager { get; init; }
    public required CC_UniformViewList uniformviewList { get; init; }
    public required CoverFlowList emblemCoverFlowList { get; init; }
    public required Label confirmTeamView { get; init; }
    public required Label confirmAreaView { get; init; }
    public required Label confirmTownView { get; init; }
    public required Picture confirmEmblem { get; init; }

    /// <summary>The buttons of the last panel; they rest while the club is being founded.</summary>
    public required SceneObject pConfirmOkIcon { get; init; }

    public required FoundingGround Ground { get; init; }
    public required TeamPhoto Photo { get; init; }

    public void OnButtonClickPanelUniformDecide()
    {
        Log(FirstLoginEvent.CHOOSE_JERSEY_CONFIRM);
        // Despite its name this gives the id of the kit, not its place, and a negative number when
        // nobody stands in the middle.
        uniformId = uniformviewList.GetSlectUniformIndex();
        if (uniformId < 1) Warn("C_CREATECLUB_MESSAGE_WARNING_SELECT_UNIFORM");
        else Show(Step.Emblem);
    }

    public void OnButtonClickPanelUniformBack()
    {
        Log(FirstLoginEvent.CHOOSE_JERSEY_BACK);
        Show(Step.Name);
    }

    public void OnButtonClickPanelEmblemDecide()
    {
        Log(FirstLoginEvent.CHOOSE_EMBLEM_CONFIRM);
        // Cleared first, so that an empty list cannot pass with the emblem of an earlier visit.
        emblemId = -1;
        if (emblemCoverFlowList.SelectItemData is { } emblem)
        {
            emblemSelectIndex = emblemCoverFlowList.SelectIndex;
            // The id was boxed as a long in SetupEmblems and must be unboxed as one; a direct cast
            // to int would throw.
            emblemId = (int)(long)emblem.First(entry => entry.Key == nameof(CoverFlowListItem.Id)).Value!;
        }
        if (emblemId < 1)
        {
            Warn("C_CREATECLUB_MESSAGE_WARNING_SELECT_EMBLEM");
            return;
        }
        Show(Step.Confirm);
        emblemCoverFlowList.Reset();
    }

    public void OnButtonClickPanelEmblemBack()
    {
        Log(FirstLoginEvent.CHOOSE_EMBLEM_BACK);
        Show(Step.Uniform);
    }

    public void OnButtonClickPanelConfirmAgain() => Show(Step.Name);

    protected override void OnCreate()
    {
        GameStateManager.SetUseFullScreen(true);
        CameraUtility.setupCamera();
        uniformviewList.Chosen = () =>
        {
            // With nobody in the middle the stands keep the colours they have.
            if (uniformviewList.Selected is { } kits) Ground.Dress(kits.field_uniform);
        };
    }

    protected override void OnStart()
    {
        EscapeHandler.Instance.Push(GoBack);
        StartName();
    }

    /// <summary>
    /// Delegates are equal by target and method, so GoBack here matches the one pushed in OnStart.
    /// </summary>
    protected override void OnDestroy() => EscapeHandler.Instance.RemoveIfContain(GoBack);

    private static void Log(string subEvent)
    {
        if (ClientState.Current.User?.tutorial == TutorialState.CREATECLUB) FlurryEvent.Log(FirstLoginEvent.EVENT_NAME, subEvent);
    }

    private static void Warn(string text, Dialog.Callback? closed = null) =>
        DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change(text), closed);

    private void GoBack()
    {
        // The first panel has no case, so nothing happens there; from the last one this goes one
        // panel back, whereas OnButtonClickPanelConfirmAgain goes to the first.
        switch ((Step)panelManager.CurrentIndex)
        {
            case Step.Uniform: OnButtonClickPanelUniformBack(); break;
            case Step.Emblem: OnButtonClickPanelEmblemBack(); break;
            case Step.Confirm when pConfirmOkIcon.ActiveSelf: Show(Step.Emblem); break;
        }
    }

    private void Show(Step step)
    {
        Ground.Show((int)step);
        uniformviewList.Object.ActiveSelf = step is Step.Uniform or Step.Emblem;
        if (step != Step.Confirm) Photo.Clear();
        panelManager.BringIn((int)step);
        if (step == Step.Uniform) uniformviewList.SetupUniformViewList();
        else if (step == Step.Emblem) SetupEmblems();
        else if (step == Step.Confirm) SetupConfirm();
        uniformviewList.ShowOnlySelected(step == Step.Emblem);
    }

    private void SetupEmblems()
    {
        if (setupEmblemFlag) return;
        setupEmblemFlag = true;
        var item = AssetBundleData.Type.ITEM.GetLabel();
        var bundle = ResourceLoaderCache.Instance.getCacheData(item).bundle;
        // The query is lazy: textures are taken from the bundle only when it is spread into
        // SetItem, so the bundle must not be released before that.
        var records = EmblemDataManager.MakeListForCreateClub().Select(emblem => new Dictionary<string, object?>
        {
            [nameof(CoverFlowListItem.SetTexture)] = emblem.icon.Length == 0 ? null : bundle?.Texture(emblem.icon),
            [nameof(CoverFlowListItem.Name)] = emblem.name,
            [nameof(CoverFlowListItem.Id)] = (long)emblem.id,
        });
        emblemCoverFlowList.SetItem(typeof(CoverFlowListItem), [.. records]);
        ResourceLoaderCache.Instance.releaseCacheData(item);
        emblemCoverFlowList.SelectIndex = emblemSelectIndex;
    }

    private void SetupConfirm()
    {
        Photo.Show(UniformSetDataManager.Get(uniformId));
        confirmTeamView.Text = TextDataManager.Format("C_CREATECLUB_LABEL_CLUB_NAME", clubName);
        confirmAreaView.Text = TextDataManager.Format("C_CREATECLUB_LABEL_AREA", TextOf(areaChoice));
        confirmTownView.Text = TextDataManager.Format("C_CREATECLUB_LABEL_HOMETOWN", TextOf(townChoice));
        confirmEmblem.Texture = Pictures.Load(EmblemDataManager.Get(emblemId).Icon);
    }

    private static string TextOf(Choice choice) => choice.list?.SelectedItem is LabelListItem row ? row.Text : "";
}
