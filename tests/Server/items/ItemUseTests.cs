/*
 * Checks the server's rules for using and selling items and for limit breaks, mostly by real
 * requests from a fresh ItemClub. A typical test gives just enough stock, tries what must be
 * refused, then does what must succeed and reads the stored result again. A footballer returned by
 * Sign stays as he was when signed, so he serves as the picture from before, and Find gives the
 * one from after. Two tests call the rules directly, without a club. Two others alter shared table
 * data for a moment and put it back in a finally block.
 */
using Zel.Network;
using Zel.Server;
using static Zel.Network.StatusCode;

namespace Zel.Tests;

/// <summary>Items that are used on the club or on a footballer, or sold.</summary>
[Collection(ServerCollection.Name)]
public class ItemUseTests(ServerStage stage)
{
    /// <summary>
    /// The coaches run from 41 to 45: YouthCoach plus a footballer's position_id is the coach for
    /// that position, so position 2 has coach 43.
    /// </summary>
    private const int Book = 20, FreshStart = 21, Eraser = 22, Extractor = 23, YouthCoach = 41, KeepersCoach = 45;
    private const Command GiveSkill = Command.GetUseItemFootballerGiveSkill, Coach = Command.UseItemFootballerExperienceUp;

    /// <summary>
    /// Each category of footballer item has its own command, and an item sent to the command of
    /// another category is refused.
    /// </summary>
    internal static readonly Dictionary<ItemCategoryId, Command> Requests = new()
    {
        [ItemCategoryId.LEVEL_UP] = Command.UseLevelupItem,
        [ItemCategoryId.STATUS_RESET] = Command.UseStatusResetItem,
        [ItemCategoryId.SKILL_ERASER] = Command.GetUseItemFootballerDelSkill,
        [ItemCategoryId.SKILL_SPOIT] = Command.ExtractSkillBall,
        [ItemCategoryId.SKILL_BALL] = GiveSkill,
        [ItemCategoryId.COACH] = Coach,
    };

    /// <summary>A field player with two skills, whose limit break changes the first of them only.</summary>
    private static VekPcFootballerLimitBreakData Row => VekPcFootballerLimitBreakDataManager.AllData.First(row =>
        (PcFootballerDataManager.Get(row.footballer_id), PcFootballerDataManager.Get(row.next_footballer_id))
            is ({ rarity_id: 3, position_id: not FootballerPositionType.GK, skill_id2: > 0, skill_id3: 0 } old, { skill_id3: 0 } next)
        && old.skill_id1 != next.skill_id1 && old.skill_id2 == next.skill_id2);

    /// <summary>
    /// Each item is used once with success and then refused while a second one is still in stock.
    /// </summary>
    [Fact]
    public async Task Drinks_fill_and_places_grow_until_there_is_no_need()
    {
        using var club = await ItemClub.Found(stage);
        // There are two of each item that is tried twice, so the second use is refused for lack of
        // need and not for lack of stock.
        await club.Give((1, 2), (2, 2), (5, 2), (102, 2), (122, 2), (Book, 1), (53, 1), (55, 1));
        await club.Change((work, record) =>
        {
            // Points that are full only in an hour leave room for a drink now. Places start nine
            // under the top: one use adds five and ends at four under, and another five would pass
            // the top by one.
            record.training_full_at = record.match_full_at = record.legend_full_at = work.Time + 3600;
            (record.extra_slot_count, record.extra_center_headcount) = (ClubItems.MostSquadPlaces - 9, ClubItems.MostCenterPlaces - 9);
        });
        foreach (var item in (int[])[1, 2, 5, 102, 122])
        {
            await club.Do(Command.UseItem, Use(item));
            // Item 122 adds places in the center, and its limit is answered with a code of its
            // own.
            await club.Fail(item == 122 ? MAX_CENTER_EXTRA_HEADCOUNT_EXCEEDED : ITEM_NEED_NOT_BE_USED, Command.UseItem, Use(item));
        }

        // Numbers are black from the start.
        await club.Fail(ITEM_NEED_NOT_BE_USED, Command.UseItem, Use(53));
        // A book is for footballers, so the general command refuses it although the club has one.
        await club.Fail(ITEM_CANNOT_BE_USED, Command.UseItem, Use(Book));
        await club.Fail(ITEM_COUNT_NOT_ENOUGH, Command.UseItem, Use(101));
        await club.Race(ITEM_COUNT_NOT_ENOUGH, Command.UseItem, Use(55));
        var after = await club.Player.GetClub();
        // The maxima stand on the expected side, so the test holds for whatever maximum the club
        // has.
        Assert.Equal(
            (after.max_training_point, after.max_match_point, after.max_legend_point, "#D8304A"),
            (after.training_point, after.match_point, after.legend_point, after.num_color));
        Assert.Equal(
            (ClubItems.MostSquadPlaces - 4, ClubItems.MostCenterPlaces - 4), (after.extra_slot_count, after.extra_center_headcount));
    }

