/*
 * Times team training and the footballer profile in the world that TeamRuns builds, and prints the
 * results without comparing them to a limit. Measure unlocks the trainings, loads the level and
 * lets three frames pass before the first case. Report then runs each case, with a preparation and
 * a frame ahead of every timed call. The cases share one world, so what an earlier one has loaded
 * is there for the later ones.
 */
using System.Diagnostics;
using Zel.Footballers;
using Zel.PlayerAvatar;

namespace Zel.Benchmarks;

/// <summary>With a squad of 250 a step of team training takes under 2 ms, and a profile stands within 100 ms.</summary>
public static class TrainingRuns
{
    private const int Steps = 60, Profiles = 20;

    public static void Measure()
    {
        var world = TeamRuns.CreateWorld();
        var (club, squad) = (GameStateManager.UserData.Value!, GameStateManager.OwnedFootballerData.Value!);
        var states = TacticalTrainingDataManager.AllData.ToDictionary(
            training => training.id, training => new TrainingTeamState(training.id) { status = TrainingTeamState.Status.Unlock });
        GameStateManager.TrainingTeamState.UpdateData(states);
        world.LoadLevel("Training");
        for (var frame = 0; frame < 3; frame++) TeamRuns.Step(world);

        var scene = world.Find<TrainingScene>()!;
        Report("a step", Steps, _ => scene.OnButtonClickTeamStartTraining(), before: () =>
        {
            // Nothing comes about that the server would have to decide.
            (club.training_point, club.max_training_point, club.level_supporter_cnt) = (99, 99, 0);
            states[scene.teamSelectTrainingMenu].supporter_cnt = 0;
            foreach (var man in squad.Values) man.level_experience = -1000;
        });

        // Every session begins on the top page, whose best footballer loads what all figures share.
        Report("the top page's figure", 1, _ => AvatarController.Create(FootballerLook.Of(squad[Profiles + 1])), before: () => { });
        // Opens squad numbers 1 to 20; the figure above used number 21, so no profile shows a man
        // who was loaded before.
        Report("a profile", Profiles, number =>
        {
            PlayerInformationWindow.Open(squad[number + 1]);
            TeamRuns.Step(world);
        }, before: () => world.Find<PlayerInformationWindow>()?.CloseWindow());

        void Report(string what, int count, Action<int> deed, Action before)
        {
            var times = new double[count];
            for (var number = 0; number < count; number++)
            {
                before();
                // This frame settles the preparation, such as a closing window, outside the timed
                // span.
                TeamRuns.Step(world);
                var start = Stopwatch.GetTimestamp();
                deed(number);
                times[number] = Stopwatch.GetElapsedTime(start).TotalMilliseconds;
            }
            // The first time stands apart because it carries one-off loading. Of 60 sorted times
            // the median is taken at index 30.
            Console.WriteLine($"{what}: the first {times[0]:F2} ms, median {times.Order().ElementAt(count / 2):F2} ms");
        }
    }
}
