using System.Collections;
using Zel.Engine;

namespace Zel.Match;

/// <summary>A box that can tell what happens: by a line of commentary, by the board of the man who entered, and by the counter.</summary>
public abstract class ReportBox : ConditionBox
{
    public bool commentary { get; set; }
    public CutScene.Commentary selectCommentary { get; set; }
    public float commentaryWait { get; set; }

    public bool showParameter { get; set; }
    public parameterType parameter { get; set; }
    public float parameterWait { get; set; }

    /// <summary>Seconds that the board stays.</summary>
    public float duration { get; set; } = 1.5f;
    public string playerParameterTemplate { get; set; } = BoardLayout.PlayerParameter;
    public string opponentParameterTemplate { get; set; } = BoardLayout.OpponentParameter;

    public bool changeDegreesOfSuccess { get; set; }
    public FinishPattern.AttackingProcess process { get; set; }

    /// <summary>Seconds by which the board follows the box's other deeds.</summary>
    protected virtual float BoardDelay => .05f;

    /// <summary>Only the first man who enters gets a board.</summary>
    protected virtual bool ShowsBoardOnce => false;

    protected virtual parameterType ParameterFor(Player man) => parameter;

    /// <summary>Starts those of the three that are switched on.</summary>
    protected void Report(SceneObject actor)
    {
        if (commentary) Run(ShowCommentary());
        // The ball has no abilities.
        if (showParameter && actor.Get<Player>() is { } man) Run(ShowParameter(man));
        if (changeDegreesOfSuccess) UpdateDegreesOfSuccess();
    }

    private IEnumerator ShowCommentary()
    {
        yield return Wait.Seconds(commentaryWait);
        cutScene.Say(selectCommentary);
    }

    private IEnumerator ShowParameter(Player man)
    {
        if (ShowsBoardOnce) showParameter = false;
        yield return Wait.Seconds(parameterWait + BoardDelay);
        var template = man.hisTeam == cutScene.playerTeam ? playerParameterTemplate : opponentParameterTemplate;
        var board = World.Create(template, cutScene.Object).Get<ShowingParameter>()!;
        board.Write(man, ParameterFor(man));
        board.DrawLine(man.Object, duration);
    }

    private void UpdateDegreesOfSuccess()
    {
        var (counter, degrees) = (cutScene.degreesOfSuccess, cutScene.theResult!.degreesOfSuccess);
        counter.number = process == FinishPattern.AttackingProcess.Start ? 0 : degrees[(int)process - 1];
        counter.UpdateTheNumber(degrees[(int)process]);
    }
}
