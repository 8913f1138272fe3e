using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>A seat: an empty well, or a club with crest, name and level. In a room it also tells its division and how far it is.</summary>
public sealed class RtmTemaPlate : Composite
{
    private const float FrameWidth = 2, TallFrom = 80;

    private readonly SceneObject club = new("Club") { ActiveSelf = false, Components = { new Opacity() } };
    private readonly Plate frame = new() { IsSlanted = false, Radius = Theme.RowRadius + FrameWidth, Enabled = false };
    private readonly NamedPicture crest = new() { Sign = "shield" };
    private readonly Label name = TextLine.Left("", TextStyles.RowName, 0), level = TextLine.Left("", TextStyles.Label, 64);
    private readonly Label state = TextLine.Left("", TextStyles.ButtonInRow, 160), division = TextLine.Left("", TextStyles.Label, 80);
    private readonly Label vacancy = TextLine.Centre("", TextStyles.Label, 160);
    private readonly DivisionIcon divisionIcon = new() { iconSize = DivisionIcon.IconSize.ICON_20 };
    private readonly Icon tapSign = new() { Symbol = "user-minus", Size = new(22), Tint = Theme.Muted, Enabled = false };
    private readonly TouchButton button = new() { controlIsEnabled = false };

    public required Vector2 Size { get; init; }

    /// <summary>Null while the seat is empty.</summary>
    public RtmTeam? Team { get; private set; }

    /// <summary>A club that is out steps back.</summary>
    public bool IsDimmed
    {
        set => club.Get<Opacity>()!.Value = value ? Theme.UnavailableAlpha : 1;
    }

    private bool IsTall => Size.Y >= TallFrom;

    /// <param name="tapped">What a tap on it does, if anything.</param>
    public void Setup(RtmTeam team, Action? tapped = null)
    {
        (Team, club.ActiveSelf, vacancy.Text) = (team, true, "");
        (name.Text, level.Text, crest.Picture, frame.Enabled) = (team.Name, team.LevelText, team.Crest, team.IsOwn);
        button.Clicked = tapped;
        button.Collider!.Enabled = button.Enabled = button.controlIsEnabled = tapSign.Enabled = tapped != null;
        if (!IsTall) return;
        division.Text = team.Division?.name ?? "";
        if (divisionIcon.DivisionId != (team.Division?.id ?? 0)) divisionIcon.VisibleIcon(team.Division?.id ?? 0);
    }

    /// <param name="isFree">Somebody may still come; otherwise the room has no such seat.</param>
    public void Erase(bool isFree)
    {
        (Team, club.ActiveSelf, frame.Enabled) = (null, false, false);
        vacancy.Text = isFree ? TextDataManager.Change("C_LIVE_FREE_SEAT") : "";
        Object.GetOrAdd<Opacity>().Value = isFree ? 1 : Theme.UnavailableAlpha;
    }

    public void SetState(string key, Colour colour) => (state.Text, state.textColor) = (TextDataManager.Change(key), colour);

    protected override IEnumerable<SceneObject> Build()
    {
        var (inset, line) = IsTall ? (Theme.RowPadding, 24f) : (6f, 10f);
        crest.Size = Size.Y - 2 * inset;
        var left = crest.Size + inset + (IsTall ? 12 : 6) - Size.X / 2;
        (frame.Size, button.Size, name.textWidth) = (Size + new Vector2(2 * FrameWidth), Size, Size.X / 2 - left - inset / 2);
        if (!IsTall) (name.Style, level.Style) = (TextStyles.ButtonInRow, TextStyles.Time);
        SceneObject[] parts =
        [
            new("Seat") { LocalPosition = new(0, 0, -.5f), Components = { new RowFace { Size = Size }, button } },
            Piece.At(inset + (crest.Size - Size.X) / 2, 0, -1, crest),
            Piece.At(left, line, -1, name, new Abridged()),
            Piece.At(left, IsTall ? 0 : -line, -1, level),
            Piece.At(left + 70, 0, -1, divisionIcon), Piece.At(left + 86, 0, -1, division),
            Piece.At(left, -line, -1, state),
            Piece.At(Size.X / 2 - 24, -line + 2, -1, tapSign),
        ];
        foreach (var part in parts) club.Children.Add(part);
        return
        [
            Piece.At(0, 0, .1f, frame),
            Piece.At(0, 0, new Panel { Size = Size, Fill = Theme.Background, Radius = Theme.RowRadius, HasBands = false }),
            Piece.At(0, 0, -.1f, vacancy), club,
        ];
    }
}
