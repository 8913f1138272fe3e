using Zel.Match;
using Zel.Network;

namespace Zel.Club;

/// <summary>Sends the line-up of the team screen to the server. Until the server has it, it counts as changed.</summary>
internal static class TeamSaving
{
    /// <summary>Lets the player leave once his usual line-up is sound and saved.</summary>
    public static void SaveAndLeave(TeamManager screen, Action leave)
    {
        if (!TeamLimits.IsLimitCheck(screen)) return;
        if (screen.isUpdated) Send(screen, leave);
        else leave();
    }

    /// <summary>Closing the window is a way out too. A deck is signed up by its button alone.</summary>
    public static void SaveAtTheEnd(TeamManager screen)
    {
        if (screen.isUpdated && screen.Mode == TeamMode.Usual)
            NetworkManager.Instance.SendAtOnce(() => screen.Mode.Save(_ => true, screen.Record).Send());
    }

    public static void SignUp(TeamManager screen)
    {
        if (!TeamLimits.IsLimitCheck(screen)) return;
        if (screen.isCupUI && TeamMode.OpenCup == null) TellClosed(screen);
        else Send(screen, () => { });
    }

    /// <summary>
    /// The change that the first lesson praises is for good, while any other before a match ends with it. Should it get lost, the lesson
    /// goes on all the same.
    /// </summary>
    public static void KeepLesson(Team team)
    {
        var record = TeamMode.Usual.Stored()!.Clone();
        team.WriteTo(record);
        TeamMode.Usual.Save(reply =>
        {
            if (!reply.IsSuccess) GameStateManager.IsClubInDoubt |= !reply.IsRefused;
            else
            {
                record.AfterSetup();
                TeamMode.Usual.Keep(record);
            }
            return true;
        }, record).Send();
    }

    private static void Send(TeamManager screen, Action then)
    {
        // A deck that nobody touched has its bench filled, which the record has yet to learn.
        screen.playerTeam.SaveUserTeamData(screen.Record);
        var (mode, record) = (screen.Mode, screen.Record.Clone());
        screen.Guard.Send(done => mode.Save(done, record), _ =>
        {
            screen.isUpdated = false;
            record.AfterSetup();
            mode.Keep(record);
            // An exchange may have ended a role that this device still remembers.
            SuperSubs.Store(screen.playerTeam, mode);
            if (mode == TeamMode.Cup) PostSignUp();
            DialogManager.Instance.CallDefaulSuccesseDialog(mode.Saved(), (_, _) => then());
        }, handle: reply =>
        {
            var isClosed = mode.Closed != null &&
                reply.StatusCode is StatusCode.CANNOT_JOIN_REGISTRATION_CUP_MATCH or StatusCode.LEGEND_NOT_PARTICIPATION;
            if (isClosed) TellClosed(screen);
            return isClosed;
        });
    }

    private static void TellClosed(TeamManager screen)
    {
        screen.isUpdated = false;
        DialogManager.Instance.CallDefaulSuccesseDialog(screen.Mode.Closed!(), (_, _) => screen.ReturnButton.RetunCheck(GameScene.Kind));
    }

    private static void PostSignUp() => SocialPost.Make("C_FACEBOOK_MESSAGE_CUP_REGISTER", "ENABLE_CUP_REGISTER_FACEBOOK_SWITCH");
}
