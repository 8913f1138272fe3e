/*
 * Builds the object trees that PushIcon and SwapHint bring to life. Create joins a pointer and a
 * Halo to a PushIcon, for the hand and the match pointer alike, while CreateSwapHint makes two
 * signs and hangs their marks under one hint. What they show starts hidden, and the components
 * switch it on once there is something to point at.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>The pointers and hints of the lessons.</summary>
internal static class PushIconLayout
{
    private const float HoldZ = 480, ReleaseZ = 490, WordsWidth = 132;

    /// <summary>
    /// The glove is 64 high with its pivot at half height, so the finger ends about 55 - 32 = 23
    /// from the middle of the button, before lift and bobbing.
    /// </summary>
    public static SceneObject CreateHand() => Create(new(0, 55), new Hand());

    public static SceneObject CreateMatchPointer() =>
        Create(new(-2, 7), new Icon { Symbol = "target", Size = new(48), Tint = Theme.Accent });

    public static SceneObject CreateSwapHint(SceneObject hold, SceneObject release)
    {
        var hint = new SwapHint
        {
            Hold = CreateSign(hold, "C_TUTORIAL_LABEL_HOLD", "hand-click", HoldZ),
            Release = CreateSign(release, "C_TUTORIAL_LABEL_RELEASE", "target", ReleaseZ),
        };
        return new("Swap hint") { Components = { hint }, Children = { hint.Hold.Mark, hint.Release.Mark } };
    }

    private static SceneObject Create(Vector2 offset, Drawing look)
    {
        var icon = new PushIcon { Offset = offset, Pointer = At(0, 0, look), Halo = new() { Enabled = false } };
        icon.Pointer.ActiveSelf = false;
        // The Halo sits on the icon's own object, which goes to the button, so only the pointer
        // below it bobs.
        var tree = new SceneObject("Push icon") { Components = { icon, icon.Halo }, Children = { icon.Pointer } };
        tree.SetLayerRecursively(GameLayers.Dialog);
        return tree;
    }

    private static SwapHint.Sign CreateSign(SceneObject man, string text, string sign, float z)
    {
        // The icon's side takes 38 and 6 stay free at the end, which leaves 132 - 44 = 88 for the
        // caption.
        var caption = TextLine.Left(TextDataManager.Change(text), TextStyles.Button with { Colour = Theme.OnAccent }, WordsWidth - 44);
        var words = new SceneObject("Words")
        {
            LocalPosition = new(24, 112, -1),
            Components = { new Plate { Size = new(WordsWidth, 36) } },
            Children =
            {
                At(20 - WordsWidth / 2, 0, -1, new Icon { Symbol = sign, Tint = Theme.OnAccent }),
                At(38 - WordsWidth / 2, 0, -1, caption),
            },
        };
        // The words are a child of their own, as SwapHint shows them in turns while the ring can
        // stay.
        var mark = new SceneObject(text)
        {
            ActiveSelf = false,
            LocalPosition = new(0, 0, z),
            Children = { At(4, 40, new Halo { Size = new(104, 104), Tint = Theme.Accent }), words },
        };
        return new(man, mark, words);
    }
}
