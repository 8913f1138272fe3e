using Zel.Match;
using Zel.Network;
using Zel.Server;

namespace Zel.Balance;

/// <summary>
/// The player's club as it stood in the evening of a season, in a copy of that world. It meets whoever it would meet there, by the server's
/// own groups and rooms, and no match leaves a trace.
/// </summary>
internal sealed class PlayedClub : IDisposable
{
    /// <summary>What it takes to make up for a man out of his place.</summary>
    private const int WorthOfPlace = 90;

    /// <summary>So many clubs of its league it meets in turn.</summary>
    private const int Rivals = 20;

    private readonly string folder = Directory.CreateTempSubdirectory("zel").FullName;
    private readonly Random dice = new(1);
    private readonly Dictionary<int, OpponentData> others = [];
    private readonly Dictionary<long, OwnedFootballerData> men;
    private readonly TeamData usual;
    private readonly Sql sql;
    private readonly Work work;
    private readonly Server.Club club;

    /// <param name="world">the folder in which a season kept an evening</param>
    public PlayedClub(string world)
    {
        foreach (var part in Directory.GetFiles(world)) File.Copy(part, Path.Combine(folder, Path.GetFileName(part)));
        var file = Path.Combine(folder, "world.db");
        // It may come from an older server.
        new Database(file).Dispose();
        sql = new Sql(file, isReading: false) { Dice = dice };
        work = new Work(sql, new WorldClock(TimeProvider.System, TimeZoneInfo.Utc).Now);
        club = Clubs.Get(work, sql.Find<int>($"select max(id) from clubs where is_computer = 0"));
        usual = Teams.Find(work, club.id)!;
        men = Server.Footballers.Meet(work, club.id);
        foreach (var man in men.Values)
        {
            // Whoever is lined up gets to spend his points first.
            if (man.commonData is PcFootballerData person) Abilities.Learn(man, person, man.bonus_point, dice);
            man.bonus_point = 0;
            man.SetupOtherTeam(null);
        }
        // It plays the cups once more.
        foreach (var table in (string[])["matches", "seats", "groups", "prizes", "rounds"]) sql.RunScript($"delete from cup_{table}");
    }

    public int League => club.league_id;

    public int Power => LineUp(TheGame.MatchType.OfficialLeague, usual).total_Parameter;

    public IReadOnlyCollection<OwnedFootballerData> Men => men.Values;

    /// <summary>The week's cup, those of the weekends and the night cups.</summary>
    public IEnumerable<CupRound> Cups => CupKind.Day.Rounds.Concat(CupKind.Night.Rounds)
        .Where(round => round.Phase == 1 && round.Admits(club.level)).DistinctBy(round => round.Row.icon);

