namespace Zel.Match;

/// <summary>The user's side receives a trophy.</summary>
public sealed class LeaguePromotion : CeremonyScene
{
    protected override void Begin()
    {
        SelectMembers();
        Positioning(true);
    }
}
