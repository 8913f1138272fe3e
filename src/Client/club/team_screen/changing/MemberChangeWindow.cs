using Zel.Home;
using Zel.Match;

namespace Zel.Club;

/// <summary>Asks whether two footballers shall change places, and shows the newcomer as he would be there.</summary>
public sealed class MemberChangeWindow(TeamManager screen) : GameWindow
{
    private const int Confirmed = 1;

    /// <summary>Who leaves his place, and who comes.</summary>
    public ChangeSide Leaving { get; } = new(isLeft: true);
    public ChangeSide Coming { get; } = new(isLeft: false);

    /// <param name="closed">Takes true for OK.</param>
    public void OpendWindow(Exchange exchange, Action<bool> closed)
    {
        // The window is about the place that he was dropped on, unless that is among the reserves, who have no places.
        var (comes, leaves) = exchange.Target.positionID >= Team.RESERVER_INDEX ? new(exchange.Target, exchange.Dragged) : exchange;
        Leaving.Show(leaves, screen.Kits);
        exchange.Try(() => screen.Recount(screen.playerTeam), () => Coming.Show(comes, screen.Kits));
        Coming.CompareWith(Leaving);
        PlayerDragAndDrop.windowOn = true;
        OpendWindow(result =>
        {
            PlayerDragAndDrop.windowOn = false;
            closed(result == Confirmed);
        });
    }

    public void OnClickOKButton() => Push(() =>
    {
        if (TutorialManager.IsTutorialStateEasy(TutorialState.TRAINING_STARTING_MEMBER_CHANGE))
            FlurryEvent.Log(FirstLoginEvent.EVENT_NAME, FirstLoginEvent.TRAINING_EXCHANGE_FOOTBALLER_1);
        CloseWindow(Confirmed);
    });
}
