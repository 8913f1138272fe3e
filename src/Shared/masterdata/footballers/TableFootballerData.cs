/*
 * Gathers the flat look columns of a footballer row into one person object in AfterSetup. The
 * numbers are copied, so a column changed later does not reach person until AfterSetup runs again.
 */
namespace Zel;

/// <summary>A footballer of the tables, looks included.</summary>
public abstract class TableFootballerData : CommonFootballerData
{
    public int id;
    public int skin_id, hair_shape_id, hair_color_id, hair_texture_id, face_shape_id, face_all_id;
    public int wrinkle_id, eye_id, eyebrow_id, mouth_id, beard_id;
    /// <summary>
    /// Starts at -1, the value that PcFootballerData names USE_DEFAULT_BODY.
    /// </summary>
    public int body_id = -1;

    public override void AfterSetup()
    {
        // An override in a subclass must call this one in turn, or person is not built from the
        // columns.
        base.AfterSetup();
        person = new PersonAvatarInfomation
        {
            skin_id = skin_id,
            hair_shape_id = hair_shape_id,
            hair_color_id = hair_color_id,
            hair_texture_id = hair_texture_id,
            face_shape_id = face_shape_id,
            face_all_id = face_all_id,
            wrinkle_id = wrinkle_id,
            eye_id = eye_id,
            eyebrow_id = eyebrow_id,
            mouth_id = mouth_id,
            beard_id = beard_id,
            body_id = body_id,
        };
    }
}
