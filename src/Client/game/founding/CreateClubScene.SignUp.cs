/*
 * Takes the founding from the player's Yes to the end of the tutorial. The sign-up is sent first,
 * its reply sets off a request for the whole user, and that reply starts the celebration. Both
 * callbacks return true when they have dealt with the reply and false for a failure they don't
 * handle themselves. pConfirmOkIcon is off from the Yes on and comes back when either request
 * fails.
 */
using System.Collections;
using Zel.Engine;
using Zel.Home;
using Zel.Network;

namespace Zel;

/// <summary>The last panel: the server founds the club, and the game begins.</summary>
public sealed partial class CreateClubScene
{
    private const float PartyTime = 2.4f;

    public void OnButtonClickPanelConfirmDecide() =>
        DialogManager.Instance.CallDefaultYesNoDialog(TextDataManager.Change("C_CREATECLUB_MESSAGE_WARNING_CONFIRM_CLUB"), (_, result) =>
        {
            if (result != (int)SystemDialog.Result.Yes) return;
            // Goes off before the message is sent, so that a second founding can't be started from
            // it while the first is under way.
            pConfirmOkIcon.ActiveSelf = false;
            var kits = UniformSetDataManager.Get(uniformId);
            new MessageClubSignUp(CallbackMessage, new()
            {
                club_name = clubName,
                emblem_id = emblemId,
                hometown_id = hometownId,
                field_uniform_items = kits.field_uniform_items,
                keeper_uniform_items = kits.keeper_uniform_items,
                facebook_id = "",
                twitter_id = "",
                invitation_id = "",
            }).Send();
        });

    private bool CallbackMessage(Message message)
    {
        var signUp = (MessageClubSignUp)message;
        // Who has a club already, because an answer was lost on its way, goes on with it.
        if (signUp.IsSuccess || signUp.IsUserAlreadyExists)
        {
            // The club is adopted before the user is requested, and the party waits for that
            // second reply.
            GameStateManager.AdoptUser(signUp.MyData);
            new MessageGetUser(CallbackGetUser, null).Send();
            return true;
        }
        pConfirmOkIcon.ActiveSelf = true;
        if (signUp.IsNotSupportedCharacter)
        {
            // The refused name gives way to the last proposal at once; the name panel opens only
            // when the warning is closed.
            SetName(clubNameAuto);
            Warn("C_NAME_ERROR_SIGNUP", (_, _) => Show(Step.Name));
        }
        else if (signUp.IsUsedOutDeviceToken) Warn("C_DEVICE_TOKEN_ERROR_SIGNUP", GameStateManager.GotoLoginPage);
        else if (signUp.IsTooMuchForToday) Warn("C_NETWORK_ERROR_SIGNUP", GameStateManager.GotoLoginPage);
        else return false;
        return true;
    }

    private bool CallbackGetUser(Message message)
    {
        if (!message.IsSuccess)
        {
            pConfirmOkIcon.ActiveSelf = true;
            return false;
        }
        var user = (MessageGetUser)message;
        GameStateManager.TotalLoginData.UpdateData(user.TotalLoginCount);
        GameStateManager.AdoptUser(user.UserData);
        Run(Celebrate());
        return true;
    }

    /// <summary>The new club cheers, as long as the player likes to watch.</summary>
    private IEnumerator Celebrate()
    {
        Sound.PlaySe("62_goal");
        Photo.Cheer();
        // Ends 2.4 after the start at the latest, or with a press. The empty frame keeps a press
        // from the starting frame from ending it at once.
        var end = World.Time + PartyTime;
        yield return null;
        yield return Wait.Until(() => World.Time >= end || World.Input.IsPressed);
        TutorialManager.CreateEndTutorialStateEasy(TutorialState.TUTORIAL_FINISH);
        GameStateManager.ItemStack.GetServer(null, force: true);
    }
}
