/*
 * Puts the rules of the shooting game on the screen. Show reads the target, the judgement and the
 * time left from Rules and hands them to the marker, the ball and the four digits. Verdicts come
 * the other way, through the Judged event that OnStart subscribes to. ShowJudgement then words the
 * verdict, after the net has caught the ball if the shot went in.
 */
using System.Globalization;
using Zel.Engine;

namespace Zel.Footballers;

/// <summary>The game of shooting.</summary>
public sealed class ShootingMinigameMain : Minigame
{
    public const string Level = "ShootingMiniGame";

    private const float JudgementTime = .8f, HurryTime = 5;
    /// <summary>
    /// Four digits hold no more than 99.99 seconds. 12.5 seconds are written "1250", and 120
    /// seconds stop at "9999".
    /// </summary>
    private const int MostHundredths = 9999;

    private static readonly Dictionary<REQ_BALL_POINT, (string Text, Colour Colour, string Sound)> verdicts = new()
    {
        [REQ_BALL_POINT.EX] = ("C_MINIGAME_LABEL_EXCELLENT", Theme.Accent, "30_excellent"),
        [REQ_BALL_POINT.GOOD] = ("C_MINIGAME_LABEL_GOOD", Theme.Success, "31_good"),
        [REQ_BALL_POINT.MISS] = ("C_MINIGAME_LABEL_MISS", Theme.DangerText, "25_miss"),
    };

    public required TargetMarker Marker { get; init; }
    public required BallInNet Net { get; init; }

    /// <summary>Tens and units of the seconds, tenths and hundredths: each stays in its place while they run.</summary>
    public required IReadOnlyList<Label> TimeDigits { get; init; }

    /// <summary>
    /// Made at the first read and then kept, so the handler added in OnStart and the reads in Show
    /// concern the same game.
    /// </summary>
    public override ShootingRules Rules => field ??= new(TrainingData, World.Random);

    /// <summary>The four digits of a time in seconds.</summary>
    public static string WriteTime(double seconds) =>
        Math.Min((int)(seconds * 100), MostHundredths).ToString("D4", CultureInfo.InvariantCulture);

    protected override void OnStart()
    {
        base.OnStart();
        Rules.Judged += ShowJudgement;
    }

    protected override void Show()
    {
        // Rules.Target keeps its old value between two balls, so the missing ball is what hides
        // the marker.
        Marker.Show(Rules.Ball is null ? null : Rules.Target);
        Ball.IsShot = Rules.Judgement is REQ_BALL_POINT.EX or REQ_BALL_POINT.GOOD;
        var colour = Rules.TimeLeft < HurryTime ? Theme.DangerText : Theme.Text;
        foreach (var (label, digit) in TimeDigits.Zip(WriteTime(Rules.TimeLeft))) (label.Text, label.textColor) = ($"{digit}", colour);
    }

    protected override void ShowFinish()
    {
        Hud.ShowFinish("C_MINIGAME_LABEL_TIME_UP", Theme.Text);
        Sound.PlaySe(SE_START);
    }

    private void ShowJudgement(REQ_BALL_POINT judgement, MinigameBall ball)
    {
        var (text, colour, sound) = verdicts[judgement];
        // The shot is in the log before Judged is raised, so the difference to the score on
        // display is its worth. It is worked out here because Tell may run later, when the scores
        // may have moved on.
        var words = TextDataManager.Format(text, Rules.Score - Hud.Score);
        if (judgement == REQ_BALL_POINT.MISS) Tell();
        else Net.Catch(ball, colour, Tell);

        void Tell()
        {
            // Time can run out while the ball flies into the net.
            if (!Rules.IsOver) Hud.Judgement.Say(words, colour, JudgementTime);
            Sound.PlaySe(sound);
        }
    }
}
