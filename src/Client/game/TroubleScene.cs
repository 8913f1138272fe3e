using Zel.Engine;

namespace Zel;

/// <summary>
/// Stands in place of the first scene when the game can't begin: it says why, saves nothing, and ends. The player may have put it right
/// meanwhile, or agree to a loss, and then the game goes on.
/// </summary>
public sealed class TroubleScene : Component
{
    private const string Level = "Trouble";

    private static string trouble = "The game can't begin.";
    private static bool isLoss;

    /// <summary>What the player has chosen.</summary>
    public static bool IsToGoOn { get; private set; }

    /// <param name="isLoss">Nobody can put it right: whoever goes on begins with a new club.</param>
    public static void Open(World world, string message, bool isLoss)
    {
        (trouble, TroubleScene.isLoss, IsToGoOn) = (message, isLoss, false);
        world.LoadLevel(Level);
    }

    protected override void OnStart()
    {
        TextDataManager.Instance.LocalSetup();
        var dialog = DialogManager.Instance.CallDefaultYesNoDialog(trouble, (_, result) =>
        {
            IsToGoOn = result == (int)SystemDialog.Result.Yes;
            World.WantsToQuit = true;
        });
        if (isLoss) dialog.SetDangerous();
        var goOn = isLoss ? "C_COMMON_BUTTON_NEW_CLUB" : "C_COMMON_BUTTON_RETRY";
        dialog.SetButtonLabel(SystemDialog.Result.Yes, TextDataManager.Change(goOn));
        dialog.SetButtonLabel(SystemDialog.Result.No, TextDataManager.Change("C_COMMON_BUTTON_CLOSE"));
    }

    [Level(Level, IsStage = true)]
    private static IEnumerable<SceneObject> Build() =>
    [
        InterfaceCamera.Create(),
        new("Ground") { LocalPosition = new(0, 0, 100), Components = { new PageBackground { IsForLists = true } } },
        new(Level) { Components = { new TroubleScene() } },
    ];
}
