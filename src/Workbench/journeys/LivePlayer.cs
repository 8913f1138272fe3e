using Zel.Club;
using Zel.Engine;
using Zel.Live;
using Zel.Match;
using Zel.Network;

namespace Zel.Workbench.Journeys;

/// <summary>Plays a live tournament to its end: he looks at the screen, wherever a mishap has left him, and does what comes next.</summary>
/// <param name="wayIn">Does the next step towards a room.</param>
public sealed class LivePlayer(GameClient game, Action wayIn)
{
    public const string Level = "RealtimeMatch";

    private const int MostTurns = 4000;

    /// <summary>Within the first a room is full and starts, within the second every computer has played its match.</summary>
    private static readonly TimeSpan Gathering = TimeSpan.FromSeconds(30), Round = TimeSpan.FromMinutes(3);

    private readonly HashSet<string> seen = [];
    private Standings? waitedAt;

    /// <summary>Does something else than to play the match that waits for him; false when it is to be played after all.</summary>
    public Func<Standings, bool>? Play { get; init; }

    /// <summary>Passes the time until the others have played. By himself he lets the clocks leap.</summary>
    public Action? Await { get; init; }

    /// <summary>His own matches are staged for him.</summary>
    public bool IsStaged { get; init; } = true;

    /// <summary>Keeps a picture of every screen, the first time that it comes.</summary>
    public bool TakesPictures { get; init; }

    /// <summary>Does the next step in a room, where he would only wait for the start.</summary>
    public Action<RtmPanelRoom>? InRoom { get; init; }

    /// <summary>All that he could read at the end, when he was told of his prize.</summary>
    public string[] Prize { get; private set; } = [];

    /// <returns>the tournament as it stands behind the winner's dialog</returns>
    public Standings PlayToEnd()
    {
        PlayUntil(() => game.World.Find<RtmWinnerDialog>() != null);
        Look("winner");
        var standings = game.World.Find<RtmPanelTournament>()!.Standings!;
        game.Press("C_COMMON_BUTTON_OK");
        game.Rest();
        Prize = [.. new Sight(game.World).Texts.Select(text => text.Words)];
        if (game.Dialog != null) Look("prize");
        TeamJourney.CloseDialogs(game);
        game.Press("C_REALTIME_MATCH_BUTTON_CLOSE");
        game.WaitFor("the top panel", () => game.World.Find<RtmPanelTop>() != null && !game.IsWaiting);
        game.Rest();
        return standings;
    }

    public void PlayUntil(Func<bool> isThere)
    {
        for (var turn = 0; !isThere(); turn++)
        {
            game.Expect(turn < MostTurns, "the tournament to go on");
            Act();
            game.Wait(.25f);
        }
    }

    private void Act()
    {
        if (game.IsWaiting) return;
        if (game.Dialog != null)
        {
            game.MendLine();
            game.PressOn();
        }
        else if (game.World.Level is "Login" or "Top") game.Enter(Level);
        else if (game.World.Level == "Team") ActOnTeam();
        else if (game.World.Level != Level) Watch();
        else if (game.World.Find<GameResultScreen>() != null) game.PressKey(Engine.Key.Enter);
        else ActOnPanel(game.World.Find<RtmPanel>());
    }

    private void ActOnPanel(RtmPanel? panel)
    {
        switch (panel)
        {
            case RtmPanelRoom { mTeamPlateGrid.ValidTeamPlateCount: > 0 } room when InRoom != null:
                InRoom(room);
                break;
            case RtmPanelRoom room when room.mTeamPlateGrid.ValidTeamPlateCount > 0 && seen.Add("room"):
                if (TakesPictures) game.Picture("room");
                game.Leap(Gathering);
                break;
            case RtmPanelTournament { Standings: { State: TournamentState.InProgress } now } when now != waitedAt:
                if (now is not { Own.matchState: MatchState.Waiting, HasOpponent: true }) Wait(now);
                else if (game.World.Find<RtmGlow>() != null) TakeMatch(now);
                break;
            case RtmPanelMatch:
                Look("match");
                game.Press("C_LIVE_KICK_OFF");
                break;
            case RtmPanelTop or RtmPanelBetItem or RtmPanelKeyInput or RtmPanelRoomBrowser:
                wayIn();
                break;
        }
    }

    private void TakeMatch(Standings now)
    {
        Look($"round {now.Phase}");
        if (Play?.Invoke(now) == true) waitedAt = now;
        else game.PressAny("C_LIVE_NEXT_MATCH");
    }

    private void Wait(Standings now)
    {
        waitedAt = now;
        Look(now.Own is { IsOut: true } ? "out" : "waiting");
        if (Await != null)
        {
            Await();
            return;
        }
        game.Leap(Round);
        // A reply from before may still be under way.
        game.Wait(1);
    }

    /// <summary>Kicks off; without a match he is there to save his deck.</summary>
    private void ActOnTeam()
    {
        if (TeamManager.Instance is not { teamSetUp: true }) return;
        if (game.World.Find<TheGame>() is { } match)
        {
            match.isYaocho = IsStaged;
            if (!match.isStarting) game.PressAny("C_GAME_LABEL_START", "C_GAME_LABEL_SECOND");
        }
        else if (GameStateManager.IsRealtimeMatchDeckSignUp()) game.PressKey(Engine.Key.Escape);
        else game.PressAny("C_CUP_DECK_SIGN_UP");
    }

    private void Watch()
    {
        if (game.World.Level == SceneNames.Trophy && seen.Add("trophy") && TakesPictures)
        {
            game.Wait(3);
            game.Picture("trophy", atRest: false);
        }
        game.PressAny("C_GAME_BUTTON_SKIP_HALF", "C_GAME_BUTTON_SKIP");
    }

    private void Look(string name)
    {
        if (TakesPictures && seen.Add(name)) game.Picture(name);
    }
}
