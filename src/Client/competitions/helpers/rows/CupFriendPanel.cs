using Zel.Engine;
using Zel.Footballers;

namespace Zel.Competitions;

/// <summary>A friend among those that the helpers are chosen from. The screen keeps the choice; the row only shows it.</summary>
public sealed class CupFriendPanel : Component
{
    private readonly ChoiceNumber number = new();
    private LabelButton button = null!;

    public enum STATE
    {
        SELECT,

        /// <summary>He is chosen.</summary>
        NO_SELECT,

        /// <summary>There is no room for him.</summary>
        NON,
    }

    public required int FriendId { get; init; }
    public STATE currentState { get; private set; }

    /// <summary>From 1; 0 while he is not chosen.</summary>
    public int currentNumber { get; private set; }

    public static SceneObject Create(HelperFootballer helper, Action toggle, Action openProfile)
    {
        var panel = new CupFriendPanel { FriendId = helper.user!.id };
        return CupFriendPlayerPanel.Create(helper, openProfile, row =>
        {
            panel.button = ChoiceButton.PutInto(row, toggle);
            row.Put(Edge.Right, ChoiceButton.Width + 48, 0, panel.number).Root.Add(panel);
        });
    }

    /// <param name="isByHand">Otherwise the game chooses, and the row is dimmed and takes no press.</param>
    public void Show(int place, bool hasRoom, bool isByHand)
    {
        (currentNumber, currentState) = (place, place > 0 ? STATE.NO_SELECT : hasRoom ? STATE.SELECT : STATE.NON);
        number.Number = isByHand ? place : 0;
        button.textId = ChoiceButton.Caption(place > 0);
        button.Object.ActiveSelf = isByHand && currentState != STATE.NON;
        Object.GetInChildren<PlayerInformationButton>()!.IsEnabled = isByHand;
        var row = Get<ListRow>()!;
        (row.IsAvailable, row.IsSelected) = (isByHand, isByHand && place > 0);
    }
}
