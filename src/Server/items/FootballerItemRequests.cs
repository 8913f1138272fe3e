/*
 * Applies items to one footballer of the asker. Most requests pass a category and a change to Use,
 * which checks the item and the man, runs the change, then spends the item and saves him unless it
 * is a dry run. BreakLimit goes its own way, because a table row sets its costs and the next form.
 * Both refuse through Accept before they spend anything, and both end in Answer, which reads club
 * and team again.
 */
using Zel.Network;

namespace Zel.Server;

/// <summary>Items that act on one footballer of the squad.</summary>
internal static class FootballerItemRequests
{
    private const int TrainingBook = 20;

    /// <summary>
    /// The item is fixed to TrainingBook, so an item_id in the request is not read.
    /// </summary>
    [Answers(Command.UseLevelupItem)]
    public static void LevelUp(Call call) => Use(call, ItemCategoryId.LEVEL_UP, (man, _) => Growth.LevelUp(man), TrainingBook);

    [Answers(Command.UseStatusResetItem)]
    public static void ResetStatus(Call call) => Use(call, ItemCategoryId.STATUS_RESET, (man, _) => man.Unlearn());

    [Answers(Command.UseItemFootballerExperienceUp)]
    public static void Coach(Call call)
    {
        // A dry run answers with the pupil as he would become, but neither spends the coach nor
        // saves the man.
        var method = (ItemUtilizationMethod)call.Body.Get<int>(Key.exec);
        if (!Enum.IsDefined(method)) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);

