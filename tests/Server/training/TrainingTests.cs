/*
 * Checks team trainings, the matches that complete them and the bonus points footballers earn, all
 * through requests to a running server. Trainings are sent in batches: Prepare fetches a
 * transaction id and builds totals and step lists that agree, a test may then alter the batch, and
 * Save sends it. Matches take three requests, to begin, start and save. Tests share the server
 * stage and its clock, so a test that moves the clock relies on Dispose to set it back.
 */
using Zel.Network;

namespace Zel.Tests;

[Collection(ServerCollection.Name)]
public sealed class TrainingTests(ServerStage stage) : IDisposable
{
    /// <summary>
    /// The test framework makes a new instance for each test and disposes of it even after a
    /// failure, so a clock moved ahead does not reach the next test.
    /// </summary>
    public void Dispose() => stage.Clock.Ahead = TimeSpan.Zero;

    [Fact]
    public async Task Trainings_are_booked_once_with_their_stamina()
    {
        using var player = await stage.NewClub();
        // Club and squad are read before the batch is saved, as the expected values are built on
        // them.
        var (training, before, squad) = (TacticalTrainingDataManager.Get(1), await player.GetClub(), await player.GetFootballers());
        // Three trainings with 8, 9 and 12 supporters, hence the 29 expected below and three times
        // the stamina.
        var batch = await Prepare(player, training, 8, 9, 12);
        // The same batch with the same transaction id goes out twice. The second must not be
        // booked, yet its reply must carry the same state as the first.
        var (first, again) = (await Save(player, batch), await Save(player, batch));
        Assert.Equal((StatusCode.Success, StatusCode.TRANSACTION_ALREADY_COMMITTED), (first.Code, again.Code));
        foreach (var reply in (Payload[])[first.Data, again.Data])
        {
            var club = reply.Record<UserData>(Key.user);
            Assert.Equal(29, reply.Record<TrainingTeamState>(Key.user_tactical_training_state).supporter_cnt);
            Assert.Equal(before.training_point - (3 * training.training_point), club.training_point);
            Assert.Equal((before.supporter_cnt + 29, before.game_point + batch.game_point), (club.supporter_cnt, club.game_point));
            // Every footballer gets the batch's full experience; it is not divided among them. Zip
            // pairs by position, so both lists must come in the same order.
            Assert.All(
                reply.Records<OwnedFootballerData>(Key.user_footballers).Zip(squad),
                pair => Assert.Equal(pair.Second.experience + batch.experience, pair.First.experience));
        }
    }

    /// <summary>
    /// Each row alters a valid batch of two trainings with 8 supporters each. Sums are kept right
    /// where the fault lies elsewhere: steps of 10 and 99 come with a total of 109, so only the
    /// size of a step can give them away. "A training left out" shortens one list to a single step
    /// while the others keep two.
    /// </summary>
    public static TheoryData<string, StatusCode, Action<SaveTacticalTrainingParameter>> Forged => new()
    {
        { "more than a training brings", StatusCode.INCONSISTENT, batch => (batch.exp_steps, batch.experience) = ("10;99;", 109) },
        { "a wrong sum", StatusCode.INCONSISTENT, batch => batch.game_point += 1 },
        { "two lessons at once", StatusCode.INCONSISTENT, batch => (batch.sup_steps, batch.supporter_cnt) = ("30;30;", 60) },
        { "a training left out", StatusCode.INCONSISTENT, batch => (batch.sup_steps, batch.supporter_cnt) = ("8;", 8) },
        { "a training not yet open", StatusCode.TACTICAL_TRAINING_NOT_AVAILABLE, batch => batch.tactical_training_id = 24 },
        { "no number", StatusCode.INVALID_REQUEST_PARAMETER, batch => batch.exp_steps = "ten;ten;" },
    };

    [Theory]
    [MemberData(nameof(Forged))]
    public async Task Forged_trainings_change_nothing(string what, StatusCode code, Action<SaveTacticalTrainingParameter> forge)
    {
        using var player = await stage.NewClub();
        var batch = await Prepare(player, TacticalTrainingDataManager.Get(1), 8, 8);
        forge(batch);
        Assert.True(code == (await Save(player, batch)).Code, what);
        var club = await player.GetClub();
        // A new club has no supporters, no game points and full stamina, so these values show that
        // nothing was booked or spent.
        Assert.Equal((0L, 0L, club.max_training_point), (club.supporter_cnt, club.game_point, club.training_point));
    }

