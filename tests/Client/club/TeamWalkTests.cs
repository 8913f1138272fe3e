/*
 * Walks the team screen at random in eight modes and checks after each step that pitch, rows,
 * roles, totals and record still agree. The theory sets the static game state for its mode, opens
 * the screen through the bench and then draws one deed after another from a seeded source. Deeds
 * work the screen through the bench, and several check their own outcome; the Assert methods then
 * check the whole screen. WriteDown rebuilds a record from the team as it stands, which serves as
 * a snapshot around a drag and as the expected record.
 */
using System.Numerics;
using Zel.Club;
using Zel.Engine;
using Zel.Match;
using Zel.PlayerAvatar;
using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Tests;

/// <summary>A player who does whatever can be done on the team screen, in any order.</summary>
public sealed class TeamWalkTests : IDisposable
{
    private const int Steps = 220;

    private readonly TeamBench bench = new(footballers: 60);
    private Random random = null!;
    private int exchanges;

    private TeamManager Screen => bench.Screen;
    private Team Team => bench.Team;
    private FootballerFilterAndSort<TeamManager.playerIdData> Pager => Screen.footballerFilterAndSort;
    /// <summary>
    /// Built anew at each call, since an exchange can move a man between members and reserves.
    /// </summary>
    private Player[] Everybody => [.. Team.Members, .. Team.reserves!];

    public void Dispose() => bench.Dispose();

    [Theory]
    [InlineData("usual")]
    [InlineData("cup deck")]
    [InlineData("legend deck")]
    [InlineData("live deck")]
    [InlineData("training")]
    [InlineData("cup match")]
    [InlineData("legend match")]
    [InlineData("half time")]
    public void Pitch_rows_and_record_always_agree(string mode)
    {
        // The seed is the sum of the character codes, 554 for "usual", so a mode repeats its walk
        // and a failure can be replayed. Adding a deed or another draw changes the whole path
        // after it.
        random = new(mode.Sum(letter => letter));
        GameStateManager.LegendInfo.UpdateData(new());
        (GameStateManager.IsDeckSignUp, GameStateManager.IsLegendDeck) = (mode == "cup deck", mode == "legend deck");
        // These flags are static and outlive a test case, so each mode assigns them all, even
        // where that only means false.
        GameStateManager.IsRealtimeMatchDeck = mode == "live deck";
        var matches = new Dictionary<string, Kind>
        {
            ["training"] = Kind.TrainingMatch, ["cup match"] = Kind.RepresentationGame, ["legend match"] = Kind.LegendMission,
            ["half time"] = Kind.OfficialLeague,
        };
        if (matches.TryGetValue(mode, out var kind)) StageSquad.PrepareMatch(kind, helpers: 7);
        // Kept as text, because a reference would follow later changes and the comparison at the
        // end would prove nothing.
        var stored = Json(GameStateManager.TeamData.Value!);
        bench.Open();
        if (mode == "half time") bench.GoToHalfTime();
        var (squad, record) = (Everybody.ToHashSet(), Json(Screen.Record));
        // Repeated entries are weights: a drag comes up three times in nine, a tap on a role
        // twice.
        Action[] deeds = [Drag, Drag, Drag, DropNowhere, TapRole, TapRole, ChooseFormation, Page, Scout];
        for (var step = 0; step < Steps; step++)
        {
            Any(deeds)();
            bench.Rest();
            // Set equality overlooks a man who stands in two places, so the count is compared as
            // well.
            Assert.Equal(squad, Everybody.ToHashSet());
            Assert.Equal(squad.Count, Everybody.Length);
            AssertRoles();
            AssertShown();
            AssertTotals();
            // During a match the walk must leave the record untouched and never mark it as
            // updated. Elsewhere the record is compared only once the screen reports an update.
            if (Screen.game != null) Assert.Equal((record, false), (Json(Screen.Record), Screen.isUpdated));
            else if (Screen.isUpdated) Assert.Equal(Json(WriteDown()), Json(Screen.Record));
        }
        // About 73 of the 220 steps try a drag, and refused or cancelled ones do not count. Fewer
        // than 15 exchanges would mean that the walk had tested too little.
        Assert.InRange(exchanges, 15, Steps);
        Assert.Equal(stored, Json(GameStateManager.TeamData.Value!));
    }

