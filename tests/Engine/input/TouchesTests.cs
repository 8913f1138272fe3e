/*
 * Checks how a world hands pointer, wheel and keys to its components. Calls on Input only store
 * what happened; world.Step then looks through the cameras that take touches, finds the piece
 * under the pointer and calls it. Piece counts these calls, and Faulty throws from them. The
 * pointer is in pixels, and (480, 320) is the middle of the view, where the boxes lie.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class TouchesTests
{
    private readonly World world = new(new());

    [Fact]
    public void The_nearest_piece_of_the_front_most_camera_takes_the_press()
    {
        world.Layers.Name(5, "Front");
        // Mask 1 shows layer 0 and mask 1 << 5 shows layer 5, so each piece belongs to one camera.
        Add("back camera", new Camera { IsOrthographic = true, TakesTouches = true, CullingMask = 1 }, z: -100);
        Add("front camera", new Camera { IsOrthographic = true, TakesTouches = true, CullingMask = 1 << 5, Depth = 1 }, z: -100);
        var far = AddPiece("far", 50, 0);
        // The cameras stand at -100, so this piece is 120 away and the far one 150.
        var near = AddPiece("near", 20, 0);
        Click(480, 320);
        Assert.Equal((0, 1), (far.Presses, near.Presses));
        // Farther off than both others, but its camera has the greater Depth and is asked first.
        var front = AddPiece("front", 80, 5);
        Click(480, 320);
        Assert.Equal((0, 1, 1), (far.Presses, near.Presses, front.Presses));
        // The boxes reach 50 units from the middle, so this corner hits none and no count rises.
        Click(5, 5);
        Assert.Equal((0, 1, 1), (far.Presses, near.Presses, front.Presses));
    }

    [Fact]
    public void A_click_between_two_frames_is_not_lost()
    {
        Add("camera", new Camera { IsOrthographic = true, TakesTouches = true }, z: -100);
        var piece = AddPiece("piece", 0, 0);
        world.Input.Pointer = new(490, 330);
        world.Input.Press();
        world.Input.Release();
        // Press and release are both waiting by now, and this single step has to deliver the two
        // of them.
        world.Step(.016f);
        Assert.Equal((1, 1), (piece.Presses, piece.Releases));
        // Ten pixels from the middle are ten units here.
        Assert.Equal(new Vector3(10, 10, 0), piece.LastPoint, (a, b) => Vector3.Distance(a, b) < .01f);
    }

    [Fact]
    public void What_is_held_when_another_program_comes_to_the_front_is_lost_and_not_released()
    {
        Add("camera", new Camera { IsOrthographic = true, TakesTouches = true }, z: -100);
        var piece = AddPiece("piece", 0, 0);
        world.Input.Pointer = new(480, 320);
        world.Input.Press();
        world.Step(.016f);
        // Comes while the piece is held, so the next step reports a loss, and the release after it
        // finds nothing to release.
        world.Input.Lose();
        world.Input.Release();
        world.Step(.016f);
        Assert.Equal((1, 0), (piece.Losses, piece.Releases));
        Assert.Null(world.Touches.Held);
    }

    [Fact]
    public void An_answer_that_fails_is_reported_and_the_frame_goes_on()
    {
        var errors = new List<string>();
        // Collects what the components throw, so that the order can be compared at the end.
        world.Failed += (path, error) => errors.Add($"{path} {error.Message}");
        Add("camera", new Camera { IsOrthographic = true, TakesTouches = true }, z: -100);
        var faulty = new Faulty();
        world.Add(new SceneObject("faulty") { Components = { new BoxCollider { Size = new(100, 100, 1) }, faulty } });
        world.Input.Pointer = new(480, 320);
        world.Focus.Set(faulty);
        world.Input.Turn(1);
        world.Input.PressKey(Key.Enter);
        world.Input.Type("a");
        world.Step(.016f);
        // Five errors in this order show that each call is caught by itself and the later ones
        // still take place. The cut removes the path and leaves the message.
        Assert.Equal(["focus", "hover", "wheel", "key", "type"], errors.Select(e => e["faulty: Faulty ".Length..]));
    }

    /// <summary>
    /// Takes two frames, one for the press and one for the release, so nothing is held when it
    /// returns.
    /// </summary>
    private void Click(float x, float y)
    {
        world.Input.Pointer = new(x, y);
        world.Input.Press();
        world.Step(.016f);
        world.Input.Release();
        world.Step(.016f);
    }

    private void Add(string name, Component component, float z) =>
        world.Add(new SceneObject(name) { LocalPosition = new(0, 0, z), Components = { component } });

    /// <summary>
    /// Returns the component and not its object, because the tests read the counts from it.
    /// </summary>
    private Piece AddPiece(string name, float z, int layer)
    {
        var piece = new Piece();
        world.Add(new SceneObject(name)
        {
            LocalPosition = new(0, 0, z), Layer = layer, Components = { new BoxCollider { Size = new(100, 100, 1) }, piece },
        });
        return piece;
    }

    /// <summary>
    /// Counts calls instead of acting on them. LastPoint changes on release only, so it stays zero
    /// until then.
    /// </summary>
    private sealed class Piece : Component, ITouchable
    {
        public int Presses, Releases, Losses;
        public Vector3 LastPoint;

        public void OnPress(Vector3 point) => Presses++;
        public void OnDrag(Vector3 point) { }
        public void OnRelease(Vector3 point, bool isOver) => (Releases, LastPoint) = (Releases + 1, point);
        public void OnTouchLost() => Losses++;
        public void OnHover(bool isOver) { }
    }

    /// <summary>
    /// Throws a message of its own from each callback that the test provokes; the press callbacks
    /// are empty, as the test never presses the pointer.
    /// </summary>
    private sealed class Faulty : Component, IFocusable, IWheelTaker
    {
        public void OnHover(bool isOver) => throw new("hover");
        public void OnFocus(bool hasIt) => throw new("focus");
        public bool OnKey(Key key, bool shift) => throw new("key");
        public void OnType(string text) => throw new("type");
        public bool IsHorizontal => false;
        public bool OnWheel(float notches) => throw new("wheel");
        public void OnPress(Vector3 point) { }
        public void OnDrag(Vector3 point) { }
        public void OnRelease(Vector3 point, bool isOver) { }
        public void OnTouchLost() { }
    }
}
