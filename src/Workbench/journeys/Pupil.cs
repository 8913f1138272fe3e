/*
 * Plays through the tutorial as a newcomer would, by looking at the screen and making one move at
 * a time. Follow polls for a goal and lets Act choose a move whenever the game isn't waiting; Act
 * hands over to a method for the dialog, hand, hint or form it finds. Named steps pass through Go,
 * which remembers the last one, both to take one picture for each new step and to tell Found that
 * the form was filled. A curious pupil also strays over the screen before he obeys.
 */
using System.Numerics;
using Zel.Club;
using Zel.Engine;
using Zel.Home;
using Zel.Match;

namespace Zel.Workbench.Journeys;

/// <summary>A new player who reads every dialog, and then clicks with the pointer on what is marked and on nothing else.</summary>
internal sealed class Pupil(GameClient game)
{
    private const float FingerLength = 42;

    /// <summary>
    /// The order gives no preference: Click takes the first reachable button that carries one of
    /// these texts.
    /// </summary>
    private static readonly string[] answers = ["C_COMMON_BUTTON_OK", "C_COMMON_BUTTON_YES", "C_CREATECLUB_BUTTON_FOUND"];

    /// <summary>
    /// The step done last. Read by Go to spot a new step, and by Found.
    /// </summary>
    private string last = "";
    private bool hasFilledForm;

    /// <summary>He keeps a picture of every step, and first tries all that must lead nowhere.</summary>
    public bool IsCurious { get; init; }

    /// <summary>
    /// With no dialog open, CallType is null and so differs from System, which counts as through.
    /// </summary>
    public bool IsThrough => !TutorialManager.IsExec() && World.Level == "Top" && !game.IsWaiting
        && World.Find<ImageScreenForTutorialFinish>() is null && World.Find<SystemDialog>()?.CallType != DialogManager.CallType.System;

    private World World => game.World;
    private static TutorialState Stage => GameStateManager.UserData.Value!.tutorial;

    /// <summary>Drags the one man onto the other.</summary>
    public static void Follow(GameClient game, SwapHint hint)
    {
        game.Drag(PixelOf(hint.Hold.Man), PixelOf(hint.Release.Man));

        // Aims 30 units above the man's position, and turns that into a pixel through the UI
        // camera.
        static Vector2 PixelOf(SceneObject man) => Utility.GetUiCamera()!.WorldToScreen(man.Position + 30 * Vector3.UnitY).AsVector2();
    }

    public void Follow(string goal, Func<bool> isThere) => game.WaitFor(goal, () =>
    {
        // The goal is tested before acting, so no move is made once it is reached, and again
        // after, so a move that reaches it ends the wait.
        if (!isThere() && !game.IsWaiting) Act();
        return isThere();
    });

    private void Act()
    {
        // The first case that fits wins, so the order is the rule: a dialog is answered before a
        // hand is followed, and a hand before a hint. When nothing fits, nothing is done and the
        // next poll looks again.
        if (World.Level == GameStateManager.LOGIN_SCENE) game.ArriveAsPupil();
        else if (game.Dialog is { } text) Read(text);
        else if (World.Find<PushIcon>() is { IsShown: true } hand) Press(hand);
        else if (World.Find<MemberChangeWindow>() is { IsOpen: true }) Read("swap");
        else if (World.Find<SwapHint>() is { } hint) Swap(hint);
        else if (World.Find<TouchPrompt>() is { IsWaiting: true }) Go("prompt", game.Tap);
        else if (World.Find<TouchPrompt>() != null) game.Step();
        else if (World.Level == GameClient.Founding) Found();
        else if (World.Find<CutScene>() is { IsPlaced: true }) Click("C_GAME_BUTTON_SKIP_HALF", "C_GAME_BUTTON_SKIP");
        else if (game.IsCovered && !DialogManager.Instance.IsUiLimit) Go("show", game.Tap);
    }

    private void Read(string text) => Go(text, () =>
    {
        // Falls back on a reachable label button inside a system dialog when no known answer is
        // there.
        if (!Click(answers)) Click<LabelButton>(button => button.Object.GetInParents<SystemDialog>() != null);
    });

