/*
 * Supplies weighted actions that change a club, its team and its helpers, and one that brings in
 * new players. Habit repeats each entry of All by its weight, and Regular.DoSomething runs the
 * entry that the dice choose. Where a change builds on what the club has, the entry first asks the
 * server and then sends its change, so the order of requests matters. When Pick finds nothing to
 * choose from, it throws NothingToDoException, and DoSomething takes that as a quiet end of the
 * habit.
 */
using Zel.Network;
using static Zel.Network.Command;

namespace Zel.Tests;

/// <summary>Changes to the club and its squad, and what a new player does first.</summary>
internal static class ClubHabits
{
    /// <summary>
    /// The weights here add up to 30, so saving the team takes 8 of every 30 chances that this list
    /// contributes. Team and emblem go back as they were read, and the legend team is given the
    /// ordinary one. Roll starts at 0 and stops short of its argument, so 1 + Roll(60) gives
    /// hometowns 1 to 60.
    /// </summary>
    public static readonly Habit[] All =
    [
        new(8, async regular => await regular.Ask(SaveUserTeam, await GetTeam(regular))),
        new(2, async regular => await regular.Ask(SaveLegendUserTeam, await GetTeam(regular))),
        new(3, SignUpForCup),
        new(6, async regular => await regular.Ask(SaveUser, await regular.Player.GetClub())),
        new(1, async regular =>
        {
            var club = await regular.Player.GetClub();
            await regular.Ask(SaveUserUniform, new JsonObject { [Key.emblem_id] = club.emblem_id });
        }),
        new(1, regular => regular.Ask(RequestSwitchHometown, new JsonObject { [Key.hometown_id] = 1 + regular.Roll(60) })),
        new(1, async regular =>
        {
            var title = regular.Pick((await regular.Ask(GetNickNames)).Data.Records<CNickNameData>(Key.nicknames));
            await regular.Ask(SaveNickName, new JsonObject { [Key.id] = title.id });
        }),
        new(2, regular => regular.Ask(SaveAccessHistory, new JsonObject { [Key.to_id] = "1", [Key.scene_id] = "1" })),
        new(1, regular => regular.Player.Ask("answer_survey", new() { ["answers"] = new JsonObject { ["best"] = "Matches" } })),
        new(1, regular => regular.Ask(SpreadResult, new JsonObject { [Key.target_id] = 1 })),
        new(3, MoveToOrFromCenter),
        new(1, Lend),
        new(1, Arrive),
    ];

    private static async Task<TeamData> GetTeam(Regular regular) => (await regular.Ask(GetUserTeam)).Data.Record<TeamData>(Key.user_team);

    /// <summary>With his eleven of the fewest stars, as the weekend's cup asks for.</summary>
    private static async Task SignUpForCup(Regular regular)
    {
        var info = (await regular.Ask(GetCupInfo)).Data;
        // Any other state ends the habit here, before a team is built or saved.
        if (info.Get<int>(Key.next_cup_schedule_registration_state) != (int)CupInfo.CUP_RAGIST_STATE.NOT_SIGNUP) return;
        // Sorting comes before grouping because a lookup keeps the order within each group, so
        // First and Take(10) below get the men of lowest rarity. Of keepers with 4, 2 and 3, the
        // one with 2 plays. First throws if he has no keeper at all.
        var squad = (await regular.GetSquad()).OrderBy(man => man.GetRarity()).ToLookup(man => man.IsGk());
        var team = await GetTeam(regular);
        (team.goalKeeper, team.fieldPlayers) = (squad[true].First().id, [.. squad[false].Take(10).Select(man => man.id)]);
        (team.subPlayers, team.captain_user_footballer_id, team.star_player_user_footballer_id) = (new long[5], null, null);
        // Has to follow the assignments above and precede the request, so that it works on the new
        // line-up.
        team.WorkToParam();
        var cup = CupScheduleDataManager.Get(info.Get<int>(Key.next_cup_schedule_id)).cup_number;
        await regular.Ask(SaveUserTeam, team, $"&cup_number={cup}");
    }

