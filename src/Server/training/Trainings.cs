/*
 * Works out how far a club is with its tactical trainings, from its rows in the trainings table
 * and the static training data. Open is the base: it merges stored states with made-up ones for
 * trainings that are open but have no row yet, and Get picks one of them. Hold and Master change
 * one state and save it, Hold its supporters and Master its status. Only the status opens further
 * ranks, so reaching the target of supporters in Hold unlocks nothing by itself.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>The tactical trainings of clubs. A rank of them opens when all that the rank before requires are mastered.</summary>
internal static class Trainings
{
    /// <summary>Those open to a club, by their ids.</summary>
    public static Dictionary<int, TrainingTeamState> Open(Work work, int userId)
    {
        var states = work.Sql.All<TrainingTeamState>($"select * from trainings where user_id = {userId}")
            .ToDictionary(state => state.tactical_training_id);
        var mastered = states.Values.Where(state => state.status == TrainingTeamState.Status.Master)
            .Select(state => state.tactical_training_id).ToHashSet();
        // TryAdd leaves stored states untouched, so progress survives and only missing ones start
        // as Unlock.
        foreach (var training in TacticalTrainingDataManager.AllData.Where(training => IsOpen(training.rankData)))
            states.TryAdd(training.id, new(training.id) { status = TrainingTeamState.Status.Unlock });
        return states;

        // A rank is open if its criteria is 0, or if the rank that it names is open and has all
        // its required trainings mastered. If rank 3 names 2 and 2 names 1, the required ones of
        // both 1 and 2 are needed. A rank without required trainings holds nobody up. The chain
        // must end at 0, or the recursion would not stop.
        bool IsOpen(TacticalTrainingRankData rank) => rank.unlockCriteria == 0
            || (IsOpen(TacticalTrainingRankDataManager.Get(rank.unlockCriteria))
                && TacticalTrainingDataManager.AllData
                    .Where(training => training.rank_id == rank.unlockCriteria && training.is_required != 0)
                    .All(training => mastered.Contains(training.id)));
    }

    public static TrainingTeamState Get(Work work, int userId, int training) =>
        Open(work, userId).GetValueOrDefault(training) ?? throw new Refusal(StatusCode.TACTICAL_TRAINING_NOT_AVAILABLE);

    public static List<int> Mastered(Work work, int userId) => work.Sql.All<int>(
        $"select tactical_training_id from trainings where user_id = {userId} and status = {TrainingTeamState.Status.Master}");

    /// <summary>Lets the whole squad train.</summary>
    public static void Hold(Work work, Club club, TacticalTrainingData training, params TrainingStep[] steps)
    {
        var isFounded = club.IsCompletedTutorial();
        var supporters = steps.Sum(step => isFounded ? TrainingStep.CountSupporters(step.Supporters) : step.Supporters);
        // Each footballer learns this whole sum, not a share of it. The campaign counts only once
        // the tutorial is completed.
        var experience = steps.Sum(step => step.Experience) * (isFounded ? Campaigns.Factor(work, "CAMPAIGN_TYPE_EXP_UP") : 1);
        Growth.Gain(club, supporters, steps.Sum(step => step.Money));
        foreach (var footballer in Footballers.Meet(work, club.id).Values)
        {
            Growth.Learn(footballer, experience);
            Footballers.Save(work, footballer);
        }
        var state = Get(work, club.id, training.id);
        // Only the training's own count stops at the target: at 95 of 100, a gain of 12 makes it
        // 100, while the club was given all 12 above.
        state.supporter_cnt = Math.Min(state.supporter_cnt + supporters, training.target_point);
        Save(work, club.id, state);
    }

    /// <summary>Notes that a club has learned a formation, and rewards it.</summary>
    /// <returns>the trainings that this opened</returns>
    public static List<int> Master(Work work, Club club, TacticalTrainingData training)
    {
        // Taken before the change, to compare with at the end. The training must be open already,
        // as the indexer throws for an absent id.
        var before = Open(work, club.id);
        before[training.id].status = TrainingTeamState.Status.Master;
        Save(work, club.id, before[training.id]);
        foreach (var reward in TacticalTrainingRewardDataManager.Get(training.id))
            InBox.Put(work, club.id, InBoxReason.REWARD, ItemType.ITEM, reward.item_id, reward.item_count);
        if (training.Mission is not Tutorial2State.MISSION.NONE and var mission) Missions.Clear(work, club, mission);
        // Open reads the table again, so the new status must have been saved by now for the next
        // rank to show up.
        return [.. Open(work, club.id).Keys.Except(before.Keys)];
    }

    private static void Save(Work work, int userId, TrainingTeamState state) => work.Sql.Save("trainings", state, ("user_id", userId));
}
