using System.Numerics;
using Zel.DataBase;
using Zel.Engine;
using Zel.Home;

namespace Zel.Workbench;

/// <summary>
/// The whole game on a device of its own, with or without a window. It is played by somebody who reads what stands on the screen and
/// presses only what he can reach.
/// </summary>
public sealed partial class GameClient : SteppedGame
{
    public const string Founding = "CreateClub";

    /// <summary>Where Yes and No stand when a question has verbs of its own for them.</summary>
    private static readonly Dictionary<string, string[]> answers = new()
    {
        ["C_COMMON_BUTTON_YES"] = ["/Yes/Button", "/Yes in red/Button", "/Buttons/OK"],
        ["C_COMMON_BUTTON_NO"] = ["/No/Button", "/Buttons/Cancel"],
    };

    /// <summary>By then a notice has played what it has to show.</summary>
    private const float ReadingTime = 4;

    private const float PressingTime = .5f;

    private double pressedOnAt = double.NegativeInfinity;

    /// <param name="folder">What the device keeps; a new one is a new device.</param>
    /// <param name="ahead">How far its clock runs ahead, to see what another day brings.</param>
    public GameClient(InstallationSettings installation, string folder, TimeSpan ahead = default, Venue? venue = null, Bench? bench = null)
        : base(venue ?? new(), ahead, bench?.Seed)
    {
        this.bench = bench;
        if (Venue.IsInspected) Listen();
        DataDefine.ReadResource = Venue.Resources.Text;
        BundleStore.Server = null;
        foreach (var table in DataDefine.AllManager) table.Clear();
        InstallationSettings.Current = installation;
        UseDevice(folder);
        SaveDataManager.Load();
        World.LoadLevel("Initial");
        WaitForTitle();
    }

    /// <summary>Nothing holds the player's hands.</summary>
    public bool IsFree => !DialogManager.Instance.IsModal && !PopupManager.Instance.isPopUpExist() && !World.IsLoadingLevel;

    /// <summary>One piece takes the touches from corner to corner: the mask of a window, or a page that waits for a tap.</summary>
    public bool IsCovered => World.Touches.At(new(1, Band + 1)) is { } piece
        && piece == World.Touches.At(new(World.Screen.Width - 1, World.Screen.Height - Band - 1));

    /// <summary>The height of the black above and below the picture in a narrow window.</summary>
    private float Band => MathF.Max(World.Screen.Height - World.Screen.Width * Canvas.Height / Canvas.LeastWidth, 0) / 2;

    /// <summary>Lets the game keep its files in a folder.</summary>
    public static void UseDevice(string folder)
    {
        Utility.DataFolder = folder + "/";
        BundleStore.Cache = Utility.GetCachePath();
        Preferences.Current = new(Utility.DataFolder + "preferences.json");
    }

    /// <summary>Goes from the title to the top page. A new player founds his club on the way, and notices are read and closed.</summary>
    public void SignIn()
    {
        Arrive();
        if (World.Level == Founding) FoundClub();
        ReadNotices();
    }

    /// <summary>Closes notice after notice until the top page is free.</summary>
    /// <param name="read">Called before each is closed, when it has come to rest.</param>
    /// <param name="until">Ends the reading earlier.</param>
    public void ReadNotices(Action? read = null, Func<bool>? until = null) => WaitFor("a free top page", () =>
    {
        World.Find<ImageScreenForTutorialFinish>()?.OnClickImage();
        if (World.Level != "Top") return false;
        // The next notice may be on its way.
        Rest();
        if (until?.Invoke() == true) return true;
        if (IsFree && !IsCovered) return GameStateManager.BonusData == null;
        if (read != null) Wait(ReadingTime);
        read?.Invoke();
        CloseNotice();
        return false;
    });

    /// <summary>The same as far as the top page, where notices may wait, or the founding of a club.</summary>
    public void Arrive()
    {
        ArriveAsPupil();
        if (TutorialManager.IsExec()) LeaveOutLessons();
    }

    /// <summary>As far as the top page, where a new player is taken by the hand.</summary>
    public void ArriveAsPupil()
    {
        Press("C_LOGIN_BUTTON_START");
        WaitFor("the club", () =>
        {
            if (World.Level == "Login") Expect(Dialog == null, "a sign-in without trouble");
            foreach (var answer in new[] { "C_LOGIN_BUTTON_START", "C_COMMON_BUTTON_YES", "C_LOGIN_USER_POLICY_BUTTON_AGREE" })
                if (World.Level == "Login" && !DialogManager.Instance.IsModal && CanPress(answer))
                    Find(answer)!.Click();
            return GameStateManager.IsInGame && World.Level == "Top";
        });
    }

    /// <summary>Goes through the panels of club founding, and takes the first home, kit and emblem there are.</summary>
    public void FoundClub(string? name = null)
    {
        WaitFor("the founding", () => World.Level == Founding && IsFree);
        Choose("C_CREATECLUB_LISTITEM_SELECT_AREA", 1);
        Choose("C_CREATECLUB_LISTITEM_SELECT_HOMETOWN", 1);
        Type(name ?? $"{World.Find<TextField>()!.Text}!");
        for (var panel = 0; panel < 3; panel++) Press("C_CREATECLUB_BUTTON_NEXT");
        Press("C_CREATECLUB_BUTTON_FOUND");
        Press("C_COMMON_BUTTON_YES");
    }

