/*
 * Holds one footballer as a flat record and splits it into the two linked objects that describe an
 * owned footballer. AfterSetup must run once the fields are filled: it makes the owned part from
 * id, level and skills, and takes the catalogue part from MakeCatalogueRow. The result in ownData
 * is a snapshot, so a field changed later reaches it only through another AfterSetup.
 */
namespace Zel;

/// <summary>A footballer of the first tutorial, who stands in no table.</summary>
[JsonSerializable]
public class TutorialFootballerData : IDataAfterSetup
{
    public int rarity_id;
    public FootballerPositionType position_id;
    public int nationality_id;
    public string name = "";
    public string playing_year = "";
    public int kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving;
    public int skill_id1, skill_id2, skill_id3;
    public int skin_id, hair_shape_id, hair_color_id, hair_texture_id, face_shape_id, face_all_id;
    public int wrinkle_id, eye_id, eyebrow_id, mouth_id, beard_id;
    public long id;
    public int level;

    /// <summary>The same footballer as if a club owned him.</summary>
    [JsonNonSerialized] public OwnedFootballerData ownData = new();

    public void AfterSetup()
    {
        // The three skills go both into this object and into the catalogue row.
        ownData = new OwnedFootballerData(id, 0, OwnedFootballerType.Pc, 0)
        {
            level = level,
            skill_id1 = skill_id1,
            skill_id2 = skill_id2,
            skill_id3 = skill_id3,
        };
        // The inner assignment runs first, so pcData is already set when SetupCommon receives the
        // same row.
        ownData.SetupCommon(ownData.pcData = MakeCatalogueRow());
    }

    private PcFootballerData MakeCatalogueRow()
    {
        // Copied field by field: an ability or feature added to this class stays at its default in
        // the row until it is added here too.
        var row = new PcFootballerData
        {
            rarity_id = rarity_id,
            position_id = position_id,
            nationality_id = nationality_id,
            name = name,
            playing_year = playing_year,
            kick = kick,
            heading = heading,
            speed = speed,
            toughness = toughness,
            finish = finish,
            assist = assist,
            control = control,
            defense = defense,
            strategy = strategy,
            stamina = stamina,
            jump = jump,
            saving = saving,
            skill_id1 = skill_id1,
            skill_id2 = skill_id2,
            skill_id3 = skill_id3,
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
        };
        // Called by hand because the row is made with new, and only after the initializer has
        // filled its fields.
        row.AfterSetup();
        return row;
    }
}
