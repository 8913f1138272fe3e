/*
 * Holds a footballer's looks as plain part ids, three of them marked to stay out of the JSON.
 */
namespace Zel;

/// <summary>A footballer's face and body.</summary>
[JsonSerializable]
public class PersonAvatarInfomation
{
    public int skin_id;
    public int hair_shape_id, hair_color_id, hair_texture_id;
    public int face_shape_id;
    [JsonNonSerialized] public int face_all_id, nose_shape_id;
    public int wrinkle_id, eye_id, eyebrow_id, mouth_id, beard_id;

    /// <summary>-1 for the standard body.</summary>
    [JsonNonSerialized] public int body_id = -1;

    /// <summary>
    /// A shallow copy is independent here, since every field is an int.
    /// </summary>
    public PersonAvatarInfomation Clone() => (PersonAvatarInfomation)MemberwiseClone();
}
