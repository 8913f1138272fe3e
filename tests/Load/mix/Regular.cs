using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

/// <summary>Somebody who has played for weeks, among others like him. What he does at one go is a <see cref="Habit"/>.</summary>
internal sealed class Regular(Player player, Random dice)
{
    /// <summary>The stars of those who have learned all that they can, and are ready for their next form.</summary>
    private const int Ripe = 3;

    /// <summary>Something was refused since he began what he is doing.</summary>
    private bool isRefused;

    /// <summary>Everybody, himself included.</summary>
    public required IReadOnlyList<Regular> Company { get; init; }

    public Player Player => player;

    public int Id => player.UserId;

    /// <summary>Founds another one like the workbench's, which there is but once.</summary>
    public static Club Found(Work work, string device)
    {
        work.Sql.Run($"update clubs set invitation_id = 'REGULAR' || id where invitation_id = {SeasonedClub.Code}");
        work.Sql.Run($"delete from invitations");
        var club = SeasonedClub.Found(work, device);
        foreach (var man in Footballers.Meet(work, club.id).Values.Where(man => man.GetRarity() == Ripe))
        {
            while (Growth.LevelUp(man)) { }
            Footballers.Save(work, man);
            InBox.Put(work, club.id, InBoxReason.REWARD, ItemType.PC_FOOTBALLER, man.footballer_id, 1);
        }
        return club;
    }

    /// <summary>Has all that he asks noted.</summary>
    public void Watch(Traffic traffic) => player.Heard = (target, time, code) =>
    {
        traffic.Note(target, time, code);
        isRefused |= Traffic.IsRefusal(code);
    };

    public async Task DoSomething(Traffic traffic)
    {
        isRefused = false;
        try
        {
            await Habit.Pick(this).Do(this);
        }
        catch (NothingToDoException)
        {
        }
        catch (Exception) when (isRefused)
        {
            // What he had in mind went no further.
        }
        catch (Exception error)
        {
            traffic.Note($"{error.Message}{error.StackTrace}");
        }
    }

    public int Roll(int sides) => dice.Next(sides);

    public T Pick<T>(IEnumerable<T> choice) => choice.ToArray() is { Length: > 0 } all
        ? all[dice.Next(all.Length)]
        : throw new NothingToDoException();

    public Regular PickOther() => Pick(Company.Where(other => other != this));

    public Task<Reply> Ask(Command command, object? body = null, string query = "") =>
        player.Ask(command, body as JsonObject ?? JsonHelper.ToJson(body), query);

    /// <summary>Somebody new, on a device of his own.</summary>
    public Player Bring() => new(player.Installation.Host, player.Installation) { Heard = player.Heard };

    /// <summary>One of the clubs that are friends of his.</summary>
    public async Task<int> PickFriend() => Pick(ReadIds((await player.GetClub()).friend_list));

    /// <summary>The clubs in a list of the club's record.</summary>
    public static IEnumerable<int> ReadIds(string? list) =>
        list!.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(id => int.Parse(id, null));

    /// <summary>His squad as the game knows it, each man with who he is.</summary>
    public async Task<List<OwnedFootballerData>> GetSquad()
    {
        var squad = await player.GetFootballers();
        squad.ForEach(man => man.SetupCommon(PcFootballerDataManager.Get(man.footballer_id)));
        return squad;
    }
}
