using Zel.Network;

namespace Zel;

/// <summary>
/// Fetches all that a session begins with, one thing after the other, and ends on the top page. A step that fails leads back to the
/// sign-in; a session that ended meanwhile leaves its chain where it is.
/// </summary>
internal sealed class StartGameChain
{
    private readonly Action[] steps;
    private readonly Action started;
    private int step;

    /// <param name="started">Called when the top page opens.</param>
    public StartGameChain(Action started)
    {
        this.started = started;
        steps =
        [
            () => Fetch(GameStateManager.TotalLoginData, GameStateManager.UserData),
            () => Fetch(GameStateManager.TeamData),
            () => Fetch(GameStateManager.OwnedFootballerData, GameStateManager.FomationData),
            () => Fetch(GameStateManager.PitchwrightData),
            () => Fetch(GameStateManager.TrainingTeamState),
            () => Fetch(GameStateManager.LeagueMatchState, GameStateManager.LeagueMatchHistory),
            () => Fetch(GameStateManager.NightCupInfo),
            () => Fetch(GameStateManager.CupInfo),
            FetchCupDeck,
            () => Fetch(GameStateManager.LegendInfo),
            () => Fetch(GameStateManager.ItemStack),
            FetchTradeNotice,
            AskForAgreement,
            FetchStampCard,
            Finish,
        ];
    }

    /// <summary>Set when the session is over: replies that still come are not for it.</summary>
    public bool IsOver { get; set; }

    public void GoOn()
    {
        if (!IsOver) steps[step++]();
    }

    /// <summary>The first time that a new player comes he gets a bonus of its own.</summary>
    private static LoginBonus MakeFirstBonus()
    {
        var items = LoginBonusItemDataManager.MakeItemList(GameConstantDataManager.Get("LOGIN_BONUS_FIRST_ID").intValue);
        return new()
        {
            isBonus = true,
            friendPoint = GameConstantDataManager.Get("LOGIN_BONUS_FRIEND_POINT").intValue,
            item_id = [.. items.Select(item => item.item_id)],
            item_amount = [.. items.Select(item => item.amount)],
        };
    }

    /// <summary>Without a connection there is no start; the standard dialogs see to all other errors.</summary>
    private static bool StartGameGetCallbackErrorDialog(Message message, ErrorType error, StatusCode status)
    {
        if (error != ErrorType.Connect) return false;
        GameStateManager.GotoLogin();
        return true;
    }

    private void Fetch(params ReadOnlySpan<GameStateParamManager> holders)
    {
        for (var i = 0; i < holders.Length; i++)
            holders[i].GetServer(StartGameGetCallbackErrorDialog, i < holders.Length - 1 ? null : OnFetched, force: false);
    }

    private void OnFetched(bool isSuccessAll)
    {
        if (isSuccessAll) GoOn();
    }

    /// <summary>Asks for one thing that is in no holder.</summary>
    private void Ask<T>(Func<Message.Callback, T> make, Func<T, bool> take) where T : Message
    {
        var message = make(finished =>
        {
            if (IsOver) return true;
            if (!take((T)finished)) return false;
            GoOn();
            return true;
        });
        message.OnErrorDialog = StartGameGetCallbackErrorDialog;
        message.Send();
    }

    private void FetchCupDeck()
    {
        GameStateManager._CupTeamData = null;
        var number = GameStateManager.getCupDeckCupNumber();
        if (number < 1)
        {
            GoOn();
            return;
        }
        Ask(callback => new MessageGetUserTeam(callback, 0, number, null), message =>
        {
            if (message.IsSuccess) GameStateManager._CupTeamData = message.TeamData;
            return message.IsSuccess;
        });
    }

    private void FetchTradeNotice() => Ask(callback => new MessageTradeNotify(callback, 0), message =>
    {
        if (message.IsSuccess) GameStateManager.SetTradeIcon(message.IsTradeIcon);
        return message.IsSuccess;
    });

    /// <summary>The sign-in scene asks the player, and goes on with the chain when he agrees.</summary>
    private void AskForAgreement()
    {
        if (GameStateManager.UserData.Value!.use_agreement != 0) GoOn();
        else UserPolicyStep.g_nState = UserPolicyStep.STATE.OPEN_USER_POLICY_WINDOW;
    }

    private void FetchStampCard()
    {
        if (GameConstantDataManager.GetConstantData("DISABLE_CLB_SYSTEM") is { intValue: not 0 })
        {
            GoOn();
            return;
        }
        Ask(callback => new MessageGetContinuousLoginBonuses(callback), message =>
        {
            var isMissing = message.IsMissingSehedule || message.IsMissingCLBLevel || message.IsMissingUserCLB;
            if (!message.IsSuccess && !isMissing) return false;
            GameStateManager.UserContinuousLoginBonusData = message.IsSuccess ? message.UserContinuousLoginBonus : null;
            GameStateManager.PreviousUserContinuousLoginBonusData = message.IsSuccess ? message.PreviousUserContinuousLoginBonus : null;
            GameStateManager.IsNewStamp = message.IsSuccess && message.IsNewStamp;
            GameStateManager.AdoptUser(message.UserData);
            return true;
        });
    }

    private void Finish()
    {
        Sound.PlayBgm(GameStateManager.DEFAULT_BGM_PLAY);
        if (!GameStateManager.UserData.Value!.IsCompletedTutorial())
        {
            GameStateManager.BonusData = MakeFirstBonus();
            GameStateManager.IsFirstBonus = true;
            GameStateManager.SetEnableScrollMenuBar(false);
        }
        started();
    }
}
