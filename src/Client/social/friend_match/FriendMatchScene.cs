using Zel.Engine;
using Zel.Match;
using Zel.Network;

namespace Zel.Social;

/// <summary>Chooses the opponent of a friendly among the club's friends, or among any clubs that a search finds.</summary>
public sealed class FriendMatchScene : ClubListScene
{
    private readonly RequestGuard guard;

    public FriendMatchScene() => guard = new(this);

    /// <summary>Offers the friendly against a listed club, or without an entry against one that is fetched first.</summary>
    public void OpenUserDetailedWindow(FriendData? entry, int userId = 0)
    {
        if (IsBusy) return;
        if (entry is not null) FM_CompetitionView.Open(entry.userData);
        else if (userId > 0)
            guard.Fetch(done => new MessageGetUser(done, userId, null), reply => FM_CompetitionView.Open(reply.UserData!, isListed: false));
    }

    protected override SceneObject CreateFriendRow(FriendData entry) => ClubRows.Opponent(entry, () => OpenUserDetailedWindow(entry));

    protected override SceneObject CreateSearchRow(FriendData entry) => CreateFriendRow(entry);

    [Level("FriendMatchList")]
    private static IEnumerable<SceneObject> Build()
    {
        var page = new ClubListPage(new FriendMatchScene(), "C_MENUBAR_LABEL_FRIENDMATCHLIST");
        return [InterfaceCamera.Create(), .. GameResultScreen.Before(page.Create())];
    }
}
