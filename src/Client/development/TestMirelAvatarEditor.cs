/*
 * Adds a turning sample footballer to the row at each Build and lets the newest one step through
 * the animations. Each frame it also keeps the description in a valid state for the next Build.
 */
using System.Numerics;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Development;

/// <summary>Builds footballers from a description, one beside the other below its object, and goes through their movements.</summary>
public sealed class TestMirelAvatarEditor : Component
{
    private AvatarController? last;
    /// <summary>
    /// The count is both the sample's number and its x, so the third stands at 2. The animation
    /// index carries on when a new footballer is built.
    /// </summary>
    private int count, animation;

    public AvatarInfomation Infomation { get; set; } = new();

    public void Build()
    {
        last = AvatarController.Create2(new(Infomation));
        var sample = last.Object;
        sample.SetParent(Object);
        (sample.Name, sample.Layer) = ($"Sample{count}", Object.Layer);
        (sample.LocalPosition, sample.LocalAngles, sample.LocalScale) = (new(count++, 0, 0), new(0, 180, 0), Vector3.One);
        sample.Add(new CharacterRotation());
        last.Generate();
    }

    public void BuildRandom()
    {
        Infomation.SetRandom(World.Random);
        // A description allows more parts of faces than there are pictures of.
        foreach (var (layer, kinds) in AvatarDefine.BARCODE_FACE_PART_TEXTURE_KIND.Index()) Infomation.facePartTexture[layer] %= kinds;
        // Comes after the remainders above, so that the body's skin takes the face's final base.
        Infomation.bodyPartTextureDesign[(int)BodyPart.Skin] = Infomation.facePartTexture[(int)FacePart.Base];
        Build();
    }

    public void PlayNextAnimation()
    {
        if (last is null) return;
        last.PlayAnimation((AnimationId)animation);
        // Kind serves as the number of clips, so the last one leads back to 0.
        animation = (animation + 1) % (int)AnimationId.Kind;
    }

    protected override void OnFrame()
    {
        if (!Infomation.IsValidStruct()) Infomation = new();
        Infomation.Correct();
    }
}
