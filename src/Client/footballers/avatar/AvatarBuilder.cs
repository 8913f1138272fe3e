using System.Globalization;
using Zel.Engine;
using Zel.Match;
using static Zel.AssetBundleData;

namespace Zel.PlayerAvatar;

/// <summary>Builds the model of one description out of the bundles on this device.</summary>
/// <param name="isCloseUp">whether his face fills a good part of the screen</param>
internal sealed class AvatarBuilder(AvatarInfomation info, bool isCloseUp = false)
{
    public const string NAME_PACK = "pack", NAME_EFFECT = "effect_star";

    private const string HAIR_TEXTURE_NAME = "hair_{0:d3}_{1:d3}", FACE_TEXTURE_NAME = "face_all_{0:d4}";
    private const string BUNDLE_HAIR_FBX_NAME = "hair_{0:d4}", BUNDLE_HEAD_FBX_NAME = "head_{0:d4}", BUNDLE_BODY_FBX_NAME = "body_{0:d4}";
    public const string Motion = "Character/Motion/modelMotion";

    private const string Effect = "Footballer/" + NAME_EFFECT;
    private const string TemplateName = "player", FromAfar = "FromAfar/";

    /// <summary>Bodies from here to there bring their own clothes; the two before them are the usual ones.</summary>
    private const int FirstDressedBody = 2, LastDressedBody = 1000;

    private static readonly Colour skin = Colour.Hex("D9A277"), hairBrown = Colour.Hex("4A3326");

    private static Mesh? template;

    /// <summary>That of every footballer; nothing before the art is there.</summary>
    public static Skeleton? Skeleton => (template ??= LoadMesh(ModelType.BODY_MODEL, (int)PlayerType.FieldPlayer, TemplateName))?.Skeleton;

    /// <summary>
    /// An object with the skeleton's animation, and below it one renderer for the whole footballer; nothing for an invalid description.
    /// </summary>
    public SceneObject? Generate()
    {
        if (!info.IsValid()) return null;
        var hair = LoadPart(ModelType.HAIR_MODEL, BUNDLE_HAIR_FBX_NAME, ref info.hairMesh);
        var head = LoadPart(ModelType.HEAD_MODEL, BUNDLE_HEAD_FBX_NAME, ref info.headMesh);
        var body = LoadBody();
        if (hair == null || head == null || body == null || Skeleton == null) return null;

        var animation = new Animation(Skeleton) { DefaultClip = AnimationId.F_Stand.GetLabel() };
        foreach (var clip in World.Current.Resources.Clips(Motion)) animation.Animator.Add(clip);
        var pack = new MeshRenderer
        {
            Mesh = SkinnedMeshMerger.Merge(NAME_PACK, Skeleton, template!, body, head, hair),
            Animator = animation.Animator,
            CastsShadow = true
        };
        Dress(pack.Materials.AsSpan(template!.SubMeshes.Length, body.SubMeshes.Length));
        Paint(pack.Materials[^2], LoadFace(), skin);
        var hairPicture = Name(HAIR_TEXTURE_NAME, info.hairTexture, info.hairColor);
        Paint(pack.Materials[^1], LoadTexture(ModelType.HAIR_TEXTURE, info.hairTexture, hairPicture), hairBrown);

        var avatar = new SceneObject(Name("player_{0}", info.footballer_id))
        {
            Components = { animation },
            Children = { new SceneObject(NAME_PACK) { Components = { pack } } }
        };
        if (CreateEffect() is { } effect) avatar.Children.Add(effect);
        return avatar;
    }

    /// <summary>His body; the usual one when this game doesn't know it, which the description then says too.</summary>
    private Mesh? LoadBody()
    {
        if (LoadMesh(ModelType.BODY_MODEL, (int)info.playerType, BodyName) is { } body) return body;
        info.body_id = -1;
        return LoadMesh(ModelType.BODY_MODEL, (int)info.playerType, BodyName);
    }

