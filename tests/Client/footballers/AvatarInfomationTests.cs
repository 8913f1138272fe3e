/*
 * Checks the description of an avatar: which values make it valid, how Correct mends it, and how
 * person and uniform are written into it and read back. Each test spoils or fills a fresh
 * description and compares what comes out. A description whose lists have the wrong length is a
 * case of its own: it is never mended, and reading or writing it has no effect.
 */
using Zel.PlayerAvatar;

namespace Zel.Tests;

public class AvatarInfomationTests
{
    [Fact]
    public void A_new_description_is_valid() => Assert.True(new AvatarInfomation().IsValid());

    /// <summary>What is out of range makes a description invalid; correcting it changes that and nothing else.</summary>
    [Fact]
    public void What_is_out_of_range_is_corrected()
    {
        (Action<AvatarInfomation> Spoil, Func<AvatarInfomation, int> Value, int Corrected)[] cases =
        [
            (i => i.playerType = PlayerType.Kind, i => (int)i.playerType, (int)PlayerType.FieldPlayer),
            (i => i.bodyPartTextureColor[(int)BodyPart.Gloves] = 3, i => i.bodyPartTextureColor[(int)BodyPart.Gloves], 0),
            (i => (i.playerType, i.bodyPartTextureDesign[(int)BodyPart.Gloves]) = (PlayerType.GoalKeeper, 1),
                i => i.bodyPartTextureDesign[(int)BodyPart.Gloves], 0),
            (i => i.bodyPartTextureColor[(int)BodyPart.Shirt] = 40, i => i.bodyPartTextureColor[(int)BodyPart.Shirt], 39),
            (i => i.uniformNumber = 12, i => i.uniformNumber, 11),
            (i => i.uniformNumber = 0, i => i.uniformNumber, 1),
            (i => i.hairMesh = -5, i => i.hairMesh, 0),
            (i => (i.bodyPartTextureDesign[(int)BodyPart.Skin], i.facePartTexture[(int)FacePart.Base]) = (3, 4),
                i => i.facePartTexture[(int)FacePart.Base], 3),
        ];
        // Values beyond an end go to that end: shirt colour 40 becomes 39, uniform number 12
        // becomes 11 and 0 becomes 1. An unknown player type becomes a field player. Where skin 3
        // and face base 4 disagree, the face follows the skin.
        Assert.All(cases, test =>
        {
            // A new description for each case, so that no fault hides behind another.
            var info = new AvatarInfomation();
            test.Spoil(info);
            // Without this a case that spoils nothing would pass unnoticed.
            Assert.False(info.IsValid());
            info.Correct();
            Assert.True(info.IsValid());
            Assert.Equal(test.Corrected, test.Value(info));
        });
    }

    [Fact]
    public void Hair_colours_are_corrected_and_hair_textures_are_not()
    {
        var info = new AvatarInfomation { hairColor = 5, hairTexture = 5 };
        info.Correct();
        // Colour 5 is brought down to 2, while texture 5 is left as it is.
        Assert.Equal((2, 5), (info.hairColor, info.hairTexture));
    }

    [Fact]
    public void Person_and_uniform_leave_each_other_alone_and_come_back_as_they_were()
    {
        // Each field has a different number, so two that were mixed up on the way would show.
        var person = new PersonAvatarInfomation
        {
            skin_id = 1, hair_shape_id = 2, hair_color_id = 3, hair_texture_id = 4, face_shape_id = 5, face_all_id = 6, nose_shape_id = 7,
            wrinkle_id = 8, eye_id = 9, eyebrow_id = 10, mouth_id = 11, beard_id = 12, body_id = 13
        };
        var uniform = new UniformAvatarInfomation(PlayerAvatarType.GoalKeeper)
        {
            shirt_id = 1, shirt_color_id = 2, pants_id = 3, pants_color_id = 4, socks_id = 5, socks_color_id = 6,
            shoes_id = 7, shoes_color_id = 8, gloves_id = 9, gloves_color_id = 10, number_id = 3
        };
        var info = new AvatarInfomation();
        info.SetInfomation(new PlayerAvatarInfomation { person = person, uniform = uniform, number = 9, footballer_id = 77 });
        Assert.Equal((9, 77), (info.uniformNumber, info.footballer_id));
        // Both are written a second time on their own; if either touched the other's fields, the
        // comparison below would fail.
        info.SetInfomation(person);
        info.SetInfomation(uniform);
        // Goes through the copy constructor, so a field forgotten there is found too.
        var back = new AvatarInfomation(info).GetPlayerAvatarInfomation()!;
        Assert.Equivalent(person, back.person, strict: true);
        Assert.Equivalent(uniform, back.uniform, strict: true);
        // The shirt number comes back, but the footballer's id does not and reads 0.
        Assert.Equal((9, 0), (back.number, back.footballer_id));
    }

    [Fact]
    public void A_description_with_broken_lists_does_nothing()
    {
        var broken = new AvatarInfomation { facePartTexture = [1] };
        broken.SetInfomation(new PersonAvatarInfomation { skin_id = 3 });
        broken.Correct();
        // The skin offered above was not taken over, because one face texture is too few for a
        // whole description.
        Assert.Equal(0, broken.bodyPartTextureDesign[0]);
        Assert.Null(broken.GetPersonAvatarInfomation());
        Assert.False(broken.IsValid());
        // Even a broken description must still give a text.
        Assert.Contains("headMesh=0", broken.ToString());
    }
}
