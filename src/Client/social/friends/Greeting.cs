using Zel.Home;
using static Zel.Social.FD_FriendDataManager;

namespace Zel.Social;

/// <summary>Greets a club, and tells the player what it brought.</summary>
public static class Greeting
{
    private const float ReadingTime = 1;

    /// <summary>The comment that rows send without asking.</summary>
    public static GreetingCommentData Quick => GreetingCommentDataManager.Find(1) ?? GreetingCommentDataManager.AllData[0];

    /// <param name="then">Called when the player has read the outcome; with an error at once, before the standard dialog.</param>
    public static void Send(int userId, int comment, Callback then) => GetInstance().Greeting(userId, comment, (result, before, after) =>
    {
        if (result == RESULT.SUCCESS)
        {
            DialogManager.Instance.CallAppliDialog(
                TextDataManager.Format("C_FRIEND_MESSAGE_COMPLETE_GREETING2", before, after),
                SystemDialog.AppearanceType.Infomation, SystemDialog.ButtonType.Ok, GoOn, ReadingTime);
        }
        else if (result == RESULT.ALREADY_SEND)
            DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Change("C_FRIEND_WARNNING_ALREADY_GREETING"), GoOn);
        else then(result);

        void GoOn(Dialog dialog, int button) => PresentMission(() => then(result));
    });

    public static void PresentMission(Action? then) => MissionBoard.StartClearAction(then, Tutorial2State.MISSION.M8_GREETING_FRIEND);
}
