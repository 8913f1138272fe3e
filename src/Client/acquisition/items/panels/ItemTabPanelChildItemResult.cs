/*
 * Shows the count before and after a use and offers the way on. A repeatable item goes back to the
 * tab with its id; any other changes the scene, chosen from the item's category and the scene that
 * the player came from.
 */
using static Zel.Acquisition.ItemConstants;
using static Zel.ItemCategoryId;

namespace Zel.Acquisition;

/// <summary>What is left after a use, and the way on: another use, or the place where the refilled stamina is spent.</summary>
public sealed class ItemTabPanelChildItemResult : ItemTabPanelChild
{
    private bool IsRepeatable => Item.IsForFootballer() || Item.category_id is FOR_EXTEND_FOOTBALLER_SLOT or FOR_EXTEND_FOOTBALLER_CENTER
        || ClubItems.IsSwitchedOn(Item.category_id);

    /// <param name="origin">Where the player needed the item.</param>
    public static GameScene NextScene(ItemCategoryId category, GameScene origin) => (category, origin) switch
    {
        (FOR_TRAINING, GameScene.SelfTraining) => origin,
        (FOR_MATCH, GameScene.RepresentationGame or GameScene.RepresentationFriendSelect) => GameScene.RepresentationGame,
        (FOR_MATCH, GameScene.NightRepresentationGame or GameScene.FriendMatchList or GameScene.RealtimeMatch) => origin,
        (FOR_MATCH, _) => GameScene.League,
        (FOR_LEGEND, _) => GameScene.Legend,
        _ => GameScene.Training,
    };

    public void onCLickPlay()
    {
        // A FOR_MATCH item needed in FriendMatchList leads back there; from a scene without a case
        // of its own it leads to League.
        if (IsRepeatable) mParent.backFromChild(Item.id);
        else GameStateManager.GotoSceneFromMenuBar(NextScene(Item.category_id, mParent.mPrevSecne));
    }

    protected override void setup(ItemSheet sheet) => sheet.Show(Item).Line(ITEM_LABEL_CHANGED_COUNT, mCurrentCount, mNewCount);

    protected override IEnumerable<LabelButton> OwnButtons()
    {
        var text =
            IsRepeatable ? "C_ITEM_BUTTON_POS_STATUS" : Item.category_id == FOR_TRAINING ? ITEM_BUTTON_POS_TRAINING : ITEM_BUTTON_POS_MATCH;
        // A repeatable item with none left offers just the way out. The button to another scene
        // stays even at zero, since it spends nothing.
        return IsRepeatable && mNewCount < 1 ? [WayOut()] : [WayOut(), ItemSheet.Button(text, onCLickPlay, ButtonKind.Primary)];
    }
}
