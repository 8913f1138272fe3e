using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel;

/// <summary>The strip of club founding: whoever wears the chosen kit runs.</summary>
public sealed class CC_UniformViewList : UniformStrip
{
    private const AnimationId WAIT_MOTION_ID = AnimationId.C_Select, ACTIVE_MOTION_ID = AnimationId.F_Fullspeed;
    private const float FadeTime = .3f;

    private bool showsOnlySelected;

    public CC_UniformViewList() => modelY = -170;

    /// <summary>Hears of every new choice.</summary>
    public Action? Chosen { get; set; }

    /// <summary>Sends all others off the pitch, or brings them back.</summary>
    public void ShowOnlySelected(bool value)
    {
        showsOnlySelected = value;
        for (var i = 0; i < uniformNum; i++) uniformViewList[i].Object.SetActiveRecursively(!value || i == index);
    }

    protected override float Reach => uniformViewW / 2;

    protected override float StartX => 0;

    protected override bool IsCovered => showsOnlySelected || DialogManager.Instance.IsModal;

    protected override AnimationId MotionOf(bool isChosen) => isChosen ? ACTIVE_MOTION_ID : WAIT_MOTION_ID;

    protected override void OnChosen(int last)
    {
        if (index >= 0) uniformViewList[index].CrossFadeAnimation(ACTIVE_MOTION_ID, FadeTime);
        if (last >= 0) uniformViewList[last].CrossFadeAnimation(WAIT_MOTION_ID, FadeTime);
        Chosen?.Invoke();
    }
}
