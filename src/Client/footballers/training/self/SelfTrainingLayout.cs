/*
 * Builds the self training page: tabs and lists at the side, and a body that holds the trainee on
 * the left and the steps on the right. One scene object ties them together, since the lists and
 * the steps report to it.
 */
using Zel.Engine;

namespace Zel.Footballers;

internal static class SelfTrainingLayout
{
    [Level("SelfTraining")]
    private static IEnumerable<SceneObject> Create()
    {
        var page = new PageFrame
        {
            Title = "C_MENUBAR_LABEL_TRAINING", SideWidth = TrainingTabs.SideWidth, Tabs = TrainingTabs.Create(GameScene.SelfTraining),
        };
        // The scene has to exist first, as the lists take its handler and the steps take the scene
        // itself.
        var scene = new SelfTrainingScene();
        (scene.Lists, scene.Steps) = (new(page.Side, scene.OnClickPanel), new(scene));
        var (trainee, panel) = (new Area("Trainee"), new Panel { Fill = Theme.Window, Radius = Theme.WindowRadius });
        // The steps keep their width and the trainee gets what is left of the body.
        page.Body.Fit(size =>
        {
            panel.Size = size with { Y = SelfTrainingSteps.Height };
            trainee.Size = panel.Size with { X = size.X - SelfTrainingSteps.Width };
        });
        scene.Trainee.PutInto(trainee);
        // Moving the trainee left by half the width of the steps makes his area start at the
        // body's left edge and end where the steps begin.
        page.Body.Put(Edge.Top, 0, SelfTrainingSteps.Height / 2, Piece.At(0, 0, 3, panel))
            .Put(Edge.Top, -SelfTrainingSteps.Width / 2, SelfTrainingSteps.Height / 2, trainee.Root)
            .Put(Edge.TopRight, SelfTrainingSteps.Width / 2, SelfTrainingSteps.Height / 2, scene.Steps);
        return [InterfaceCamera.Create(), page.Create(scene)];
    }
}