    /// <summary>From the founding through the tutorial's last show, as far as the top page.</summary>
    public void EnterTop() => WaitFor("the top page", () =>
    {
        World.Find<ImageScreenForTutorialFinish>()?.OnClickImage();
        return World.Level == "Top";
    });

    /// <summary>Answers what stands in front of the top page, if there is something.</summary>
    public void CloseNotice()
    {
        if (World.Level != "Top" || World.IsLoadingLevel) return;
        // Whoever reads the missions' opening to its end meets the board again on later pages. Journeys that want it follow it themselves.
        if (World.Find<Tutorial2Scene>() is { Prompt.IsWaiting: true } board) board.OnClick_Close();
        else if (!PressAny("C_COMMON_BUTTON_OK", "C_COMMON_BUTTON_NO", "C_COMMON_BUTTON_YES")) PressKey(Engine.Key.Escape);
    }

    /// <summary>Whether the key of a text, or an object's name, stands for a button.</summary>
    public static bool IsMeant(LabelButton button, string text) => button.textId == text || button.Name == text
        || (button.textId.Length == 0 && answers.TryGetValue(text, out var places) && places.Any(button.Object.Path.EndsWith));

    /// <summary>Presses a button by the key of its text, or by its object's name.</summary>
    public void Press(string text)
    {
        WaitFor($"a button {text}", () => CanPress(text));
        Settle();
        WaitFor($"a button {text} that stays", () => CanPress(text));
        Find(text)!.Click();
        Step();
    }

    public bool CanPress(string text) => Find(text) != null;

    /// <summary>Presses whichever of some buttons can be reached; false when none can.</summary>
    public bool PressAny(params ReadOnlySpan<string> texts)
    {
        foreach (var text in texts)
        {
            if (!CanPress(text)) continue;
            Find(text)!.Click();
            Step();
            return true;
        }
        return false;
    }

    public void PressKey(Engine.Key key)
    {
        World.Input.PressKey(key);
        World.Input.ReleaseKey(key);
        Step();
    }

    /// <summary>
    /// Presses Enter for whoever wants to get on and asks every frame. Only now and then, as nothing that may cost something takes a
    /// double press.
    /// </summary>
    public void PressOn()
    {
        if (World.Time < pressedOnAt + PressingTime) return;
        pressedOnAt = World.Time;
        PressKey(Engine.Key.Enter);
    }

    /// <summary>Touches the middle of the screen.</summary>
    public void Tap() => Tap(new(World.Screen.Width / 2f, World.Screen.Height / 2f));

    /// <summary>Touches a pixel, y up.</summary>
    public void Tap(Vector2 pixel)
    {
        World.Input.Pointer = pixel;
        World.Input.Press();
        Step();
        World.Input.Release();
        Step();
    }

    /// <summary>Opens a drop-down by what it asks, and picks a row, counted from 1.</summary>
    public void Choose(string question, int number)
    {
        var choice = World.FindAll<Choice>().First(c => c.Get<LabelButton>()!.Text == TextDataManager.Change(question));
        choice.Get<LabelButton>()!.Click();
        Step();
        choice.list!.GetItem(number - 1).Click();
        WaitFor("the choice", () => !choice.isListVisible && IsFree);
        Step();
    }

    /// <summary>Writes into a field on the screen, and leaves it.</summary>
    public void Type(string text, int field = 0)
    {
        World.Focus.Set(World.FindAll<TextField>().ElementAt(field));
        World.Input.PressKey(Engine.Key.SelectAll);
        Step();
        Write(text);
        World.Focus.Set(null);
        Step();
    }

    /// <summary>Reads the next dialog, presses its button and waits until it is gone.</summary>
    public string CloseDialog()
    {
        const string Ok = "C_COMMON_BUTTON_OK", Yes = "C_COMMON_BUTTON_YES";
        WaitFor("a dialog", () => Dialog != null);
        var (dialog, text) = (World.Find<SystemDialog>()!, Dialog!);
        // Where an answer was lost, the way to the title stands beside "OK".
        var isLoss = text == TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT");
        WaitFor("its button", () => CanPress(Ok) || (isLoss && CanPress(Yes)));
        Press(CanPress(Ok) ? Ok : Yes);
        WaitFor("the dialog's end", () => !dialog.IsAlive);
        return text;
    }

    /// <summary>Waits until the title is there and answers.</summary>
    public void WaitForTitle() => WaitFor("the title", () => World.Level == "Login" && IsFree);

    /// <summary>For journeys about other things: straight to the founding, with no guidance through in-box or league after it.</summary>
    private void LeaveOutLessons()
    {
        WaitFor("the welcome", () => Dialog != null);
        DialogManager.Instance.DestroyAppliDialog();
        var club = GameStateManager.UserData.Value!;
        (club.tutorial, GameStateManager.IsFirstBonus) = (TutorialState.CREATECLUB, false);
        club.SetHelp(HelpFlag.League, true);
        TutorialManager.SaveUserData(() => TutorialManager.CreateEndTutorialStateEasy(TutorialState.CREATECLUB));
        WaitFor("the founding", () => World.Level == Founding);
    }

    private LabelButton? Find(string text) =>
        World.FindAll<LabelButton>().FirstOrDefault(button => IsMeant(button, text) && World.Touches.CanReach(button));
}