    /// <summary>
    /// What is worn may be sold down to the last copy, and that one has to stay.
    /// </summary>
    [Fact]
    public async Task A_sale_pays_up_to_the_cap_and_leaves_what_is_worn()
    {
        using var club = await ItemClub.Found(stage);
        var (record, cap) = (await club.Player.GetClub(), ItemDataManager.Get(ItemClub.Money).HoldingLimit);
        await club.Give((17, 1), (Book, 1));
        // The shirt and the emblem in use are looked up on the club, as the emblem's item number
        // stands in its own table.
        foreach (var worn in (int[])[record.field_uniform_items.shirt_item_id, EmblemDataManager.Get(record.emblem_id).item_id])
        {
            await club.Give((worn, 1));
            // The count is read once and each sale takes one away, so the loop ends with a single
            // copy.
            for (var held = await club.Held(worn); held > 1; held--) await club.Do(Command.SellItem, Sell(worn));
            await club.Fail(ITEM_CANNOT_SELL_STATE, Command.SellItem, Sell(worn));
        }

        await club.Fail(ITEM_CANNOT_SELL, Command.SellItem, Sell(17));
        // One under the cap leaves room for a single coin, so the sale must go through and the
        // rest of the price is lost.
        await club.Change((_, rich) => rich.game_point = cap - 1);
        // Only one book is there, so the slower of the two sales finds none left.
        await club.Race(ITEM_COUNT_NOT_ENOUGH, Command.SellItem, Sell(Book));
        Assert.Equal(cap, await club.Held(ItemClub.Money));
    }

    /// <summary>
    /// The footballer, the category of the item, the slot and the stock are each made wrong in
    /// turn.
    /// </summary>
    [Fact]
    public async Task Forged_uses_on_footballers_change_nothing()
    {
        using var club = await ItemClub.Found(stage);
        using var other = await ItemClub.Found(stage);
        // Both clubs sign the same person, so the two men differ by owner and not by kind.
        var (man, stranger) = (await club.Sign(Row.footballer_id), await other.Sign(Row.footballer_id));
        // He belongs to the right club but is in the center, where items can't reach him; the
        // answer is the same as for a stranger.
        var stored = await club.Sign(Row.next_footballer_id, one => one.footballer_type = OwnedFootballerType.Center);
        var ball = NewSkill(man).item_id;
        await club.Give((Book, 1), (FreshStart, 1), (Eraser, 1), (Extractor, 1), (ball, 1), (KeepersCoach, 1), (YouthCoach, 1));
        foreach (var (category, command) in Requests)
        {
            // The club need not hold this item: a wrong footballer is answered as not found all
            // the same.
            var item = ItemDataManager.AllData.First(one => one.category_id == category).id;
            foreach (var foreign in (OwnedFootballerData[])[stranger, stored])
                await club.Fail(USER_FOOTBALLER_NOT_FOUND, command, On(foreign, item));
            // A book is itself a LEVEL_UP item, so that command would accept it; for the others it
            // is of the wrong category.
            if (category != ItemCategoryId.LEVEL_UP) await club.Fail(ITEM_CANNOT_BE_USED, command, On(man, Book));
        }

        // Slots count from 1 to 3, and these are the values just outside and a negative one.
        foreach (var slot in (int[])[-1, 0, 4]) await club.Fail(INVALID_REQUEST_PARAMETER, GiveSkill, On(man, ball, slot));
        // He is newly signed, so there is no bonus to take back and no ball skill to extract, and
        // Row never picks a keeper.
        await club.Fail(USE_ITEM_FOOTBALLER_NO_STATUS_BONUS, Command.UseStatusResetItem, On(man, FreshStart));
        await club.Fail(USE_ITEM_FOOTBALLER_INCORRECT_COACH, Coach, On(man, KeepersCoach));
        await club.Fail(ITEM_NEED_NOT_BE_USED, Command.ExtractSkillBall, On(man, Extractor));
        await club.Fail(ITEM_COUNT_NOT_ENOUGH, Coach, On(man, 42));
        await club.Race(ITEM_COUNT_NOT_ENOUGH, Command.UseLevelupItem, On(man, Book));

        // With exec 0 the server only tells what the coach would do: the level still shows just
        // the book's one step, and the coach is still in stock.
        var promised = (await club.Do(Coach, On(man, YouthCoach, exec: 0))).Data.Record<OwnedFootballerData>(Key.status);
        Assert.Equal((man.level + 1, 1L), ((await club.Find(man)).level, await club.Held(YouthCoach)));
        await club.Do(Coach, On(man, YouthCoach));
        // The preview must agree with the real use that follows it, in the points as well as in
        // the level.
        Assert.Equal(promised.GetAbilities()[^1], (await club.Find(man)).bonus_point);
        Assert.True(promised.level > man.level + 1 && promised.level == (await club.Find(man)).level);
    }

