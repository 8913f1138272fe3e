namespace Zel.PlayerAvatar;

/// <summary>How many of everything there are.</summary>
public static class AvatarDefine
{
    public const string SKELETON_ROOT = "root";
    public const string RESOURCE_PREFAB_PATH = "Character/Prefab/";
    public const string RESOURCE_TEXTURE_PATH = "Character/Textures/";

    /// <summary>A count that means: as many as there is art for.</summary>
    public const int DUMMY_MAX = 10000000;

    public const int HAIR_MESH_KIND = DUMMY_MAX, HEAD_MESH_KIND = DUMMY_MAX;
    public const int HAIR_TEXTURE_KIND = 3;
    public const int NOSE_MESH_KIND = 1;
    public const int UNIFORM_NUMBER_KIND = 11, UNIFORM_NUMBER_MIN = 1, UNIFORM_NUMBER_MAX = 11;

    /// <summary>What footballers made from barcodes are chosen from.</summary>
    public const int BARCODE_HAIR_MESH_KIND = 10, BARCODE_HEAD_MESH_KIND = 2;

    /// <summary>What a team wears when its shirts look like the other team's.</summary>
    public const int AWAY_UNIFORM_FIELD_SHIRT = 15, AWAY_UNIFORM_KEEPER_SHIRT = 0, AWAY_UNIFORM_PANTS = 0;

    private const int Many = DUMMY_MAX / 10;

    /// <summary>By <see cref="PlayerType"/> and <see cref="BodyPart"/>; 0 allows only the id 0.</summary>
    public static readonly int[,] BODY_MATERIAL_TEXTURE_DESIGN_KIND =
    {
        { Many, Many, Many, Many, 1, 0, 4 },
        { Many, Many, Many, Many, 1, 1, 4 }
    };

    public static readonly int[,] BODY_MATERIAL_TEXTURE_COLOR_KIND =
    {
        { 0, 40, 40, 40, 40, 0, 0 },
        { 0, 40, 40, 40, 40, 40, 0 }
    };

    /// <summary>By <see cref="FacePart"/>.</summary>
    public static readonly int[] FACE_PART_TEXTURE_KIND = [DUMMY_MAX, DUMMY_MAX, DUMMY_MAX, DUMMY_MAX, DUMMY_MAX, DUMMY_MAX];

    public static readonly int[] BARCODE_FACE_PART_TEXTURE_KIND = [9, 7, 10, 11, 10, 7];
}
