using Zel.Engine;

namespace Zel.Match;

/// <summary>One template serves man and ball: the copy whose trail is on shows the ball's parts, any other the man's.</summary>
internal sealed class EffectForm(SceneObject onMan, SceneObject onBall) : Component
{
    protected override void OnStart() => (Get<Trail>() is { Enabled: true } ? onBall : onMan).ActiveSelf = true;
}
