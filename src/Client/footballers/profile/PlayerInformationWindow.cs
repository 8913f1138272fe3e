using Zel.Engine;
using Zel.Match;

namespace Zel.Footballers;

/// <summary>
/// One footballer in full, above whatever screen asks for him. It shows a figure of its own, so the screen behind stays as it is.
/// Whoever hears that it has closed reads his records anew: points may have been spent.
/// </summary>
public sealed class PlayerInformationWindow : GameWindow
{
    private SceneObject? facts;

    private PlayerInformationWindow(ProfileSubject subject) => Subject = subject;

    internal ProfileSubject Subject { get; private set; }

    /// <summary>All that is seen of it; it makes room for the views that it leads to.</summary>
    internal SceneObject Sheet { get; } = new("Sheet");

    /// <summary>A man of the own club or its centre, or of another club.</summary>
    /// <param name="club">Whose kit he wears; the player's own club if none is named.</param>
    public static PlayerInformationWindow Open(
        OwnedFootballerData footballer, Action? closed = null, bool isTrading = false, UserData? club = null) =>
        Open(ProfileSubject.Of(footballer, club) with { IsTrading = isTrading }, closed);

    /// <summary>A man whom another club would lend.</summary>
    public static PlayerInformationWindow Open(HelperFootballer helper, Action? closed = null) => Open(ProfileSubject.Of(helper), closed);

    /// <summary>A man of the catalogue who belongs to nobody yet, such as a gift.</summary>
    public static PlayerInformationWindow Open(PcFootballerData person, Action? closed = null) => Open(ProfileSubject.Of(person), closed);

    /// <summary>A man of a side that is lined up, with what he gains there.</summary>
    public static PlayerInformationWindow Open(Player player, Kits kits, bool isOpponent, Action? closed = null) =>
        Open(ProfileSubject.Of(player, kits, isOpponent), closed);

    public void CloseTheWindow() => Cancel();

    public void OnClickStatusSetupButton() => Push(() =>
    {
        Hide();
        if (Subject.Record!.footballer_type == OwnedFootballerType.Center)
            DialogManager.Instance.CallDefaultFailureDialog(
                TextDataManager.Change("CANT_ASSIGN_POINT_FOR_FOOTBALLER_CENTER"), (_, _) => ComeBack());
        else PlayerStatusSetup.Open(Subject.Record, OnPlayerStatusSetupEnd, Subject.Look);
    });

    public void OnClickAffiliationButton() =>
        Push(() => Social.FD_UserDetailedInfoView.Open(new(Subject.Lender!, FriendData.STATE.STATUS_CUP, null, false)));

    protected override void OnOpen() => UpdateTheInformation();

    private static PlayerInformationWindow Open(ProfileSubject subject, Action? closed)
    {
        var window = new PlayerInformationWindow(subject);
        ProfileLayout.Create(window);
        window.OpendWindow(_ => closed?.Invoke());
        return window;
    }

    private void UpdateTheInformation()
    {
        facts?.Destroy();
        facts = World.Add(ProfileLayout.Facts(this), Sheet);
        ProfileLayout.ShowNumbers(facts, Subject);
    }

    private void OnPlayerStatusSetupEnd()
    {
        if (!IsOpen) return;
        if (Subject.Renew() is not { } renewed)
        {
            CloseWindow();
            return;
        }
        Subject = renewed;
        ComeBack();
        UpdateTheInformation();
    }

    private void Hide() => (isPushButton, Sheet.ActiveSelf) = (true, false);

    private void ComeBack()
    {
        if (IsOpen) (isPushButton, Sheet.ActiveSelf) = (false, true);
    }
}
