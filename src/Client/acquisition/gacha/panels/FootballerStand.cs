using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;
using Zel.Footballers;

namespace Zel.Acquisition;

/// <summary>A footballer in the club's own kit on the bands of his rarity, with his name and stars. The next one slides in.</summary>
internal sealed class FootballerStand
{
    public const float Width = 420, Height = 428;
    private const float FigureHeight = 280, FeetY = 48 - Height / 2, NameWidth = 310, FootLine = 24, mSlideDuration = .35f;

    private readonly RarityFace bands = RarityFace.Stand(1);
    private readonly PositionPlate position = new() { Size = new(60, 56) };
    private readonly Label name = TextLine.Left("", TextStyles.Title, NameWidth), country = TextLine.Left("", TextStyles.Body, 112);
    private readonly Label year = TextLine.Right("", TextStyles.Body, 80), present = TextLine.Left("", TextStyles.Label, 120);
    private readonly Stars stars = new() { Side = 20, Pivot = new(0, .5f) };
    private readonly Flag flag = new();
    private readonly SceneObject control = new("Figures");

    /// <summary>The one in view, the one who has left it, and one who may come.</summary>
    private (FootballerPreview Figure, PcFootballerData? Man) front = (Holder(), null), back = (Holder(), null), next = (Holder(), null);

    public FootballerStand()
    {
        bands.Size = Area.Size = new(Width, Height);
        control.Children.Add([Piece.At(0, FeetY, front.Figure), Piece.At(0, FeetY, back.Figure), Piece.At(0, FeetY, next.Figure)]);
        var view = Piece.At(0, 0, -1, new ClipArea { Size = Area.Size });
        view.Children.Add(control);
        Area.Put(Edge.Middle, 0, 0, Piece.At(0, 0, -.5f, bands)).Put(Edge.Middle, 0, 0, view)
            .Put(Edge.TopLeft, 50, 48, position).Put(Edge.TopLeft, 94, 36, name).Put(Edge.TopLeft, 94, 70, stars)
            .Put(Edge.BottomLeft, 35, FootLine, flag).Put(Edge.BottomLeft, 58, FootLine, country)
            .Put(Edge.BottomLeft, 20, FootLine + 28, present).Put(Edge.BottomRight, 20, FootLine, year);
    }

    public Area Area { get; } = new("Footballer");
    public PcFootballerData? Man => front.Man;

    /// <param name="side">1 when he comes from the right, -1 from the left, 0 when he is just there.</param>
    /// <param name="follower">Who may be shown after him: he is built when nothing slides any more.</param>
    public void Show(PcFootballerData man, int side = 0, PcFootballerData? follower = null)
    {
        (bands.Rarity, stars.Rarity, position.Position, flag.Nationality) =
            (man.rarity_id, man.rarity_id, man.position_id.ToString(), man.nationalityData);
        name.Style = FootballerSheet.Name(man.name, TextStyles.Title, NameWidth).Style;
        (name.Text, year.Text, country.Text) = (man.name, man.Season, man.nationalityData?.name ?? "");
        present.Text = man.can_gift != 0 ? "" : TextDataManager.Change("C_PRESENT_LABEL_SEND_NG");

        (front, back, next) = next.Man == man ? (next, front, back) : (back, front, next);
        if (front.Man != man) front = (front.Figure.Show(man), man);
        control.StopTweens();
        (front.Figure.Object.ActiveSelf, back.Figure.Object.ActiveSelf, next.Figure.Object.ActiveSelf) = (true, side != 0, false);
        (front.Figure.Object.LocalPosition, back.Figure.Object.LocalPosition) = (new(0, FeetY, 0), new(-side * Width, FeetY, 0));
        control.LocalPosition = new(side * Width, 0, 0);
        control.MoveTo(Vector3.Zero, mSlideDuration, EaseType.OutQuad).Then(() =>
        {
            back.Figure.Object.ActiveSelf = false;
            if (follower is not null && follower != back.Man) Prepare(follower);
        });
    }

    /// <summary>A figure is built as soon as it is on show, and drawn only if it still is at the end of the frame.</summary>
    private void Prepare(PcFootballerData man)
    {
        if (next.Man == man) return;
        next.Figure.Object.ActiveSelf = true;
        next = (next.Figure.Show(man), man);
        next.Figure.Object.ActiveSelf = false;
    }

    private static FootballerPreview Holder() => new FootballerPreview { Height = FigureHeight }.Play(AnimationId.F_StandB);
}
