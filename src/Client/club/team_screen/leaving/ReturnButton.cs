using Zel.Match;
using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Club;

/// <summary>The way back: to the competition before kick-off and from a deck, or to the last scene with the line-up saved.</summary>
public sealed class ReturnButton(TeamManager screen) : TeamPiece(screen)
{
    private EscapeHandler escape = null!;

    /// <summary>The result can't be sent: the player may give the match up, even at half time.</summary>
    public bool IsLastWayOut
    {
        get;
        set
        {
            field = value;
            Object.ActiveSelf = value || !teamManager.isHalf;
        }
    }

    public void OnClickReturnButton()
    {
        if (!PopupManager.Instance.isPopUpExist()) RetunCheck(GameScene.Kind);
    }

    /// <param name="next">Where to; <see cref="GameScene.Kind"/> for back.</param>
    public void RetunCheck(GameScene next)
    {
        if (!teamManager.teamSetUp || teamManager.Guard.IsBusy || teamManager.game is { isStarting: true }) return;
        if (!teamManager.isHalf || IsLastWayOut) Returning(next);
    }

    public void Returning(GameScene next)
    {
        if (teamManager.game is { } game)
        {
            Sound.PlayBgm(GameStateManager.DEFAULT_BGM_PLAY);
            GiveUp(next, game.matchType);
        }
        else if (teamManager.Mode.Rules is not { } competition) TeamSaving.SaveAndLeave(teamManager, () => Leave(next, null));
        else if (!teamManager.isUpdated) Leave(next, competition);
        else
        {
            DialogManager.Instance.CallDefaultYesNoDialog(teamManager.Mode.Unsaved!(), (_, answer) =>
            {
                if (answer == (int)SystemDialog.Result.Yes) Leave(next, competition);
            });
        }
    }

    protected override void OnCreate()
    {
        base.OnCreate();
        (escape = EscapeHandler.Instance).Push(OnBack);
    }

    protected override void Begin() => IsLastWayOut = false;

    protected override void OnDestroy() => escape.RemoveIfContain(OnBack);

    /// <summary>No match is left by a key.</summary>
    private void OnBack()
    {
        if (teamManager.game == null && !DialogManager.Instance.IsModal) OnClickReturnButton();
    }

    /// <summary>What the match has cost or brought may be known to the server alone.</summary>
    private static void GiveUp(GameScene next, Kind competition)
    {
        if (GameStateManager.IsClubInDoubt) GameStateManager.RefreshClub(_ => Leave(next, competition));
        else Leave(next, competition);
    }

    /// <summary>Where the way back leads nowhere, it leads to the top page.</summary>
    private static void Leave(GameScene next, Kind? competition)
    {
        GameStateManager.IsLegendMatch = false;
        if (next != GameScene.Kind) GameStateManager.GotoSceneFromMenuBar(next);
        else if (competition is { } kind)
            GameStateManager.LoadLevelAndEffect(SceneNames.CompetitionOf(kind, isVictory: false).GetLabel());
        else if (GameStateManager.PrevScene is GameScene.Blank or GameScene.Team || !GameStateManager.GotoPrevScene())
            GameStateManager.GotoScene(GameScene.Top, force: true);
    }
}