    private void Drag()
    {
        Player[] members = [.. Team.Members];
        // Only men on the current page have a row to drag, and the choice stops at the first
        // twelve.
        var reserves = Pager.GetCurrentPageProcessFootballerList().Take(12).Select(entry => entry.Footballer);
        var (man, onto) = (Any([.. members, .. reserves]), Any(members));
        var (slot, other, before) = (man.positionID, onto.positionID, Json(WriteDown()));
        bench.Drag(man, onto, byRow: random.Next(3) == 0);
        // The window opens for two different men who are both goalkeepers or both field players,
        // or whose positions are both 10 or more. A goalkeeper and a field player at 3 and 12 give
        // a minimum of 3 and are refused; at 11 and 12 they are accepted.
        Assert.Equal(man != onto && (man is GoalKeeper == onto is GoalKeeper || Math.Min(slot, other) >= 10), bench.Window.IsOpen);
        // Dropping a man only proposes the exchange; nothing may move before it is confirmed.
        Assert.Equal(before, Json(WriteDown()));
        if (!bench.Window.IsOpen) return;
        if (random.Next(4) == 0)
        {
            bench.Stage.Press(Key.Escape);
            Assert.Equal((slot, other, false), (man.positionID, onto.positionID, bench.Window.IsOpen));
            return;
        }
        // Read before confirming, so that the forecast can be held against what the man is really
        // worth in his new position.
        var promised = bench.Window.Coming;
        bench.Confirm();
        exchanges++;
        Assert.Equal((other, slot), (man.positionID, onto.positionID));
        Assert.Equal((man as FieldPlayer)?.Total ?? ((GoalKeeper)man).Total, promised.Total);
        // Empty abilities are null, and the sum passes over them.
        Assert.Equal(man.GetPower().Bonus, promised.Abilities.Sum(ability => ability?.Bonus));
    }

    /// <summary>
    /// Has no check of its own: the walk's checks after the step show whether a man dropped off
    /// target left anything changed.
    /// </summary>
    private void DropNowhere()
    {
        bench.Pull(bench.At(Any([.. Team.Members])), new(300, 610));
        bench.Release();
    }

    private void TapRole()
    {
        var row = bench.RowOf(Any([.. Team.Members]));
        // Without a visible button the step does nothing, which the walk allows.
        if (row.coachButton.IsVisible()) Assert.True(bench.Stage.Click(row.coachButton));
    }

    private void ChooseFormation()
    {
        bench.ShowTab(TeamLists.clipItemName.FORMATION);
        var list = bench.World.Find<FormationList>()!.list.List;
        var row = list.GetItem(random.Next(list.Count));
        list.ScrollToItem(row);
        // Gives the list two frames to settle after scrolling, so that the click meets the row
        // where it then stands.
        bench.Stage.Wait(2 * GameStage.Frame);
        bench.Stage.Click(row);
        Assert.Equal(row.Data, Team.SelectedFormationID);
    }

    private void Page()
    {
        bench.ShowTab(TeamLists.clipItemName.RESERVE);
        var controls = bench.World.Find<SelectReserveMemberEX>()!.Controls.Object;
        if (controls.IsActive) bench.Stage.Click(Any([.. controls.GetAllInChildren<LabelButton>()]));
    }

    private void Scout()
    {
        if (Screen.game == null) return;
        Press();
        // Half of the time the check comes straight after the press, so the opposing side must be
        // in view both at once and after a rest.
        if (random.Next(2) == 0) bench.Rest();
        Assert.Equal(Screen.opposingTeam!.Starters.ToHashSet(), Seen());
        Press();

        // A double click would count for one.
        void Press()
        {
            bench.Stage.Wait(.5f);
            bench.Stage.Click(bench.World.Find("Foot/Scout Button")!.Get<LabelButton>()!);
        }
    }

    private void AssertRoles()
    {
        Assert.True(Team.captainPlayerID is not { } captain || Team.IsFieldPlayer(captain));
        var bands = Everybody.Where(man => man.Object?.GetInChildren<CaptainBandControl>() != null);
        // SingleOrDefault throws when two men wear the band, so this also proves that there is at
        // most one.
        Assert.Equal(Team.CoachSystem.IsCoachOn ? Team.GetCaptain() : null, bands.SingleOrDefault());
        // At half time the rules for star player and super subs are not checked.
        if (Screen.isHalf) return;
        Assert.True(Team.starPlayerID is not { } star || Team.IsFieldPlayer(star));
        Assert.True(Team.superSubPlayerIDs.Count <= 3 && Team.superSubPlayerIDs.TrueForAll(Team.IsSubFootballer));
    }

