using Zel.Network;

namespace Zel.Legend;

/// <summary>The titles that the club has earned, of which it wears one or none.</summary>
public sealed class CLegendTitleHistory : GameWindow
{
    private const int Changed = 1;

    public required ListPane historyList { get; init; }

    /// <summary>Fetches the titles and lets the player choose.</summary>
    /// <param name="changed">Hears that the club's record was replaced.</param>
    public static void Choose(RequestGuard guard, Action changed) => guard.Fetch(done => new MessageGetNickNames(done), reply =>
    {
        var window = LegendTitleLayout.Create(hasTitles: reply.m_nickNameList!.Any());
        window.OpendWindow(result =>
        {
            if (result == Changed) changed();
        });
        window.setupView([new() { nickname = LegendTextDataManager.Change("DEFAULT_NICKNAME") }, .. reply.m_nickNameList!]);
    });

    /// <summary>Shows the titles from the top, and ticks the one that is worn.</summary>
    public void setupView(CNickNameData[] titles)
    {
        var worn = GameStateManager.UserData.Value!.user_nickname_id ?? 0;
        historyList.Show(titles, LegendTitleLayout.CreateRow);
        historyList.List.SetSelectedItem(Math.Max(Array.FindIndex(titles, title => title.id == worn), 0));
    }

    public CNickNameData getCNickName() => (CNickNameData)historyList.List.SelectedItem!.Data!;

    /// <summary>Whatever the server answers to the choice, the club's record decides.</summary>
    public void OnClickLegendButtonOK() => Push(() =>
    {
        var id = getCNickName().id;
        if (GameStateManager.UserData.Value!.user_nickname_id == id) CloseWindow();
        else Guard.Send(done => new MessageSaveNickName(done, id), _ => FetchClub(), handle: _ => FetchClub());
    });

    private bool FetchClub() => Guard.Fetch(done => new MessageGetUser(done, null), reply =>
    {
        GameStateManager.AdoptUser(reply.UserData);
        CloseWindow(Changed);
    });
}
