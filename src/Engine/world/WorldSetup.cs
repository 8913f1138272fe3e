namespace Zel.Engine;

/// <summary>What a world gets from outside. The defaults make a silent world without a window, as tests use it.</summary>
public sealed class WorldSetup
{
    public TimeProvider Clock { get; init; } = TimeProvider.System;
    public Random Random { get; init; } = new();
    public Catalogue Catalogue { get; init; } = new();
    public IResources Resources { get; init; } = new NoResources();
    public IAudio Audio { get; init; } = new SilentAudio();
    public InputState Input { get; init; } = new();
    public Screen Screen { get; init; } = new(960, 640);
}