    /// <summary>Whoever trains for an hour has what came back in that hour as well. After a week it is not much more.</summary>
    [Fact]
    public async Task Only_stamina_that_there_was_can_be_spent()
    {
        using var player = await stage.NewClub();
        var (training, club) = (TacticalTrainingDataManager.Get(1), await player.GetClub());
        // The pause is the number of seconds in which one point of stamina comes back.
        var (pause, full) = (GameConstantDataManager.Get("RECOVERY_TIME_TRAINING_POINT").intValue, club.max_training_point);
        stage.Clock.Ahead = TimeSpan.FromHours(1);
        // A full store plus an hour's recovery, in whole trainings. With a store of 100, a pause
        // of 360 seconds and a cost of 4, that would be (100 + 10) / 4 = 27.
        var most = (full + (3600 / pause)) / training.training_point;
        // The batch that is one too large goes first: being refused, it costs nothing, and the
        // largest possible one can follow.
        Assert.Equal(StatusCode.NOT_ENOUGH_TRAINING_POINT, await Train(most + 1));
        Assert.Equal(StatusCode.Success, await Train(most));
        // Only the remainder of the division may be left over.
        Assert.InRange((await player.GetClub()).training_point, 0, 3);

        // A week would bring back far more than the store holds, so this shows that recovery is
        // capped.
        stage.Clock.Ahead = TimeSpan.FromDays(7);
        full = (await player.GetClub()).max_training_point;
        // The limit is bracketed, not met exactly: more than three full stores are refused, two
        // are accepted.
        Assert.Equal(StatusCode.NOT_ENOUGH_TRAINING_POINT, await Train((3 * full / training.training_point) + 1));
        Assert.Equal(StatusCode.Success, await Train(2 * full / training.training_point));

        // Each call is a batch of its own with a new transaction. It reads the variable full at
        // the time of the call, so the second pair of calls uses the value read after the week.
        async Task<StatusCode> Train(int times)
        {
            var batch = await Prepare(player, training, [.. Enumerable.Repeat(8, times)]);
            // The time an empty store takes to fill up: points times seconds per point.
            batch.seconds_to_recover_training_point = full * pause;
            return (await Save(player, batch)).Code;
        }
    }

    [Fact]
    public async Task Whoever_wins_the_matches_of_a_rank_learns_its_formations_and_opens_the_next()
    {
        using var player = await stage.NewClub();
        // The order of this list counts, as the first and the last training are treated
        // differently below.
        var required = TacticalTrainingDataManager.MakeList(1).Where(training => training.is_required != 0).ToArray();
        foreach (var training in required)
        {
            // Without enough supporters the match cannot even be started; Play then returns the
            // refusal of the start.
            Assert.Equal(StatusCode.TACTICAL_TRAINING_NOT_READY_FOR_COMPLETE, (await Play(training, default)).Code);
            // Only the lesson's training brings all its supporters at once.
            var atOnce = await Save(player, await Prepare(player, training, training.target_point));
            // A single step worth the whole target is accepted for the first required training and
            // refused for the others.
            Assert.Equal(training == required[0], atOnce.Code == StatusCode.Success);
            // Gives the supporters on the server itself, past the limits on a sent batch, so that
            // the match can be played.
            await stage.Change(work => Server.Trainings.Hold(
                work, Server.Clubs.Get(work, player.UserId), training, new TrainingStep { Supporters = training.target_point }));
            // A lost match leaves the training unlocked, so it can be played again and won.
            Assert.Equal(TrainingTeamState.Status.Unlock, State(await Play(training, SaveTrainingMatchParameter.Result.Lose)).status);
            var won = await Play(training, SaveTrainingMatchParameter.Result.Win);
            Assert.Equal(TrainingTeamState.Status.Master, State(won).status);
            // Only winning the last required training opens the next rank, and then all of its
            // trainings; before that, the list must be empty.
            var opened = training == required[^1] ? TacticalTrainingDataManager.MakeList(2).Select(next => next.id) : [];
            Assert.Equal(opened.Order(), won.Data.Ints(Key.next_tactical_training_ids).Order());
            Assert.Contains(training.formation_id, (await player.Ask(Command.GetUserTeam)).Data.Ints(Key.formation_ids));
            // A mastered training refuses another match.
            Assert.Equal(StatusCode.TACTICAL_TRAINING_ALREADY_COMPLETED, (await Play(training, default)).Code);
        }
        var board = (await player.GetClub()).tutorial2;
        Assert.True(board.GetState((int)Tutorial2State.MISSION.M2_GET_FORMATION_442D));
        Assert.True(board.GetState((int)Tutorial2State.MISSION.M6_GET_FORMATION_3412));

        static TrainingTeamState State(Reply reply) => reply.Data.Record<TrainingTeamState>(Key.user_tactical_training_state);

        async Task<Reply> Play(TacticalTrainingData training, SaveTrainingMatchParameter.Result result)
        {
            var id = (await player.Ask(Command.BeginTrainingMatchTransaction)).Data.Get<string>(Key.transaction_id);
            var start = await player.Ask(Command.StartTrainingMatch, JsonHelper.ToJson(
                new StartTrainingMatchParameter { transaction_id = id, tactical_training_id = training.id }));
            // A refused start is returned as the result and nothing is saved, so callers see one
            // reply whichever step decided.
            return start.Code != StatusCode.Success ? start : await player.Ask(Command.SaveTrainingMatch, JsonHelper.ToJson(
                new SaveTrainingMatchParameter { transaction_id = id, tactical_training_id = training.id, result = result }));
        }
    }

