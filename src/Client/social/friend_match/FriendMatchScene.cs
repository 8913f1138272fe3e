using Zel.Engine;
using Zel.Match;

namespace Zel.Social;

/// <summary>Chooses the opponent of a friendly among the club's friends, or among any clubs that a search finds.</summary>
public sealed class FriendMatchScene : ClubListScene
{
    protected override SceneObject CreateFriendRow(FriendData entry) => ClubRows.Opponent(entry, () =>
    {
        if (!IsBusy) FM_CompetitionView.Open(entry.userData);
    });

    protected override SceneObject CreateSearchRow(FriendData entry) => CreateFriendRow(entry);

    [Level("FriendMatchList")]
    private static IEnumerable<SceneObject> Build()
    {
        var page = new ClubListPage(new FriendMatchScene(), "C_MENUBAR_LABEL_FRIENDMATCHLIST");
        return [InterfaceCamera.Create(), .. GameResultScreen.Before(page.Create())];
    }
}
