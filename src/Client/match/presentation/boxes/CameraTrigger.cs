using System.Collections;
using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Sends the scene's camera along a path, on the side of the pitch that the half asks for, and tells it where to look.</summary>
public class CameraTrigger : ConditionBox
{
    /// <summary>Side B takes A's where it has none of its own.</summary>
    public string cameraPathA { get; set; } = "";
    public string cameraPathB { get; set; } = "";
    public SceneObject? cameraTargetA { get; set; }
    public SceneObject? cameraTargetB { get; set; }

    public float waitTime { get; set; }
    public float speed { get; set; }
    public EaseType easeType { get; set; } = EaseType.Linear;
    public bool moveToPath { get; set; }
    public bool orientToPath { get; set; } = true;

    /// <summary>The first that is set counts.</summary>
    public bool lookAtBall { get; set; }
    public bool lookAtShooter { get; set; }
    public bool lookAtTarget { get; set; }

    /// <summary>A camera that looks at nothing turns to <see cref="rotateTo"/>.</summary>
    public bool rotationOn { get; set; }
    public Vector3 rotateTo { get; set; }
    public float rotationTime { get; set; }
    public EaseType rotationEaseType { get; set; } = EaseType.Linear;

    /// <summary>Takes all ability boards off the picture.</summary>
    public void DestroyParameterLabels()
    {
        foreach (var board in World.FindAll<ShowingParameter>()) board.DestroyAll();
    }

    protected override void OnCreate()
    {
        if (cameraPathB == "") cameraPathB = cameraPathA;
        cameraTargetB ??= cameraTargetA;
    }

    protected override void OnStart()
    {
        if (cutScene.theResult is not { reverseFlag: true }) return;
        cutScene.SceneCamera.LocalAngles *= new Vector3(1, -1, 1);
        (cameraPathA, cameraPathB, cameraTargetA, cameraTargetB) = (cameraPathB, cameraPathA, cameraTargetB, cameraTargetA);
    }

    protected override IEnumerator Entered(SceneObject actor)
    {
        if (!Fits()) yield break;
        if (useFlag) yield return WaitForGoSign();
        if (waitTime > 0) yield return Wait.Seconds(waitTime);
        if (IsLeaving) yield break;
        var (path, target) = cutScene.IsSideB ? (cameraPathB, cameraTargetB) : (cameraPathA, cameraTargetA);
        if (path != "") Timetable.Send(cutScene.SceneCamera, path, speed, easeType, moveToPath, orientToPath);
        if (Aim(cutScene.SceneCamera.Get<CutSceneCamera>()!, target) || !rotationOn) yield break;
        cutScene.SceneCamera.RotateTo(rotateTo * new Vector3(1, cutScene.reverseFlag ? -1 : 1, 1), rotationTime, rotationEaseType);
    }

    /// <returns>whether it looks at anything</returns>
    private bool Aim(CutSceneCamera camera, SceneObject? target)
    {
        camera.lookAtBall = lookAtBall;
        camera.lookAtShooter = !lookAtBall && lookAtShooter;
        camera.lookAtTarget = !lookAtBall && !lookAtShooter && lookAtTarget && target is not null;
        if (camera.lookAtTarget) camera.target = target;
        return camera.lookAtBall || camera.lookAtShooter || camera.lookAtTarget;
    }
}

/// <summary>A camera box that has other paths for a chance in which the shooter is stopped.</summary>
public sealed class CameraTrigger_ChangeCameraPathToFailed : CameraTrigger
{
    public string cameraPath_shotFailed_A { get; set; } = "";
    public string cameraPath_shotFailed_B { get; set; } = "";

    protected override void OnStart()
    {
        if (cutScene.theResult?.LevelOfSuccess == FinishPattern.Result.ShotFailed)
        {
            if (cameraPath_shotFailed_A != "") cameraPathA = cameraPath_shotFailed_A;
            if (cameraPath_shotFailed_B != "") cameraPathB = cameraPath_shotFailed_B;
        }
        base.OnStart();
    }
}
