using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>Turns a tap beside the surface on its object into a call.</summary>
internal sealed class ITemSkillBallUse_BGTrigger(Action tapped) : Component
{
    private bool isPressedBeside;

    protected override void OnFrame()
    {
        // The tap that has opened the window ends here too, but did not begin here.
        if (World.Input.IsPressed) isPressedBeside = !World.Touches.IsEcho && !TouchArea.Holds(Object);
        if (!World.Input.IsReleased || !isPressedBeside || TouchArea.Holds(Object)) return;
        // Who double-clicks here means nothing of what the window uncovers.
        World.Touches.BeginDoubleClick();
        tapped();
    }
}
