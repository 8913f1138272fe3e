using Zel.Engine;

namespace Zel.Club;

/// <summary>Counts down to the next point of a resource, again and again; it knows the most, but does not stop there.</summary>
public sealed class RegainTeamResource(Label TeamResource, Label CurrentTime) : Component
{
    private (int Seconds, int Points) shown;

    public int MaxTeamResource { get; init; } = 32;
    public int CurrentTeamResource { get; set; } = 15;
    public float SecondsForRegain { get; init; } = 360;
    public float CurrentNumber { get; private set; }

    protected override void OnStart() => CurrentNumber = SecondsForRegain;

    protected override void OnFrame()
    {
        if ((CurrentNumber -= World.Delta) < 0) (CurrentNumber, CurrentTeamResource) = (SecondsForRegain, CurrentTeamResource + 1);
        if (shown == ((int)CurrentNumber, CurrentTeamResource)) return;
        shown = ((int)CurrentNumber, CurrentTeamResource);
        CurrentTime.Text = $"{shown.Seconds / 60} : {shown.Seconds % 60}";
        TeamResource.Text = $"{CurrentTeamResource} / {MaxTeamResource}";
    }
}
