/*
 * Checks the rules of the lifting and shooting minigames without any screen. The rules know time
 * only through Step, which gets the seconds of the frame, a clock reading and an optional touch.
 * The tests advance both together through the helper Step, or apart where a stopped computer is
 * played. Drop and Shoot bring a game to the moment of a touch, and the tests then read score,
 * judgement, ball and log.
 */
using System.Numerics;
using Zel.Footballers;

namespace Zel.Tests;

public class MinigameRulesTests
{
    private const float Frame = 1f / 60, Beat = 1f / 30;

    /// <summary>
    /// The clock handed to the rules. It has to go on from Start through every step, so the helpers
    /// advance this one field.
    /// </summary>
    private double now = 1;

    public MinigameRulesTests() => GameContent.Load();

    private static IndividualTrainingData Row => IndividualTrainingDataManager.Get(1);

    [Theory]
    [InlineData("2,4", new[] { 2, 4 })]
    [InlineData("2, x,0,-1,1.5, 7", new[] { 2, 7 })]
    [InlineData("none", new[] { 1, 3, 5 })]
    public void Stakes_are_the_whole_numbers_of_their_constant(string text, int[] stakes)
    {
        var constant = GameConstantDataManager.Get("SHOOTING_TRAINING_POINT_SELECTION");
        (var shipped, constant.stringValue) = (constant.stringValue, text);
        var read = MinigameTerms.Stakes;
        // Put back before the assertion, because the table is shared and a failing case would
        // otherwise spoil later tests.
        constant.stringValue = shipped;
        Assert.Equal(stakes, read);
    }

    [Fact]
    public void The_stake_multiplies_shooting_and_the_constants_lifting()
    {
        var row = new IndividualTrainingData { training_point = 3, exp_per_save = 2.5f };
        var (shooting, lifting) = (new MinigameTerms(MINIGAME_TYPE.SHOOTING, row, 5), new MinigameTerms(MINIGAME_TYPE.LIFTING, row, 5));
        // Shooting takes 3 x 5 = 15 stamina and gives 3 x 2.5 x 5 = 37.5, cut to 37. Lifting
        // ignores the stake of 5: 6 is twice 3, and 60 is twice 12 x 2.5.
        Assert.Equal((15, 37, 6, 60), (shooting.Stamina, shooting.GetMiniGameExp(3), lifting.Stamina, lifting.GetMiniGameExp(12)));
    }

    [Theory]
    [InlineData(29.995, "2999")]
    [InlineData(.005, "0000")]
    [InlineData(120, "9999")]
    public void The_clock_has_four_digits(double seconds, string digits) => Assert.Equal(digits, ShootingMinigameMain.WriteTime(seconds));

    [Theory]
    [InlineData(-200, 139, 0, true)]
    [InlineData(-200, -141, 0, false)]
    [InlineData(-200, 0, 99, true)]
    [InlineData(-200, 0, 101, false)]
    [InlineData(-200, 0, -139, true)]
    [InlineData(-200, 0, -141, false)]
    [InlineData(0, 0, 0, false)]
    public void A_ball_is_kicked_when_it_is_low_and_the_touch_near(float height, float x, float y, bool isKicked)
    {
        var rules = Drop(height);
        // The offset is counted from where the ball is before this step.
        Step(rules, Beat, rules.Ball!.Place.AsVector2() + new Vector2(x, y));
        Assert.Equal(isKicked ? 1 : 0, rules.Score);
    }

    [Fact]
    public void Neither_a_rising_ball_nor_a_hammering_finger_gives_a_kick()
    {
        var rules = Drop(-300);
        // A touch far from the ball misses, but it still blocks the next one a beat later, though
        // that hits. The step without a touch afterwards frees the finger again.
        Step(rules, Beat, new(700, 0));
        Step(rules, Beat, rules.Ball!.Place.AsVector2());
        Assert.Equal(0, rules.Score);
        Step(rules, Beat);
        // Twelve touches within .4 seconds bring one kick: the first sends the ball up, and the
        // others come too soon or meet it rising.
        for (var beat = 0; beat < 12; beat++) Step(rules, Beat, rules.Ball.Place.AsVector2());
        Assert.Equal(1, rules.Score);
    }

    [Fact]
    public void A_kick_as_the_ball_leaves_is_an_ordinary_one_and_the_game_is_lost()
    {
        var rules = Drop(-200);
        // From here one step carries the ball out, so kick and loss fall together. The kick still
        // counts, but the game is not passed.
        rules.Ball!.Place = rules.Ball.Place with { Y = -790 };
        Step(rules, Beat, new(0, -790));
        Assert.Equal((1, true, false), (rules.Score, rules.IsOver, rules.IsPassed));
    }