    private static async Task MoveToOrFromCenter(Regular regular)
    {
        var stored = (await regular.Ask(GetFootballerCenter)).Data.Records<OwnedFootballerData>(Key.user_footballers_in_center);
        // Keeps the center from filling up or running dry: with 3 men stored another goes in, with
        // 4 one comes out, so repeated runs swing between those two counts.
        var isFull = stored.Count > 3;
        var team = await GetTeam(regular);
        // Men in the team are left out of the choice. The filter is lazy and runs only when Pick
        // reads it, that is, when somebody is to be put in.
        var free = (await regular.Player.GetFootballers()).Where(man => !team.Contains(man.id));
        await regular.Ask(MoveFootballerFromToCenter, new JsonObject
        {
            [Key.footballer_id] = regular.Pick(isFull ? stored : free).id,
            [Key.move_to_center] = isFull ? 0 : 1,
            [Key.use_item] = 1,
        });
    }

    /// <summary>To friends, and by them.</summary>
    private static async Task Lend(Regular regular)
    {
        var (man, friend) = (regular.Pick(await regular.Player.GetFootballers()).id, await regular.PickFriend());
        await regular.Ask(SaveUserCupHelperFootballer, new JsonObject { [Key.cup_helper_user_footballer_id] = man });
        await regular.Ask(SaveUserLegendHelperFootballer, new JsonObject { [Key.legend_helper_user_footballer_id] = man });
        await regular.Ask(GetUserCupHelperFootballer, query: $"&user_id={friend}&limit=30&offset=0");
        await regular.Ask(GetUserLegendHelperFootballer, query: $"&user_id={friend}&limit=30&offset=0");
        // Five places, with the friend in the first and 0 in the rest. Both settings below share
        // this array.
        int[] lenders = [friend, 0, 0, 0, 0];
        await regular.Ask(SaveCupHelperSetting, new SaveCupHelperSettingData { Mode = 1, Lenders = lenders });
        await regular.Ask(SaveUserLegendHelperSetting, new SaveLegendHelperSettingData { Mode = 1, Lenders = lenders });
    }

    /// <summary>Somebody new founds a club, enters the codes that he was told, and moves to another device.</summary>
    private static async Task Arrive(Regular regular)
    {
        // Bring hands on the regular's own Heard, so the newcomer's requests are noted in the same
        // traffic, and a refusal to him marks this regular's habit as refused too.
        using var newcomer = regular.Bring();
        foreach (var command in new[] { GetApplicationStatus, GetMasterVersions, GetMasters }) await newcomer.Ask(command);
        foreach (var path in new[] { "get_hidden_master_versions", "get_hidden_masters" }) await newcomer.Ask(path);
        await newcomer.Arrive();
        await newcomer.Ask(SaveUseAgreement2);
        await newcomer.Ask("save_use_agreement");
        await newcomer.Ask(ClubSignUp, newcomer.Club("Newcomers"));
        await newcomer.Ask(Login, newcomer.Club("Newcomers"));
        await newcomer.SignIn();
        // The code is the regular's own, so it belongs to a club that is there to be named.
        await newcomer.Ask(Invite, new() { [Key.invitation_id] = (await regular.Player.GetClub()).invitation_id });
        var campaign = regular.Pick(CampaignDataManager.MakeList());
        await newcomer.Ask(Serial, new() { [Key.campaign_id] = campaign.id, [Key.serial_id] = campaign.Codes[0] });
        await DeviceChangeTests.SetPassword(newcomer, DeviceChangeTests.Password);

        using var device = regular.Bring();
        // Works only after SetPassword above: the device presents the newcomer's invitation_id
        // together with the password that was just set.
        await DeviceChangeTests.Move(device, (await newcomer.GetClub()).invitation_id!, DeviceChangeTests.Password);
        using var other = regular.Bring();
        await other.Ask(SignUp, other.Club("Latecomers"));
    }
}
