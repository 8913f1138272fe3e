using Zel.Engine;
using Zel.Home;
using Zel.Network;
using Zel.PlayerAvatar;

namespace Zel.Footballers;

/// <summary>The window in which a footballer's points are spread over his abilities.</summary>
public sealed class PlayerStatusSetup : GameWindow
{
    private const int NoFootballerInReply = 13000, NoSquad = 13010;

    private PlayerStatusSetup(OwnedFootballerData footballer) => Points = new(footballer);

    internal PointDistribution Points { get; }

    /// <summary>A point has moved.</summary>
    internal event Action? Changed;

    /// <param name="ended">Called after OK and Cancel alike, and when the window could not open.</param>
    /// <param name="look">His figure, if the opener has shown one.</param>
    public static void Open(OwnedFootballerData footballer, Action? ended = null, AvatarInfomation? look = null)
    {
        // Points that were sent without an answer may be spent by now.
        var level = World.Current.Level;
        if (GameStateManager.IsClubInDoubt) GameStateManager.RefreshClub(Show);
        else Show(isFresh: true);

        void Show(bool isFresh)
        {
            if (World.Current.Level != level) return;
            if (!isFresh || ProfileSubject.Find(footballer.id) is not { } record)
            {
                ended?.Invoke();
                return;
            }
            var window = new PlayerStatusSetup(record);
            PlayerStatusSetupLayout.Create(window, look ?? FootballerLook.Of(record));
            window.OpendWindow(_ => ended?.Invoke());
        }
    }

    public void OnButtonClickPlayerStatusSetupOk() => Push(() =>
    {
        if (Points.IsYetSendTraining) SendParameter();
        else CloseWindow();
    });

    public void OnButtonClickPlayerStatusSetupCancel() => Cancel();

    internal void UpdateFootballerParameter(Ability ability, int changes) => Push(() =>
    {
        Points.Change(ability, changes);
        Changed?.Invoke();
    });

    protected override void OnOpen() => Changed?.Invoke();

    /// <summary>A slip of the finger shall not undo a careful distribution.</summary>
    protected override void OnBack()
    {
    }

    private void SendParameter() => Guard.Send(done => new MessageSaveSelfTrainingState(done, Points.ToRequest()), OnSaved);

    private void OnSaved(MessageSaveSelfTrainingState reply)
    {
        isPushButton = true;
        if (reply.OwnedFootballer is not { } learned) Fail(NoFootballerInReply);
        else if (ProfileSubject.Find(learned.id) is not { } held) Fail(NoSquad);
        else
        {
            held.ParamCopyFrom(learned);
            GameStateManager.AdoptUser(reply.MyData);
            MissionBoard.StartClearAction(() => CloseWindow(), Tutorial2State.MISSION.M5_USE_POINT);
        }
    }

    private static void Fail(int code) => NetworkManager.Host.ShowError(ErrorDialogs.Describe(code), NetworkManager.Host.GotoLogin);
}
