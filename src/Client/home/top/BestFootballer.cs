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

    /// <summary>His arms stay down: above him stand the club's texts.</summary>
    private static readonly AnimationId[] moves = [AnimationId.C_Select, AnimationId.F_StandB];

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

    /// <summary>By his place in the line-up; there are no shirts beyond the eleven, so anybody else wears the usual one.</summary>
    private static int NumberOf(OwnedFootballerData footballer)
    {
        if (GameStateManager.TeamData.Value is not { } team || footballer.id == team.goalKeeper) return 1;
        return Array.IndexOf([.. team.fieldPlayers], footballer.id) is >= 0 and var place ? place + 2 : 0;
    }

    protected override void OnFrame()
    {
        if ((rest -= World.Delta) > 0) return;
        rest = Pause;
        Figure.CrossFadeAnimation(moves[move = (move + 1) % moves.Length], FadeLength);
    }
}
