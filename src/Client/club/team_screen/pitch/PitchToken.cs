using System.Globalization;
using System.Numerics;
using Zel.Engine;
using Zel.Footballers;
using Zel.Match;

namespace Zel.Club;

/// <summary>All that stands around a man on the pitch. It goes where he goes, and takes pointer and keys for him.</summary>
public sealed class PitchToken(TeamManager screen, Player player) : Component, IFocusable
{
    /// <summary>From this far away his plates begin to show.</summary>
    private const float FadeWay = 70;

    public Player Player => player;

    /// <summary>Where he belongs.</summary>
    public Vector3 Place { get; set; }

    public required Opacity Plates { get; init; }
    public required Label NameLabel { get; init; }
    public required MarkRow Roles { get; init; }
    public required MarkRow Energy { get; init; }
    public required PlayerPositionIcon Position { get; init; }
    public required Plate Values { get; init; }
    public required Flag Flag { get; init; }
    public required Label BaseValue { get; init; }
    public required BonusValueIndicator Bonus { get; init; }
    public required EffectCoachSystemUpDown CoachMark { get; init; }
    public required FocusLine Ring { get; init; }

    public void Show()
    {
        var (power, bonus) = player.GetPower();
        NameLabel.Text = player.GetSurname();
        Roles.Marks = [.. Mark.OfRoles(player), .. player.IsBorrowed() ? [Mark.Helper] : Array.Empty<Mark>()];
        Energy.Marks = Mark.OfEnergy(player) is { } tired ? [tired] : [];
        Position.SetIcon((int)player.positionCategory);
        Flag.Nationality = PartnerNews.ShowsFlag(screen, player) ? NationalityDataManager.Find(player.nationalityID) : null;
        BaseValue.Text = power.ToString(CultureInfo.InvariantCulture);
        Bonus.Show(screen.IsScouting ? 0 : bonus, player.GetBonusClass());
        CoachMark.Show(player.GetRoles());
        PitchTokenLayout.Arrange(this);
    }

    /// <summary>Whether a point lies on the man or his plates.</summary>
    public bool Covers(Vector3 point) => PitchTokenLayout.Reach.Contains(point.X - Place.X, point.Y - Place.Y);

    public void OnPress(Vector3 point) => screen.dAndD.Press(player, point, isRow: false);

    public void OnDrag(Vector3 point) => screen.dAndD.Drag(point);

    public void OnRelease(Vector3 point, bool isOver) => screen.dAndD.Release(point);

    public void OnTouchLost() => screen.dAndD.CancelChange();

    public void OnHover(bool isOver) => NameLabel.textColor = isOver ? Theme.Accent : Theme.Text;

    public void OnFocus(bool hasIt)
    {
        OnHover(hasIt);
        Ring.State = hasIt && World.Focus.IsShown ? FaceState.Focused : 0;
    }

    public bool OnKey(Key key, bool shift)
    {
        if (key is not (Key.Enter or Key.Space)) return false;
        if (World.Focus.Confirms(this)) screen.dAndD.Choose(player);
        return true;
    }

    public void OnType(string text) { }

    /// <summary>Goes to where the man is. A new token has to be told: it is drawn once before its own first frame.</summary>
    public void Follow()
    {
        if (!player.IsAlive) return;
        var feet = player.Object.Position;
        Object.LocalPosition = feet;
        Plates.Value = Math.Max(0, 1 - Vector3.Distance(feet, Place) / FadeWay);
    }

    protected override void OnLateFrame() => Follow();
}
