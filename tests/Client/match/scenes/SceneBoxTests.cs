/*
 * Checks the trigger boxes of a cut scene: in which chances they act, what their boards show, and
 * which parts of a scene remain. Open loads the cross, replaces its boxes with a single large one
 * and waits until that box has had time to act; the tests then read the commentary or look for
 * boards in the world. The skill boards and the parts of a scene are tested apart from such a box.
 */
using Zel.Engine;
using Zel.Match;
using static Zel.Match.FinishPattern;
using static Zel.Match.Player.SkillID;

namespace Zel.Tests;

public sealed class SceneBoxTests : IDisposable
{
    private readonly ShownMatch match = new();

    /// <summary>
    /// The field above is initialised first, so this clears the game state that exists once the
    /// match has been set up.
    /// </summary>
    public SceneBoxTests() => GameStateManager.ExitGameEtc();

    /// <summary>
    /// Each row gives the take, the filter of the box and whether it acts. A saved shot fails a
    /// filter for goals and passes the reversed one. The skill must match exactly: WindyDribble
    /// does not pass for Dribbling.
    /// </summary>
    public static TheoryData<string, ShowParameterTrigger, bool> Filters => new()
    {
        { "saved", new() { ignoreLevelOfSuccess = false, levelOfSuccess = Result.Goaled }, false },
        { "saved", new() { ignoreLevelOfSuccess = false, levelOfSuccess = Result.Goaled, reverseTheFlag = true }, true },
        { "direct", new() { ignoreShotType = false, shotType = ShotType.DirectShot }, true },
        { "direct", new() { ignoreShotType = false, shotType = ShotType.DirectShot, excludeSelectedShotType = true }, false },
        { "Sprint", new() { userSkillFlag = true, skillFlag = Sprint }, true },
        { "WindyDribble", new() { userSkillFlag = true, skillFlag = Dribbling }, false },
    };

    public void Dispose() => match.Dispose();

    [Theory]
    [MemberData(nameof(Filters), DisableDiscoveryEnumeration = true)]
    public void A_box_acts_only_in_the_chances_that_it_is_for(string take, ShowParameterTrigger box, bool acts)
    {
        (box.commentary, box.selectCommentary) = (true, CutScene.Commentary.ShotSaved);
        var scene = Open(take, GameLayers.Shooter, box);
        // An empty commentary shows that the box held back.
        Assert.Equal(acts ? TextDataManager.Change("C_GAME_DIALOGUE_CROSS_7") : "", scene.commentary.Text);
    }

    [Theory]
    [InlineData(GameLayers.Shooter, SceneBox.parameterType.Speed, "Speed")]
    [InlineData(GameLayers.Shooter, SceneBox.parameterType.Jump, "")]
    [InlineData(GameLayers.GoalKeeper, SceneBox.parameterType.Toughness, "Defense")]
    [InlineData(GameLayers.Ball, SceneBox.parameterType.Kick, null)]
    public void A_board_shows_what_its_man_has_and_the_ball_gets_none(int layer, SceneBox.parameterType kind, string? value)
    {
        // The layer decides whom the box reacts to.
        var scene = Open("goal", layer, new ShowParameterTrigger { showParameter = true, parameter = kind });
        var (shooter, keeper) = ((FieldPlayer)scene.shooter!, (GoalKeeper)scene.theKeeper!);
        // "Speed" and "Defense" are turned into the man's own numbers. The other two stay as they
        // are: an empty text is a board without a value, as for a shooter's Jump, and null means
        // no board at all, as for the ball.
        var expected = value switch
        {
            "Speed" => $"{shooter.Speed + shooter.SpeedBonus}",
            "Defense" => $"{keeper.Defense + keeper.gkCoachSysBonus}",
            _ => value,
        };
        Assert.Equal(expected, match.World.Find<ShowingParameter>()?.param.Text);
    }

    [Fact]
    public void Skill_boards_take_the_free_rows_and_one_too_many_is_dropped()
    {
        // No box is passed, so the boards below are the only ones that take rows.
        var scene = Open("goal", GameLayers.Hidden);
        // One more than there are rows: skills 1 to 32 take rows 0 to 31, and the last gets null
        // and is destroyed.
        var boards = Enumerable.Range(1, 33).Select(skill => Show((Player.SkillID)skill)).ToArray();
        Assert.Equal([.. Enumerable.Range(0, 32).Cast<int?>(), null], boards.Select(board => board.SkillBoardBitFlagShifter));
        Assert.False(boards[32].IsAlive);
        // A skill shown again takes over its own row, 1, and its older board goes.
        Assert.Equal((1, false), (Show(boards[1].showingSkill).SkillBoardBitFlagShifter, boards[1].IsAlive));
        // By now the boards have run out, and each must have given back its bit.
        match.Wait(1.1f);
        Assert.Equal(0, scene.SkillBoardBitFlag);

        ShowingParameterKai Show(Player.SkillID skill)
        {
            var board = match.World.Create(BoardLayout.PlayerSkill).Get<ShowingParameterKai>()!;
            board.DrawBoard(scene.shooter!.Object, skill, "Skill", 1);
            board.SetTarget(scene.Object);
            return board;
        }
    }

    /// <summary>
    /// The parts remove themselves according to the take, mirrored or second showing included; what
    /// is left is compared by name and in order.
    /// </summary>
    [Theory]
    [InlineData("goal", "CutSceneTriggerSwitcher ObjectSuicide_byReverseFlag ObjectSuicide_complicateSwitchCam")]
    [InlineData("saved,second", "CutSceneTriggerSwitcher ObjectSuicide_byReverseFlag ObjectSuicide_bySuccess ObjectSuicide_2ndAndNonRev")]
    [InlineData("mirrored,second", "ObjectSuicide_complicateSwitchCam")]
    public void Parts_stay_only_in_the_takes_that_they_belong_to(string take, string left)
    {
        Take.Read(take)!.Open(match.World, "Scene parts");
        // Leaves the parts a few frames in which to remove themselves.
        match.Wait(.2f);
        var parts = match.World.FindAll<Component>().Where(part => part is ObjectSuicide or CutSceneTriggerSwitcher);
        Assert.Equal(left, string.Join(' ', parts.Select(part => part.Name)));
        Assert.Equal(["Skill branch"], match.Scene!.Object.Children.Where(part => part.IsActive && part.Get<ReportBox>() is not null)
            .Select(box => box.Name));
    }

    /// <summary>The cross without its own boxes, and with one that covers the pitch.</summary>
    private CutScene Open(string take, int layer, params Component[] box)
    {
        Take.Read(take)!.Open(match.World, "LtoC_Cross");
        // A step of no length brings up the scene without letting time pass, so that the handler
        // is in place before the men are.
        match.World.Step(0);
        var scene = match.Scene!;
        scene.Placed += () =>
        {
            // The scene's own boxes go first, or they would write commentary and boards of their
            // own.
            match.World.Find(CutScene.BoxesName)!.DestroyNow();
            match.World.Add(new() { Layer = layer, Components = { new BoxCollider { IsTrigger = true, Size = new(200) }, box } });
        };
        match.Wait(.3f);
        return scene;
    }
}
