/*
 * Answers a club's request for the draw that a finished circle owes it. The first request makes
 * the draw, hands out the skill's item and the title, and stores the outcome in legend_draws;
 * later ones are answered from that row and give nothing more.
 */
using System.Globalization;
using Zel.Network;

namespace Zel.Server;

/// <summary>The draw at the end of a circle: a skill's ball and a title, once.</summary>
internal static class SkillSlot
{
    [Answers(Command.GetPlaySkillSlot)]
    public static void Play(Call call)
    {
        var circle = call.Body.Get<int>(Key.legend_circle_id);
        // The stored row is sought first, since Make refuses a circle whose draw is no longer
        // pending.
        var draw = call.Sql.Find<Draw>($"select * from legend_draws where user_id = {call.UserId} and legend_circle_id = {circle}")
            ?? Make(call, LegendCirclesDataManager.GetData(circle) ?? throw new Refusal(StatusCode.LEGEND_NOT_PARTICIPATION));
        call.Answer(Key.skill_id, draw.skill_id);
        call.Answer(Key.nickname, draw.nickname);
        call.Answer(Key.nickname_ids, draw.phrases.Split(',').Select(id => int.Parse(id, CultureInfo.InvariantCulture)));
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
    }

    private static Draw Make(Call call, LegendCirclesData circle)
    {
        // The visit need not be running, so a draw still owed can be made after it has ended.
        var progress = new LegendProgress(call, call.UserId, circle.legend_schedule_id);
        if (progress.Circles.Find(one => one.legend_circle_id == circle.id) is not { slot_flg: LegendCircleResult.DrawPending } finished)
            throw new Refusal(StatusCode.LEGEND_NOT_PARTICIPATION);
        // This ends the pending state. A circle with another after it goes back to 0; the last one
        // reached is marked as all finished.
        finished.slot_flg = finished == progress.Circles[^1] ? LegendCircleResult.AllFinished : 0;
        progress.Save();

        int[] ratios = [circle.skill_id1_ratio, circle.skill_id2_ratio, circle.skill_id3_ratio];
        // Ratios are paired before empty skills drop out, so each stays with its own: skills 5, 0,
        // 9 with ratios 50, 20, 30 leave 5 with 50 and 9 with 30.
        var prizes = circle.GetSkills().Zip(ratios).Where(prize => prize.First != 0).ToArray();
        var skill = SkillDataManager.Get(prizes[Array.ConvertAll(prizes, prize => prize.Second).DrawPlace(call.Dice)].First);
        InBox.Put(call, call.UserId, InBoxReason.REWARD, ItemType.ITEM, skill.item_id, 1);
        var lastStage = LegendMissionsDataManager.GetStageData(circle.id, LegendMissionsDataManager.GetStageCnt(circle.id));
        var phrases = Titles.Draw(call, call.UserId, lastStage, call.Dice);
        Titles.Give(call, call.UserId, phrases);
        var draw =
            new Draw { skill_id = skill.id, nickname = NicknameDataManager.GetNickname(phrases), phrases = string.Join(',', phrases) };
        call.Sql.Save("legend_draws", draw, ("user_id", call.UserId), ("legend_circle_id", circle.id));
        return draw;
    }

    internal sealed class Draw
    {
        public int skill_id;
        public string nickname = "", phrases = "";
    }
}
