/*
 * Puts windows into a bare world and checks where their pieces come to lie, then how a closed
 * window leaves. The layouts are worked out from the sizes given, with positions counted from the
 * window's middle and y pointing up.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.InfomationWindow;

namespace Zel.Tests;

public class WindowTests
{
    private readonly World world = new(new());

    [Fact]
    public void A_frame_is_laid_out_from_its_size()
    {
        var (top, left, corner, back) = (Sprite(10, 0), Sprite(10, 0), Sprite(20, 20), Sprite(0, 0));
        var window = new CustomWindow
        {
            size_w = 200, size_h = 100, subLine_w = 20, subLine_h = 20, subBG_w = 8, subBG_h = 6,
            spriteFrameT = top, spriteFrameL = left, spriteFrameLT = corner, spriteBG = back, vecAlphaLT = new(1, 2, 3),
        };
        world.Add(new("Window") { Components = { window } });
        // The top edge keeps its thickness of 10 and has its length in Y: 200 - 20 = 180. Its
        // middle lies half a thickness below the window's upper end, at 50 - 5 = 45.
        Assert.Equal((new(10, 180), new(0, 45, 0)), (top.Size, top.Object.LocalPosition));
        Assert.Equal((new(10, 80), new(-95, 0, 0)), (left.Size, left.Object.LocalPosition));
        // -84 is the left edge's -95 plus half the corner's 20 and the 1 of vecAlphaLT; likewise
        // 37 is 45 - 10 + 2.
        Assert.Equal(new Vector3(-84, 37, 3), corner.Object.LocalPosition);
        Assert.Equal(new Vector2(192, 94), back.Size);
        // A negative width becomes 0, and the top edge is switched off with its old length left as
        // it was.
        window.size_w = -1;
        window.SetupWindow();
        Assert.Equal((0f, false, 180f), (window.size_w, top.Enabled, top.Size.Y));
    }

    [Fact]
    public void A_window_with_a_tab_is_laid_out_from_its_size()
    {
        var label = Sprite(60, 10);
        var anchor = world.Add(new SceneObject("Anchor"));
        var window = new InfomationWindow
        {
            windowWidth = 301, windowHeight = 200, tabLabel = label, tabPermitL = 5, anchorObject = anchor,
            Template = _ => new Plate { Size = new(20, 30) },
        };
        world.Add(new("Window") { Components = { window } });
        world.Step(.1f);
        // With an odd width of 301 the pieces stay on whole numbers, from -150 to 151.
        Expect(Part.TopLeftTabLeft, -150, 100, 20, 30);
        Expect(Part.TopLeftTabCenter, -130, 100, 55, 30);
        Expect(Part.TopCenter, -55, 100, 186, 30);
        Expect(Part.TopRight, 131, 100, 20, 30);
        Expect(Part.MiddleCenter, -130, 70, 261, 140);
        Expect(Part.BottomRight, 131, -70, 20, 30);
        Assert.Equal(new Vector3(-105, 95, -.1f), label.Object.Position);
        Assert.Equal(new Vector3(-150, 70, -.1f), anchor.Position);

        void Expect(Part part, float left, float top, float width, float height)
        {
            var piece = window.partList[(int)part];
            var (place, size) = (piece.Object.LocalPosition, piece.Size);
            // Pieces are placed by their middle, so half the size is taken off to compare left and
            // top ends.
            Assert.Equal((left, top, width, height), (place.X - size.X / 2, place.Y + size.Y / 2, size.X, size.Y));
        }
    }

    [Fact]
    public void A_closed_window_is_gone_at_once_and_fades_where_nobody_can_touch_it()
    {
        var button = new TouchButton { Size = new(10) };
        var content = new SceneObject { Components = { button } };
        var window = world.Add(new("Window") { Components = { new WindowMotion() }, Children = { content } });
        world.Step(1);
        WindowMotion.Leave(window);
        world.Step(.05f);
        // The name is free at once although the object is still fading: its button goes on working
        // to be seen, but its collider no longer takes touches. The root itself goes only after
        // the next steps.
        Assert.Null(world.Find("Window"));
        Assert.Equal((true, false), (button.IsWorking, button.Collider!.IsWorking));
        world.Step(.1f);
        world.Step(.1f);
        Assert.Empty(world.Roots);
    }

    private Plate Sprite(float width, float height)
    {
        var sprite = new Plate { Size = new(width, height) };
        world.Add(new("Sprite") { Components = { sprite } });
        return sprite;
    }
}