    private string BodyName => info.body_id switch
    {
        -1 => Name(BUNDLE_BODY_FBX_NAME, (int)info.playerType),
        < -1 => Name(BUNDLE_BODY_FBX_NAME, -info.body_id) + (info.playerType == PlayerType.FieldPlayer ? "a" : "b"),
        _ => Name(BUNDLE_BODY_FBX_NAME, info.body_id)
    };

    private void Dress(Span<Material> materials)
    {
        var cloth = ResourceLoaderCache.Instance.getCacheData(AssetBundleData.Type.CLOTH.GetLabel()).bundle;
        for (var slot = BodyPart.Skin; slot < BodyPart.Kind; slot++)
        {
            var index = slot.GetMaterialIndex(info.playerType);
            if (index < 0 || index >= materials.Length) continue;
            var (design, colour) = (info.bodyPartTextureDesign[(int)slot], info.bodyPartTextureColor[(int)slot]);
            var name = Name(slot.GetNameFormat(info.playerType), design, colour, info.uniformNumber);
            if (slot == BodyPart.Number) (materials[index].IsTransparent, materials[index].Colour) = (true, NumberColour);
            if (info.body_id is >= FirstDressedBody and <= LastDressedBody) continue;
            if (slot == BodyPart.Skin) Paint(materials[index], LoadTexture(ModelType.SKIN_TEXTURE, design, name), skin);
            else if (slot == BodyPart.Number) materials[index].Texture = cloth?.Texture(name);
            else Paint(materials[index], cloth?.Texture(name), KitColours.Of(colour).First);
        }
        ResourceLoaderCache.Instance.releaseCacheData(AssetBundleData.Type.CLOTH.GetLabel());
    }

    /// <summary>What this game has no picture of, because another one knows more, gets a plain colour.</summary>
    private static void Paint(Material material, Texture? picture, Colour plain) =>
        (material.Texture, material.Colour) = (picture, picture is null ? plain : Colour.White);

    /// <summary>The playing club's, whoever wears it; a match corrects it for the other team.</summary>
    private Colour NumberColour => KitColours.OfNumber(info.GetUniformAvatarInfomation()!, ClientState.Current.User?.num_color);

    private Texture? LoadFace()
    {
        if (info.face_all_id != 0)
            return LoadTexture(ModelType.FACEALL_TEXTURE, info.face_all_id, Name(FACE_TEXTURE_NAME, info.face_all_id));
        var folder = AvatarDefine.RESOURCE_TEXTURE_PATH + (isCloseUp ? "" : FromAfar);
        var layers = new Texture?[(int)FacePart.Kind];
        for (var layer = FacePart.Base; layer < FacePart.Kind; layer++)
        {
            var name = Name(layer.GetNameFormat(), info.facePartTexture[(int)layer]);
            layers[(int)layer] = World.Current.Resources.Texture(folder + name);
        }
        return FaceMerger.MergeTexture(layers);
    }

    /// <summary>A shining for those who went beyond their limit, however far.</summary>
    private SceneObject? CreateEffect()
    {
        if (PcFootballerDataManager.Find(info.footballer_id) is not { is_limit_broken: not 0 }) return null;
        var effect = World.Current.Catalogue.Template(Effect);
        if (effect != null) effect.Name = NAME_EFFECT;
        return effect;
    }

    /// <summary>A head or a hair; the first one when there is none of that id, which the description then says too.</summary>
    private static Mesh? LoadPart(ModelType kind, string format, ref int id) =>
        LoadMesh(kind, id, Name(format, id)) ?? LoadMesh(kind, id = 0, Name(format, 0));

    private static Mesh? LoadMesh(ModelType kind, int id, string name)
    {
        using var bundle = Open(kind, id);
        return bundle?.Model(name)?.Meshes[0];
    }

    private static Texture? LoadTexture(ModelType kind, int id, string name)
    {
        using var bundle = Open(kind, id);
        return bundle?.Texture(name);
    }

    private static AssetBundle? Open(ModelType kind, int id) =>
        AssetBundleDataManager.GetAssetModelName(kind.GetLabel(), id) is { } name ? BundleStore.Open(name) : null;

    private static string Name(string format, params ReadOnlySpan<object?> ids) => string.Format(CultureInfo.InvariantCulture, format, ids);
}
