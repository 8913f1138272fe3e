/*
 * Describes a person's look as a flat set of ids, which PlayerAvatarInfomation combines with a
 * kit.
 */
namespace Zel;

/// <summary>A footballer's face and body. The fields that don't travel come from the tables.</summary>
[JsonSerializable]
public class PersonAvatarInfomation
{
    public int skin_id;
    public int hair_shape_id, hair_color_id, hair_texture_id;
    public int face_shape_id;
    /// <summary>
    /// JSON skips these, so after reading they stay 0 until other code fills them.
    /// </summary>
    [JsonNonSerialized] public int face_all_id, nose_shape_id;
    public int wrinkle_id, eye_id, eyebrow_id, mouth_id, beard_id;

    /// <summary>-1 for the default body.</summary>
    [JsonNonSerialized] public int body_id = -1;

    /// <summary>
    /// Overwrites this object in place, so whoever holds it sees the new look. A new field must be
    /// added here by hand.
    /// </summary>
    public void CopyFrom(PersonAvatarInfomation src)
    {
        skin_id = src.skin_id;
        (hair_shape_id, hair_color_id, hair_texture_id) = (src.hair_shape_id, src.hair_color_id, src.hair_texture_id);
        (face_shape_id, face_all_id, nose_shape_id) = (src.face_shape_id, src.face_all_id, src.nose_shape_id);
        (wrinkle_id, eye_id, eyebrow_id) = (src.wrinkle_id, src.eye_id, src.eyebrow_id);
        (mouth_id, beard_id, body_id) = (src.mouth_id, src.beard_id, src.body_id);
    }

    /// <summary>
    /// A shallow copy is independent here, because the fields are all plain ints.
    /// </summary>
    public PersonAvatarInfomation Clone() => (PersonAvatarInfomation)MemberwiseClone();
}
