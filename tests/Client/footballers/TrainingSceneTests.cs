/*
 * Drives the team training screen on a TeamBench, where no server answers. The constructor gives
 * each training a state, unlocks one and puts 40 points into the club. A test then changes this
 * shared state, calls Enter and works on the scene that Enter finds in the world. What the scene
 * is to show must therefore be set before Enter.
 */
using Zel.Footballers;
using Zel.Match;
using static Zel.TrainingTeamState;

namespace Zel.Tests;

/// <summary>What needs no server; the journeys of team training do the rest.</summary>
public sealed class TrainingSceneTests : IDisposable
{
    private const int Open = 2;

    private readonly TeamBench bench = new();
    private readonly Dictionary<int, TrainingTeamState> states;

    public TrainingSceneTests()
    {
        states = TacticalTrainingDataManager.AllData.ToDictionary(training => training.id, training => new TrainingTeamState(training.id));
        states[Open].status = Status.Unlock;
        GameStateManager.TrainingTeamState.UpdateData(states);
        (Club.training_point, Club.max_training_point, Club.tactical_training_id) = (40, 40, Open);
    }

    private static UserData Club => GameStateManager.UserData.Value!;

    public void Dispose() => bench.Dispose();

    [Fact]
    public void Every_training_is_listed_once_each_variant_below_its_root_and_an_unknown_one_gives_way_to_the_first_open()
    {
        // No training has the id 0, so the scene can't select it and must choose one itself.
        Club.tactical_training_id = 0;
        var scene = Enter();
        var list = scene.teamListMenu.dataList;
        Assert.Equal(states.Keys.Order(), list.Select(training => training.id).Order());
        // The slice ends with the row itself, so a root is compared with its own formation and a
        // variant with the nearest root above it. A variant listed under the wrong root fails
        // here.
        foreach (var (place, training) in list.Index())
            Assert.Equal(
                FormationDataManager.Get(training.formation_id).parent_id,
                list[..(place + 1)].Last(above => !TrainingTeamMenu.IsVariant(above)).formation_id);
        Assert.Equal(list.First(training => training.rank_id == 1).id, scene.teamSelectTrainingMenu);
    }

    [Fact]
    public void At_the_target_the_meter_is_full_and_the_match_is_prepared_without_paying_yet()
    {
        var training = TacticalTrainingDataManager.Get(Open);
        // Supporters equal to the target give a meter of exactly 1.
        states[Open].supporter_cnt = training.target_point;
        var scene = Enter();
        Assert.Equal(1, scene.Detail.teamMeterProgress.Value);
        Assert.False(scene.Detail.teamButtonStartTraining.IsWorking);

        scene.OnButtonClickTeamStartGame();
        bench.World.Find<SystemDialog>()!.OnButtonClickOk();
        bench.Stage.Wait(.3f);
        var game = bench.World.Find<TheGame>()!;
        Assert.Equal("Team", bench.World.Level);
        Assert.Equal((Open, training.training_point, false), (game.trainingMatch_id, game.gameCost, game.isYaocho));
        // The cost travels in TheGame only; the club still has its 40 points.
        Assert.Equal((40, null), (Club.training_point, GameStateManager.OnChangeScene));
    }

    private TrainingScene Enter()
    {
        // The short wait lets the loaded level come up before the scene is looked for.
        bench.World.LoadLevel("Training");
        bench.Stage.Wait(.1f);
        return bench.World.Find<TrainingScene>()!;
    }
}
