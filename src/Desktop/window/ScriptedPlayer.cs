/*
 * Queues input deeds by time and replays them on a World. Tap, Drag, Type and Press only fill the
 * list; Play runs what is due from its front, then hands on the pointer's last place.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Desktop;

/// <summary>Plays what was written down before: clicks, drags and keys at given seconds.</summary>
internal sealed class ScriptedPlayer
{
    private const float Hold = .1f, DragTime = .4f;

    private readonly List<(float Time, Action<World> Do)> deeds = [];
    private Vector2? pointer;

    /// <summary>The world's time from which the seconds count.</summary>
    public double Start { get; set; }

    /// <summary>
    /// Play hands on the pointer after the deeds, so a press in its move's own step would still
    /// meet the old place. Hence the .03 seconds between them.
    /// </summary>
    public bool Tap(float time, Vector2 pixel) =>
        Move(time, pixel) && Add(time + .03f, w => w.Input.Press()) && Add(time + .03f + Hold, w => w.Input.Release());

    /// <summary>
    /// At time 1 it presses at 1.03, moves from 1.1 to 1.5 and releases at 1.6.
    /// </summary>
    public bool Drag(float time, Vector2 from, Vector2 to)
    {
        Move(time, from);
        Add(time + .03f, w => w.Input.Press());
        for (var share = 0f; share <= 1; share += .05f) Move(time + Hold + share * DragTime, Vector2.Lerp(from, to, share));
        return Add(time + Hold * 2 + DragTime, w => w.Input.Release());
    }

    public bool Type(float time, string text) => Add(time, w => w.Input.Type(text));

    public bool Press(float time, Key key) => Add(time, w => w.Input.PressKey(key)) && Add(time + Hold, w => w.Input.ReleaseKey(key));

    /// <summary>To be called before each step of the world.</summary>
    public void Play(World world)
    {
        while (deeds.Count > 0 && deeds[0].Time <= world.Time - Start)
        {
            deeds[0].Do(world);
            deeds.RemoveAt(0);
        }
        // The height is turned round: 100 in a screen of 600 becomes 500.
        if (pointer is { } pixel) world.Input.Pointer = new(pixel.X, world.Screen.Height - pixel.Y);
    }

    private bool Move(float time, Vector2 pixel) => Add(time, _ => pointer = pixel);

    private bool Add(float time, Action<World> deed)
    {
        // Goes behind deeds of the same time, so these run in the order they were added.
        var place = deeds.FindIndex(d => d.Time > time);
        deeds.Insert(place < 0 ? deeds.Count : place, (time, deed));
        return true;
    }
}
