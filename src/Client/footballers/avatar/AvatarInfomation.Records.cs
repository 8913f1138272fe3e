/*
 * Copies a description's fields into and out of the person, uniform and player records. The
 * setters overwrite fields in place and check no ids, so the ranges are left to IsValid and
 * Correct. The getters build new records from the current fields. All of them first test the array
 * lengths with IsValidStruct; on a mismatch the setters change nothing and the getters return
 * null.
 */
namespace Zel.PlayerAvatar;

/// <summary>From and to the records that the server knows.</summary>
public sealed partial class AvatarInfomation
{
    /// <summary>Takes over a person's look; the clothes stay.</summary>
    public void SetInfomation(PersonAvatarInfomation src)
    {
        // The skin id goes into both the body's skin slot and the face's base layer, because
        // IsValid refuses a description in which the two differ.
        if (!IsValidStruct()) return;
        (Design(BodyPart.Skin), Color(BodyPart.Skin)) = (src.skin_id, 0);
        (Face(FacePart.Base), Face(FacePart.Wrinkle), Face(FacePart.Eye)) = (src.skin_id, src.wrinkle_id, src.eye_id);
        (Face(FacePart.Eyebrow), Face(FacePart.Mouth), Face(FacePart.Beard)) = (src.eyebrow_id, src.mouth_id, src.beard_id);
        (headMesh, noseMesh, face_all_id, body_id) = (src.face_shape_id, src.nose_shape_id, src.face_all_id, src.body_id);
        (hairMesh, hairTexture, hairColor) = (src.hair_shape_id, src.hair_texture_id, src.hair_color_id);
    }

    /// <summary>Takes over a uniform; the person stays.</summary>
    public void SetInfomation(UniformAvatarInfomation src)
    {
        if (!IsValidStruct()) return;
        // The cast accepts any number. IsValid refuses one outside the enum, and Correct turns it
        // into FieldPlayer.
        playerType = (PlayerType)src.player_type;
        (Design(BodyPart.Shirt), Color(BodyPart.Shirt)) = (src.shirt_id, src.shirt_color_id);
        (Design(BodyPart.Pants), Color(BodyPart.Pants)) = (src.pants_id, src.pants_color_id);
        (Design(BodyPart.Socks), Color(BodyPart.Socks)) = (src.socks_id, src.socks_color_id);
        (Design(BodyPart.Shoes), Color(BodyPart.Shoes)) = (src.shoes_id, src.shoes_color_id);
        (Design(BodyPart.Gloves), Color(BodyPart.Gloves)) = (src.gloves_id, src.gloves_color_id);
        (Design(BodyPart.Number), Color(BodyPart.Number)) = (src.number_id, 0);
    }

    public void SetInfomation(PlayerAvatarInfomation src)
    {
        // The two calls below test this themselves, but without this test the shirt number and
        // footballer_id would still be overwritten when they do nothing.
        if (!IsValidStruct()) return;
        SetInfomation(src.person);
        SetInfomation(src.uniform);
        (uniformNumber, footballer_id) = (src.number, src.footballer_id);
    }

    /// <summary>
    /// The skin id is read from the face's base layer, not from the body's skin slot, so a
    /// difference between the two would be lost here.
    /// </summary>
    public PersonAvatarInfomation? GetPersonAvatarInfomation() => !IsValidStruct() ? null : new()
    {
        skin_id = Face(FacePart.Base),
        wrinkle_id = Face(FacePart.Wrinkle),
        eye_id = Face(FacePart.Eye),
        eyebrow_id = Face(FacePart.Eyebrow),
        mouth_id = Face(FacePart.Mouth),
        beard_id = Face(FacePart.Beard),
        face_shape_id = headMesh,
        nose_shape_id = noseMesh,
        face_all_id = face_all_id,
        body_id = body_id,
        hair_shape_id = hairMesh,
        hair_texture_id = hairTexture,
        hair_color_id = hairColor
    };

    public UniformAvatarInfomation? GetUniformAvatarInfomation() => !IsValidStruct() ? null : new((PlayerAvatarType)playerType)
    {
        shirt_id = Design(BodyPart.Shirt),
        shirt_color_id = Color(BodyPart.Shirt),
        pants_id = Design(BodyPart.Pants),
        pants_color_id = Color(BodyPart.Pants),
        socks_id = Design(BodyPart.Socks),
        socks_color_id = Color(BodyPart.Socks),
        shoes_id = Design(BodyPart.Shoes),
        shoes_color_id = Color(BodyPart.Shoes),
        gloves_id = Design(BodyPart.Gloves),
        gloves_color_id = Color(BodyPart.Gloves),
        number_id = Design(BodyPart.Number)
    };

    /// <summary>Both, and the shirt number. Whose look it is gets lost: a changed look is nobody's.</summary>
    public PlayerAvatarInfomation? GetPlayerAvatarInfomation() => !IsValidStruct() ? null : new()
    {
        person = GetPersonAvatarInfomation()!,
        uniform = GetUniformAvatarInfomation()!,
        number = uniformNumber
    };

    /// <summary>
    /// Returning a reference lets the setters assign straight into the array element, even within a
    /// tuple. An index beyond a shorter array throws, hence the IsValidStruct test before each use.
    /// </summary>
    private ref int Design(BodyPart slot) => ref bodyPartTextureDesign[(int)slot];
    private ref int Color(BodyPart slot) => ref bodyPartTextureColor[(int)slot];
    private ref int Face(FacePart layer) => ref facePartTexture[(int)layer];
}