    public void Dispose()
    {
        sql.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    /// <summary>Plays league matches with the usual eleven, against the clubs of the tables as often as the league has it.</summary>
    /// <returns>by how many goals each was won</returns>
    public int[] PlayLeague(int matches)
    {
        const TheGame.MatchType League = TheGame.MatchType.OfficialLeague;
        var round = LeagueDataManager.Get(club.league_id).user_match_cnt + 1;
        var table = LeagueNpcMatchDataManager.MakeList(club.league_id);
        var rivals = Enumerable.Range(0, Rivals).Select(_ => Opponents.Draw(work, club, count: 1)[0]).ToArray();
        return [.. Enumerable.Range(0, matches).Select(match => Match.Play(
            LineUp(League, usual),
            match % round == 0 ? Squads.GetClub(table[match / round % table.Length]) : LineUpOther(League, rivals[match % Rivals]),
            dice).Difference)];
    }

    /// <summary>Whether it wins a cup with its usual eleven, or with its best one for a cup that doesn't admit that.</summary>
    public bool WinsCup(CupRound cup)
    {
        var isNight = cup.Kind == CupKind.Night;
        var kind = isNight ? TheGame.MatchType.NightRepresentationGame : TheGame.MatchType.RepresentationGame;
        var limit = isNight ? DeckLimit.OfNightCup((NightCupScheduleData)cup.Row) : DeckLimit.OfCup((CupScheduleData)cup.Row);
        var number = isNight ? 0 : cup.Cup;
        var chosen = IsAdmitted(usual, limit, number)
            ? usual
            : Choose(limit, number).MaxBy(eleven => LineUp(kind, eleven, number).total_Parameter);
        if (chosen == null) return false;
        return Pretend(() =>
        {
            if (cup.NeedsDeck) Teams.Save(work, chosen, TeamKind.Cup, cup.Cup);
            var rounds = cup.Kind.RoundsOf(cup.Cup);
            var passed = CupRun.Play(
                work, club, rounds, other => Match.Play(LineUp(kind, chosen, number), LineUpOther(kind, other), dice).Difference);
            return passed == rounds.Length && Seats.Find(work.At(work.ToTime(rounds[^1].End)), club.id, rounds[^1])!.ranking == 1;
        });
    }

    /// <summary>Whether its usual eleven becomes champion of an open room that computer-run clubs fill up.</summary>
    public bool WinsRoom(TournamentType size) => Pretend(() =>
    {
        const TheGame.MatchType Live = TheGame.MatchType.RealtimeMatch;
        Teams.Save(work, usual, TeamKind.Live);
        var room = new LiveRoom { size = size, regulation = RealtimeMatchRegulationDataManager.AllData[0].id, host_id = club.id };
        LiveRooms.Open(work, room);
        RoomMembers.Admit(work, room, club);
        while (RoomMembers.Seated(work, room).Count < room.Seats) new RoomGuests.Arrival(room.id).Do(work);
        Lobby.Start(work, room);
        while (LiveRooms.Get(work, room.id).IsRunning)
        {
            var bracket = new Bracket(work, room);
            if (bracket.SlotOf(club.id) is { IsDecided: false } slot && bracket.PartnerOf(slot) is { } other)
            {
                var score = Match.Play(LineUp(Live, usual), LineUpOther(Live, other.entrant_id), dice).Score;
                bracket.Report(slot, score.PlayerTeam.Goals.Count, score.OpposingTeam.Goals.Count);
            }
            else
            {
                var next = sql.Find<int>(
                    $"""
                    select number from live_slots
                    where room_id = {room.id} and state in ({MatchState.Playing}, {MatchState.PlayingInRematch}) limit 1
                    """);
                new Bracket.FinalWhistle(room.id, next).Do(work);
            }
        }
        return new Bracket(work, room)[BracketPlan.Champion(room.Seats)]?.Holds(club.id) == true;
    });

    /// <summary>The best eleven of each formation that it knows, or that a competition asks for.</summary>
    /// <param name="cup">the number of the cup that it is for, 0 for none</param>
    public IEnumerable<TeamData> Choose(DeckLimit limit, int cup = 0)
    {
        const int Steps = 300;
        var wanted = limit.cupCondition?.cupConditionInfo.Keys.ToArray() ?? [];
        var admitted = men.Values.Where(man => limit.max_rarities == 0 || man.GetRarity() <= limit.max_rarities).ToArray();
        // One that is asked for can be trained.
        var formations = limit.cup_formation_limit is [] ? Teams.Formations(work, club.id) : limit.cup_formation_limit.AsEnumerable();
        return formations.Select(ChooseFor).OfType<TeamData>();

        // Its best men first; then it gives way, point by point, until the rules are met.
        TeamData? ChooseFor(int formation) => Enumerable.Range(0, Steps)
            .Select(step => PickEleven(formation, admitted, man => man.GetTotal() - (step * Offend(man))))
            .FirstOrDefault(eleven => eleven != null && IsAdmitted(eleven, limit, cup));

        int Offend(OwnedFootballerData man) => (limit.deck_cost > 0 ? man.GetRarity() : 0) + (man.pcData?.legend == 1 ? 2 : 0)
            - (CupConditionDataManager.GetCupConditionID(man.footballer_type, man.footballer_id).Intersect(wanted).Any() ? 2 : 0);
    }

    public Team LineUp(TheGame.MatchType kind, TeamData eleven, int cup = 0)
    {
        var team = Zel.Match.LineUp.Load(new Team { CoachSystem = new(kind) }, club, eleven, men);
        if (cup > 0)
        {
            team.cupConditionBonus = [.. Deck.Of(eleven, men, cup).CupBonuses];
            team.UpdatePitchPlayers();
        }
        team.UpdateTheTotal();
        return team;
    }

    private bool IsAdmitted(TeamData eleven, DeckLimit limit, int cup) =>
        DeckRules.FindBroken(limit, Deck.Of(eleven, men, cup), match_mode: false) == null;

    private TeamData? PickEleven(int formation, OwnedFootballerData[] admitted, Func<OwnedFootballerData, int> judge)
    {
        if (admitted.Where(man => man.IsGk()).MaxBy(judge) is not { } keeper) return null;
        var free = admitted.Where(man => !man.IsGk()).ToList();
        var eleven = new TeamData { user_id = club.id, formation_id = formation, goalKeeper = keeper.id };
        for (var place = 0; place < eleven.fieldPlayers.Length; place++)
        {
            var position = Formation.GetPositionType(formation, place);
            if (free.MaxBy(man => judge(man) - (man.commonData!.position_id == position ? 0 : WorthOfPlace)) is not { } man) return null;
            eleven.fieldPlayers[place] = man.id;
            free.Remove(man);
        }
        eleven.WorkToParam();
        return eleven;
    }

    private Team LineUpOther(TheGame.MatchType kind, int id)
    {
        if (!others.TryGetValue(id, out var other))
            others[id] = other = new(Clubs.Get(work, id), Teams.Find(work, id)!, Server.Footballers.Meet(work, id), []);
        return Zel.Match.LineUp.LoadOpposingTeam(
            new Team
            {
                teamSource = other,
                userOrNPC = OpponentType.UserTeam,
                captainPlayerID = other.user_team!.captain_user_footballer_id,
                starPlayerID = other.user_team.star_player_user_footballer_id,
                CoachSystem = new(kind),
            },
            club.league_id);
    }

    private T Pretend<T>(Func<T> play)
    {
        sql.Run($"begin");
        try
        {
            return play();
        }
        finally
        {
            sql.Run($"rollback");
        }
    }
}
