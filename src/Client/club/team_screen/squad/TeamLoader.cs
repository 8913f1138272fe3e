/*
 * Fills the team screen with its kits, line-up record and sides, spread over several frames. Load
 * drives the iterator from GetSteps through TryStep, which turns a missing record into a dialog
 * and HasFailed. Load ends normally in both cases, so its caller has to look at HasFailed
 * afterwards. A side still in the world is taken over, otherwise LoadPlayerTeam makes one.
 */
using System.Collections;
using Zel.Engine;
using Zel.Home;
using Zel.Match;
using Zel.Network;

namespace Zel.Club;

/// <summary>Brings both sides to the team screen: new ones, or at half time those who have played.</summary>
internal sealed class TeamLoader(TeamManager screen)
{
    private const int MenPerFrame = 6;

    /// <summary>A record was missing. The player is on his way to the sign-in, which fetches everything anew.</summary>
    public bool HasFailed { get; private set; }

    public IEnumerator Load()
    {
        // Each step is waited for with one frame, whatever it yields, so GetSteps can't ask for a
        // longer wait.
        for (var steps = GetSteps(); TryStep(steps);) yield return null;
    }

    private bool TryStep(IEnumerator steps)
    {
        // C# allows no yield inside a try with a catch, hence this separate method. The iterator's
        // body first runs at MoveNext, so even its opening lines are covered. Exceptions of other
        // kinds go through to the caller.
        try
        {
            return steps.MoveNext();
        }
        catch (Exception error) when (error is KeyNotFoundException or InvalidOperationException)
        {
            Debug.LogError($"the team can't be loaded e={error.Message}");
            HasFailed = true;
            DialogManager.Instance.CallSystemDialog(
                ErrorDialogs.Describe((int)StatusCode.INCONSISTENT), SystemDialog.AppearanceType.Error, SystemDialog.ButtonType.Ok,
                GameStateManager.GotoLoginPage);
            return false;
        }
    }

    private IEnumerator GetSteps()
    {
        var club = GameStateManager.UserData.Value ?? throw new InvalidOperationException("nobody is signed in");
        screen.Kits = Kits.Of(club);
        screen.Record = screen.Mode.Open(screen.game);
        screen.playerTeam = Find(Team.PlayerTeam) ?? LoadPlayerTeam(club);
        screen.playerTeam.isHalf = screen.isHalf;
        var men = screen.playerTeam.Members.Select(player => (player, kits: screen.Kits));
        if (screen.game is { } game)
        {
            var opponent = screen.opposingTeam = Find(OpposingTeamManager.Name) ?? throw new InvalidOperationException("no opponent");
            // At half time the opponent keeps the men who have played, except in the tutorial,
            // which loads them anew. This comes before Starters is read below.
            if (!screen.isHalf || TutorialManager.IsExec()) LoadOpposingTeam(opponent, game);
            var kits = Kits.Of(opponent, screen.Kits);
            men = men.Concat(opponent.Starters.Select(player => (player, kits)));
        }
        foreach (var (number, (player, kits)) in men.Index())
        {
            // A man taken over may still be moving, so his tweens end before he is dressed and
            // hidden. TeamPitch shows him when he enters.
            player.Object?.StopTweens();
            player.Dress(kits);
            player.ShowOrHide(false);
            if ((number + 1) % MenPerFrame == 0) yield return null;
        }
    }

    private Team LoadPlayerTeam(UserData club)
    {
        // The screen knows the side before it is filled, so that it goes with the screen should a record be missing.
        var team = screen.playerTeam = new Team
        {
            CoachSystem = new(screen.game?.matchType ?? screen.Mode.Rules),
            formationIdList = GameStateManager.FomationData.Value ?? [],
        };
        screen.World.Add(new SceneObject(Team.PlayerTeam) { Components = { team } });
        // The line-up goes first: SuperSubs.Restore names only those whom the team already has on
        // its bench.
        LineUp.Load(team, club, screen.Record, GameStateManager.OwnedFootballerData.Value ?? [], screen.game);
        SuperSubs.Restore(team, screen.Mode, screen.Record);
        return team;
    }

    private static void LoadOpposingTeam(Team opponent, TheGame game)
    {
        foreach (var earlier in opponent.Starters) earlier.Object?.Destroy();
        LineUp.LoadOpposingTeam(opponent, game.league_id);
    }

    private Team? Find(string name) => screen.World.Find(name)?.Get<Team>();
}
