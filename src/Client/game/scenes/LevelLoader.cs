/*
 * Loads a level by name as a coroutine: the access added to the dialog manager lasts until the
 * world has finished loading and the sound has been started.
 */
using System.Collections;
using Zel.Engine;

namespace Zel;

/// <summary>Changes the level while the screen takes no touches.</summary>
internal static class LevelLoader
{
    private const string DEFAULT_SE_SCREEN_CHANGE = "17_gamen";

    public static IEnumerator LoadLevelAndEffectProcess(World world, string name)
    {
        Debug.Log(name);
        DialogManager.Instance.AddNetworkAccess();
        try
        {
            world.LoadLevel(name);
            yield return Wait.Until(() => !world.IsLoadingLevel);
            Sound.PlaySe(DEFAULT_SE_SCREEN_CHANGE);
        }
        finally
        {
            // Also runs when loading throws, so each add gets its subtraction.
            if (DialogManager.IsExistInstance) DialogManager.Instance.SubNetworkAccess();
        }
    }
}
