using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>Names the skill that the man of its layer used, once.</summary>
public sealed class ShowParameterTriggerKai : SkillBox
{
    public float parameterWait { get; set; }

    /// <summary>Seconds that the board stays.</summary>
    public float duration { get; set; } = 1.5f;
    public string playerParameterKaiTemplate { get; set; } = BoardLayout.PlayerSkill;
    public string opponentParameterKaiTemplate { get; set; } = BoardLayout.OpponentSkill;
    public bool isDone { get; private set; }

    protected override bool Takes(SceneObject actor, Player.SkillID skill)
    {
        if (isDone || RowOf(skillID, skill) is not { } row || (row.is_disp_name == 0 && IsNamedBeside(actor, skill))) return false;
        return isDone = true;
    }

    protected override IEnumerator Show(SceneObject actor, Player.SkillID skill)
    {
        if (actor.Get<Player>() is not { } man) yield break;
        yield return Wait.Seconds(parameterWait);
        var template = man.hisTeam == cutScene.playerTeam ? playerParameterKaiTemplate : opponentParameterKaiTemplate;
        var board = World.Create(template, cutScene.Object).Get<ShowingParameterKai>()!;
        board.DrawBoard(actor, skill, OP_SceneViewer.SCENE_VIEWER_START ? skill.ToString() : man.GetSkillNameByLogicID(skill), duration);
        board.SetTarget(Object);
    }

    /// <summary>
    /// Whether the box of another of the skill's categories will really name it, perhaps at another of the man's moments.
    /// </summary>
    private bool IsNamedBeside(SceneObject actor, Player.SkillID skill) =>
        (Object.Parent ?? Object).GetAllInChildren<ShowParameterTriggerKai>(includeInactive: false).Any(box =>
            box.Object.Layer == Object.Layer && RowOf(box.skillID, skill) is { is_disp_name: > 0 } && box.Find(actor) == skill);
}
