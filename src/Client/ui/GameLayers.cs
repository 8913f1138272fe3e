using Zel.Engine;

namespace Zel;

/// <summary>
/// Which cameras see what, and who enters whose trigger boxes. Whatever is given no layer belongs to the screens, also in a
/// match: there the men, the ball and all that stands around them have layers of their own.
/// </summary>
public static class GameLayers
{
    /// <summary>Screens. Trigger boxes without a layer stand here too, and let everybody in.</summary>
    public const int Standard = 0;
    /// <summary>Popups: while one is open, the screens behind it take no touches.</summary>
    public const int Popup = 1;
    /// <summary>Dialogs, which can be answered whatever else is open.</summary>
    public const int Dialog = 3;
    /// <summary>The stadium and whatever else stands in a match without a part in it.</summary>
    public const int Stadium = 8;
    public const int GoalKeeper = 9;
    public const int FieldPlayer = 10;
    public const int Initiator = 13;
    public const int InitiatorOpponent = 14;
    public const int LastPasser = 15;
    public const int LastPasserOpponent = 16;
    public const int Shooter = 17;
    public const int ShooterOpponent = 18;
    public const int AttackerA = 19;
    public const int DefenderA = 20;
    public const int AttackerB = 21;
    public const int DefenderB = 22;
    public const int AttackerC = 23;
    public const int DefenderC = 24;
    /// <summary>What lies between a stadium and the footballer who is presented in it.</summary>
    public const int Backdrop = 26;

    /// <summary>What stands out in front of a list.</summary>
    public const int ListTop = 27;
    /// <summary>Seen by no camera.</summary>
    public const int Hidden = 28;
    /// <summary>The ball, and the one footballer that a detail view shows.</summary>
    public const int Ball = 30;

    /// <summary>All that belongs to the interface.</summary>
    public const int All = 1 << Standard | 1 << Popup | 1 << Dialog | 1 << ListTop;

    /// <summary>What takes touches while a popup is open.</summary>
    public const int InFront = 1 << Popup | 1 << Dialog;

    private static readonly (int Number, string Name)[] names =
    [
        (Standard, "GUI-Standard"),
        (Popup, "GUI-Popup"),
        (Dialog, "GUI-Dialog"),
        (Stadium, "Stadium"),
        (GoalKeeper, "Goal Keeper"),
        (FieldPlayer, "Field Player"),
        (Initiator, "(Cut Scene) Initiator"),
        (InitiatorOpponent, "(Cut Scene) Initiator Opponent"),
        (LastPasser, "(Cut Scene) Last Passer"),
        (LastPasserOpponent, "(Cut Scene) Last Passer Opponent"),
        (Shooter, "(Cut Scene) Shooter"),
        (ShooterOpponent, "(Cut Scene) Shooter Opponent"),
        (AttackerA, "(Cut Scene) Attacker A"),
        (DefenderA, "(Cut Scene) Defender A"),
        (AttackerB, "(Cut Scene) Attacker B"),
        (DefenderB, "(Cut Scene) Defender B"),
        (AttackerC, "(Cut Scene) Attacker C"),
        (DefenderC, "(Cut Scene) Defender C"),
        (Backdrop, "Backdrop"), (ListTop, "GUI-ListTop"),
        (Hidden, "Hidden"),
        (Ball, "Ball"),
    ];

    /// <summary>The men on the pitch, by their part in a match or none.</summary>
    public static int Men { get; } =
        names.Where(l => l.Number is GoalKeeper or FieldPlayer or (>= Initiator and <= DefenderC)).Sum(l => 1 << l.Number);

    /// <summary>All that a camera in a match looks at.</summary>
    public static int Match { get; } = Men | 1 << Stadium | 1 << Ball;

    /// <summary>
    /// Names the layers and says who meets whom: men and ball run through the boxes without a part in the match, and a box on
    /// the layer of a part waits for the man who has it.
    /// </summary>
    public static void SetUp(Layers layers)
    {
        foreach (var (number, name) in names) layers.Name(number, name);
        for (var a = 0; a < 32; a++)
            for (var b = 0; b < a; b++)
                if ((Match >> a & Match >> b & 1) != 0)
                    layers.SetMeet(a, b, false);
    }
}