    private void Press(PushIcon hand)
    {
        var target = hand.Target!;
        if (IsCurious) Look(target.Name);
        // The hand may be gone after the picture; the next call of Act then decides anew.
        if (!hand.IsShown) return;
        var (pixel, finger) = (World.Touches.PixelOf(target)!.Value, hand.Pointer.Position - FingerLength * Vector3.UnitY);
        // The farthest the button's centre may lie from the middle with the whole button in view:
        // a canvas 1000 wide and a button of 200 allow 400, and the check grants 1 more.
        var reach = (Canvas.Size(World.Screen) - target.Get<TouchButton>()!.Size) / 2;
        game.Expect(Math.Abs(target.Position.X) <= reach.X + 1 && Math.Abs(target.Position.Y) <= reach.Y + 1, $"{target.Name} in view");
        game.Expect(hand.Halo.IsOver(finger) && hand.Halo.IsOver(target.Position), $"the hand on {target.Name}");
        // Only spots where a ScreenMask would take the touch are tapped, so the target itself
        // isn't set off too soon.
        if (IsCurious && DialogManager.Instance.IsUiLimit) Stray(target, over => over is ScreenMask);
        game.Tap(pixel);
        game.Step();
    }

    private void Swap(SwapHint hint)
    {
        game.Rest();
        if (IsCurious)
        {
            game.WaitFor("the first hint", () => hint.Hold.Words.IsActive);
            game.Picture("drag him", atRest: false);
            game.WaitFor("the second hint", () => hint.Release.Words.IsActive);
            game.Picture("drop here", atRest: false);
            foreach (var button in new[] { "Bar", "Foot" }.SelectMany(part => World.Find(part)!.GetAllInChildren<TouchButton>()))
                game.Tap(World.Touches.PixelOf(button.Object)!.Value);
            // Here only spots with nothing to touch are tapped, for no mask is asked for.
            Stray(hint.Hold.Man, over => over is null);
        }
        Follow(game, hint);
    }

    /// <summary>Clicks and turns the wheel all over the screen, and presses Escape.</summary>
    private void Stray(SceneObject target, Predicate<ITouchable?> isElsewhere)
    {
        const int Columns = 9, Rows = 7;
        // Taken before the first tap. A change of level, a tutorial step, a call on the wire or a
        // moved target would each make the comparison fail.
        var before = (World.Level, Stage, game.Wire.Calls.Count, target.Position);
        for (var spot = 0; spot < Columns * Rows; spot++)
        {
            // Spot 10 is column 1, row 1: 1.5/9 of the width and 1.3/6.6 of the height. The rows
            // run from about 4.5% to 95.5% of the height.
            var pixel = new Vector2(
                (spot % Columns + .5f) / Columns * World.Screen.Width, (spot / Columns + .3f) / (Rows - .4f) * World.Screen.Height);
            World.Input.Pointer = pixel;
            World.Input.Turn(-1);
            if (isElsewhere(World.Touches.At(pixel))) game.Tap(pixel);
            else game.Step();
        }
        game.PressKey(Key.Escape);
        // Leaves time for a late reaction to show before the comparison.
        game.Wait(.3f);
        game.Expect(
            before == (World.Level, Stage, game.Wire.Calls.Count, target.Position) && game.Dialog == null,
            $"nothing but {target.Name} to answer");
    }

    private void Found()
    {
        if (hasFilledForm) Click(answers);
        else if (game.IsFree) Go("founding", () => game.FoundClub("Lamp Shop Rovers"));
        // Go has just set last when the form was filled, so from the next call on only the answers
        // are clicked and the club isn't founded again.
        hasFilledForm |= last == "founding";
    }

    private void Go(string step, Action deed)
    {
        // The picture's name keeps the first 30 letters, digits and spaces: "Ready? Go!" becomes
        // "Ready Go".
        if (IsCurious && step != last) Look(string.Concat(step.Where(sign => char.IsLetterOrDigit(sign) || sign == ' ').Take(30)).Trim());
        last = step;
        deed();
    }

    private void Look(string name) => game.Picture(name, atRest: World.Find<TouchPrompt>() is not { IsWaiting: true });

    private bool Click(params string[] texts) => Click<LabelButton>(button => texts.Any(text => GameClient.IsMeant(button, text)));

    private bool Click<T>(Func<T, bool> isMeant) where T : TouchButton
    {
        // Buttons that can't be reached are passed over. False means nothing was tapped, which
        // lets Read try something else.
        if (World.FindAll<T>().FirstOrDefault(button => isMeant(button) && World.Touches.CanReach(button)) is not { } found) return false;
        game.Tap(World.Touches.PixelOf(found.Object)!.Value);
        return true;
    }
}
