using Zel.Engine;

namespace Zel.Match;

/// <summary>Puts a soft spot below the ball of its scene, unless there is one. It goes with the scene.</summary>
public sealed class BallShadowCreator : Component
{
    public string? ballShaDowTemplate { get; init; } = ShadowLayout.BallTemplate;

    public string shadowName { get; init; } = "BallPlaneShadow";

    protected override void OnStart()
    {
        if (ballShaDowTemplate is not null && World.Find(shadowName) is null) World.Create(ballShaDowTemplate, Object).Name = shadowName;
    }
}