    private void AssertShown()
    {
        Assert.Equal(Team.Members.ToHashSet(), Seen());
        Assert.Equal(Team.Members.ToHashSet(), Screen.Pitch.Tokens.Select(token => token.Player).ToHashSet());
        foreach (var token in Screen.Pitch.Tokens)
        {
            Assert.InRange(Vector3.Distance(Screen.Pitch.PlaceOf(token.Player), token.Player.Object.Position), 0, .01f);
            Assert.Equal(new(48), token.Player.Object.LocalScale);
            // The three parts of the format stand for positive, negative and zero: 3 reads +3, -2
            // reads -2, and 0 leaves the text empty.
            Assert.Equal(token.Player.GetPower().Bonus.ToString("+0;-0;''", null), token.Bonus.bonusText.Text);
        }
        // Rows are compared in order, unlike the sets above, so a right man in the wrong row fails
        // too.
        Assert.Equal(Team.Members, Rows<SelectStartingLinup>());
        Assert.Equal(Pager.GetCurrentPageProcessFootballerList().Select(entry => entry.Footballer), Rows<SelectReserveMemberEX>());
        // At half time the pager must offer nobody, whatever reserves the team holds.
        Assert.Equal(Screen.isHalf ? [] : Team.reserves.ToHashSet(), [.. Pager.GetFootballerList().Select(entry => entry.Footballer)]);
        Assert.All(Team.reserves, man => Assert.True(man!.Object?.Get<AvatarController>()!.IsClean() ?? true));

        // The var pattern always matches and serves to name the list. Rows without an item or
        // without a player are dropped by OfType.
        IEnumerable<Player> Rows<T>() where T : FootballerList => bench.World.Find<T>()!.list.List is var list
            ? Enumerable.Range(0, list.Count).Select(row => list.GetItem(row).Get<PlayerListItem>()?.m_refPlayer).OfType<Player>()
            : [];
    }

    /// <summary>A side that is lined up as this one stands is worth the same.</summary>
    private void AssertTotals()
    {
        // Helpers are not among the owned footballers, so their records are added from the men
        // themselves; ToDictionary below throws if an id comes twice.
        var records = GameStateManager.OwnedFootballerData.Value!.Values
            .Concat(Everybody.Select(man => ((HelperFootballer?)man.helperData ?? man.legend_helperData)?.user_footballer)
                .OfType<OwnedFootballerData>());
        var fresh = new Team { CoachSystem = new(Screen.game?.matchType ?? Screen.Mode.Rules), isHalf = Screen.isHalf };
        // The written record names no super subs, so they are carried over by hand.
        fresh.superSubPlayerIDs.AddRange(Team.superSubPlayerIDs);
        var (lineUp, owned) = (WriteDown(), records.ToDictionary(record => record.id));
        fresh.cupConditionBonus = [.. Deck.Of(lineUp, owned, Screen.cupNumber).CupBonuses];
        LineUp.Load(fresh, new(), lineUp, owned);
        Assert.Equal((fresh.total_Parameter, fresh.total_Bonus), (Team.total_Parameter, Team.total_Bonus));
    }

    /// <summary>
    /// Takes line-up, formation, captain and star from the live team, and only the user's id from
    /// the screen's record. WorkToParam runs last, once the fields are filled.
    /// </summary>
    private TeamData WriteDown()
    {
        var record = new TeamData
        {
            user_id = Screen.Record.user_id, formation_id = Team.SelectedFormationID, goalKeeper = Team.goalKeeper.NumberInTheClub,
            fieldPlayers = [.. Team.fieldPlayers.Select(man => man.NumberInTheClub)],
            subPlayers = [.. Team.subPlayers.Select(man => man!.NumberInTheClub)],
            captain_user_footballer_id = Team.captainPlayerID, star_player_user_footballer_id = Team.starPlayerID,
        };
        record.WorkToParam();
        return record;
    }

    /// <summary>
    /// Looks through the whole world rather than one team, so a man of the wrong side who is left
    /// visible is found.
    /// </summary>
    private HashSet<Player> Seen() => [.. bench.World.FindAll<Player>().Where(man => man.Get<AvatarController>()!.IsVisible())];

    /// <summary>
    /// Throws on an empty array, so callers must offer at least one thing.
    /// </summary>
    private T Any<T>(T[] things) => things[random.Next(things.Length)];

    private static string Json(TeamData record) => JsonWriter.Write(JsonHelper.ToJson(record));
}
