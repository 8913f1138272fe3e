/*
 * Builds the band's template by binding each mesh of its model to the upper arm bone of the
 * footballers' skeleton, all driven by one shared animation. Without the model the band has no
 * children; without a skeleton it throws.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.PlayerAvatar;

/// <summary>The captain's band around the left upper arm. It has an animation of its own, which follows its wearer's.</summary>
internal static class CaptainBandLayout
{
    private const string Arm = "LeftArm", Elbow = "LeftForeArm";
    private const float DownTheArm = .135f, Width = 1.36f, ToTheFront = .7f;

    [Template("Character/CaptainBand")]
    private static SceneObject Build()
    {
        var skeleton = AvatarBuilder.Skeleton ?? throw new InvalidOperationException("there is no figure that could wear a band");
        var animation = new Animation(skeleton);
        var bone = skeleton.Rest[skeleton.IndexOf(Elbow)] - skeleton.Rest[skeleton.IndexOf(Arm)];
        // Applied from left to right: widen, turn about the arm, tilt, then move .135 along the
        // bone. Atan2 gives the angle from straight down to the bone: 0 for (0, -1), 90 degrees
        // for (1, 0).
        var place = Matrix4x4.CreateScale(Width, 1, Width) * Matrix4x4.CreateRotationY(ToTheFront)
            * Matrix4x4.CreateRotationZ(MathF.Atan2(bone.X, -bone.Y))
            * Matrix4x4.CreateTranslation(Vector3.Normalize(bone) * DownTheArm);
        var band = new SceneObject { Components = { animation } };
        foreach (var mesh in World.Current.Resources.Model("Character/captain_band")?.Meshes ?? [])
        {
            var renderer = new MeshRenderer { Mesh = SkinnedMeshMerger.Bind(mesh, skeleton, Arm, place), Animator = animation.Animator };
            if (mesh.Name == "captainBand") renderer.Materials[0].Colour = Theme.Accent;
            band.Children.Add(new SceneObject(mesh.Name) { Components = { renderer } });
        }
        return band;
    }
}
