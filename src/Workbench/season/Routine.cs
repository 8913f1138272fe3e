/*
 * Clears whatever stands between the player and his next step, so that the chores need not know
 * which dialogs or scenes may turn up. CarryOn is the heart: it asks FindAnswer for the one thing
 * to do now, does it, and asks again until nothing is left and the caller's goal is met. Visit and
 * the chores build on it. FindAnswer only chooses, and the action that it returns is carried out
 * by CarryOn.
 */
using Zel.Club;
using Zel.Engine;
using Zel.Home;
using Zel.Legend;
using Zel.Match;
using Zel.Workbench.Journeys;

namespace Zel.Workbench;

/// <summary>What a practised player does without thinking: he answers whatever comes between him and the screen that he wants.</summary>
internal static class Routine
{
    private const string Continue = "C_CUP_BUTTON_CONTINUE";
    private const float Glance = .2f, Patience = 40;
    private const int WatchedScenes = 3;

    /// <summary>Goes to a screen by the menu, and waits until it is his.</summary>
    public static void Visit(this GameClient game, GameScene scene)
    {
        game.CarryOn();
        // Nothing is loaded when he is already there, so a caller who wants a fresh screen has to
        // go elsewhere first.
        if (game.World.Level != scene.GetLabel()) GameStateManager.GotoSceneFromMenuBar(scene);
        game.Step();
        game.CarryOn(scene.GetLabel(), () => game.World.Level == scene.GetLabel());
    }

    /// <summary>Reads dialogs, reports and results, and plays a match that is due, until he has his hands free.</summary>
    public static void CarryOn(this GameClient game, string goal = "free hands", Func<bool>? isThere = null)
    {
        // Patience is measured from the last progress, which is a new level or another request on
        // the wire. Stuck since second 100, he gives up at 140; a request at 130 gives him until
        // 170.
        var (place, since) = (Place(), game.World.Time);
        game.WaitFor(goal, () =>
        {
            if (place != Place()) (place, since) = (Place(), game.World.Time);
            game.Expect(game.World.Time < since + Patience, goal);
            if (game.IsWaiting) return false;
            // Finding nothing may only mean that the screen is still moving, so he lets it rest
            // and looks once more before he believes it.
            if (FindAnswer(game) is null) game.Rest();
            // The goal is asked about only when nothing is left to answer, so it cannot be met
            // behind an open dialog.
            if (FindAnswer(game) is not { } answer) return isThere?.Invoke() ?? true;
            answer();
            game.Wait(Glance);
            return false;
        });

        (string, int) Place() => (game.World.Level, game.Wire.Calls.Count);
    }

    public static void GoToLineUp(this GameClient game, string button)
    {
        game.Press(button);
        game.WaitFor("the line-up", () =>
        {
            if (game.Dialog != null) game.PressOn();
            return game.World.Level == "Team";
        });
    }

    /// <summary>
    /// The order matters, as the first match wins: a dialog goes before the scene behind it, and
    /// the general confirmation comes late, when no special case has applied. Null means that his
    /// hands are free.
    /// </summary>
    private static Action? FindAnswer(GameClient game)
    {
        var world = game.World;
        if (world.Find<SystemDialog>() is { } dialog)
        {
            game.Expect(dialog.CallType != DialogManager.CallType.System, "no error");
            return () => Confirm(game, ItemSteps.Ok, "C_COMMON_BUTTON_NO");
        }
        if (world.Find<Tutorial2Scene>() is { } board && MissionBoard.IsOpen) return board.isNormal ? Escape : game.Tap;
        if (world.Find<PushIcon>() is { IsShown: true, Target: { } target }) return () => game.Tap(world.Touches.PixelOf(target)!.Value);
        if (world.Find<TouchPrompt>() is { IsWaiting: true }) return game.Tap;
        if (world.Find<CutScene>() is { } scene) return () => Watch(game, scene);
        if (world.Level == "Team" && world.Find<TheGame>() is { } match) return () => KickOff(game, match);
        if (world.Find<CLever>() is { controlIsEnabled: true } lever) return () => game.Tap(world.Touches.PixelOf(lever.Object)!.Value);
        if (game.CanPress(Continue) || world.Find<SkillSlotScene>() != null) return () => Confirm(game, Continue);
        if (!game.IsFree || game.IsCovered) return world.Level == "Top" ? game.CloseNotice : () => Confirm(game);
        if (world.Find<GameResultScreen>() is { } result) return result.listInfo.ActiveSelf ? Escape : game.Step;
        return null;

        void Escape() => game.PressKey(Key.Escape);
    }

    /// <summary>With somebody looking on he leaves a match only after some scenes.</summary>
    private static void Watch(GameClient game, CutScene scene)
    {
        // Returning without a press still counts as an answer, so CarryOn looks again after a
        // glance. In the first half the scenes 0 to 2 are watched, and from 3 on he may skip.
        if (game.Venue.Onlooker != null && scene is { is2ndHalf: false, gameMaster.CutSceneIndex: < WatchedScenes }) return;
        game.PressAny("C_GAME_BUTTON_SKIP_HALF", "C_GAME_BUTTON_SKIP");
    }

    private static void Confirm(GameClient game, params string[] buttons)
    {
        if (!game.PressAny(buttons)) game.PressOn();
    }

    private static void KickOff(GameClient game, TheGame match)
    {
        // Until the team is set up, and once the match is starting, a press would come at the
        // wrong time, so he waits for the next look.
        if (TeamManager.Instance is not { teamSetUp: true } || match.isStarting) return;
        if (!game.PressAny("C_GAME_LABEL_START", "C_GAME_LABEL_SECOND") && game.IsCovered) game.PressOn();
    }
}
