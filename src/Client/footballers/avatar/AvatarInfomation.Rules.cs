/*
 * Checks, repairs and makes up descriptions against the count tables of AvatarDefine. A count of n
 * allows the ids 0 to n - 1, and a count of 0 still allows the id 0. The player type picks the row
 * of the body tables, so it is settled before any slot is looked at. Skin design and face base
 * must be equal, which Correct and SetRandom ensure as their last step.
 */
using static Zel.PlayerAvatar.AvatarDefine;

namespace Zel.PlayerAvatar;

/// <summary>What is allowed, how a description is brought in order, and how one is made up.</summary>
public sealed partial class AvatarInfomation
{
    public bool IsValid()
    {
        // The type must be tested first, as it indexes the rows of both tables below.
        if (!IsValidStruct() || playerType is < 0 or >= PlayerType.Kind) return false;
        for (var slot = 0; slot < (int)BodyPart.Kind; slot++)
        {
            if (!IsIn(bodyPartTextureDesign[slot], BODY_MATERIAL_TEXTURE_DESIGN_KIND[(int)playerType, slot])) return false;
            if (!IsIn(bodyPartTextureColor[slot], BODY_MATERIAL_TEXTURE_COLOR_KIND[(int)playerType, slot])) return false;
        }
        return IsIn(headMesh, HEAD_MESH_KIND) && IsIn(noseMesh, NOSE_MESH_KIND) && IsIn(hairMesh, HAIR_MESH_KIND)
            && facePartTexture.Zip(FACE_PART_TEXTURE_KIND, IsIn).All(valid => valid)
            && uniformNumber is >= UNIFORM_NUMBER_MIN and <= UNIFORM_NUMBER_MAX
            && Face(FacePart.Base) == Design(BodyPart.Skin);
    }

    /// <summary>Brings every field that can be invalid into its range.</summary>
    public void Correct()
    {
        if (!IsValidStruct()) return;
        // Done before the loop, which would otherwise index the tables out of bounds.
        if (playerType is < 0 or >= PlayerType.Kind) playerType = PlayerType.FieldPlayer;
        for (var slot = 0; slot < (int)BodyPart.Kind; slot++)
        {
            Limit(ref bodyPartTextureDesign[slot], BODY_MATERIAL_TEXTURE_DESIGN_KIND[(int)playerType, slot]);
            Limit(ref bodyPartTextureColor[slot], BODY_MATERIAL_TEXTURE_COLOR_KIND[(int)playerType, slot]);
        }
        Limit(ref headMesh, HEAD_MESH_KIND);
        Limit(ref noseMesh, NOSE_MESH_KIND);
        for (var layer = 0; layer < (int)FacePart.Kind; layer++) Limit(ref facePartTexture[layer], FACE_PART_TEXTURE_KIND[layer]);
        Limit(ref hairMesh, HAIR_MESH_KIND);
        Limit(ref hairColor, HAIR_TEXTURE_KIND);
        uniformNumber = Math.Clamp(uniformNumber, UNIFORM_NUMBER_MIN, UNIFORM_NUMBER_MAX);
        // The skin wins over whatever base was there. Its limit of 999999 lies within the base's
        // own range, so the copy needs no further clamping.
        Face(FacePart.Base) = Design(BodyPart.Skin);
    }

    /// <summary>Makes up a footballer, of the given type or of any.</summary>
    public void SetRandom(Random random, PlayerType? type = null)
    {
        if (!IsValidStruct()) return;
        playerType = type ?? (PlayerType)random.Next((int)PlayerType.Kind);
        for (var slot = 0; slot < (int)BodyPart.Kind; slot++)
        {
            // Next(0) gives 0, so a slot without kinds, such as a field player's gloves colour,
            // gets its one allowed id.
            bodyPartTextureDesign[slot] = random.Next(BODY_MATERIAL_TEXTURE_DESIGN_KIND[(int)playerType, slot]);
            bodyPartTextureColor[slot] = random.Next(BODY_MATERIAL_TEXTURE_COLOR_KIND[(int)playerType, slot]);
        }
        headMesh = random.Next(HEAD_MESH_KIND);
        noseMesh = random.Next(NOSE_MESH_KIND);
        for (var layer = 0; layer < (int)FacePart.Kind; layer++) facePartTexture[layer] = random.Next(FACE_PART_TEXTURE_KIND[layer]);
        hairMesh = random.Next(HAIR_MESH_KIND);
        hairTexture = random.Next(HAIR_TEXTURE_KIND);
        // The upper bound is exclusive; the + 1 makes 11 possible.
        uniformNumber = random.Next(UNIFORM_NUMBER_MIN, UNIFORM_NUMBER_MAX + 1);
        Face(FacePart.Base) = Design(BodyPart.Skin);
    }

    /// <summary>Where there is no kind, only 0 is allowed.</summary>
    private static bool IsIn(int id, int kinds) => id >= 0 && id < Math.Max(kinds, 1);

    /// <summary>
    /// With 40 kinds, 57 becomes 39 and -3 becomes 0. The inner Max matters for 0 kinds, where
    /// Clamp would throw on an upper bound of -1.
    /// </summary>
    private static void Limit(ref int id, int kinds) => id = Math.Clamp(id, 0, Math.Max(kinds - 1, 0));
}
