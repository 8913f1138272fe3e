using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

/// <summary>
/// The stamp card for coming back day after day. When a card has ended, it is shown with its last day first, and the next button
/// brings the new one.
/// </summary>
public sealed class ContinuousLoginBonusDialog : Component
{
    public const string CLB_STAMP_BG_NORMAL_FILENAME = "box_01", CLB_STAMP_BG_HIGHLIGHT_FILENAME = "box_02";
    public const string CLB_STAMP_SUCCESS_FILE_NAME = "complete02", CLB_STAMP_FAIL_FILE_NAME = "fail02";
    public const string CLB_STAMP_BG_HIGHLIGHT_MATERIAL_FILENAME = "ContinuousLoginBonusStampHighlightBG";

    /// <summary>From this day on a box stands out.</summary>
    public const int FirstHighlight = 7;

    /// <summary>A day that was stamped at an earlier visit.</summary>
    private const int StampedBefore = 2;

    private readonly Opacity fade = new();
    private List<ContinuousLoginBonusStamp> stampList = [];
    private CLBDisplayData displayData = null!;
    private Callback? callback;

    public delegate void Callback();

    public enum CLBShowState
    {
        PREVIOUS_DIALOG,
        LATEST_DIALOG,
    }

    /// <summary>Shows the picture of a card that has one; any other has the usual window.</summary>
    public required Picture background { get; init; }

    public required SceneObject defaultBG { get; init; }

    /// <summary>Holds the boxes; it moves and fades when the cards change.</summary>
    public required SceneObject movingTween { get; init; }

    public required LabelButton buttonNext { get; init; }

    /// <summary>Where the box of each day stands.</summary>
    public required Vector3[] stampPositions { get; init; }

    public CLBShowState showState { get; private set; } = CLBShowState.LATEST_DIALOG;

    public IReadOnlyList<ContinuousLoginBonusStamp> StampList => stampList;

    /// <summary>The stamp is being pressed or the cards change: touches do nothing, and the button shows it.</summary>
    private bool isWaiting
    {
        get;
        set => buttonNext.controlIsEnabled = !(field = value);
    }

    /// <param name="prevDisplayData">The card that has ended, if one has.</param>
    /// <param name="callback">Called when the player closes the dialog.</param>
    public void StartDialog(CLBDisplayData? prevDisplayData, CLBDisplayData displayData, Callback callback)
    {
        (this.displayData, this.callback) = (displayData, callback);
        showState = prevDisplayData == null ? CLBShowState.LATEST_DIALOG : CLBShowState.PREVIOUS_DIALOG;
        if (LayOut(prevDisplayData ?? displayData) is { } today) Press(today);
    }

    public void ClickNext()
    {
        if (isWaiting) return;
        if (showState == CLBShowState.PREVIOUS_DIALOG) ChangeCards();
        else EndScene();
    }

    /// <summary>A touch beside the card, or the back key.</summary>
    public void OnClickScreen()
    {
        if (!isWaiting) EndScene();
    }

    public void EndScene() => callback?.Invoke();

    protected override void OnCreate() => movingTween.Add(fade);

    /// <summary>Makes the boxes of a card. Gives back the one whose stamp is still to be pressed, if any.</summary>
    private ContinuousLoginBonusStamp? LayOut(CLBDisplayData sheet)
    {
        var isOld = showState == CLBShowState.PREVIOUS_DIALOG;
        background.Texture = sheet.bg_Texture;
        (background.Enabled, defaultBG.ActiveSelf) = (sheet.bg_Texture != null, sheet.bg_Texture == null);
        stampList = [.. stampPositions.Select((place, i) => ContinuousLoginBonusLayout.AddBox(movingTween, place, i + 1))];
        foreach (var (i, box) in stampList.Index())
        {
            var day = i + 1;
            box.Show(sheet);
            var isMissed = isOld && day == sheet.day_num && sheet.clbState <= 0;
            if (day <= sheet.day_num) box.SetStamp(isMissed ? sheet.stamp_Fail : sheet.stamp_Success);
        }
        var isPressed = isOld && sheet.clbState == StampedBefore;
        return isPressed ? null : stampList.ElementAtOrDefault(sheet.day_num - 1);
    }

    private void Press(ContinuousLoginBonusStamp today)
    {
        isWaiting = true;
        today.StartStampAnimation(() => isWaiting = false);
    }

    /// <summary>The old card leaves upwards, the new one follows, and then today's stamp comes.</summary>
    private void ChangeCards()
    {
        const float Way = ContinuousLoginBonusStamp.targetPositionY;
        isWaiting = true;
        Move(from: 0, to: Way, alphaFrom: 1, alphaTo: 0).Then(() =>
        {
            foreach (var old in stampList) old.Object.Destroy();
            showState = CLBShowState.LATEST_DIALOG;
            var today = LayOut(displayData);
            today?.ImageStamp.Object.ActiveSelf = false;
            Move(from: -Way, to: 0, alphaFrom: 0, alphaTo: 1).Then(() =>
            {
                isWaiting = false;
                if (today == null) return;
                today.ImageStamp.Object.ActiveSelf = true;
                Press(today);
            });
        });
    }

    private Tween Move(float from, float to, float alphaFrom, float alphaTo)
    {
        const float Seconds = ContinuousLoginBonusStamp.moveTime;
        movingTween.LocalPosition = movingTween.LocalPosition with { Y = from };
        fade.Value = alphaFrom;
        movingTween.Count(alphaFrom, alphaTo, Seconds, alpha => fade.Value = alpha, EaseType.OutExpo);
        return movingTween.MoveTo(new(SceneObject.Keep, to, SceneObject.Keep), Seconds, EaseType.OutExpo);
    }
}
