using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>What the bracket tells of one slot: the match that its club plays, and the club's goals in both matches of the pair.</summary>
public sealed class RtmTournamentGroup : Composite
{
    /// <summary>For so long the two matches of a pair stand there without their sum.</summary>
    private const float ReadingTime = 1.5f;

    private const float SCALE_ANIM_DURATION = .5f, Speck = .01f;

    private readonly SceneObject Anchor = new("Box") { ActiveSelf = false };
    private readonly SceneObject Doing = Marker("ball-football"), Doing2 = Marker("refresh");
    private readonly Label[] goals = [Number(TextStyles.ValueSmall, 26), Number(TextStyles.ValueSmall, 26)];
    private readonly Label dash = Number(TextStyles.ValueSmall, 12), TotalScore = Number(TextStyles.Value, 32);
    private readonly Plate plate = new() { IsSlanted = false, Tint = Theme.Raised };
    private SceneObject total = null!;
    private StepMachine? addingUp;

    public bool IsAddingUp => addingUp is { IsDone: false };

    /// <summary>The upper club's goals stand above the other's; in the final they stand left of them.</summary>
    public required bool IsVertical { get; init; }

    public required Vector2 ScorePlace { get; init; }
    public required Vector2 TotalPlace { get; init; }

    /// <param name="isUpper">It is the even slot of its pair.</param>
    /// <param name="isSecret">The player is not to know his opponent's result before he has played himself.</param>
    public void Show(TournamentTeamInfo? slot, TournamentTeamInfo? partner, bool isUpper, bool isSecret)
    {
        Anchor.ActiveSelf = slot != null;
        if (slot is null) return;
        if (addingUp is null && partner is { IsDecided: true })
            (addingUp = new StepMachine().Wait(ReadingTime).Do(() => SetScaleAnim(total, true))).Play(this);
        SetScaleAnim(Doing, slot.matchState == MatchState.Playing);
        SetScaleAnim(Doing2, slot.matchState == MatchState.PlayingInRematch);
        var hasScore = slot.IsDecided || (slot.matchState == MatchState.Ended && !isSecret);
        plate.Enabled = hasScore || slot.IsPlaying;
        goals[isUpper ? 0 : 1].Text = hasScore ? $"{slot.userScore}" : "";
        goals[isUpper ? 1 : 0].Text = hasScore ? $"{slot.opponentScore}" : "";
        (dash.Text, TotalScore.Text) = (hasScore && !IsVertical ? "-" : "", $"{slot.userScore + partner?.opponentScore}");
    }

    protected override IEnumerable<SceneObject> Build()
    {
        var (size, half) = IsVertical ? (new Vector2(28, 64), new Vector2(0, 16)) : (new Vector2(76, 30), new Vector2(-20, 0));
        (Anchor.LocalPosition, plate.Size) = (new(ScorePlace, -1), size);
        SceneObject[] parts =
        [
            Piece.At(0, 0, plate), Doing, Doing2,
            Piece.At(half.X, half.Y, -1, goals[0]), Piece.At(0, 0, -1, dash), Piece.At(-half.X, -half.Y, -1, goals[1]),
        ];
        foreach (var part in parts) Anchor.Children.Add(part);
        TotalScore.textColor = Theme.OnAccent;
        total = Piece.At(TotalPlace.X, TotalPlace.Y, -1, new Plate { Size = new(34, 32), Tint = IsVertical ? Theme.Chalk : Theme.Accent });
        total.Children.Add(Piece.At(0, 0, -1, TotalScore));
        total.ActiveSelf = false;
        return [Anchor, total];
    }

    private static Label Number(TextStyle style, float width) => TextLine.Centre("", style, width);

    private static SceneObject Marker(string symbol) => new("Marker")
    {
        LocalPosition = new(0, 0, -1), ActiveSelf = false,
        Components = { new Icon { Symbol = symbol, Size = new(22), Tint = Theme.Success } },
    };

    /// <summary>It grows into its place. A marker gives way at once, as the score takes its place.</summary>
    private static void SetScaleAnim(SceneObject marker, bool isActive)
    {
        if (marker.ActiveSelf == isActive) return;
        marker.StopTweens();
        (marker.ActiveSelf, marker.LocalScale) = (isActive, Vector3.One);
        if (isActive) marker.ScaleFrom(new(Speck, Speck, 1), SCALE_ANIM_DURATION, EaseType.OutQuint);
    }
}
