using static Zel.TrainingTeamState;

namespace Zel.Footballers;

/// <summary>The list of all trainings: by rank, and each formation followed by its variants.</summary>
internal sealed class TrainingTeamMenu
{
    private IReadOnlyDictionary<int, TrainingTeamState> teamStates = null!;

    public ListPane Pane { get; } = new();

    public TacticalTrainingData[] dataList { get; } = Order();

    public static bool IsVariant(TacticalTrainingData training) => RootOf(training) != training.formation_id;

    /// <param name="chosen">Takes the id of a training whose row was picked.</param>
    public void SetList(IReadOnlyDictionary<int, TrainingTeamState> states, Action<int> chosen)
    {
        teamStates = states;
        Pane.Show(dataList.Select(training => training.id), id =>
            TrainingTeamMenuListItem.Create(TacticalTrainingDataManager.Get(id), states[id].status));
        // Another training is heard as the list snaps to it.
        Pane.List.isPlaySeSelect = false;
        Pane.List.ValueChanged = () => chosen((int)Pane.List.SelectedItem!.Data!);
    }

    /// <summary>The training that the club held last, else the first that is open to it.</summary>
    public int FindStart(int last) => (Array.Find(dataList, training => training.id == last)
        ?? Array.Find(dataList, training => teamStates[training.id].status != Status.Lock)
        ?? dataList[0]).id;

    public void Select(int training) => Pane.List.SetSelectedItemWithData(training);

    public void SetListVisible(bool isVisible) => Pane.Object.ActiveSelf = isVisible;

    private static TacticalTrainingData[] Order()
    {
        var all = TacticalTrainingDataManager.MakeList(0).OrderBy(training => training.rank_id).ToArray();
        var variants = all.Where(IsVariant).ToLookup(RootOf);
        return [.. all.Where(training => !IsVariant(training)).SelectMany(root => variants[root.formation_id].Prepend(root))];
    }

    private static int RootOf(TacticalTrainingData training) => FormationDataManager.Get(training.formation_id).parent_id;
}
