using Zel.Engine;

namespace Zel.Home;

/// <summary>Announces campaigns, one picture after the other; a touch brings the next one.</summary>
public sealed class CampaignInfoDialog : Component
{
    public const string ASSETBUNDLE_FILE = "campaign";

    private const float speed = 1.5f, FirstPrompt = 2, PromptTime = 1;

    private static readonly Notice[] notices =
    [
        new(CAMPAING_INFO_STATE.LEVELUP, "uiCampaignLevelup", "CAMPAIGN_TYPE_VIEW_EXP"),
        new(CAMPAING_INFO_STATE.EXP_SUPPLE, "uiCampaignExp2xSupple", "CAMPAIGN_TYPE_VIEW_EXP_SUPPLE"),
        new(CAMPAING_INFO_STATE.CUP_STAMINA, "uiCampaignCupStamina", "CAMPAIGN_TYPE_VIEW_CUP_STAMINA"),
        new(CAMPAING_INFO_STATE.SILVER_GACHA, "uiCampaignSilverGacha", "CAMPAIGN_TYPE_VIEW_SILVER_GACHA"),
        new(CAMPAING_INFO_STATE.NIGHT_CUP, "uiCampaignNightCup", "CAMPAIGN_TYPE_VIEW_NIGHT_CUP"),
        new(CAMPAING_INFO_STATE.FRIENDPOINT, "uiCampaignGacha", null),
    ];

    private Callback? callback;
    private int state;
    private Notice? notice;
    private Step step;
    private float fade, wait;

    /// <summary>Always takes 0.</summary>
    public delegate void Callback(int result);

    /// <summary>The bit of each campaign.</summary>
    public enum CAMPAING_INFO_STATE
    {
        NONE = 0,
        LEVELUP = 1,
        FRIENDPOINT = 2,
        EXP_SUPPLE = 4,
        SILVER_GACHA = 8,
        CUP_STAMINA = 16,
        NIGHT_CUP = 32,
    }

    private enum Step
    {
        FadeIn,
        FadeOut,
        Wait,
    }

    /// <param name="Period">The constant that names the campaign's kind in the schedules; null for one that stands in none.</param>
    private sealed record Notice(CAMPAING_INFO_STATE Bit, string Picture, string? Period);

    /// <summary>Holds all that belongs to the picture. Until the first one comes, the screen behind it is to be seen.</summary>
    public required SceneObject Page { get; init; }

    public required Picture imageObject { get; init; }

    /// <summary>Covers the picture while it changes.</summary>
    public required Picture imageFade { get; init; }

    /// <summary>Asks for a touch.</summary>
    public required SceneObject imageTouch { get; init; }

    public required Label Headline { get; init; }
    public required Label Schedule { get; init; }

    /// <summary>Begins to announce the campaigns whose bits are set; false when there are none or others are being announced.</summary>
    public bool StartScene(int state, Callback callback)
    {
        if (state == 0 || this.state != 0) return false;
        (this.state, this.callback) = (state, callback);
        NextState();
        return true;
    }

    /// <summary>A touch on the screen, or the back key.</summary>
    public void OnClickScreen()
    {
        if (state == 0 || step != Step.Wait) return;
        state &= ~(int)notice!.Bit;
        NextState();
    }

    /// <summary>Leaves out whatever is still to be announced.</summary>
    public void EndScene()
    {
        state = 0;
        callback?.Invoke(0);
    }

    protected override void OnCreate() => EscapeHandler.Instance.Push(OnClickScreen);

    protected override void OnDestroy() => EscapeHandler.Instance.RemoveIfContain(OnClickScreen);

    protected override void OnFrame()
    {
        // It is made for the usual shape of a window. In a wider one its upper and lower edge are left out.
        imageObject.Object.LocalScale = new(Math.Max(Canvas.Size(World.Screen).X / imageObject.Size.X, 1));
        if (state == 0) return;
        switch (step)
        {
            case Step.FadeIn:
                fade = Math.Min(fade + World.Delta, 1);
                if (fade == 1) Show(notice!);
                break;
            case Step.FadeOut:
                fade = Math.Max(fade - World.Delta * speed, 0);
                if (fade == 0) (step, wait) = (Step.Wait, FirstPrompt);
                break;
            case Step.Wait when (wait -= World.Delta) <= 0:
                imageTouch.ActiveSelf = !imageTouch.ActiveSelf;
                wait = PromptTime;
                break;
        }
        imageFade.Tint = imageFade.Tint with { A = fade };
    }

    private void NextState()
    {
        notice = notices.FirstOrDefault(notice => (state & (int)notice.Bit) != 0);
        (step, fade) = (Step.FadeIn, 0);
        imageTouch.ActiveSelf = false;
        if (notice == null) EndScene();
    }

    private void Show(Notice notice)
    {
        step = Step.FadeOut;
        Page.ActiveSelf = true;
        imageObject.Texture = Pictures.Load(ASSETBUNDLE_FILE, notice.Picture);
        imageObject.Enabled = imageObject.Texture != null;
        var now = ClientState.Current.Now;
        var kind = notice.Period == null ? 0 : GameConstantDataManager.Get(notice.Period).intValue;
        Headline.Text = notice.Period == null
            ? TextDataManager.Change("CAMPAIGN_FRIEND_POINTS")
            : CampaginSchedulesDataManager.GetSchduleData(now, kind)?.description ?? "";
        // A key, or words that stand for themselves.
        var period = CampaginSchedulesDataManager.GetExpCampaignTime(now, kind);
        Schedule.Text = TextDataManager.Find(period) is null ? period : TextDataManager.Change(period);
    }
}
