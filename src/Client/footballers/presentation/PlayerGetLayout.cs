using Zel.Engine;
using Zel.Match;

namespace Zel.Footballers;

public static class PlayerGetLayout
{
    /// <summary>
    /// The ground that presentations play on. It takes too long to build and to load for each, so a screen makes it once and keeps it
    /// ready. Only a presentation has a camera that sees it.
    /// </summary>
    public static void AddStadium(SceneObject host)
    {
        var (ground, kit) = (new MatchStadium(), (ClientState.Current.User ?? new()).field_uniform);
        var place = host.World!.Add(new("Ground") { Components = { ground } }, host);
        ground.SetShipped(ClubColours.Of(kit, kit), DayTime.Night);
        foreach (var piece in place.GetAllInChildren<MeshRenderer>()) piece.IsAwaited = true;
    }

    [Template(PlayerGetScene.Template)]
    private static SceneObject Create()
    {
        var scene = new PlayerGetScene { Set = new(), Overlay = new(), Lights = new() };
        return new("PlayerGetScene")
        {
            Components = { scene },
            Children = { scene.Set.Build(), scene.Lights.Build(), scene.Overlay.Build(scene) },
        };
    }

    internal static SceneObject Path(string name, params System.Numerics.Vector3[] nodes) =>
        new(name) { Components = { new MotionPath { PathName = name, Nodes = [.. nodes] } } };
}
