using Zel.Engine;

namespace Zel;

/// <summary>Stands in place of the first scene when the game can't begin: it says why, saves nothing, and ends the game.</summary>
public sealed class TroubleScene : Component
{
    private const string Level = "Trouble";

    private static string trouble = "The game can't begin.";

    public static void Open(World world, string message)
    {
        trouble = message;
        world.LoadLevel(Level);
    }

    protected override void OnStart()
    {
        TextDataManager.Instance.LocalSetup();
        DialogManager.Instance
            .CallSystemDialog(trouble, SystemDialog.AppearanceType.Error, SystemDialog.ButtonType.Ok, (_, _) => World.WantsToQuit = true)
            .SetButtonLabel(SystemDialog.Result.Ok, TextDataManager.Change("C_COMMON_BUTTON_CLOSE"));
    }

    [Level(Level, IsStage = true)]
    private static IEnumerable<SceneObject> Build() =>
    [
        InterfaceCamera.Create(),
        new("Ground") { LocalPosition = new(0, 0, 100), Components = { new PageBackground { IsForLists = true } } },
        new(Level) { Components = { new TroubleScene() } },
    ];
}
