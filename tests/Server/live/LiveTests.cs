using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>What the tests of rooms and of tournaments share.</summary>
public abstract class LiveTests(ServerStage stage)
{
    protected const int Purse = 50;

    protected ServerStage Stage => stage;

    protected void Pass(double seconds) => stage.Clock.Ahead += TimeSpan.FromSeconds(seconds);

    /// <summary>A club with coins and, unless it is wanted without, a live deck.</summary>
    protected async Task<LiveClub> NewClub(bool hasDeck = true)
    {
        var club = new LiveClub(await stage.NewClub());
        await stage.Change(work => Items.Give(work, Clubs.Get(work, club.Id), LiveRules.Coin, Purse));
        if (hasDeck) Assert.Equal(StatusCode.Success, await club.SignUp());
        return club;
    }

    /// <summary>Gives a club an eleven that only the highest leagues can match.</summary>
    protected async Task Strengthen(LiveClub club)
    {
        var stars = PcFootballerDataManager.AllData.Where(row => row.rarity_id == 6).GroupBy(row => row.position_id)
            .SelectMany(line => line.Take(10)).Select(row => Footballers.Make(row, club.Id)).ToList();
        await stage.Change(work => stars.ForEach(star => Footballers.Add(work, star)));
    }

    /// <summary>A private room with its host and his guests.</summary>
    protected async Task<LiveClub[]> Gather(int players, int seats, int stake = 0)
    {
        var clubs = await Task.WhenAll(Enumerable.Range(0, players).Select(_ => NewClub()));
        var key = KeyOf(await clubs[0].Create(seats, stake));
        foreach (var guest in clubs[1..]) await guest.Enter(key);
        return clubs;
    }

    protected async Task<LiveClub[]> Begin(int players, int seats, int stake = 0)
    {
        var clubs = await Gather(players, seats, stake);
        Assert.Equal(StatusCode.Success, await clubs[0].StartTournament());
        return clubs;
    }

    /// <summary>Looks behind the club's back: its own request would break a match off.</summary>
    protected async Task<int> Count(LiveClub club, int? item = null)
    {
        var count = 0L;
        await stage.Change(work => count = Items.Count(work, Clubs.Get(work, club.Id), item ?? LiveRules.Coin));
        return (int)count;
    }

    protected Task WaitForClubs() => stage.WaitForClubs();

    protected static int KeyOf(Reply reply) => reply.Data.Int(Key.room_key);

    protected static RealtimeMatchBetItemsData Terms(int stake) => RealtimeMatchBetItemsDataManager.GetBetItemDataFromBetItemCnt(1, stake)!;
}
