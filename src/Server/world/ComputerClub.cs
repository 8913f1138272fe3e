namespace Zel.Server;

/// <summary>Founds one computer-run club, as strong and as well known as its league asks for.</summary>
internal sealed class ComputerClub(Work work, Random dice, LeagueData league)
{
    /// <summary>What a footballer of the lowest league is worth, and what each league above it asks more.</summary>
    private const int LowestPower = 345, PowerPerLeague = 20;

    /// <summary>How far the clubs of a league are from its middle: so there is a match for every player in it.</summary>
    private const int Range = 40;

    /// <summary>How much the footballers of a club differ, before and after their training.</summary>
    private const int Spread = 40;

    /// <summary>Keepers use fewer abilities.</summary>
    private const double KeeperShare = .6;

    /// <summary>The first formations suit any squad.</summary>
    private const int Formations = 9;

    /// <summary>The dearest emblem that a club of the lowest league buys; each league above it can pay as much more.</summary>
    private const int EmblemMoney = 3000;

    /// <summary>What its footballers are to be worth. None is weaker than the usual one of the lowest league.</summary>
    private readonly int power = Math.Max(LowestPower, UsualPower(league) + dice.Next(-Range, Range + 1));

    public void Found(string name, HometownData town)
    {
        var club = Founding.Begin(work);
        Founding.Settle(club, town.id);
        (club.is_computer, club.club_name, club.league_id) = (1, name, league.id);
        var season = PlayHalfASeason();
        (club.league_point, club.power) = (season.league_point, power);
        club.level = Math.Clamp((league.id * league.id / 4) + dice.Next(1, 4), 1, ClubLevelDataManager.LevelMax);
        club.supporter_cnt = ClubLevelDataManager.AllData.Where(row => row.level < club.level).Sum(row => (long)row.supporter_cnt);
        club.emblem_id = PickEmblem();
        var kits = Pick(UniformSetDataManager.AllData);
        (club.field_uniform_items, club.keeper_uniform_items) = (kits.field_uniform_items, kits.keeper_uniform_items);
        club.num_color = kits.num_color;
        (club.club_phrases_id1, club.club_phrases_id2, club.club_phrases_id3) = (PickPhrase(1), PickPhrase(2), PickPhrase(3));
        (club.tutorial, club.use_agreement) = (TutorialState.COMPLETION, 1);
        club.played_at = work.ToText(work.Time - dice.Next(3 * 24 * 3600));
        Founding.Keep(work, club);
        Recruit(club.id);
        WriteRecords(club.id, season);
    }

    private void Recruit(int userId)
    {
        var formation = FormationDataManager.Get(dice.Next(1, Formations + 1));
        var squad = new Squad(userId);
        foreach (var (position, count) in Squad.Needs(formation))
        {
            var worth = power * (position == FootballerPositionType.GK ? KeeperShare : 1);
            var suited = PcFootballerDataManager.AllData
                .Where(person => person.category_id <= PcFootballerData.FOOTBALLER_CATEGORY.GACHA && person.position_id == position)
                .OrderBy(person => Math.Abs(worth - Spread - Abilities.PowerOf(person)) + dice.Next(Spread));
            foreach (var person in suited.Take(count)) squad.Add(Train(person, userId, (int)worth + dice.Next(-Spread / 2, Spread / 2)));
        }
        squad.Join(work, formation);
    }

    /// <summary>A footballer who has learned until he is worth what the league asks for, or as much as he can.</summary>
    private OwnedFootballerData Train(PcFootballerData person, int userId, int worth)
    {
        var footballer = Footballers.Make(person, userId);
        var (missing, top) = (worth - Abilities.PowerOf(person), FootballerLevelDataManager.LevelMax[person.rarity_id]);
        while (footballer.level < top && footballer.GetTotalBonus() < missing) footballer.level++;
        Abilities.Learn(footballer, person, Math.Min(missing, footballer.GetTotalBonus()), dice);
        return footballer;
    }

    private static int UsualPower(LeagueData league) => LowestPower + (PowerPerLeague * (league.id - 1));

    private Standing PlayHalfASeason()
    {
        var season = new Standing();
        for (var match = LeagueTable.CountMatches(league) / 2; match > 0; match--)
            season.Note(LeagueTable.Play(power, UsualPower(league), dice));
        return season;
    }

    /// <summary>Enough wins for every league that the club has left behind.</summary>
    private void WriteRecords(int userId, Standing season)
    {
        foreach (var passed in LeagueDataManager.AllData.Where(row => row.id < league.id))
        {
            var wins = passed.promotion_score / League.PointsPerWin;
            Write(new(passed.id) { win_cnt = wins, draw_cnt = dice.Next((wins / 2) + 2), lose_cnt = dice.Next(wins + 2) });
        }
        Write(new(league.id) { win_cnt = season.win_cnt, draw_cnt = season.draw_cnt, lose_cnt = season.lose_cnt });

        void Write(LeagueMatchState record) => work.Sql.Save("league_records", record, ("user_id", userId));
    }

    /// <summary>One of those that fewest others of the league wear, as lists show its clubs side by side.</summary>
    private int PickEmblem()
    {
        var worn = work.Sql.All<int>($"select emblem_id from clubs where league_id = {league.id}");
        return Pick(EmblemDataManager.AllData.Where(IsWithinReach)
            .GroupBy(emblem => worn.Count(id => id == emblem.id))
            .OrderBy(group => group.Key).First()).id;
    }

    private bool IsWithinReach(EmblemData emblem) => emblem.condition_id switch
    {
        EmblemConditionId.Initial => true,
        EmblemConditionId.ShopBuy => emblem.condition_value <= league.id * EmblemMoney,
        EmblemConditionId.LeagueClear => emblem.condition_value < league.id,
        _ => false,
    };

    private int PickPhrase(int category) => Pick(ClubPhraseDataManager.MakeList(category)).id;

    private T Pick<T>(IEnumerable<T> choices) => dice.GetItems(choices.ToArray(), 1)[0];
}