    /// <summary>
    /// A ball skill covers a born one for a time: a second ball, or the extractor, brings the
    /// covered skill back.
    /// </summary>
    [Fact]
    public async Task One_ball_at_a_time_and_born_skills_come_back()
    {
        using var club = await ItemClub.Found(stage);
        var man = await club.Sign(Row.footballer_id);
        // The better skill is the one numbered right after his first, which makes it a higher form
        // of a skill that he has.
        var (born, fresh, better) = (SkillSlots.Of(man), NewSkill(man), SkillDataManager.Get(man.skill_id1 + 1));
        var (own, keepers) =
            (SkillDataManager.Get(man.skill_id1), SkillDataManager.AllData.First(skill => skill is { skill_type: 2, item_id: > 0 }));
        await club.Give((fresh.item_id, 1), (better.item_id, 1), (own.item_id, 1), (keepers.item_id, 1), (Extractor, 1));
        // A ball for exactly the skill he has is needless, while one of skill_type 2 is not for a
        // field player at all.
        await club.Fail(ITEM_NEED_NOT_BE_USED, GiveSkill, On(man, own.item_id));
        await club.Fail(ITEM_CANNOT_BE_USED, GiveSkill, On(man, keepers.item_id));

        await club.Do(GiveSkill, On(man, fresh.item_id, slot: 2));
        Assert.Equal([born[0], fresh.id, 0], SkillSlots.Of(await club.Find(man)));
        // His first skill sits in slot 1, so its higher form is refused in slot 2 and accepted in
        // slot 1.
        await club.Fail(INVALID_REQUEST_PARAMETER, GiveSkill, On(man, better.item_id, slot: 2));
        await club.Do(GiveSkill, On(man, better.item_id, slot: 1));
        // The second ball went to slot 1, and slot 2 shows the born skill again, so no more than
        // one ball skill is held.
        Assert.Equal([better.id, born[1], 0], SkillSlots.Of(await club.Find(man)));
        await club.Do(Command.ExtractSkillBall, On(man, Extractor));
        Assert.Equal(born, SkillSlots.Of(await club.Find(man)));
        // The extracted ball arrives as the newest entry of the in-box, not in the stock.
        Assert.Equal($"1:1:{better.item_id}:1", (await club.Box())[^1]);
    }

