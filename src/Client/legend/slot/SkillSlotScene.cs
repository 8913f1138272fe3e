/*
 * Runs the draw from the request to the way back. OnStart locks the lever and asks the server, or
 * takes the rehearsal; Load hands the draw to the reel and frees the lever. OnPull then starts the
 * lights and the steps of the pull side by side. The reel's stop, early or on time, brings both
 * together in OnStop, and the lights call ShowResult when they end in white. A click on the result
 * leads through a dialog to ChangeScene.
 */
using Zel.Engine;
using Zel.Network;

namespace Zel.Legend;

/// <summary>Stages the server's draw at the end of a circle: one pull, the reel, the result, the title, and the way back.</summary>
public sealed class SkillSlotScene : Component
{
    private readonly RequestGuard guard;
    private StepMachine? pull;
    /// <summary>
    /// Null until the draw is known; ShowResult relies on it.
    /// </summary>
    private SkillData? skill;
    private string m_nickName = "";
    private bool m_isPush;
    /// <summary>
    /// The handle of the looping spin sound, kept so that OnStop and OnDestroy can end it.
    /// </summary>
    private int sound;

    public SkillSlotScene() => guard = new(this);

    public required SkillSlotCamera m_skillSlot { get; init; }
    public required CLever Lever { get; init; }
    public required CMainSlotGUI m_mainSlotGUI { get; init; }
    public required CResultSlotGUI m_resultSlot { get; init; }
    public required LegendCaptain Captain { get; init; }
    public required Label m_captainLabel { get; init; }

    /// <summary>Lies over the reel while it can be hurried.</summary>
    public required SceneObject SkipButton { get; init; }

    /// <summary>For a stage: a draw that no server is asked for.</summary>
    public (LegendCirclesData Circle, int Skill, int[] Phrases)? Rehearsal { get; set; }

    public void OnPull()
    {
        // A drag and a click may both report the same pull, and only the first may start it.
        if (!Lever.controlIsEnabled) return;
        Lever.controlIsEnabled = false;
        Sound.PlaySe(LabelButton.DEFAULT_SE_CLICK);
        m_mainSlotGUI.callRouletteStartEffect(ShowResult);
        // Down and up take half a second each, so the reel spins from second 1 and is stopped
        // after 2.5 more, at 3.5, the moment the lights expect.
        pull = new StepMachine()
            .Over(CLever.m_fLeverSpeed, Lever.Show, EaseType.InOutCubic)
            .Over(CLever.m_fLeverSpeed, share => Lever.Show(1 - share), EaseType.InOutCubic)
            .Do(Spin)
            .Wait(CMainSlotGUI.StopTime - 2 * CLever.m_fLeverSpeed)
            .Do(m_skillSlot.Reel.stopRoulette)
            .Play(this);
    }

    /// <summary>The result was read.</summary>
    public void OnButtonClick()
    {
        if (m_isPush) return;
        m_isPush = true;
        LegendDialog.Tell(LegendTextDataManager.Format("C_LEGEND_GET_NICKNAME", m_nickName), ChangeScene);
    }

    protected override void OnStart()
    {
        if (GameStateManager.IsExistInstance) GameStateManager.SetUseFullScreen(true);
        (Lever.controlIsEnabled, m_skillSlot.Stopped) = (false, OnStop);
        // Without a rehearsal or legend info the id is 0. A rehearsal has to be set before this
        // runs.
        var id = Rehearsal?.Circle.id ?? GameStateManager.LegendInfo.Value?.GetSlotCircleId() ?? 0;
        var circle = LegendCirclesDataManager.GetData(id);
        if (LegendScheduleDataManager.Find(circle?.legend_schedule_id ?? 0) is { } visit)
        {
            Captain.Show(visit);
            m_captainLabel.Text = LegendTextDataManager.Format("C_LEGEND_SKILLSLOT_NAME", visit.GetLeaderName() ?? "");
        }
        if (Rehearsal is var (_, drawn, phrases)) Load(circle!, drawn, phrases);
        else guard.Send(
            done => new MessageGetLegendSkillSlot(done, id, LegendDialog.onCallBackErrorDialog),
            reply =>
            {
                // The ball is in the in-box.
                GameStateManager.AdoptUser(reply.MyData);
                Load(circle!, reply.skill_id, reply.nickname_ids!);
            });
    }

    protected override void OnFrame()
    {
        if (skill is not null && this.WasTyped('k')) ShowResult();
    }

    protected override void OnDestroy() => World.Audio.Stop(sound);

    private void Load(LegendCirclesData circle, int drawn, IEnumerable<int> phrases)
    {
        // The reel must know its skills and its stop before the lever is freed, or a pull could
        // spin it without them.
        m_skillSlot.setSkillList(circle.GetSkills(), drawn);
        (skill, m_nickName, Lever.controlIsEnabled) = (SkillDataManager.Get(drawn), NicknameDataManager.GetNickname(phrases), true);
    }

    private void Spin()
    {
        m_skillSlot.Reel.startRoulette();
        SkipButton.ActiveSelf = true;
        if (Sound.EnableSe) sound = World.Audio.Play("75_reel_spin", loop: true);
    }

    private void OnStop()
    {
        // After a skip the steps are still waiting to stop the reel; this cancels them.
        pull?.Stop();
        SkipButton.ActiveSelf = false;
        m_mainSlotGUI.CatchUp();
        World.Audio.Stop(sound);
        Sound.PlaySe("76_reel_stop");
    }

    /// <summary>The machine gives way to it.</summary>
    private void ShowResult()
    {
        // Takes its white sheet away too; the result's afterglow carries on the white from there.
        m_mainSlotGUI.Object.ActiveSelf = false;
        m_resultSlot.callOnMaskActive(skill!);
    }

    private void ChangeScene()
    {
        // A rehearsal just starts the level again. Otherwise the Legend scene is entered only once
        // LegendInfo holds the server's new state.
        if (Rehearsal is not null) World.LoadLevel(World.Level);
        else guard.Fetch(done => new MessageGetLegendInfo(done, LegendDialog.onCallBackErrorDialog), reply =>
        {
            GameStateManager.LegendInfo.UpdateData(reply.InfoData!);
            GameStateManager.GotoScene(GameScene.Legend);
        });
    }
}
