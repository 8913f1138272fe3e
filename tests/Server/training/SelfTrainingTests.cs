/*
 * Plays the individual training games through the server, the way a player's client would, and
 * checks what they cost and what they bring. A game takes three requests under one transaction id:
 * Begin fetches the id, Start pays the price, and Save hands in score, log and experience. NewGame
 * sets up a club with known money and returns a Game record, which forms matching prices and
 * claims from its terms. The tests then bend single values and compare status codes and balances.
 * They share one server stage, so they make their own clubs.
 */
using Zel.Network;
using Zel.Server;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class SelfTrainingTests(ServerStage stage)
{
    /// <summary>
    /// Goes with a score of 6. Claimed with a score of 12, the same log is refused as INCONSISTENT.
    /// </summary>
    internal const string TwoShots = "ShootingStart,7.40:GD,12.05:EX,End";

    /// <summary>
    /// NewGame sets a new club's game points to this sum, so after one paid start the balance must
    /// be 1000 less the price.
    /// </summary>
    private const int Money = 1000;
    private const StatusCode Again = StatusCode.TRANSACTION_ALREADY_COMMITTED, Untrue = StatusCode.INCONSISTENT;

    [Theory]
    [InlineData(MINIGAME_TYPE.SHOOTING, 3, TwoShots, 6)]
    [InlineData(MINIGAME_TYPE.LIFTING, 1, "LiftingStart,5.27:SP,6.03:SP,6.43:SP,End", 3)]
    [InlineData(MINIGAME_TYPE.LIFTING, 1, "LiftingStart,End", 0)]
    public async Task A_game_costs_once_and_counts_once_however_often_it_is_sent(MINIGAME_TYPE kind, int stake, string log, int score)
    {
        // The balance is read before the start, because the stamina expected afterwards is
        // computed from it.
        using var game = await NewGame(kind, stake);
        var full = (await game.Player.GetClub()).training_point;
        // The awaits run one after the other with the same transaction id. The second start must
        // be answered with Again and still report balances from which the price was taken once.
        var (first, again) = (await game.Start(), await game.Start());
        Assert.Equal((StatusCode.Success, Again), (first.Code, again.Code));
        Assert.Equal(
            (Money - game.Terms.Money, full - game.Terms.Stamina), (again.Data.Int(Key.game_point), again.Data.Int(Key.training_point)));

        // Both saves are under way together, so either may win. Sorting the codes makes the
        // comparison independent of that, as Success sorts before Again.
        var claim = game.Claim(log, score);
        var saves = await Task.WhenAll(game.Save(claim), game.Save(claim));
        Assert.Equal([StatusCode.Success, Again], saves.Select(save => save.Code).Order());
        // The campaign's experience factor counts only for a club that has completed its tutorial;
        // for others the expected gain is the plain claim.
        var factor = (await game.Player.GetClub()).IsCompletedTutorial() ? await ExperienceFactor() : 1;
        foreach (var save in saves)
        {
            // Checked for the repeated save too: its reply must show the same footballer with the
            // gain added once, not twice.
            var trained = save.Data.Record<OwnedFootballerData>(Key.user_footballer);
            Assert.Equal(game.Man.experience + claim.experience * factor, trained.experience);
            Assert.NotEqual(0, save.Data.Record<UserData>(Key.user).tutorial2.status);
        }
    }

    /// <summary>
    /// Each row names the forgery, the expected code and a change to an otherwise valid claim for
    /// TwoShots. Where a row changes several fields, they are kept in step so that one
    /// contradiction remains: a score of 12 comes with doubled experience, and only the log speaks
    /// against it. In "two shots at once" the times 7.40 and 7.79 lie 0.39 apart.
    /// </summary>
    public static TheoryData<string, StatusCode, Action<SaveMiniGameParameter>> Forged => new()
    {
        { "a score beyond its log", Untrue, claim => (claim.score, claim.experience) = (12, 2 * claim.experience) },
        { "a stake not paid", Untrue, claim => (claim.training_point, claim.experience) = (5 * claim.training_point, 30) },
        { "more than the score brings", Untrue, claim => claim.experience++ },
        { "the other game", Untrue, claim => claim.training_type = 2 },
        { "the other game's log", Untrue, claim => claim.process_data = "LiftingStart,7.40:GD,12.05:EX,End" },
        { "a shot in the count-down", Untrue, claim => claim.process_data = "ShootingStart,3.90:GD,12.05:EX,End" },
        { "two shots at once", Untrue, claim => claim.process_data = "ShootingStart,7.40:GD,7.79:EX,End" },
        { "a shot after the whistle", Untrue, claim => claim.process_data = "ShootingStart,7.40:GD,70.00:EX,End" },
        {
            "more shots than there is time for", Untrue, claim =>
            {
                (claim.score, claim.experience) = (130, 130 * claim.experience / 6);
                // Makes 26 shots, one a second from 5.00 to 30.00. The score of 130 is five for
                // each, and the experience is scaled up from the six points of the true claim.
                claim.process_data = $"ShootingStart,{string.Concat(Enumerable.Range(5, 26).Select(second => $"{second}.00:EX,"))}End";
            }
        },
        { "a log without its end", Untrue, claim => claim.process_data = "ShootingStart,7.40:GD,12.05:EX," },
        { "an unknown game", StatusCode.TRANSACTION_NOT_FOUND, claim => claim.transaction_id = "guessed" },
    };

    [Theory]
    [MemberData(nameof(Forged))]
    public async Task Forged_saves_change_nothing(string what, StatusCode code, Action<SaveMiniGameParameter> forge)
    {
        using var game = await NewGame(MINIGAME_TYPE.SHOOTING);
        await game.Start();
        var claim = game.Claim(TwoShots, 6);
        forge(claim);
        // The row's name is the failure message, since the delegate in the row would not tell
        // which forgery failed.
        Assert.True(code == (await game.Save(claim)).Code, what);
        // A refused save must leave the footballer's experience as it was when the game was
        // prepared.
        Assert.Equal(game.Man.experience, (await game.Player.GetFootballers())[0].experience);
        // A refusal must not use up the transaction either: the true claim for the same id still
        // goes through.
        Assert.Equal(StatusCode.Success, (await game.Save(game.Claim(TwoShots, 6))).Code);
    }

    [Fact]
    public async Task Only_a_started_game_is_saved_for_an_own_man_with_no_more_kicks_than_pass_it()
    {
        using var game = await NewGame(MINIGAME_TYPE.LIFTING);
        using var stranger = await stage.NewClub();
        // This has to come before the start, as it shows that a transaction merely begun cannot be
        // saved.
        Assert.Equal(StatusCode.INVALID_TRANSACTION_STATE, (await game.Save(Kicks(1))).Code);
        await game.Start();
        var foreign = Kicks(1);
        // Everything else in the claim is valid; only the footballer belongs to another club.
        foreign.user_footballer_id = (int)(await stranger.GetFootballers())[0].id;
        Assert.Equal(StatusCode.USER_FOOTBALLER_NOT_FOUND, (await game.Save(foreign)).Code);
        // ClearPoint is an inclusive limit: one kick more is refused, exactly that many are
        // accepted. The refused one goes first, because a successful save would end the game.
        Assert.Equal(Untrue, (await game.Save(Kicks(MinigameTerms.ClearPoint + 1))).Code);
        Assert.Equal(StatusCode.Success, (await game.Save(Kicks(MinigameTerms.ClearPoint))).Code);

        // Writes one kick a second from second 5 on, with the count as score. Kicks(2) gives
        // "LiftingStart,5.00:SP,6.00:SP,End".
        SaveMiniGameParameter Kicks(int count) =>
            game.Claim($"LiftingStart,{string.Concat(Enumerable.Range(5, count).Select(second => $"{second}.00:SP,"))}End", count);
    }

    [Fact]
    public async Task Where_no_stake_costs_stamina_each_is_believed_and_no_other()
    {
        using var game = await NewGame(MINIGAME_TYPE.SHOOTING);
        (var usual, game.Terms.Row.training_point) = (game.Terms.Row.training_point, 0);
        // Made after the row's stamina cost was set to 0, so the claim carries no stamina from
        // which a stake could be told.
        var claim = game.Claim(TwoShots, 6);
        (int Stake, StatusCode Code)[] claims = [(4, Untrue), (5, StatusCode.Success), (1, Again)];
        await game.Start();
        foreach (var one in claims)
        {
            // The stake shows only in the experience, so the claim is refigured for each stake
            // with the same score of 6.
            claim.experience = (game.Terms with { Stake = one.Stake }).GetMiniGameExp(6);
            // Comparing whole tuples puts the stake into the failure message next to the code.
            Assert.Equal(one, one with { Code = (await game.Save(claim)).Code });
        }
        // Puts the stamina cost back, as the row comes from the data manager and not from this
        // test.
        game.Terms.Row.training_point = usual;
    }

    [Fact]
    public async Task A_start_needs_a_true_price_and_the_means_to_pay_it()
    {
        using var game = await NewGame(MINIGAME_TYPE.SHOOTING);
        Assert.Equal(Untrue, (await game.Start(price => price.game_point--)).Code);
        Assert.Equal(Untrue, (await game.Start(price => price.training_point *= 2)).Code);
        Assert.Equal(Untrue, (await game.Start(price => price.game_type = 2)).Code);
        // One point short of the price, which makes the otherwise true start fail for money alone.
        await Change(game.Player, (_, club) => club.game_point = game.Terms.Money - 1);
        Assert.Equal(StatusCode.NOT_ENOUGH_GAME_POINT, (await game.Start()).Code);
        // Adds the missing point and uses up the stamina, so that money no longer explains the
        // next refusal.
        await Change(game.Player, (work, club) =>
        {
            club.game_point++;
            club.SpendTraining(club.training_point, work.Time, work.Time);
        });
        Assert.Equal(StatusCode.NOT_ENOUGH_TRAINING_POINT, (await game.Start()).Code);
        // The balance is still exactly one price: none of the refused starts took anything.
        Assert.Equal(game.Terms.Money, (await game.Player.GetClub()).game_point);
    }

    [Fact]
    public async Task An_unfinished_game_is_credited_but_its_stake_does_not_count_for_the_next()
    {
        using var bold = await NewGame(MINIGAME_TYPE.SHOOTING, stake: 5);
        var paid = (await bold.Start()).Data;
        // A second game of the same club with a lower stake and its own id. The copy shares the
        // player with the first, so only the first is disposed of.
        var modest = bold with { Terms = bold.Terms with { Stake = 1 }, Id = await Begin(bold.Player) };
        var credited = (await modest.Start()).Data;
        // The second start leaves both balances as they were: the payment for the unfinished game
        // covers it, and the higher stake is not paid back in part.
        Assert.Equal(
            (paid.Int(Key.game_point), paid.Int(Key.training_point)), (credited.Int(Key.game_point), credited.Int(Key.training_point)));
        // A claim figured for stake 5 under the new id is refused, as the stake of the new game is
        // 1.
        Assert.Equal(Untrue, (await modest.Save((bold with { Id = modest.Id }).Claim(TwoShots, 6))).Code);
        Assert.Equal(StatusCode.Success, (await modest.Save(modest.Claim(TwoShots, 6))).Code);
        var next = modest with { Id = await Begin(bold.Player) };
        // The credit is spent once the game is saved. The club has then paid for the first game
        // and for this one, hence two prices.
        Assert.Equal(Money - 2 * next.Terms.Money, (await next.Start()).Data.Int(Key.game_point));
    }

    /// <summary>Begins a game for the club's first man.</summary>
    internal static async Task<Game> Prepare(Player player, MINIGAME_TYPE kind = MINIGAME_TYPE.SHOOTING, int stake = 1)
    {
        var man = (await player.GetFootballers())[0];
        // The footballer is a snapshot from before the game, and the terms follow his level. Tests
        // add the expected gain to this snapshot.
        return new(player, man, new(kind, IndividualTrainingDataManager.Get(man.level), stake), await Begin(player));
    }

    private static async Task<string> Begin(Player player) =>
        (await player.Ask(Command.BeginIndividualTraining, [])).Data.Get<string>(Key.transaction_id);

    private async Task<int> ExperienceFactor()
    {
        var factor = 0;
        // The factor can be read only with a Work, which the stage hands to the callback, so the
        // result leaves through a captured variable.
        await stage.Change(work => factor = Campaigns.Factor(work, "CAMPAIGN_TYPE_EXP_UP"));
        return factor;
    }

    /// <summary>
    /// Changes the club directly on the server, without a request. The club must be saved at the
    /// end of the callback for the change to be stored.
    /// </summary>
    private Task Change(Player player, Action<Work, Club> change) => stage.Change(work =>
    {
        var club = Clubs.Get(work, player.UserId);
        change(work, club);
        Clubs.Save(work, club);
    });

    private async Task<Game> NewGame(MINIGAME_TYPE kind, int stake = 1)
    {
        var player = await stage.NewClub();
        await Change(player, (_, club) => club.game_point = Money);
        return await Prepare(player, kind, stake);
    }

    internal sealed record Game(Player Player, OwnedFootballerData Man, MinigameTerms Terms, string Id) : IDisposable
    {
        public StartMiniGameParameter Price() =>
            new() { transaction_id = Id, game_point = Terms.Money, training_point = Terms.Stamina, game_type = (int)Terms.Game };

        public Task<Reply> Start(Action<StartMiniGameParameter>? forge = null)
        {
            // The price is built anew for each call, so a forgery does not carry over to a later
            // start.
            var price = Price();
            forge?.Invoke(price);
            return Player.Ask(Command.StartIndividualTraining, JsonHelper.ToJson(price));
        }

        /// <summary>
        /// Derives experience and stamina from the terms but takes log and score as given. The
        /// caller must pass a pair that fits together, or the server refuses it.
        /// </summary>
        public SaveMiniGameParameter Claim(string log, int score) => new()
        {
            transaction_id = Id,
            user_footballer_id = (int)Man.id,
            experience = Terms.GetMiniGameExp(score),
            training_type = Terms.TrainingType,
            training_point = Terms.Stamina,
            score = score,
            process_data = log,
        };

        public Task<Reply> Save(SaveMiniGameParameter claim) => Player.Ask(Command.SaveIndividualTraining, JsonHelper.ToJson(claim));

        public void Dispose() => Player.Dispose();
    }
}
