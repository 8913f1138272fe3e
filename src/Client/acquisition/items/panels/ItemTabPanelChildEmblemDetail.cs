/*
 * Sets the club's emblem through the base class's save, but returns to the tab without saving when
 * the club already wears it.
 */
namespace Zel.Acquisition;

/// <summary>An emblem that can become the club's.</summary>
public sealed class ItemTabPanelChildEmblemDetail : ItemTabPanelChildWornDetail
{
    public override void onCLickOk()
    {
        if (ClubItems.IsWorn(Item, Club)) mParent.backFromChild(0);
        else base.onCLickOk();
    }

    protected override void PutOn(UserData club) => club.emblem_id = EmblemDataManager.GetData(Item)!.id;
}
