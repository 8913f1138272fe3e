/*
 * Merges a player from template, body, head and hair as converted from the sources, and checks
 * what drawing relies on: the order of materials, the number of triangles, the weights, and which
 * way the skeleton faces.
 */
using Zel.Engine;

namespace Zel.Tests;

public class FigureTests
{
    [Theory]
    [InlineData("body_0000", "template skin shoes socks pants shirt number_01 face hair")]
    [InlineData("body_0001", "template shirt shoes skin socks pants gloves number_01 face hair")]
    public void A_footballer_of_four_parts_has_his_materials_in_order(string body, string materials)
    {
        var template = Content.Figure("player");
        var man = SkinnedMeshMerger.Merge("pack", template.Skeleton!,
            template, Content.Figure(body), Content.Figure("head_0002"), Content.Figure("hair_0005"));
        Assert.Equal(materials.Split(' '), man.SubMeshes.Select(part => part.Material));
        Assert.InRange(man.Indices.Length / 3, 2500, 3500);
        // Four weights are packed into one number, a byte each. They must add up to 255, the
        // whole, or a bent point would be pulled towards or away from the origin.
        Assert.All(man.Vertices, vertex => Assert.Equal(255u,
            (vertex.Weights & 255) + (vertex.Weights >> 8 & 255) + (vertex.Weights >> 16 & 255) + (vertex.Weights >> 24)));
    }

    [Fact]
    public void His_face_looks_along_z_and_his_left_hand_is_at_minus_x()
    {
        var skeleton = Content.Figure("player").Skeleton!;
        Assert.True(skeleton.Rest[skeleton.IndexOf("LeftHand")].X < 0);
        Assert.True(skeleton.Rest[skeleton.IndexOf("LeftToeBase")].Z > 0);
    }
}
