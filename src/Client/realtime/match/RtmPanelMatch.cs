/*
 * Presents the next match of the tournament and kicks it off. SetUpPanel takes the clubs, rules,
 * cost and countdown from Info and GameStateManager. The opponent is a user's club if
 * Info.opponentUser is set, and otherwise one from the club table. On a press, OnClickMatchStart
 * fills the shared game state and only then loads the next scene.
 */
using Zel.Competitions;
using Zel.Engine;
using Zel.Match;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>The club's next match of the tournament, before the line-up.</summary>
public sealed class RtmPanelMatch : RtmPanel
{
    public required RtmMatchSide Player { get; init; }
    public required RtmMatchSide Enemy { get; init; }

    public required Label mRegulationName { get; init; }
    public required SceneObject RematchCaption { get; init; }
    public required RtmLeftTime mRtmLeftTime { get; init; }
    public required MatchCostLine CostLine { get; init; }

    /// <summary>The pair's countdown has run out. A kick-off that is refused before that has lost its opponent.</summary>
    public static bool IsTimeOver => StopWatch.LapTime(RealtimeMatchScene.SW_ID_REALTIME_MATCH, isUpdate: true)
        >= GameStateManager.RealtimeMatchFixedLeftTime.TotalSeconds;

    private static bool IsRematch => GameStateManager.IsRealtimeMatchRematch;

    /// <summary>
    /// Needs Info.opponentNpc, so it may be read only where opponentUser is null.
    /// </summary>
    private NpcClubData TableClub => NpcClubDataManager.Get(Info.opponentNpc!.npc_club_id);

    private RtmTeam Opponent => Info.opponentUser is { } club
        ? RtmTeam.Of(club.user!)
        : new(TableClub.id, OpponentType.NpcTeam, TableClub.name, TableClub.level, TableClub.emblem_id);

    public override void SetUpPanel()
    {
        Page.SetNameAsTitle(Info.roomName);
        Player.Show(RtmTeam.Of(Club), Club.nickname);
        // A club from the table has no user, so null goes in as its nickname.
        Enemy.Show(Opponent, Info.opponentUser?.user!.nickname);
        (mRegulationName.Text, RematchCaption.ActiveSelf, CostLine.Cost) = (Info.regulationName, IsRematch, IsRematch ? 0 : Info.matchCost);
        mRtmLeftTime.Startup(GameStateManager.RealtimeMatchFixedLeftTime);
    }

    public void OnClickMatchStart() => Push(() =>
    {
        // Without terms there are no cost and no experience awards to start with, so the press
        // does nothing.
        if (Info.Terms is not { } terms) return;
        // A rematch costs nothing and skips the check. Otherwise a refusal ends the press here,
        // before any shared state has been changed.
        if (!IsRematch && !CostProcess.StartProcess(CostProcess.CostType.Match, terms.match_point_cost, test: true, null)) return;
        TheGame.Instantiate(new()
        {
            matchType = TheGame.MatchType.RealtimeMatch,
            gameCost = terms.match_point_cost,
            isHomeGame = true,
            stadiumID = ClubLevelDataManager.Get(Club.level).stadium_id,
            award_win_exp = terms.award_win_exp,
            award_draw_exp = terms.award_draw_exp,
            award_lose_exp = terms.award_lose_exp,
        });
        // Must choose as Opponent does, or the club on the card would differ from the one that is
        // played.
        if (Info.opponentUser is { } club) OpposingTeamManager.InstantiateOpposingTeam(club);
        else OpposingTeamManager.InstantiateNPCTeam(TableClub, Info.opponentNpc!.formation_id);
        (GameResult.opponentEmblemID, GameResult.opponentDomainID) = (Opponent.EmblemId, Opponent.DomainId);
        // Both flags, like the teams above, have to be in place before the scene is loaded.
        GameStateManager.IsRealtimeMatchDeckRegulationCheck = GameStateManager.IsRealtimeMatchTeamEdit = true;
        GameStateManager.LoadLevelAndEffect(GameScene.Blank.GetLabel());
    });

    public override void OnClickBack() => Push(() => Scene.BringIn(PanelId.Panel_Tournament));
}
