/*
 * Builds the stamp card's dialog from the campaign bundle and puts its click handler on the escape
 * stack, which Close undoes before the dialog leaves.
 */
using Zel.Engine;
using Zel.Home;

namespace Zel;

/// <summary>Opens the stamp card and takes it away.</summary>
internal static class StampSheet
{
    public static void Open(
        UserContinuousLoginBonusData? previous, UserContinuousLoginBonusData current, ContinuousLoginBonusDialog.Callback callback)
    {
        var name = AssetBundleData.Type.CAMPAIGN.GetLabel();
        var bundle = ResourceLoaderCache.Instance.getCacheData(name).bundle;
        if (bundle == null)
        {
            // The callback runs before Open returns, with no dialog made; Close then finds none
            // and does nothing.
            callback();
            return;
        }
        var sheet = ContinuousLoginBonusDataConverter.ConvertData(bundle, current);
        var old = previous == null ? null : ContinuousLoginBonusDataConverter.ConvertData(bundle, previous);
        // Converting reads the bundle, so both cards are converted before it is released.
        ResourceLoaderCache.Instance.releaseCacheData(name);
        var dialog = World.Current.Create(GameStateManager.CONTINUOUS_LOGIN_BONUS_DIALOG_FILENAME).Get<ContinuousLoginBonusDialog>()!;
        EscapeHandler.Instance.Push(dialog.OnClickScreen);
        dialog.StartDialog(old, sheet, callback);
    }

    public static void Close()
    {
        if (World.Current.Find<ContinuousLoginBonusDialog>() is not { } dialog) return;
        // Delegates of one method on one object are equal, so this one matches what Open pushed.
        EscapeHandler.Instance.RemoveIfContain(dialog.OnClickScreen);
        WindowMotion.Leave(dialog.Object);
    }
}