    /// <summary>Conditions are spelled out here as the items' descriptions give them.</summary>
    [Fact]
    public void Every_footballer_item_is_for_whom_it_says()
    {
        // No club is needed, as the rules are asked directly about one new man for each person in
        // the table.
        var items = ItemDataManager.AllData.Where(FootballerItems.IsForFootballer).ToList();
        var wanted = new HashSet<ItemData>();
        foreach (var person in PcFootballerDataManager.AllData)
        {
            var man = Footballers.Make(person, 1);
            man.SetupCommon(person);
            var listed = items.FindAll(item => FootballerItems.IsCandidate(item, man));
            wanted.UnionWith(listed);
            // The list must not be narrower than the judgement: what is left out of it may never
            // be judged a success.
            Assert.DoesNotContain(items.Except(listed), item => FootballerItems.Judge(item, man, 99) == Success);
            // Up to rarity 3 the youth coach comes first and then the coach of his position; above
            // that, only the latter. Rarity 3 at position 1 gives 41 and 42.
            int[] coaches = [.. person.rarity_id <= 3 ? (int[])[YouthCoach] : [], YouthCoach + (int)person.position_id];
            Assert.Equal(coaches, listed.Select(item => item.id).Where(id => id is >= YouthCoach and <= KeepersCoach));
            // Skill balls are for all but those who have already been through a limit break.
            Assert.Equal(
                person.category_id != PcFootballerData.FOOTBALLER_CATEGORY.LIMIT_BREAK,
                listed.Exists(item => item.category_id == ItemCategoryId.SKILL_BALL));
        }

        // New men carry no ball skill, so these two are the only items that nobody lists.
        Assert.Equal([Eraser, Extractor], items.Except(wanted).Select(item => item.id));
    }

    /// <summary>
    /// Each row of the table is carried out for real, with exactly its price in hand.
    /// </summary>
    [Fact]
    public async Task Every_limit_break_can_be_made_and_keeps_his_level_and_its_points()
    {
        using var club = await ItemClub.Found(stage);
        foreach (var row in VekPcFootballerLimitBreakDataManager.AllData)
        {
            // Rows with an even number use a man raised beyond the usual top, so both kinds of
            // level are covered.
            var man = await club.Sign(row.footballer_id, one => Ripen(one, isExtended: row.id % 2 == 0));
            await club.Give((row.cost_item_id, row.cost_item_cnt), (ItemClub.Money, row.cost_game_point));
            await club.Do(Command.FootballerLimitBreak, Break(man, row));
            // He keeps his own id through the limit break, though his footballer_id changes.
            var broken = await club.Find(man);
            // He has to go, because a club that already has the next form is refused, and a later
            // row may lead to the same one.
            await club.Change((work, _) => Footballers.Remove(work, broken));

            // The expected points come from raising the next form from level 1 to the same level,
            // without spending any.
            var grown = Footballers.Make(PcFootballerDataManager.Get(row.next_footballer_id), 1);
            (grown.level, grown.is_extra_level) = (1, man.is_extra_level);
            grown.SetupCommon(broken.commonData);
            while (grown.level < man.level) Assert.True(Growth.LevelUp(grown));
            // Ripen had spent a point on stamina at each level; a total of 0 shows that all of
            // them came back as bonus points.
            Assert.Equal(
                (row.next_footballer_id, man.level, man.is_extra_level, grown.bonus_point, 0),
                (broken.footballer_id, broken.level, broken.is_extra_level, broken.bonus_point, broken.GetParamTotal()));
            Assert.Equal(0, await club.Held(row.cost_item_id) + await club.Held(ItemClub.Money));
        }
    }

