/*
 * Holds the player's switches and one version number per downloaded bundle, as plain fields that
 * SaveDataManager turns into JSON and back. Reading and updating a version both go through Slot,
 * which finds the single int for a bundle, first by its file name and then by its id. That int is
 * handed out as a span over the record itself, so a write through it changes the record in memory.
 * Nothing here touches the file: a change lasts only once SaveDataManager.Save has run.
 */
using System.Globalization;

namespace Zel;

/// <summary>What the game remembers on this device: the player's switches and which bundles were downloaded.</summary>
[JsonSerializable]
public class SaveData : IDataAfterSetup
{
    /// <summary>
    /// The highest version that SaveDataManager accepts; a file with a higher one, or one below 1,
    /// is refused and the record starts anew.
    /// </summary>
    public const int VERSION = 1;
    /// <summary>
    /// Both the length of each numbered array and the bound that Slot checks, so numbers run from 0
    /// to 99.
    /// </summary>
    public const int MODEL_ASSET_NUM = 100;

    /// <summary>The fields of the bundles that have an id of their own.</summary>
    private static readonly Dictionary<int, FieldReference<int>> kinds = new (int Id, string Field)[]
    {
        (1, nameof(bundleversion_model)),
        (2, nameof(bundleversion_sound)),
        (3, nameof(bundleversion_gacha)),
        (4, nameof(bundleversion_campaign)),
        (5, nameof(bundleversion_stadium1)),
        (6, nameof(bundleversion_stadium2)),
        (7, nameof(bundleversion_stadium3)),
        (8, nameof(bundleversion_stadium4)),
        (9, nameof(bundleversion_tutorial)),
        (10, nameof(bundleversion_stadium5)),
        (11, nameof(bundleversion_stadium6)),
        (12, nameof(bundleversion_stadium7)),
        (13, nameof(bundleversion_stadium8)),
        (14, nameof(bundleversion_stadium9)),
        (500, nameof(bundleversion_locale)),
        (501, nameof(bundleversion_item)),
        (502, nameof(bundleversion_cloth)),
        (503, nameof(bundleversion_locale2)),
    }.ToDictionary(kind => kind.Id, kind => FieldReference.To<int>(typeof(SaveData).GetField(kind.Field)!));

    public int version = VERSION;
    /// <summary>
    /// Initial values double as defaults for older files: a key missing from the stored JSON is
    /// filled in from a new SaveData before it is read.
    /// </summary>
    public bool soundBgmEnable = true;
    public bool soundSeEnable = true;

    /// <summary>Somebody has played here before.</summary>
    public bool makeUserData;
    public int frame_rate = 60;
    /// <summary>
    /// The table of kinds looks these up by reflection, so they must stay public int fields.
    /// </summary>
    public int bundleversion_model, bundleversion_sound, bundleversion_gacha, bundleversion_campaign, bundleversion_tutorial;
    public int bundleversion_stadium1, bundleversion_stadium2, bundleversion_stadium3, bundleversion_stadium4, bundleversion_stadium5;
    public int bundleversion_stadium6, bundleversion_stadium7, bundleversion_stadium8, bundleversion_stadium9;
    public int bundleversion_locale, bundleversion_item, bundleversion_cloth, bundleversion_locale2;

    /// <summary>Bundles that come in numbers, by their number.</summary>
    public int[] bundleversion_tex_hair = new int[MODEL_ASSET_NUM];
    public int[] bundleversion_tex_faceall = new int[MODEL_ASSET_NUM];
    public int[] bundleversion_tex_skin = new int[MODEL_ASSET_NUM];
    public int[] bundleversion_model_body = new int[MODEL_ASSET_NUM];
    public int[] bundleversion_model_hair = new int[MODEL_ASSET_NUM];
    public int[] bundleversion_model_head = new int[MODEL_ASSET_NUM];

    /// <summary>In the order of <see cref="AssetBundleData.ModelType"/>.</summary>
    private int[][] ModelVersions =>
    [
        bundleversion_tex_hair, bundleversion_tex_faceall, bundleversion_tex_skin,
        bundleversion_model_body, bundleversion_model_hair, bundleversion_model_head,
    ];

    /// <summary>The version of a bundle that lies here, 0 when none does.</summary>
    public int GetBundleVersion(int id, AssetBundleData data) => Slot(id, data) is { Length: 1 } slot ? slot[0] : 0;

    /// <summary>
    /// A bundle without a slot changes nothing and only leaves a warning.
    /// </summary>
    public void UpdateBundleVersion(int id, int version, AssetBundleData data)
    {
        if (Slot(id, data) is { Length: 1 } slot) slot[0] = version;
        else Debug.LogWarning($"NotFound Bundle Version:{id}");
    }

    /// <summary>
    /// Copies one way, into Sound, where a switch that is off also stops what is playing.
    /// </summary>
    public void AfterSetup() => (Sound.EnableBgm, Sound.EnableSe) = (soundBgmEnable, soundSeEnable);

    /// <summary>The one number that belongs to the bundle, or nothing.</summary>
    private Span<int> Slot(int id, AssetBundleData data)
    {
        for (var model = AssetBundleData.ModelType.HAIR_TEXTURE; model < AssetBundleData.ModelType.MAX; model++)
        {
            // The first label found in the name decides; the id is then no longer looked at, even
            // if the number turns out unusable.
            if (!data.file_name.Contains(model.GetLabel(), StringComparison.Ordinal)) continue;
            var digits = data.file_name.Replace(model.GetLabel(), "", StringComparison.Ordinal);
            // NumberStyles.None admits digits only, so a sign, a space or an empty rest gives no
            // slot. A rest of "07" gives index 7, "100" gives nothing.
            return int.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out var number) && number < MODEL_ASSET_NUM
                ? ModelVersions[(int)model].AsSpan(number, 1)
                : [];
        }
        return kinds.TryGetValue(id, out var field) ? new(ref field(this)) : [];
    }
}
