using System.Collections;
using System.Numerics;
using Zel.Engine;

namespace Zel.Match;

/// <summary>The box that drives a scene: it sends who enters along a path, turns him, gives him a clip, and tells of it.</summary>
public sealed class MoveTrigger : AnimatingBox
{
    /// <summary>It acts for the first who enters, or for nobody.</summary>
    public bool skipIfTriggered { get; set; }
    public bool isTriggered { get; private set; }

    /// <summary>Where two men share a layer, the one that it waits for.</summary>
    public Role? OnlyFor { get; set; }
    public float waitTime { get; set; }

    public bool playSE { get; set; }
    public CutScene.SE se { get; set; }
    public float seWait { get; set; }

    /// <summary>Empty where he isn't moved.</summary>
    public string pathName { get; set; } = "";
    public float speed { get; set; }
    public EaseType easeType { get; set; } = EaseType.Linear;
    public bool moveToPath { get; set; }
    public bool orientToPath { get; set; } = true;

    public bool rotationOn { get; set; }

    /// <summary>Degrees that are added to his own.</summary>
    public Vector3 rotateTo { get; set; }
    public float rotationTime { get; set; }
    public EaseType rotationEaseType { get; set; } = EaseType.Linear;
    public LoopType loop { get; set; }

    public bool animationPlay { get; set; }

    /// <summary>What the board shows of a keeper, if that is something else.</summary>
    public parameterType parameterForKeeper { get; set; } = parameterType.None;

    protected override bool ShowsBoardOnce => true;

    protected override parameterType ParameterFor(Player man) =>
        man is GoalKeeper && parameterForKeeper != parameterType.None ? parameterForKeeper : parameter;

    protected override IEnumerator Entered(SceneObject actor)
    {
        if (skipIfTriggered && isTriggered || OnlyFor is { } role && cutScene[role]?.Object != actor) yield break;
        isTriggered = true;
        if (!Fits()) yield break;
        if (useFlag) yield return WaitForGoSign();
        canStart = false;
        if (waitTime > 0) yield return Wait.Seconds(waitTime);
        if (changeFlag) cutScene.progress = changeTo;
        if (IsLeaving) yield break;
        if (playSE) Run(PlaySE());
        if (actor.IsDestroyed) yield break;
        if (CheckColliderAndRigidBody(actor)) Move(actor);
        if (animationPlay) Run(PlayAnimation(actor));
        Report(actor);
    }

    private void Move(SceneObject actor)
    {
        if (pathName != "") Timetable.Send(actor, pathName, speed, easeType, moveToPath, orientToPath);
        var turn = rotateTo * new Vector3(1, cutScene.reverseFlag ? -1 : 1, 1);
        if (rotationOn) actor.RotateBy(turn, rotationTime, rotationEaseType).Looping(loop);
    }

    private IEnumerator PlaySE()
    {
        var isHomeAttack = (cutScene.team == cutScene.playerTeam) == cutScene.isHomeGame;
        var (big, small) = se switch
        {
            CutScene.SE.BALL_TOUCH => (CutScene.SE_BALL_TOUCH, CutScene.SE_BALL_TOUCH),
            CutScene.SE.BALL_KICK => (CutScene.SE_BALL_KICK, CutScene.SE_BALL_KICK),
            not CutScene.SE.CHEERING_FOR_PROMOTION when !isHomeAttack => ("34_clap_L", "33_clap_S"),
            CutScene.SE.BOOING_OR_CHEERING_FOR_SAVING => ("39_kansei_sippai_L", "20_kansei_sippai"),
            _ => ("38_goal_L", "37_goal_S"),
        };
        yield return seWait > 0 ? Wait.Seconds(seWait) : null;
        // Our own supporters are less glad of the guests' goal than of the save that prevents it.
        var isPolite = se == CutScene.SE.BOOING_OR_CHEERING_FOR_GOAL && cutScene.isHomeGame && !isHomeAttack;
        Sound.PlaySe(cutScene.isBigStadium ? big : small, isPolite ? .5f : 1);
    }
}
