using System.Collections;
using Zel.Engine;
using Zel.Footballers;
using Zel.Home;
using Zel.Match;

namespace Zel.Club;

/// <summary>
/// The team screen: the usual line-up, the decks of competitions, kick-off and half time. Every change is made to the
/// <see cref="Team"/>; pitch, rows and record follow from it.
/// </summary>
public sealed partial class TeamManager : Component
{
    public const string BGM_MANAGEMENT = "03_shiai_jyunbi";

    private bool isLoading;

    /// <param name="game">The match that waits for its next half, if any.</param>
    internal TeamManager(TheGame? game)
    {
        (this.game, isHalf, Mode) = (game, game is { is2ndHalf: true }, TeamMode.Take(game));
        if (Mode == TeamMode.Live && game == null && !GameStateManager.IsRealtimeMatchDeckRegulationCheck)
            GameStateManager.ClearTournamentRegulation();
        Guard = new(this);
    }

    /// <summary>The manager of the team screen on show.</summary>
    public static TeamManager? Instance => World.Current.Find<TeamManager>();

    public TheGame? game { get; }
    public bool isHalf { get; }
    public TeamMode Mode { get; }

    /// <summary>Both sides are there and the screen answers.</summary>
    public bool teamSetUp { get; private set; }
    public Team playerTeam { get; internal set; } = null!;
    public Team? opposingTeam { get; internal set; }
    public Team nowShowing => IsScouting ? opposingTeam! : playerTeam;
    public bool IsScouting { get; private set; }

    /// <summary>The screen's own copy of the mode's record. In a match it stays as the screen found it.</summary>
    public TeamData Record { get; internal set; } = null!;

    /// <summary>The record holds something that the server does not know.</summary>
    public bool isUpdated { get; internal set; }
    public bool isCupUI => Mode == TeamMode.Cup;

    /// <summary>The cup whose bonuses count, 0 for none.</summary>
    public int cupNumber => !isCupUI ? 0 :
        game == null ? GameStateManager.getCupDeckCupNumber() : CupScheduleDataManager.Get(game.cup_schedule_id).cup_number;

    /// <summary>The pager of the reserves.</summary>
    public FootballerFilterAndSort<playerIdData> footballerFilterAndSort { get; } = new();

    /// <summary>The sides stand: whoever shows them may begin.</summary>
    public event Action? OnLoadingScreenDestoryed;

    /// <summary>Something about the side on show is different, or another side is shown.</summary>
    public event Action? Changed;

    /// <summary>The formation in which the screen found the side.</summary>
    internal int FirstFormation { get; private set; }
    internal Kits Kits { get; set; } = null!;
    internal RequestGuard Guard { get; }
    internal TeamPitch Pitch { get; set; } = null!;
    internal PlayerDragAndDrop dAndD { get; set; } = null!;
    internal ReturnButton ReturnButton { get; set; } = null!;
    internal LoadingScreen loadingScreen { get; set; } = null!;

    /// <summary>Footballers have roles here. A lesson's match is played without.</summary>
    internal bool HasRoles => playerTeam.CoachSystem.IsCoachOn && (game == null || !TutorialManager.IsExec());

    /// <summary>The player may change his side.</summary>
    internal bool IsEditable => teamSetUp && !IsScouting && game is not { isStarting: true };

    public void SelectFormation(int formationId)
    {
        if (!IsEditable || formationId < 0 || formationId == playerTeam.SelectedFormationID) return;
        playerTeam.originalFormationID = playerTeam.SelectedFormationID = formationId;
        playerTeam.DefineTheRole(formationId);
        Pitch.MoveToThePosition();
        SaveUserTeamData();
    }

    /// <summary>A tap on a footballer's role.</summary>
    public void ToggleCoachSystem(Player player)
    {
        if (!IsEditable || !CanToggleRole(player)) return;
        if (!playerTeam.IsFieldPlayer(player))
        {
            playerTeam.ToggleSuperSub(player);
            if (game == null) SuperSubs.Store(playerTeam, Mode);
            Refresh();
            return;
        }
        if (isHalf) playerTeam.ToggleCaptain(player);
        else playerTeam.ToggleCoachSystem(player);
        SaveUserTeamData();
    }

