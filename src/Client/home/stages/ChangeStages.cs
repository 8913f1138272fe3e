/*
 * Opens the comment and emblem windows over a prepared squad. Each local Open hands itself to the
 * window as its callback, so a finished choice opens a new window that starts from it.
 */
using Zel.Club;
using Zel.Engine;

namespace Zel.Home;

/// <summary>The windows for comment and emblem; each comes again with what was chosen in it.</summary>
internal static class ChangeStages
{
    [Level("Comment change", IsStage = true)]
    private static IEnumerable<SceneObject> Comment()
    {
        return StageSquad.Behind(() => Open(0, First(1), First(2), First(3)));

        // Takes the category's first phrase, so an empty category would throw.
        static int First(int category) => ClubPhraseDataManager.MakeList(category)[0].id;

        static void Open(int _, int id1, int id2, int id3) => TP_ChangeCommentLayout.Create().OpenWindow(Open, id1, id2, id3);
    }

    [Level("Emblem change", IsStage = true)]
    private static IEnumerable<SceneObject> Emblem()
    {
        return StageSquad.Behind(() =>
        {
            // Gives the club one each of the first nine emblems.
            var owned = EmblemDataManager.AllData.Take(9).Select(emblem => new ItemStack(emblem.item_id, 1));
            GameStateManager.ItemStack.UpdateData(owned.ToDictionary(stack => stack.item_id));
            Open(TP_ChangeEmblemView.None);
        });

        static void Open(int chosen)
        {
            // The first call passes None and leaves the user's emblem alone; later calls store the
            // choice before the window is built again.
            if (chosen != TP_ChangeEmblemView.None) GameStateManager.UserData.Value!.emblem_id = chosen;
            TP_ChangeEmblemLayout.Create().OpenWindow(Open);
        }
    }
}
