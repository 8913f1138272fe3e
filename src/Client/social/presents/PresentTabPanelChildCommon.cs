/*
 * Turns the detail panel of one tab into a form that gives the chosen thing to the friend of the
 * box. An item is sent on the press, a footballer only after the fee has been confirmed. Both ways
 * meet in SendGifStart, which on success adopts the user from the reply, takes the thing off the
 * list, and then lets the caller correct the local stacks or squad. The closing dialog leads back
 * to the list.
 */
using Zel.Acquisition;
using Zel.Network;

namespace Zel.Social;

/// <summary>Shows the chosen thing on its usual panel, with the fee and the buttons of a present, and sends it.</summary>
internal sealed class PresentTabPanelChildCommon : ItemTabPanelChildActivator
{
    private readonly PresentScene box;

    public PresentTabPanelChildCommon(PresentScene box, ItemTabPanelChild detail) : base(detail)
    {
        this.box = box;
        detail.Note = () => TextDataManager.Format("C_ITEM_LABEL_PRESENT_TO_CLUB_MONEY", box.Friend.club_name, GetPrice());
        detail.Buttons = () => [detail.WayOut(), ItemSheet.Button("C_PRESENT_BUTTON_SEND", onCLickOk, ButtonKind.Primary)];
    }

    /// <summary>
    /// Whatever is not PcFootballerData counts as Barcode, even an item, so this means something
    /// only while a footballer is chosen.
    /// </summary>
    private OwnedFootballerType Kind => mCurrentItemData is PcFootballerData ? OwnedFootballerType.Pc : OwnedFootballerType.Barcode;

    /// <summary>
    /// An item has no fee, so the note shows 0 for it.
    /// </summary>
    private int GetPrice() =>
        mCurrentItemData is CommonFootballerData person ? FootballersPresentCostDataManager.Get(Kind, person.rarity_id).send_cost : 0;

    private void onCLickOk() => box.Push(() =>
    {
        if (mCurrentItemData is ItemData item) SendItem(item);
        else if (mCurrentItemData is CommonFootballerData person)
        {
            // A skill that came from a ball brings one more question before the fee. If the man is
            // not found or has no such skill, the fee is asked for at once.
            if (Find(person) is { } man && SkillSlots.FromBall(man) is { } skill)
                TextDialogs.Ask(AskFee, "C_PRESENT_MESSAGE_CONFIRM_SKILL_BALL", person.name, skill.name);
            else AskFee();

            void AskFee() => PresentDialogs.AskFee(person.name, GetPrice(), () => SendFootballer(person));
        }
    });

    /// <summary>
    /// Kind comes from the current choice and not from person, so both must be of the same kind. A
    /// person of neither of the two classes makes the cast throw.
    /// </summary>
    private OwnedFootballerData? Find(CommonFootballerData person) =>
        GameStateManager.SearchOwnedFootballerData(Kind, person is PitchwrightData made ? made.id : ((PcFootballerData)person).id);

    private void SendItem(ItemData item) => SendGifStart(item.id, ItemType.ITEM, () =>
    {
        GameStateManager.DecItemStack(item.id, 1);
        showCompletedDialog(item.name);
    });

    /// <summary>He is struck out here at once, so that all is true even if the team does not come.</summary>
    private void SendFootballer(CommonFootballerData person)
    {
        var (id, type) = person is PitchwrightData made
            ? (made.id, ItemType.BC_FOOTBALLER)
            : (((PcFootballerData)person).id, ItemType.PC_FOOTBALLER);
        SendGifStart(id, type, () =>
        {
            // Looked up before the squad is rebuilt, since afterwards he could not be found in it.
            var gone = Find(person);
            if (type == ItemType.BC_FOOTBALLER) GameStateManager.PitchwrightData.Value?.Remove(id);
            GameStateManager.OwnedFootballerDataReSetup(
                GameStateManager.OwnedFootballerData.Value!.Where(one => one.Value != gone).ToDictionary());
            // Both outcomes lead to Tell: the gift has already gone through, whether or not the
            // team can be fetched.
            ClubBooks.FetchTeam(box.Requests, Tell, _ => Tell());
        });

        void Tell() => showCompletedDialog(person.name);
    }

    private void SendGifStart(int id, ItemType type, Action sent) => box.Requests.Send(
        done => new MessageSendGift(done, box.Friend.id, id, type),
        reply =>
        {
            GameStateManager.AdoptUser(reply.UserData);
            mParent.deleteItem(mCurrentItemData, 1);
            sent();
        },
        PresentDialogs.Refusals,
        failed: reply =>
        {
            // When the connection broke, the gift may have reached the server without its answer
            // coming back, so the list is fetched anew rather than trusted.
            if (reply.ErrorType == ErrorType.Connect) box.Fetch();
        });

    /// <summary>
    /// The panel goes back only when the dialog calls back, not when it opens.
    /// </summary>
    private void showCompletedDialog(string name) => PresentDialogs.TellSent(name, box.Friend.club_name, () => mParent.backFromChild(0));
}
