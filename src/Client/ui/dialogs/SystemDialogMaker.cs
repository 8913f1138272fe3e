/*
 * Checks that appearance and buttons go together, creates the dialog from its template and fills
 * it through its setters. A nationality bonus gets a flag and a composed text in place of the raw
 * message. Starting the dialog is left to the caller.
 */
using Zel.Engine;
using static Zel.SystemDialog;

namespace Zel;

/// <summary>Makes a system dialog ready to be started.</summary>
internal static class SystemDialogMaker
{
    /// <param name="nationalityID">whose flag a nationality bonus shows</param>
    public static SystemDialog Create(
        SceneObject parent, string message, AppearanceType appearanceType, ButtonType buttonType, float wait, int nationalityID = -1)
    {
        // Both checks come before the object is created, so a refused pair leaves nothing in the
        // scene.
        var isYesNo = buttonType == ButtonType.YesNo;
        if (isYesNo && appearanceType is not (AppearanceType.Confirm or AppearanceType.Tutorial or AppearanceType.Legend))
            throw new ArgumentException($"yes-no dialog wrong appearance type={appearanceType}");
        if (!isYesNo && appearanceType == AppearanceType.Confirm)
            throw new ArgumentException($"not yes-no dialog wrong appearance type={appearanceType}");

        var dialog = parent.World!.Create("GUI/SystemDialog", parent).Get<SystemDialog>()!;
        try
        {
            // The appearance goes first: it decides on the plate and thereby on the text width
            // with which SetMessage measures the pages.
            dialog.SetAppearanceType(appearanceType);
            dialog.SetButtonType(buttonType);
            dialog.SetWaitTime(wait);
            if (appearanceType == AppearanceType.NationalityBonus) ShowBonus(dialog, message, nationalityID);
            else dialog.SetMessage(message);
            return dialog;
        }
        catch
        {
            // The object already hangs under its parent, and would stay there half filled when a
            // setter throws.
            dialog.Object.Destroy();
            throw;
        }
    }

    private static void ShowBonus(SystemDialog dialog, string message, int nationalityID)
    {
        if (NationalityDataManager.Find(nationalityID) is not { } nationality) return;
        dialog.SetNationalityImage(Flag.TextureOf(nationality));
        if (NationalityBonusText.Make(message) is { } text) dialog.SetMessage(text);
    }
}
