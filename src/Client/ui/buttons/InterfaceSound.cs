using Zel.Engine;

namespace Zel;

/// <summary>The sounds that widgets make.</summary>
public static class InterfaceSound
{
    /// <summary>The click of the whole interface.</summary>
    public const string Click = "13_button";

    /// <summary>A list has come to rest on a row.</summary>
    public const string Snap = "26_suuti";

    public static void Play(World world, string name) => world.Audio.Play(name);
}
