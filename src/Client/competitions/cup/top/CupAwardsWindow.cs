using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using static Zel.Piece;

namespace Zel.Competitions;

/// <summary>The cover of the cups, which turns white and gives way to what the winner gets. Without such prizes it stays.</summary>
public sealed class CupAwardsWindow(CupSeries series) : Composite
{
    public const float Side = 420;

    // The white lies before the cards, whose figures stand out of them.
    private const float WhiteTime = 1, WhiteZ = -210, CardStep = FootballerCard.Width + Theme.RowPadding, CardY = -36;
    private const float CardPause = .02f;

    private readonly Plate white = new() { IsSlanted = false, Radius = Theme.PanelRadius, Size = new(Side), Enabled = false };
    private readonly SceneObject ComicWindow = new("Cover"), awards = new("Awards");
    private bool isChange;

    /// <summary>Only the first call counts.</summary>
    /// <param name="wait">Seconds for which the cover is seen.</param>
    public void StartChange(int cup, float wait)
    {
        if (isChange) return;
        isChange = true;
        if (series.RoundsOf(cup) is not [.., var last]) return;
        CupAwardBase[] prizes =
        [
            .. series.GetAwards(last, 1).Where(award => award.show_top != CupAwardBase.SHOW_TOP.NONE)
                .DistinctBy(award => award.show_top).OrderBy(award => award.show_top),
        ];
        if (prizes.Length == 0) return;
        var steps = new StepMachine().Wait(wait).Over(WhiteTime, Whiten).Do(() => SetData(last));
        // Under the white, and one by one: all of them would be too much for one frame.
        foreach (var (i, prize) in prizes.Index()) steps.Wait(CardPause).Do(() => AddPrize(prize, i - (prizes.Length - 1) / 2f));
        steps.Over(Theme.MeterTime, share => Whiten(1 - share)).Play(this);
    }

    protected override IEnumerable<SceneObject> Build()
    {
        var cover = Pictures.Load(new(series.Cover, AssetBundleData.Type.CAMPAIGN));
        ComicWindow.Add(new Picture { Size = new(Side), Texture = cover?.DecodeAhead() });
        return [ComicWindow, At(0, 0, WhiteZ, white)];
    }

    private void Whiten(float share) => (white.Tint, white.Enabled) = (Theme.Text with { A = share }, share > 0);

    private void SetData(CupRound round)
    {
        const float Width = Side - 2 * Theme.PanelPadding, Left = -Width / 2;
        ComicWindow.Destroy();
        awards.Children.Add(
        [
            At(0, 0, 2, new Panel { Size = new(Side) }),
            At(Left, Side / 2 - 38, TextLine.Left(round.Row.GetAwardName(false), TextStyles.Heading, Width)),
            At(Left, Side / 2 - 66, TextLine.Left(TextDataManager.Change("C_CUP_LABEL_FOR_THE_WINNER"), TextStyles.Label, Width)),
        ]);
        World.Add(awards, Object);
    }

    /// <param name="place">In cards from the middle.</param>
    private void AddPrize(CupAwardBase prize, float place) =>
        World.Add(Place(place * CardStep, CardY, AwardWindowLayout.MainPrize(prize, GameStateManager.UserData.Value!)), awards);
}
