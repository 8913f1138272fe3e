using Zel.Network;
using Zel.Social;

namespace Zel.Footballers;

/// <summary>What the list knows beyond the club's records: what ties each man, and who is in the centre.</summary>
/// <param name="changed">Hears that there is something else to show.</param>
internal sealed class SquadRoll(RequestGuard guard, Action changed)
{
    private const int mPresentCountPerRequest = 100;

    private readonly PresentMessenger mPresentMessenger = new(guard);
    private IEnumerable<ItemGift> mItemGift = [];

    public IReadOnlyCollection<OwnedFootballerData> footBallerListInCenter { get; set; } = [];

    /// <summary>Ties and centre have come at least once.</summary>
    public bool IsKnown { get; private set; }

    /// <summary>The server may have done something that was never booked here.</summary>
    public bool IsInDoubt
    {
        get => field || GameStateManager.IsClubInDoubt;
        private set;
    }

    public void Changed() => changed();

    /// <summary>The men of the squad, each with his ties.</summary>
    public IEnumerable<OwnedFootballerData> collectItems(bool ignorePitchwright) => mItemGift
        .Select(PresentMessenger.FindFootballer).OfType<OwnedFootballerData>()
        .Where(footballer => !ignorePitchwright || footballer.footballer_type == OwnedFootballerType.Pc);

    /// <summary>Fetches ties and centre, and when in doubt the club's records before them.</summary>
    public void Fetch(Action? done = null)
    {
        if (!IsInDoubt) FetchLists();
        else
        {
            // It lasts until the last of the answers has come.
            IsInDoubt = true;
            GameStateManager.RefreshClub(isFresh =>
            {
                if (isFresh) FetchTeam(FetchLists, Fail);
                else changed();
            });
        }

        void FetchLists() =>
            FetchGifts(() => guard.Fetch(reply => new MessageGetFootballerCenter(reply, null), TakeCenter, failed: Fail), Fail);

        void TakeCenter(MessageGetFootballerCenter reply)
        {
            (footBallerListInCenter, IsKnown, IsInDoubt) = (reply.FootballerInCenter!.Values, true, false);
            changed();
            done?.Invoke();
        }

        void Fail(Message _) => changed();
    }

    /// <summary>After a lost line nothing that is known here can be trusted.</summary>
    public void Recover(Message failure)
    {
        if (failure.ErrorType != ErrorType.Connect) return;
        IsInDoubt = true;
        Fetch();
    }

    public void FetchGifts(Action done, Action<Message> failed) => mPresentMessenger.sendGetGifts(mPresentCountPerRequest, gifts =>
    {
        mItemGift = gifts.Values;
        done();
    }, failed.Invoke);

    public void FetchTeam(Action done, Action<Message> failed) => ClubBooks.FetchTeam(guard, () =>
    {
        if (!IsInDoubt) changed();
        done();
    }, failed);
}
