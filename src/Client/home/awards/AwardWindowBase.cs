using Zel.Engine;

namespace Zel.Home;

/// <summary>
/// Shows what the winner of a cup gets: the first prize on a card or as a picture, and a second one small above it. Two
/// footballers take turns. The first cup that has something to show stays for the life of the page.
/// </summary>
public abstract class AwardWindowBase : Component
{
    private const float TurnTime = 4;

    private readonly CursolController turn = new();
    private SceneObject[] cards = [];
    private int cup_number;
    private float shownFor;

    /// <summary>Says whose prizes these are.</summary>
    public required Label label_Aword { get; init; }

    /// <summary>Holds the card or picture of the main prize.</summary>
    public required SceneObject MainPlace { get; init; }

    /// <summary>Holds picture and number of the prize beside it.</summary>
    public required SceneObject SmallPlace { get; init; }

    /// <summary>Tells whose turn it is.</summary>
    public required NavigationCreateController Marks { get; init; }

    public void startChange(int cupNumber)
    {
        if (cupNumber <= 0 || cup_number != 0 || Awards(cupNumber).Length == 0) return;
        cup_number = cupNumber;
        setData(cupNumber);
    }

    /// <summary>Shows the prizes. Whoever still is in the first tutorial sees only whose they are.</summary>
    public void setData(int cupNumber)
    {
        label_Aword.Text = TitleOf(cupNumber);
        foreach (var old in MainPlace.Children.Concat(SmallPlace.Children)) old.Destroy();
        cards = [];
        if (ClientState.Current.User is not { } user || TutorialManager.IsExec()) return;
        var awards = Awards(cupNumber).DistinctBy(award => award.show_top).OrderBy(award => award.footballer_id == 0).ToArray();
        var large = awards.Where((award, place) => place == 0 || award.footballer_id != 0);
        cards = [.. large.Select(award => World.Add(AwardWindowLayout.MainPrize(award, user), MainPlace))];
        turn.setData(0, cards.Length, loop: true);
        Marks.setCreateNavigationIcon(cards.Length);
        ShowTurn();
        if (awards.Skip(1).FirstOrDefault(award => award.footballer_id == 0) is { } second)
            World.Add(AwardWindowLayout.SmallPrize(second), SmallPlace);
    }

    /// <summary>What the winner gets, as far as it is meant to be shown.</summary>
    protected abstract CupAwardBase[] Awards(int cupNumber);

    protected abstract string TitleOf(int cupNumber);

    protected override void OnFrame()
    {
        if (cards.Length < 2 || (shownFor += World.Delta) < TurnTime) return;
        turn.advanceCursol();
        ShowTurn();
    }

    private void ShowTurn()
    {
        shownFor = 0;
        foreach (var (i, card) in cards.Index()) card.ActiveSelf = i == turn.Index;
        Marks.changeNavigationIconActive(turn.Index);
    }
}