        // Of the columns that dress other items, this one holds the experience that a coach gives.
        var pupil = Use(
            call, ItemCategoryId.COACH, (man, coach) => Growth.Learn(man, coach.avatar_shoes_id),
            isDryRun: method == ItemUtilizationMethod.DryRun);
        call.Answer(Key.status, pupil);
    }

    [Answers(Command.GetUseItemFootballerGiveSkill)]
    public static void GiveSkill(Call call) => Use(call, ItemCategoryId.SKILL_BALL, (man, ball) =>
    {
        var (skill, slot) = (SkillDataManager.GetSkill(ball.id)!, call.Body.Get<int>(Key.skill_slot_number));
        // The slot comes from the request, so it must be among those open to this man for this
        // very skill before it is taught.
        if (!SkillSlots.OpenTo(man, skill).Contains(slot)) throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        SkillSlots.Teach(man, skill, slot);
    });

    [Answers(Command.GetUseItemFootballerDelSkill)]
    public static void EraseSkill(Call call) => Use(call, ItemCategoryId.SKILL_ERASER, (man, _) => SkillSlots.Forget(man));

    [Answers(Command.ExtractSkillBall)]
    public static void ExtractSkill(Call call) => Use(call, ItemCategoryId.SKILL_SPOIT, (man, _) =>
    {
        // The ball has to be worked out before Forget, which removes the skill it is read from.
        ReturnBall(call, SkillSlots.FromBall(man)!);
        SkillSlots.Forget(man);
    });

    [Answers(Command.FootballerLimitBreak)]
    public static void BreakLimit(Call call)
    {
        var (club, before) = (Clubs.Get(call, call.UserId), GetFootballer(call));
        var row = VekPcFootballerLimitBreakDataManager.Find(call.Body.Get<int>(Key.limit_break_id));
        // The row is chosen by the request, so it must start from the very footballer named there;
        // otherwise a man could take the step of another.
        if (row == null || before.footballer_type != OwnedFootballerType.Pc || row.footballer_id != before.footballer_id)
            throw new Refusal(StatusCode.INVALID_REQUEST_PARAMETER);
        // Both verdicts come before the first Spend and judge the man as he was before the change.
        Accept(LimitBreak.Judge(row, before, Items.Count(call, club, row.cost_item_id)));
        Accept(JudgeBonds(call, before, row.next_footballer_id));
        Items.Spend(call, club, row.cost_item_id, row.cost_item_cnt);
        Items.Spend(call, club, CurrencyItem.ClubMoney, row.cost_game_point, StatusCode.NOT_ENOUGH_GAME_POINT);

        var (man, displaced) = LimitBreak.Apply(row, before);
        Footballers.Save(call, man);
        // A skill that the new form displaces is not lost: its ball goes to the in-box.
        if (displaced != null) ReturnBall(call, displaced);
        if (row.return_item_id > 0)
        {
            // A row without a reason of its own is booked as REWARD.
            var reason = row.return_item_reason > 0 ? (InBoxReason)row.return_item_reason : InBoxReason.REWARD;
            InBox.Put(call, club.id, reason, ItemType.ITEM, row.return_item_id, row.return_item_cnt);
        }

        Answer(call);
    }

    /// <summary>Checks item and footballer, changes him, and spends the item. Says what he is afterwards.</summary>
    /// <param name="itemId">For a request that names none.</param>
    private static OwnedFootballerData Use(
        Call call, ItemCategoryId category, Action<OwnedFootballerData, ItemData> change, int? itemId = null, bool isDryRun = false)
    {
        var (club, man) = (Clubs.Get(call, call.UserId), GetFootballer(call));
        var item = ItemDataManager.Find(itemId ?? call.Body.Get<int>(Key.item_id));
        // An item that is not found gives null here, which differs from any category, so it is
        // refused as well.
        if (item?.category_id != category) throw new Refusal(StatusCode.ITEM_CANNOT_BE_USED);
        Accept(FootballerItems.Judge(item, man, Items.Count(call, club, item.id)));
        // This runs in a dry run too, where the changed man is just never saved. A change that
        // writes on its own, as ExtractSkill does through the in-box, would therefore leave traces
        // if it were used with isDryRun.
        change(man, item);
        if (!isDryRun)
        {
            Items.Spend(call, club, item.id);
            Footballers.Save(call, man);
        }

        Answer(call);
        return man;
    }

    private static StatusCode JudgeBonds(Work work, OwnedFootballerData man, int nextForm)
    {
        var ties = new Ties(work, man.user_id);
        var everybody = Footballers.All(work, man.user_id).Concat(Footballers.InCenter(work, man.user_id));
        // The first obstacle found is the one reported. The next form must not be owned already,
        // in the squad or in the centre; barcode footballers are left out, so an equal number
        // among them does not block.
        return everybody.Any(other => other.footballer_type != OwnedFootballerType.Barcode && other.footballer_id == nextForm)
                ? StatusCode.LIMIT_BREAK_HAS_SAME_FOOTBALLER
            : ties.Hold(man, FootballerInfoType.CUP_PLAYER) ? StatusCode.LIMIT_BREAK_STILL_IN_CUP
            : ties.Hold(man, FootballerInfoType.LEGEND_PLAYER) ? StatusCode.LIMIT_BREAK_STILL_IN_LEGEND
            : man.is_cup_helper == 1 || man.is_legend_helper == 1 ? StatusCode.LIMIT_BREAK_STILL_IN_HELPER
            : StatusCode.Success;
    }

    /// <summary>
    /// The search is limited to the asker's own footballers, so the id of another club's man is
    /// refused as not found.
    /// </summary>
    private static OwnedFootballerData GetFootballer(Call call) =>
        Footballers.Find(call, call.UserId, call.Body.Get<long>(Key.user_footballer_id))
        ?? throw new Refusal(StatusCode.USER_FOOTBALLER_NOT_FOUND);

    private static void Accept(StatusCode verdict)
    {
        if (verdict != StatusCode.Success) throw new Refusal(verdict);
    }

    private static void ReturnBall(Call call, SkillData skill) =>
        InBox.Put(call, call.UserId, InBoxReason.REWARD, ItemType.ITEM, skill.item_id, 1);

    private static void Answer(Call call)
    {
        call.Answer(Key.user, Clubs.Get(call, call.UserId));
        TeamRequests.AnswerTeam(call, call.UserId, Teams.Find(call, call.UserId));
    }
}
