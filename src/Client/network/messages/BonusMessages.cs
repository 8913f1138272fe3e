namespace Zel.Network;

/// <summary>Fetches the club's stamp card and the one before it.</summary>
public class MessageGetContinuousLoginBonuses(Message.Callback? callback) : RestMessage(Command.GetContinuousLoginBonuses, callback)
{
    public UserContinuousLoginBonusData? UserContinuousLoginBonus { get; private set; }
    public UserContinuousLoginBonusData? PreviousUserContinuousLoginBonus { get; private set; }

    /// <summary>This login added a stamp.</summary>
    public bool IsNewStamp { get; private set; }

    /// <summary>The club with the new stamp's prize in its in-box; null without a new stamp.</summary>
    public UserData? UserData { get; private set; }

    public bool IsMissingSehedule => StatusCode == StatusCode.CLB_SCHEDULE_NOT_FOUND;
    public bool IsMissingCLBLevel => StatusCode == StatusCode.CLB_LEVEL_NOT_FOUND;
    public bool IsMissingUserCLB => StatusCode == StatusCode.USER_CLB_NOT_FOUND;

    protected override void Read(Payload reply)
    {
        UserContinuousLoginBonus = reply.RecordOrNull<UserContinuousLoginBonusData>(Key.user_continuous_login_bonus);
        PreviousUserContinuousLoginBonus = reply.RecordOrNull<UserContinuousLoginBonusData>(Key.previous_user_continuous_login_bonus);
        IsNewStamp = reply.Get<bool>(Key.is_new_stamp);
        UserData = reply.Has(Key.user) ? reply.Record<UserData>(Key.user) : null;
    }
}

/// <summary>Asks for the bonus for telling others about the game.</summary>
/// <param name="_target_id">The network that was told.</param>
public class MessageSpreadResult(int _target_id, Message.Callback? _callback) : RestMessage(Command.SpreadResult, _callback)
{
    public int TargetID { get; } = _target_id;

    /// <summary>When the bonus is to be had again.</summary>
    public string? ReleaseTime { get; private set; }
    public LoginBonus? BonusItems { get; private set; }
    public UserData? MyData { get; private set; }
    public bool IsAlreadySpread => StatusCode == StatusCode.ALREADY_SPREAD;

    protected override JsonObject Body => new() { [Key.target_id] = TargetID };

    protected override bool HasContent(StatusCode status) => status is StatusCode.Success or StatusCode.ALREADY_SPREAD;

    protected override void Read(Payload reply)
    {
        ReleaseTime = reply.Text(Key.release_time);
        if (IsAlreadySpread) return;
        var bonus = new LoginBonus { isBonus = reply.Get<int>(Key.bonus) != 0 };
        reply.BonusItems(Key.bonus_items, bonus);
        BonusItems = bonus;
        MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}