    [Fact]
    public async Task Points_go_where_the_player_wants_them_as_far_as_there_are_any()
    {
        using var player = await stage.NewClub();
        // Two batches of four trainings give the squad the experience from which bonus points
        // come.
        for (var round = 0; round < 2; round++)
            await Save(player, await Prepare(player, TacticalTrainingDataManager.Get(1), 8, 8, 8, 8));
        // Needs a forward with at least two points, since two are spent below; First throws if
        // there is none.
        var footballer = (await player.GetFootballers()).First(one => one.bonus_point > 1 && one.IsFw());
        // One point more than he has.
        Assert.Equal(StatusCode.NOT_ENOUGH_BONUS_POINT, (await Assign(new() { kick = footballer.bonus_point, speed = 1 })).Code);
        // The sum is 1 and could be paid, but a negative share must not finance another skill.
        Assert.Equal(StatusCode.NOT_ENOUGH_BONUS_POINT, (await Assign(new() { kick = 2, speed = -1 })).Code);
        // He has the points, but a forward cannot put them into saving.
        Assert.Equal(StatusCode.NOT_ENOUGH_BONUS_POINT, (await Assign(new() { saving = 1 })).Code);

        // An empty assignment is answered with the club's record but does not fulfil the mission
        // of using a point.
        var club = (await Assign(new())).Data.Record<UserData>(Key.user);
        Assert.False(club.tutorial2.GetState((int)Tutorial2State.MISSION.M5_USE_POINT));

        var reply = (await Assign(new() { kick = 1, strategy = 1 })).Data;
        var taught = reply.Record<OwnedFootballerData>(Key.user_footballer);
        // Two points spent lower the balance by two, and both skills rise from 0 to 1.
        Assert.Equal((1, 1, footballer.bonus_point - 2), (taught.kick, taught.strategy, taught.bonus_point));
        Assert.True(reply.Record<UserData>(Key.user).tutorial2.GetState((int)Tutorial2State.MISSION.M5_USE_POINT));

        Task<Reply> Assign(AssignBonusPointsParameter wish)
        {
            wish.user_footballer_id = (int)footballer.id;
            return player.Ask(Command.AssignBonusPoints, JsonHelper.ToJson(wish));
        }
    }

    /// <summary>Trainings as the game tells of them, each with so many supporters.</summary>
    internal static async Task<SaveTacticalTrainingParameter> Prepare(Player player, TacticalTrainingData training, params int[] supporters)
    {
        // Each number stands for one training. For 8, 9 and 12 the supporter steps become
        // "8;9;12;" with a total of 29, and the other lists repeat the training's own values three
        // times. Totals and steps must agree, or the server refuses the batch.
        return new()
        {
            transaction_id = (await player.Ask(Command.BeginTacticalTrainingTransaction)).Data.Get<string>(Key.transaction_id),
            tactical_training_id = training.id,
            experience = supporters.Length * training.experience,
            game_point = supporters.Length * training.game_point,
            supporter_cnt = supporters.Sum(),
            exp_steps = List(supporters.Select(_ => training.experience)),
            gp_steps = List(supporters.Select(_ => training.game_point)),
            sup_steps = List(supporters),
        };

        static string List(IEnumerable<int> steps) => string.Concat(steps.Select(step => $"{step};"));
    }

    private static Task<Reply> Save(Player player, SaveTacticalTrainingParameter batch) =>
        player.Ask(Command.SaveTacticalTrainingState, JsonHelper.ToJson(batch));
}
