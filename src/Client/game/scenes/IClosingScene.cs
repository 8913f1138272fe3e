namespace Zel;

/// <summary>A scene that closes with an animation before the next one comes.</summary>
public interface IClosingScene
{
    void PlayCloseAnim(Action callback);
}
