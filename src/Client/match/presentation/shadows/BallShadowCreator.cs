using Zel.Engine;

namespace Zel.Match;

/// <summary>Gives the ball of its scene a shadow, unless it has one.</summary>
public sealed class BallShadowCreator : Component
{
    public string? ballShaDowTemplate { get; init; } = ShadowLayout.BallTemplate;

    public string shadowName { get; init; } = "BallPlaneShadow";

    protected override void OnStart()
    {
        if (ballShaDowTemplate is not null && World.Find(shadowName) is null) World.Create(ballShaDowTemplate).Name = shadowName;
    }
}
