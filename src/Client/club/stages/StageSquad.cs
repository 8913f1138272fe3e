/*
 * Fills the game's static records with made-up data, so that club screens can be tried with no
 * server. SignIn comes first: it loads the tables, then writes user, footballers, formations,
 * line-up and cup into GameStateManager. Behind signs in by itself and wraps a single window,
 * while PrepareMatch expects an earlier SignIn, because it reads the league and the cup from those
 * records. Both sides of the work draw their footballers from Recruit, whose fixed seed gives the
 * same people on each run.
 */
using Zel.Engine;
using Zel.Match;
using static Zel.FootballerPositionType;

namespace Zel.Club;

/// <summary>An invented club with a squad, all formations and something to play for.</summary>
public static class StageSquad
{
    /// <summary>
    /// Club and Friend serve as user ids and also shift the seed, so the two draw different people:
    /// 7 + 1 = 8 and 7 + 2 = 9.
    /// </summary>
    private const int Club = 1, Friend = 2, Formation = 2, Seed = 7, FirstBorrowed = 9000;

    /// <summary>
    /// Position by place in the line-up: eleven starters, then five for the bench. Index 0 becomes
    /// footballer 1, so this order must agree with the ids in SignIn's line-up.
    /// </summary>
    private static readonly FootballerPositionType[] places = [GK, DF, DF, DF, DF, MF, MF, MF, FW, FW, FW, GK, DF, MF, MF, FW];

    /// <summary>Fills the game's records as a sign-in would.</summary>
    public static void SignIn(int footballers = 43)
    {
        // The lines below read kits, formations and cups from these tables, so they have to be
        // loaded by now.
        ShippedTables.Load();
        _ = GameStateManager.Instance;
        var kits = UniformSetDataManager.Get(6);
        var club = new UserData
        {
            id = Club, club_name = "Merrow Bay", tutorial = TutorialState.COMPLETION, help = -1, level = 24, league_id = 8, emblem_id = 4,
            hometown_id = 38, max_footballer_cnt = Math.Max(footballers, 60), field_uniform_items = kits.field_uniform_items,
            keeper_uniform_items = kits.keeper_uniform_items,
        };
        club.AfterSetup();
        GameStateManager.UserId = Club;
        GameStateManager.UserData.UpdateData(club);
        // Ids run from 1 to the given number. The line-up below names ids up to 16, so a smaller
        // squad would leave it pointing at nobody.
        GameStateManager.OwnedFootballerData.UpdateData(Recruit(Club, 1, footballers).ToDictionary(footballer => footballer.id));
        GameStateManager.FomationData.UpdateData([.. FormationDataManager.AllData.Select(formation => formation.id)]);
        // The ids follow places: 1 keeps goal, 2 to 5 defend, 6 to 8 are midfielders, 9 to 11
        // forwards, 12 is the keeper on the bench.
        var lineUp = new TeamData
        {
            user_id = Club, formation_id = Formation, goalKeeper = 1, fieldPlayers = [2, 3, 4, 5, 6, 7, 8, 9, 10, 11],
            subPlayers = [12, 13, 14, 15, 16], captain_user_footballer_id = 3, star_player_user_footballer_id = 11,
        };
        lineUp.WorkToParam();
        GameStateManager.TeamData.UpdateData(lineUp);
        // These records are static and would otherwise carry over from a stage opened before.
        GameStateManager._CupTeamData = GameStateManager._LegendTeamData = GameStateManager._RealtimeMatchTeamData = null;
        var cups = CupScheduleDataManager.AllData.Where(cup => cup.registration == 1);
        // Takes the dearest deck among the cups with registration 1; the tables must hold at least
        // one such cup.
        GameStateManager.CupInfo.UpdateData(new() { next_cup_schedule_id = cups.MaxBy(cup => cup.deck_cost)!.id });
    }

    /// <summary>An empty page of this club, for a window that is tried alone.</summary>
    public static IEnumerable<SceneObject> Behind(Action openWindow)
    {
        SignIn();
        return [InterfaceCamera.Create(), new PageFrame { HasBars = false }.Create(new AtStart(openWindow))];
    }

    /// <summary>A match against a club of the league, ready for the team screen.</summary>
    public static TheGame PrepareMatch(TheGame.MatchType kind, int helpers = 0)
    {
        var league = GameStateManager.UserData.Value!.league_id;
        var opponent = LeagueNpcMatchDataManager.MakeList(league)[0];
        OpposingTeamManager.InstantiateNPCTeam(NpcClubDataManager.Get(opponent.npc_club_id), opponent.formation_id);
        var game = new TheGame
        {
            matchType = kind,
            league_id = league,
            cup_schedule_id = GameStateManager.CupInfo.Value!.next_cup_schedule_id,
            trainingMatch_id = TacticalTrainingDataManager.AllData.Last().id,
        };
        // The first sixteen are bound to positions and get skipped, so helpers may play anywhere.
        // Two helpers get the ids 9016 and 9017, well clear of the club's own; with none the loop
        // does nothing.
        foreach (var footballer in Recruit(Friend, FirstBorrowed, places.Length + helpers).Skip(places.Length))
        {
            var lender = new UserData { id = Friend, club_name = "Heron Park" };
            if (kind == TheGame.MatchType.LegendMission) game.legend_helpers.Add(new() { user = lender, user_footballer = footballer });
            else game.cup_helpers.Add(new() { user = lender, user_footballer = footballer });
        }
        TheGame.Instantiate(game);
        return game;
    }

    /// <summary>The first sixteen fill a line-up and its bench.</summary>
    private static IEnumerable<OwnedFootballerData> Recruit(int club, long firstId, int count)
    {
        var random = new Random(Seed + club);
        var people = PcFootballerDataManager.AllData.Where(person => person is { legend: 0, is_limit_broken: 0 }).ToArray();
        random.Shuffle(people);
        var free = people.ToList();
        for (var number = 0; number < count; number++)
        {
            // Up to the sixteenth the position must fit; after that the first one left will do,
            // which is random enough since the list is shuffled. The table must not run out of
            // people.
            var person = free.Find(person => number >= places.Length || person.position_id == places[number])!;
            // Keeps one person from being recruited twice in the same call.
            free.Remove(person);
            // Levels run from 1 to 19, as the upper bound is left out. Every sixth footballer, at
            // numbers 5, 11, 17 and so on, gets 3 bonus points.
            var footballer = new OwnedFootballerData(firstId + number, club, OwnedFootballerType.Pc, person.id)
            {
                level = random.Next(1, 20), bonus_point = number % 6 == 5 ? 3 : 0,
            };
            footballer.AfterSetup();
            yield return footballer;
        }
    }
}