    /// <summary>
    /// Each obstacle is set up alone and then removed, so that every refusal has one cause and the
    /// last request succeeds.
    /// </summary>
    [Fact]
    public async Task A_limit_break_waits_for_level_price_and_ties_and_hands_back_a_displaced_ball()
    {
        using var club = await ItemClub.Found(stage);
        var row = Row;
        await club.Give((row.cost_item_id, row.cost_item_cnt));
        // He is fresh from signing and far from his top level, which is refused before the missing
        // money is.
        await club.Fail(ITEM_CANNOT_BE_USED, Command.FootballerLimitBreak, Break(await club.Sign(row.footballer_id), row));
        (StatusCode Code, Action<OwnedFootballerData> Bind)[] cases =
        [
            (NOT_ENOUGH_GAME_POINT, _ => { }),
            (LIMIT_BREAK_STILL_IN_TRADE, one => one.trade = 1),
            (LIMIT_BREAK_STILL_IN_HELPER, one => one.is_cup_helper = 1),
            (LIMIT_BREAK_STILL_IN_HELPER, one => one.is_legend_helper = 1),
        ];
        // Each Sign replaces the man of the case before. The money is still missing in all cases,
        // so a trade or helper duty is reported ahead of the price.
        foreach (var (code, bind) in cases)
            await club.Fail(code, Command.FootballerLimitBreak, Break(await club.Sign(row.footballer_id, bind + (one => Ripen(one))), row));

        await club.Give((ItemClub.Money, row.cost_game_point));
        var man = await club.Sign(row.footballer_id, one =>
        {
            Ripen(one);
            // The ball skill in slot 1 is what the limit break will have to hand back at the end.
            SkillSlots.Teach(one, NewSkill(one), slot: 1);
            one.can_gift = 0;
        });
        // Any other row serves, since the row sent has to be the one for this man.
        var wrong = VekPcFootballerLimitBreakDataManager.AllData.First(other => other != row);
        await club.Fail(INVALID_REQUEST_PARAMETER, Command.FootballerLimitBreak, Break(man, wrong));
        foreach (var (code, kind) in ((StatusCode, TeamKind)[])[(LIMIT_BREAK_STILL_IN_CUP, TeamKind.Cup),
            (LIMIT_BREAK_STILL_IN_LEGEND, TeamKind.Legend)])
        {
            await club.Change((work, record) =>
            {
                // The usual team is copied with him in first place and saved as another kind; a
                // cup team needs a cup number, and the highest in the schedule is taken.
                var deck = Teams.Find(work, record.id)!;
                deck.user_footballer_id1 = man.id;
                Teams.Save(work, deck, kind, kind == TeamKind.Cup ? CupScheduleDataManager.AllData.Max(phase => phase.cup_number) : 0);
            });
            await club.Fail(code, Command.FootballerLimitBreak, Break(man, row));
            // The team is removed again, or the cup would still hold him when the legend is tried.
            await club.Change((work, record) => work.Sql.Run($"delete from teams where user_id = {record.id} and kind = {kind}"));
        }

        // A copy of the next form blocks the limit break even when it is in the center.
        var twin = await club.Sign(row.next_footballer_id, one => one.footballer_type = OwnedFootballerType.Center);
        await club.Fail(LIMIT_BREAK_HAS_SAME_FOOTBALLER, Command.FootballerLimitBreak, Break(man, row));
        await club.Change((work, _) => Footballers.Remove(work, twin));

        await club.Do(Command.FootballerLimitBreak, Break(man, row));
        // The man from before still knows his ball skill, which tells what item to expect in the
        // in-box.
        var (broken, ball) = (await club.Find(man), SkillSlots.FromBall(man)!.item_id);
        Assert.Equal(SkillSlots.BornWith(broken.commonData!), SkillSlots.Of(broken));
        Assert.Equal((0, 0, $"1:1:{ball}:1"), (broken.skill_slot_number, broken.can_gift, (await club.Box())[^1]));
        await club.Give((ball, 1));
        // The ball is in stock, so the refusal is about him: after a limit break he can't learn
        // from balls.
        await club.Fail(LIMIT_BREAK_CANNOT_USE_SKILL_BALL, GiveSkill, On(man, ball));
    }

    /// <summary>No row of the tables is like this at present.</summary>
    [Fact]
    public async Task A_limit_break_that_returns_an_item_needs_no_top_level_and_may_reset_the_level()
    {
        using var club = await ItemClub.Found(stage);
        var row = Row;
        // One level is far below the top, and is enough here because the row returns an item.
        var man = await club.Sign(row.footballer_id, one => Growth.LevelUp(one));
        await club.Give((row.cost_item_id, row.cost_item_cnt), (ItemClub.Money, row.cost_game_point));
        // The row is shared with all other tests, so its values are kept and put back even if the
        // request fails.
        var usual = (row.is_reset_lv, row.return_item_id, row.return_item_cnt);
        try
        {
            (row.is_reset_lv, row.return_item_id, row.return_item_cnt) = (1, Book, 2);
            await club.Do(Command.FootballerLimitBreak, Break(man, row));
        }
        finally
        {
            (row.is_reset_lv, row.return_item_id, row.return_item_cnt) = usual;
        }

        var (broken, novice) = (await club.Find(man), Footballers.Make(PcFootballerDataManager.Get(row.next_footballer_id), 1));
        // With is_reset_lv set he starts again at level 1 with the points of a new man, and two
        // books lie in the in-box.
        Assert.Equal((1, novice.bonus_point, $"1:1:{Book}:2"), (broken.level, broken.bonus_point, (await club.Box())[^1]));
    }

