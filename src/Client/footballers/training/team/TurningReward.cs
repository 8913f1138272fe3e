/*
 * Shows a training's rewards in one place, changing to the next at a fixed interval. Show takes
 * the list and starts at its first item, OnFrame moves the turn on, and a change of IsTaken keeps
 * the turn but rewords the caption. All three end in ShowTurn, which writes the current item into
 * picture and labels.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>What mastering a training brings, one item after the other. It grows to the right of its object.</summary>
internal sealed class TurningReward : Composite
{
    private const float TurnTime = 2, Side = 48, TextLeft = Side + 12, Line = 12, Width = 220;

    private readonly NamedPicture picture = new() { Size = Side };
    private readonly Label caption = TextLine.Left("", TextStyles.Label, Width), name = TextLine.Left("", TextStyles.RowName, Width);
    private TacticalTrainingRewardData[] rewards = [];
    private int turn;
    private float passed;

    /// <summary>The club has had them.</summary>
    public bool IsTaken
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            ShowTurn();
        }
    }

    public void Show(TacticalTrainingRewardData[] items)
    {
        (rewards, turn, passed) = (items, 0, 0);
        Object.ActiveSelf = items.Length > 0;
        ShowTurn();
    }

    protected override IEnumerable<SceneObject> Build() =>
        [At(Side / 2, 0, picture), At(TextLeft, Line, caption), At(TextLeft, -Line, name)];

    protected override void OnFrame()
    {
        // Time counts only with two or more rewards. What is left over is carried on: 2.1 passed
        // leaves 0.1, so late frames don't slow the turns.
        if (rewards.Length < 2 || (passed += World.Delta) < TurnTime) return;
        (turn, passed) = ((turn + 1) % rewards.Length, passed - TurnTime);
        ShowTurn();
    }

    private void ShowTurn()
    {
        // IsTaken may change before Show has brought any rewards, and Show may bring none.
        if (rewards.Length == 0) return;
        var item = ItemDataManager.Get(rewards[turn].item_id);
        picture.Picture = item.Icon;
        caption.SetText(IsTaken ? "C_TRAINING_TEAM_LABEL_REWARD_TAKEN" : "C_TRAINING_TEAM_LABEL_REWARD", turn + 1, rewards.Length);
        name.Text = ItemWords.NameOf(item, rewards[turn].item_count);
    }
}
