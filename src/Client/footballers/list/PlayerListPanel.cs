using Zel.Engine;
using Zel.Social;
using static Zel.Footballers.PlayerListScene;

namespace Zel.Footballers;

/// <summary>The end of a footballer's row: his lock, and the tab's button or the reason why he has none.</summary>
public sealed class PlayerListPanel(OwnedFootballerData footballer, UI_TYPE myUIType) : Component
{
    private const string OnTheBench = "SELL_BUTTON_BACKUP_PLAYER";

    public OwnedFootballerData data => footballer;

    public required Icon LockSign { get; init; }
    public required Label newSignUp { get; init; }
    public required LabelButton saleButtonObj { get; init; }

    public bool myIsLock => FootballerLock.IsOn(footballer);

    /// <summary>The key of the button's words.</summary>
    public string ButtonText => myUIType switch
    {
        UI_TYPE.FOR_IMPORT => "IMPORT_BUTTON",
        UI_TYPE.FOR_EXPORT => "EXPORT_BUTTON",
        _ => IsSubMember ? "SELL_BUTTON_BENCH_PLAYER" : IsReserveMember ? "SELL_BUTTON_EXTRA_PLAYER" : "C_PLAYERLIST_BUTTON_SELL",
    };

    private bool IsSubMember => GameStateManager.TeamData.Value?.subPlayers.Contains(footballer.id) == true;

    private bool IsReserveMember => GameStateManager.TeamData.Value?.reserves.Contains(footballer.id) == true;

    /// <summary>The key of what stands in the button's place; null when he has the button.</summary>
    private string? Reason =>
        myIsLock ? FootballerLock.Reason
        : myUIType == UI_TYPE.FOR_IMPORT ? null
        : myUIType == UI_TYPE.FOR_EXPORT && IsSubMember ? OnTheBench
        : PresentMessenger.ReasonOf(footballer);

    public void OnClickLock()
    {
        FootballerLock.Toggle(footballer);
        UpdateButtonInfo();
    }

    public void UpdateButtonInfo()
    {
        (LockSign.Symbol, LockSign.Tint) = myIsLock ? ("lock", Theme.Text) : ("lock-open", Theme.Faint);
        var reason = Reason;
        newSignUp.Text = reason is null ? "" : TextDataManager.Change(reason);
        saleButtonObj.Object.ActiveSelf = reason is null;
    }
}