    /// <summary>
    /// Without the hand-back he would have the same skill twice, in slot 3 from the ball and in
    /// slot 1 by birth.
    /// </summary>
    [Fact]
    public void A_ball_skill_that_the_next_form_is_born_with_elsewhere_is_handed_back()
    {
        var man = Footballers.Make(PcFootballerDataManager.Get(Row.footballer_id), 1);
        man.SetupCommon(PcFootballerDataManager.Get(Row.footballer_id));
        var next = PcFootballerDataManager.Get(Row.next_footballer_id);
        // Row makes sure that the next form's first skill differs from his own first one, so slot
        // 3 really gets something new.
        SkillSlots.Teach(man, SkillDataManager.Get(next.skill_id1), slot: 3);
        var (broken, displaced) = LimitBreak.Apply(Row, man);
        Assert.Equal(SkillSlots.BornWith(next), SkillSlots.Of(broken));
        Assert.Equal((0, next.skill_id1), (broken.skill_slot_number, displaced?.id));
    }

    /// <summary>
    /// With the switch on, a use that gains little or nothing is still accepted and costs the item.
    /// </summary>
    [Fact]
    public async Task A_switch_lets_an_item_be_used_up_to_no_effect()
    {
        using var club = await ItemClub.Found(stage);
        await club.Give((102, 2));
        // One place is missing: the first use is cut from five to one, and the second adds
        // nothing.
        await club.Change((_, record) => record.extra_slot_count = ClubItems.MostSquadPlaces - 1);
        // The constant holds for the whole server, so it must be put back whatever happens.
        var constant = GameConstantDataManager.Get("VALID_ITEM_CAT_20");
        var usual = constant.intValue;
        try
        {
            constant.intValue = 1;
            for (var use = 0; use < 2; use++) await club.Do(Command.UseItem, Use(102));
        }
        finally
        {
            constant.intValue = usual;
        }

        Assert.Equal((0L, ClubItems.MostSquadPlaces), (await club.Held(102), (await club.Player.GetClub()).extra_slot_count));
    }

    /// <summary>
    /// Raises him until no level is left, and moves one bonus point to stamina at each step.
    /// LevelUpBeyondTop is tried only when LevelUp refuses, so without isExtended he stops at the
    /// usual top.
    /// </summary>
    private static void Ripen(OwnedFootballerData man, bool isExtended = false)
    {
        while (Growth.LevelUp(man) || (isExtended && Growth.LevelUpBeyondTop(man))) (man.stamina, man.bonus_point) =
            (man.stamina + 1, man.bonus_point - 1);
    }

    /// <summary>
    /// Takes the first skill of type 1 that has a ball and is not the same as one in his slots, in
    /// any grade that IsSame counts as equal.
    /// </summary>
    private static SkillData NewSkill(OwnedFootballerData man) => SkillDataManager.AllData
        .First(skill => skill is { skill_type: 1, item_id: > 0 } && !SkillSlots.Of(man).Any(own => SkillSlots.IsSame(own, skill)));

    private static JsonObject Use(int item) => new() { [Key.item_id] = item };

    private static JsonObject Sell(int item) => new() { [Key.item_type] = (int)ItemType.ITEM, [Key.item_id] = item };

    /// <summary>
    /// One form of body serves all the footballer items; slot matters for skill balls, and exec 0
    /// asks for a preview.
    /// </summary>
    internal static JsonObject On(OwnedFootballerData man, int item, int slot = 1, int exec = 1) =>
        new() { [Key.user_footballer_id] = man.id, [Key.item_id] = item, [Key.skill_slot_number] = slot, [Key.exec] = exec };

    private static JsonObject Break(OwnedFootballerData man, VekPcFootballerLimitBreakData row) =>
        new() { [Key.user_footballer_id] = man.id, [Key.limit_break_id] = row.id };
}
