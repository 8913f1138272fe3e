/*
 * Checks how meshes are joined under one skeleton, how a mesh without joints is bound to one, and
 * how models survive being written and read. Figures supplies the skeleton of three joints and the
 * one-triangle meshes, so the expected numbers can be worked out by hand. The file tests send a
 * model through Write into a byte array, which they then read back whole, cut short or with a
 * number out of range.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Tests;

public class ModelTests
{
    [Fact]
    public void Merged_parts_keep_their_materials_and_find_their_joints_by_name()
    {
        var other = new Skeleton(["root", "Head", "Tail"], [-1, 0, 1], new Vector3[3], []);
        // Joints holds one joint number to a byte, the lowest first, so 0x02_01 names joints 1 and
        // 2 of the other skeleton.
        var mesh = SkinnedMeshMerger.Merge("pack", Figures.Skeleton,
            Figures.Triangle("skin", Figures.Skeleton, 2), Figures.Triangle("hair", other, 0x02_01));
        Assert.Equal([new SubMesh("skin", 0, 3), new SubMesh("hair", 3, 3)], mesh.SubMeshes);
        Assert.Equal([0, 1, 2, 3, 4, 5], mesh.Indices);
        Assert.Equal(2u, mesh.Vertices[0].Joints);
        Assert.Equal(0x00_02u, mesh.Vertices[3].Joints);                // "Head" is joint 2 here; "Tail" is unknown and follows the root
    }

    [Fact]
    public void A_stiff_thing_follows_the_joint_that_it_is_bound_to()
    {
        var hat = SkinnedMeshMerger.Bind(Figures.Triangle("hat", null, 0),
            Figures.Skeleton, "Head", Matrix4x4.CreateTranslation(0, .5f, 0));
        // The corner lies at (1, 0, 0); the matrix lifts it by .5, and the head's rest at y = 2
        // brings it to 2.5.
        Assert.Equal(new Vector3(1, 2.5f, 0), hat.Vertices[1].Position);
        Assert.All(hat.Vertices, corner => Assert.Equal((2u, 255u), (corner.Joints, corner.Weights)));
    }

    [Fact]
    public void A_model_file_gives_back_what_was_written()
    {
        var model = new Model("man", [Figures.Triangle("skin", Figures.Skeleton, 1), Figures.Triangle("ball", null, 0)]);
        var copy = ModelFile.Read(new MemoryStream(Write(model)));
        Assert.Equal(model.Meshes.Select(mesh => mesh.Name), copy.Meshes.Select(mesh => mesh.Name));
        Assert.Equal(model.Meshes[0].Vertices, copy.Meshes[0].Vertices);
        Assert.Equal(model.Meshes[0].Indices, copy.Meshes[0].Indices);
        Assert.Equal(model.Meshes[0].SubMeshes, copy.Meshes[0].SubMeshes);
        Assert.Equal(Figures.Skeleton.Rest, copy.Meshes[0].Skeleton!.Rest);
        Assert.Null(copy.Meshes[1].Skeleton);
    }

    [Fact]
    public void A_cut_off_file_and_numbers_that_point_outside_are_refused()
    {
        var file = Write(new Model("man", [Figures.Triangle("skin", Figures.Skeleton, 1)]));
        Assert.Throws<InvalidDataException>(() => ModelFile.Read(new MemoryStream(file[..^20])));
        // The skeleton has joints 0 to 2, so 3 is the first number outside.
        var broken = Figures.Triangle("skin", Figures.Skeleton, 3);
        Assert.Throws<InvalidDataException>(() => ModelFile.Read(new MemoryStream(Write(new Model("man", [broken])))));
        broken = Figures.Triangle("skin", null, 0);
        // Three corners allow 0 to 2 only.
        broken.Indices[0] = 3;
        Assert.Throws<InvalidDataException>(() => ModelFile.Read(new MemoryStream(Write(new Model("man", [broken])))));
    }

    private static byte[] Write(Model model)
    {
        var stream = new MemoryStream();
        ModelFile.Write(stream, model);
        return stream.ToArray();
    }
}