    [Fact]
    public void Lifting_has_one_pace_at_any_frame_rate_and_keeps_a_click_between_its_beats()
    {
        var ends = ((int[])[30, 60, 120, 240]).Select(rate =>
        {
            var rules = new LiftingRules(Row, new(3));
            rules.Start(now);
            // Each run lasts two seconds and clicks at .8: frame 24 at a rate of 30, frame 192 at
            // 240. A frame at 240 is far shorter than a beat, so the click must be held until the
            // rules use it.
            for (var frame = 0; frame < 2 * rate; frame++) Step(rules, 1f / rate, frame == rate * 8 / 10 ? new(30, -250) : null);
            return (rules.Score, rules.Ball!.Place);
        });
        // Distinct compares score and place exactly, so even a tiny drift between the rates fails.
        // The score of 1 proves that the click was not lost.
        Assert.Equal(1, Assert.Single(ends.Distinct()).Score);
    }

    [Theory]
    [InlineData(0, 149, REQ_BALL_POINT.EX, "EX,")]
    [InlineData(0, 151, REQ_BALL_POINT.GOOD, "GD,")]
    [InlineData(610, 0, REQ_BALL_POINT.GOOD, "GD,")]
    [InlineData(0, 251, REQ_BALL_POINT.MISS, "Start,")]
    [InlineData(4000, 0, REQ_BALL_POINT.MISS, "Start,")]
    [InlineData(0, 301, REQ_BALL_POINT.NONE, "Start,")]
    public void A_shot_is_judged_by_ball_and_target_and_counts_when_it_has_left(
        float offTarget, float offBall, REQ_BALL_POINT worth, string log)
    {
        var rules = Shoot(offTarget, offBall);
        Assert.Equal((worth, 0), (rules.Judgement, rules.Score));
        // The score stays 0 until this ball is gone, so the game is run on to that point before
        // the log is read.
        var ball = rules.Ball;
        while (rules.Ball == ball) Step(rules, Frame);
        Assert.EndsWith(log + "End", rules.Log.ToString(), StringComparison.Ordinal);
        // Counts the frames without a ball. After any shot, even a miss, 29 pass, about half a
        // second; after an untouched ball the next one is there at once.
        var pause = 0;
        for (; rules.Ball is null; pause++) Step(rules, Frame);
        Assert.Equal(worth == REQ_BALL_POINT.NONE ? 0 : 29, pause);
    }

    [Fact]
    public void A_sleep_of_the_computer_takes_no_time_and_a_ball_in_the_air_at_the_whistle_scores_nothing()
    {
        var rules = Shoot(0, 0);
        // The clock leaps by 6 seconds while the frame lasts 1/60, and the leap is not charged.
        // The leaps of 4 seconds below do count, and they end the game before the ball, moving
        // 1/60 of a second each time, can arrive.
        rules.Step(new(Frame, 0, now += 6));
        Assert.Equal(Row.timelimit, rules.TimeLeft, tolerance: .1);
        while (!rules.IsOver) rules.Step(new(Frame, 0, now += 4));
        Assert.Equal((0, null), (rules.Score, rules.Ball));
    }

    [Theory]
    [InlineData(50)]
    [InlineData(1500)]
    public void A_good_game_is_believed_however_slow_or_fast_the_table_makes_its_balls(int speed)
    {
        var row = new IndividualTrainingData { speed = speed, timelimit = 35 };
        foreach (var rules in (MinigameRules[])[new LiftingRules(row, new(1)), new ShootingRules(row, new(1))])
        {
            rules.Start(now = 1);
            while (!rules.IsOver)
            {
                var ball = rules.Ball?.Place.AsVector2() ?? default;
                // The target is scaled down to the depth of the ball to find where the touch
                // belongs. In lifting the aim is the ball itself, so the distance is 0 and every
                // frame has a touch.
                var aim = rules is ShootingRules shooting
                    ? shooting.Target.AsVector2() * (MinigameRules.BallZ / MinigameRules.TargetZ)
                    : ball;
                rules.Step(new(Frame, (float)now + 4, now += Frame, Vector2.Distance(aim, ball) < 110 ? aim : null));
            }
            // The log's own check must accept an honest game at both extremes of speed; the log is
            // the message if it doesn't.
            Assert.True(rules.Log.IsPossible(row), rules.Log.ToString());
        }
    }

    private void Step(MinigameRules rules, float seconds, Vector2? touch = null) => rules.Step(new(seconds, 5, now += seconds, touch));

    private LiftingRules Drop(float height)
    {
        var rules = new LiftingRules(Row, new(1));
        rules.Start(now);
        while (rules.Ball!.Place.Y > height) Step(rules, Beat);
        return rules;
    }

    /// <summary>Points beside the target, towards the middle, when the ball is at a distance from there.</summary>
    private ShootingRules Shoot(float offTarget, float offBall)
    {
        var rules = new ShootingRules(Row, new(1));
        rules.Start(now);
        var aim = rules.Target.AsVector2() - new Vector2(MathF.CopySign(offTarget, rules.Target.X), 0);
        var touch = aim * (MinigameRules.BallZ / MinigameRules.TargetZ);
        // The step moves the ball before it judges the touch. One frame of flight is taken off
        // here, so that the ball is exactly offBall above the touch when it counts.
        rules.Ball!.Place = new Vector3(touch.X, touch.Y + offBall, MinigameRules.BallZ) - rules.Ball.Speed * Frame;
        Step(rules, Frame, touch);
        return rules;
    }
}
