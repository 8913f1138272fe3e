using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>The music of choosing. It plays on from the list to a machine and back.</summary>
internal sealed class GachaMusic : Component
{
    private const string Choosing = "61_present";

    public static void Play()
    {
        var sound = Sound.GetInstance();
        if (sound.curBgmId != Sound.SearchId(Choosing, sound.bgmList)) Sound.PlayBgm(Choosing);
    }

    protected override void OnStart() => Play();

    protected override void OnDestroy()
    {
        if (GameStateManager.IsInGame && !World.IsQuitting && GameStateManager.Scene is not (GameScene.Gachapon or GameScene.ItemGacha))
            Sound.PlayBgm(GameStateManager.DEFAULT_BGM_PLAY);
    }
}
