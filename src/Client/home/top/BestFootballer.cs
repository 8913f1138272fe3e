using System.Globalization;
using Zel.Engine;
using Zel.Footballers;
using Zel.PlayerAvatar;

namespace Zel.Home;

/// <summary>
/// The club's best footballer in person, in its kit. He is built anew only when somebody outgrows him or he changes his clothes.
/// </summary>
public sealed class BestFootballer : Component
{
    private const float Pause = 9, FadeLength = .35f;

    private static readonly AnimationId[] moves = [AnimationId.C_Select, AnimationId.F_Applause, AnimationId.C_Select, AnimationId.F_Joy];

    private (long Id, string Look)? shown;
    private float rest = Pause;
    private int move;

    public required AvatarController Figure { get; init; }
    public required Label FullName { get; init; }
    public required TextDrawing Power { get; init; }
    public required PositionPlate Position { get; init; }

    /// <summary>All that is seen of him.</summary>
    public required SceneObject Caption { get; init; }

    public void UpdateView(UserData club)
    {
        var best = GameStateManager.OwnedFootballerData.Value?.Values.Where(footballer => footballer.commonData != null)
            .MaxBy(footballer => (footballer.GetTotal(), -footballer.id));
        Caption.ActiveSelf = best != null;
        if (best?.commonData is not { } person) return;
        (FullName.Text, Position.Position) = (person.name, person.position_id.ToString());
        Power.Text = best.GetTotal().ToString(CultureInfo.InvariantCulture);
        var look = Figure.Infomation = FootballerLook.Of(best, club, NumberOf(best));
        if (shown == (best.id, look.ToString())) return;
        shown = (best.id, look.ToString());
        Figure.Generate();
        Figure.PlayAnimation(moves[move = 0]);
    }

    /// <summary>By his place in the line-up; who has none gets the next one.</summary>
    private static int NumberOf(OwnedFootballerData footballer)
    {
        if (GameStateManager.TeamData.Value is not { } team || footballer.id == team.goalKeeper) return 1;
        var place = Array.IndexOf([.. team.fieldPlayers, .. team.subPlayers], footballer.id);
        return (place >= 0 ? place : team.fieldPlayers.Length + team.subPlayers.Length) + 2;
    }

    protected override void OnFrame()
    {
        if ((rest -= World.Delta) > 0) return;
        rest = Pause;
        Figure.CrossFadeAnimation(moves[move = (move + 1) % moves.Length], FadeLength);
    }
}
