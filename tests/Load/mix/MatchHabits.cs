/*
 * Supplies weighted actions that train a squad or play matches of several kinds. Formation, legend
 * and friendly matches share one path: Begin obtains a transaction id, a start request names it,
 * and a save request hands in the result under the same id. Cups go through a CupClub made for
 * that one run, and other training leans on the helpers of the training tests. Cups and legends
 * first deal with the round before, and stop there if none is on now.
 */
using Zel.Network;
using Zel.Server;
using static Zel.Network.Command;

namespace Zel.Tests;

/// <summary>Training and matches.</summary>
internal static class MatchHabits
{
    /// <summary>
    /// Roll(4) == 0 makes one match in four a combined one, and Roll(5) gives numbers from 0 to 4.
    /// The lambdas build a new PlayedMatch or CupClub at each run, so nothing carries over from the
    /// last one.
    /// </summary>
    public static readonly Habit[] All =
    [
        new(30, regular => new PlayedMatch(regular.Player, isCombined: regular.Roll(4) == 0).Play(regular.Roll(5), regular.Roll(5))),
        new(20, Train),
        new(5, Assign),
        new(4, TrainAlone),
        new(2, PlayForFormation),
        new(6, regular => PlayCup(regular, new(regular.Player) { IsCombined = regular.Roll(4) == 0 })),
        new(3, regular => PlayCup(regular, new(regular.Player, isNight: true) { IsCombined = regular.Roll(4) == 0 })),
        new(4, PlayLegend),
        new(3, PlayFriendly),
    ];

    private static async Task Train(Regular regular)
    {
        var training = TacticalTrainingDataManager.Get((await regular.Player.GetClub()).tactical_training_id);
        // Prepare is awaited before the request goes out, since what it returns is the body to be
        // saved.
        await regular.Ask(SaveTacticalTrainingState, await TrainingTests.Prepare(regular.Player, training, 1, 1));
    }

    private static async Task Assign(Regular regular)
    {
        // Only men with a point left qualify, because the request spends one on stamina.
        var man = regular.Pick((await regular.Player.GetFootballers()).Where(man => man.bonus_point > 0));
        await regular.Ask(AssignBonusPoints, new AssignBonusPointsParameter { user_footballer_id = (int)man.id, stamina = 1 });
    }

    private static async Task TrainAlone(Regular regular)
    {
        var game = await SelfTrainingTests.Prepare(regular.Player);
        await game.Start();
        await game.Save(game.Claim(SelfTrainingTests.TwoShots, 6));
    }

    /// <summary>He loses, so he can try again.</summary>
    private static async Task PlayForFormation(Regular regular)
    {
        // The training is read once and sent with both start and save, so the two name the same
        // one.
        var (training, id) = ((await regular.Player.GetClub()).tactical_training_id, await Begin(regular, BeginTrainingMatchTransaction));
        await regular.Ask(StartTrainingMatch, new StartTrainingMatchParameter { transaction_id = id, tactical_training_id = training });
        await regular.Ask(SaveTrainingMatch, new SaveTrainingMatchParameter
        {
            transaction_id = id, tactical_training_id = training, result = SaveTrainingMatchParameter.Result.Lose,
        });
    }

    private static async Task PlayCup(Regular regular, CupClub club)
    {
        var info = await club.TurnUp();
        // Night is told by a key in the reply rather than by a parameter. The keys and requests
        // below follow from it: night cups go by schedule id, day cups by the cup number looked up
        // from that id.
        var isNight = info.Has(Key.current_night_cup_schedule_id);
        var before = info.Get<int>(isNight ? Key.previous_night_cup_schedule_id : Key.previous_cup_schedule_id);
        if (before != 0)
        {
            await club.View(before);
            if (isNight) await regular.Ask(GetNightCupCalculatedFlags, query: $"&night_cup_schedule_id={before}");
            else await regular.Ask(GetCupCalculatedFlags, query: $"&cup_number={CupScheduleDataManager.Get(before).cup_number}");
        }
        // Comes after the last cup has been viewed, so a player looks at old results even when
        // there is no round to play.
        if (club.Round == 0) return;
        await club.GetTable();
        if (!isNight) await regular.Ask(GetCupHelpers, query: $"&cup_schedule_id={club.Round}&limit=5");
        // The second number is at most 4 and so stays below the 5.
        await club.Play(5, regular.Roll(5));
    }

