/*
 * Presents a drawn footballer at the left, with his facts, two lines of text and the buttons at
 * the right. Build places everything and is meant to run once; setup then swaps in a footballer
 * and decides which buttons are there. The two lines are set apart from that by setText, so they
 * keep their words until it is called again.
 */
namespace Zel.Acquisition;

/// <summary>The footballer who was drawn, what he can do, and what another play would cost.</summary>
internal sealed class GachaResultPanel(GachaScene scene)
{
    private const float FactsWidth = 464, ButtonsY = 42;

    private readonly FootballerStand stand = new();
    private readonly FootballerFacts facts = new() { Width = FactsWidth };
    private readonly Label mCandPriceComment = TextLine.Left("", TextStyles.RowName, FactsWidth);
    private readonly Label mCandRestComment = TextLine.Left("", TextStyles.Label, FactsWidth);
    private readonly LabelButton nextButtonGacha = GachaButtons.Start(scene, "Button_Next"), backButtonGacha = GachaButtons.Back(scene);

    /// <summary>Between the footballers of one play there is no way back: Escape goes on.</summary>
    private readonly EscapeKey goOn = new();

    public void Build(Area panel)
    {
        // Escape works through the next button's own object, so Build adds the key once and setup
        // merely turns it on or off.
        nextButtonGacha.Object.Add(goOn);
        var column = new Area("Facts") { Size = new(FactsWidth, FootballerStand.Height) };
        column.Put(Edge.TopLeft, 0, 8, facts).Put(Edge.TopLeft, 0, 312, mCandPriceComment).Put(Edge.TopLeft, 0, 336, mCandRestComment)
            .Put(Edge.BottomRight, GachaButtons.StartWidth / 2 + 6, ButtonsY - Theme.PanelGap, nextButtonGacha.Object)
            .Put(Edge.BottomLeft, GachaButtons.BackWidth / 2 + 6, ButtonsY - Theme.PanelGap, backButtonGacha.Object);
        // The room beside the stand has its middle at half the panel's width plus half the
        // stand's; the column sits 14 to the right of that.
        panel.Put(Edge.TopLeft, FootballerStand.Width / 2, FootballerStand.Height / 2, stand.Area.Root)
            .Put(Edge.Top, FootballerStand.Width / 2 + 14, FootballerStand.Height / 2, column.Root);
    }

    /// <param name="next">The key of the main button's words.</param>
    public void setup(PcFootballerData man, string next, bool hasNext, bool hasBack)
    {
        stand.Show(man);
        facts.Show(man);
        (nextButtonGacha.textId, nextButtonGacha.Object.ActiveSelf, backButtonGacha.Object.ActiveSelf) = (next, hasNext, hasBack);
        // Once there is a way back, Escape must no longer press the next button, even if that
        // button is on show too.
        goOn.Enabled = !hasBack;
    }

    public void setText(string price, string rest) => (mCandPriceComment.Text, mCandRestComment.Text) = (price, rest);
}
