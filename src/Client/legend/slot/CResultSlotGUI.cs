/*
 * Reveals the won skill once the light show is over. callOnMaskActive fills in the ball and the
 * name and wakes the object; from then on OnLateFrame derives the strength of the lights and texts
 * from one clock. That clock is not set back, so an instance plays its sequence once.
 */
using Zel.Engine;

namespace Zel.Legend;

/// <summary>The skill that was won, with its ball.</summary>
public sealed class CResultSlotGUI : Component
{
    public const string LampPath = "YellowLampMove";

    private const float Delay = .5f, BlinkTime = .75f;

    private float time;

    public required NamedPicture Ball { get; init; }
    public required Label SkillName { get; init; }
    public required Opacity m_skillStringObj { get; init; }
    public required Opacity m_preseTouchStringObj { get; init; }
    public required FlatRenderer m_greenFrameObj { get; init; }
    public required FlatRenderer m_yellowLampObj { get; init; }
    public required FlatRenderer[] m_greenLampGroupObj { get; init; }

    /// <summary>What is left of the white that the light show ended in.</summary>
    public required FlatRenderer Afterglow { get; init; }

    public void callOnMaskActive(SkillData skill)
    {
        (Ball.Picture, SkillName.Text, Object.ActiveSelf) = (ItemDataManager.Get(skill.item_id).Icon, skill.name, true);
        Sound.PlaySe("77_notification");
        Ball.Object.ScaleFrom(new(.3f, .3f, 1), Delay, EaseType.OutBack);
        m_yellowLampObj.Object.FollowPath(LampPath, 1, fromHere: false).After(Delay);
    }

    protected override void OnLateFrame()
    {
        time += World.Delta;
        // Swings between 1 and .4 and is back at 1 every 1.5 seconds.
        var blink = .7f + .3f * MathF.Cos(MathF.PI * time / BlinkTime);
        Afterglow.Fade(1 - time / Delay);
        m_skillStringObj.Value = Math.Clamp(time - Delay, 0, 1);
        // The prompt appears at 1.5 seconds, just when the blink is at its full 1.
        m_preseTouchStringObj.Value = time < Delay + 1 ? 0 : blink;
        m_greenFrameObj.Fade(blink);
        // Lit from .5 to 1.5 seconds, the very second in which it runs along its path.
        m_yellowLampObj.Fade(Swell(2 * (time - Delay)));
        // Lamp i starts at second i and peaks a second later, so the glows overlap in turn.
        for (var i = 0; i < m_greenLampGroupObj.Length; i++) m_greenLampGroupObj[i].Fade(Swell(time - i));
    }

    /// <summary>Rises from 0 to 1 in a second, and falls in the next.</summary>
    private static float Swell(float seconds) => 1 - MathF.Abs(seconds - 1);
}