    /// <summary>One that misses the stage's tasks: it brings its prize and no stamp, so the stage can be played for again.</summary>
    private static async Task PlayLegend(Regular regular)
    {
        var (info, squad) = ((await regular.Ask(GetLegendInfo)).Data, await regular.GetSquad());
        var visit = info.Get<int>(Key.current_legend_schedule_id);
        var before = info.Get<int>(Key.previous_legend_schedule_id);
        if (before != 0)
        {
            await regular.Ask(SaveLegendResultViewed, new JsonObject { [Key.legend_schedule_id] = before });
            // Only circles whose draw is still pending are asked about; the others are passed
            // over.
            foreach (var past in info.Records<ResLegendCircleResult>(Key.previous_legend_circle_result)
                .Where(past => past.slot_flg == LegendCircleResult.DrawPending))
                await regular.Ask(GetPlaySkillSlot, new JsonObject { [Key.legend_circle_id] = past.legend_circle_id });
        }
        if (visit == 0) return;
        // The last record of each list is taken as the current one. An empty list would throw
        // here, which is why a visit of 0 has to leave first.
        var circle = info.Records<ResLegendCircleResult>(Key.current_legend_circle_result)[^1];
        var stage = info.Records<ResLegendMissionResult>(Key.current_legend_mission_result)[^1];
        if (circle.entry_viewed == 0) await regular.Ask(SaveLegendEntryViewed, new JsonObject { [Key.legend_schedule_id] = visit });
        // A positive legend_level in the circle is kept, while null or 0 has it worked out from
        // the squad. The rarity sum covers the first eleven men in the squad's order, not his
        // saved team: eleven men of rarity 3 give 33.
        var match = new SaveLegendMatchParameter
        {
            transaction_id = await Begin(regular, BeginLegendMatchTransaction),
            legend_schedule_id = visit,
            legend_level = circle.legend_level is > 0 and var level ? level : LegendPower.GetLevel(squad),
            opponent_score = 1,
            rarity_sum = squad.Take(11).Sum(man => man.GetRarity()),
            formation_id = 1,
        };
        await regular.Ask(
            StartLegendMatch, new StartLegendMatchParameter { transaction_id = match.transaction_id, legend_schedule_id = visit });
        // The hash comes from replaying this very match, so the fields above must be set before,
        // and changing one afterwards would leave the hash out of step with what is saved.
        match.legend_mission_result =
            LegendMatch.Replay(match, LegendMissionsDataManager.Get(stage.legend_mission_id!.Value)).GetMissionResultHash();
        await regular.Ask(SaveLegendMatch, match);
    }

    private static async Task PlayFriendly(Regular regular)
    {
        var opponent = await regular.PickFriend();
        await regular.Ask(GetFriendMatchOpponents, query: $"&user_id={opponent}");
        // Begun only after the opponent is chosen, so a player without friends leaves no
        // transaction open.
        var id = await Begin(regular, BeginFriendMatchTransaction);
        await regular.Ask(StartFriendMatch, new StartMatchParameter { transaction_id = id });
        await regular.Ask(SaveFriendMatch, new SaveFriendMatchParameter
        {
            transaction_id = id, opponent_type = OpponentType.UserTeam, opponent_id = opponent,
        });
    }

    /// <summary>
    /// Returns the id from the reply, which the caller must pass on unchanged to both start and
    /// save.
    /// </summary>
    private static async Task<string> Begin(Regular regular, Command command) =>
        (await regular.Ask(command)).Data.Get<string>(Key.transaction_id);
}