    /// <summary>Lets two footballers change places.</summary>
    public void ChangeObjects(Exchange exchange)
    {
        var (endsLesson, partners) = (exchange.ChangesTheEleven, PartnerNews.RangeOf(playerTeam));
        exchange.Apply();
        var (one, other) = exchange;
        if (other.positionID >= Team.RESERVER_INDEX) footballerFilterAndSort.ReplaceFootballer(new(one), new(other));
        if (one.positionID >= Team.RESERVER_INDEX) footballerFilterAndSort.ReplaceFootballer(new(other), new(one));
        Pitch.PutInPlace(one);
        Pitch.PutInPlace(other);
        SaveUserTeamData();
        if (endsLesson && TutorialManager.IsTutorialStateEasy(TutorialState.TRAINING_STARTING_MEMBER_CHANGE))
        {
            TeamSaving.KeepLesson(playerTeam);
            TutorialManager.EndTutorialStateEasy(TutorialState.TRAINING_STARTING_MEMBER_CHANGE);
        }
        if (PartnerNews.RangeOf(playerTeam) != partners) PartnerNews.Tell(this);
    }

    public void ScoutingOpposingTeam() => Show(opponent: true);

    public void QuitScouting() => Show(opponent: false);

    /// <summary>Footballers have learned something: takes their records anew.</summary>
    public void UpdatePlayerList()
    {
        foreach (var player in playerTeam.Members.Concat(playerTeam.reserves).OfType<Player>())
            if (GameStateManager.OwnedFootballerData.Value!.TryGetValue(player.NumberInTheClub, out var record)) player.Fill(record);
        Refresh();
    }

    /// <summary>There is a role that he could take or give up. At half time only the band changes hands.</summary>
    internal bool CanToggleRole(Player player)
    {
        var coach = playerTeam.CoachSystem;
        return HasRoles && player.hisTeam == playerTeam && player.positionID switch
        {
            < Team.SUB_PLAYER_INDEX => coach.isUseCaptainBonus || (coach.isUseStarPlayerBonus && !isHalf),
            < Team.RESERVER_INDEX => coach.isUseSuperSubBonus && !isHalf,
            _ => false,
        };
    }

    /// <summary>Works out anew what everybody of a side gains.</summary>
    internal void Recount(Team team)
    {
        if (cupNumber > 0) team.cupConditionBonus = CupConditionBonusDataManager.Check(cupNumber, team.ToDeck().GetUserCupCondition());
        foreach (var resting in team.subPlayers.Concat(team.reserves))
        {
            if (resting is FieldPlayer player) player.Positioning(player.positionID, update: false, isTried: false);
            else if (resting is GoalKeeper keeper) keeper.gkCoachSysBonus = 0;
        }
        team.GiveTactialPoints();
    }

    protected override void OnCreate()
    {
        GameStateManager.SetUseFullScreen(true);
        GameStateManager.IsStartGame = false;
        PlayerInformationText.SetTextData();
        game?.isStarting = false;
    }

    protected override void OnStart() => Run(StartUp());

    protected override void OnQuit() => TeamSaving.SaveAtTheEnd(this);

    protected override void OnDestroy()
    {
        SetLoading(false);
        if (!isHandedOver) EndTeam();
    }

    private IEnumerator StartUp()
    {
        SetLoading(true);
        if (game != null) Sound.PlayBgm(BGM_MANAGEMENT);
        yield return null;
        var loader = new TeamLoader(this);
        yield return loader.Load();
        SetLoading(false);
        if (!loader.HasFailed) Open();
    }

    private void Open()
    {
        if (isHalf)
            foreach (var side in (SideScore[])[GameResult.Score.PlayerTeam, GameResult.Score.OpposingTeam])
                side.InCutScenes = side.Goals.Count;
        footballerFilterAndSort.SetPerPageWithGameConstant();
        footballerFilterAndSort.SetFootballerList(isHalf ? [] : playerTeam.reserves.Select(player => new playerIdData(player!)));
        if (opposingTeam != null) Recount(opposingTeam);
        (FirstFormation, teamSetUp) = (playerTeam.SelectedFormationID, true);
        OnLoadingScreenDestoryed?.Invoke();
        Refresh();
        loadingScreen.Leave();
        if (TutorialManager.IsExec()) TutorialManager.StartTutorialEasy();
        else if (game == null) TutorialManager.TutorialProc_FirstTeam(fromButton: false);
        else if (isCupUI) TutorialManager.TutorialProc_FirstPrepareGame_RepresentationGame();
    }

    private void Show(bool opponent)
    {
        if (opposingTeam == null || IsScouting == opponent) return;
        dAndD.CancelChange();
        IsScouting = opponent;
        Pitch.ShowTeam();
        Refresh();
    }

    private void SaveUserTeamData()
    {
        playerTeam.SaveUserTeamData(Record);
        isUpdated |= game == null;
        Refresh();
    }

    internal void Refresh()
    {
        Recount(nowShowing);
        Changed?.Invoke();
    }

    private void SetLoading(bool on)
    {
        if (isLoading == on) return;
        isLoading = on;
        if (on) DialogManager.Instance.AddModal();
        else if (DialogManager.IsExistInstance && DialogManager.Instance.IsModal) DialogManager.Instance.SubModal();
    }
}
