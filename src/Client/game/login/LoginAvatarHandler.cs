using System.Globalization;
using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel;

/// <summary>
/// Lets a footballer stand on the title, another one at each visit. Who they are comes with the campaign; until that is here, the
/// one in the picture stays.
/// </summary>
public sealed class LoginAvatarHandler : Component
{
    private const string AVATAR_INDEX_SAVE_KEY = "titleAvatarIndex";
    private const float WayOut = 860;

    private bool isShown;

    /// <summary>With the number of the footballer.</summary>
    public string resourcePathPattern { get; init; } = "title_avatar_{0}";

    /// <summary>Hides the one in the picture.</summary>
    public required SceneObject Place { get; init; }

    /// <summary>The one in the picture has his own.</summary>
    public required SceneObject Shadow { get; init; }

    /// <summary>He has made room for a window.</summary>
    public bool IsAway
    {
        get;
        set
        {
            if (field == value) return;
            field = value;
            Place.ActiveSelf = value || isShown;
            Object.MoveBy(new(value ? WayOut : -WayOut, 0, 0), .35f, EaseType.OutQuad);
        }
    }

    protected override void OnStart()
    {
        var kind = AssetBundleData.Type.CAMPAIGN.GetLabel();
        var bundle = ResourceLoaderCache.Instance.getCacheData(kind).bundle;
        if (bundle != null && FindNext(bundle) is var (number, avatar) && Show(avatar))
        {
            Preferences.Current.SetInt(AVATAR_INDEX_SAVE_KEY, number);
            Preferences.Current.Save();
        }
        ResourceLoaderCache.Instance.releaseCacheData(kind);
    }

    /// <summary>Who comes after the last one; after all the first one again.</summary>
    private (int Number, TitleAvatar Avatar)? FindNext(AssetBundle bundle)
    {
        foreach (var number in new[] { Preferences.Current.GetInt(AVATAR_INDEX_SAVE_KEY) + 1, 1 })
        {
            if (bundle.Text(string.Format(CultureInfo.InvariantCulture, resourcePathPattern, number)) is not { } text) continue;
            return JsonHelper.FromJson<TitleAvatar>(JsonReader.Read(text) as JsonObject, out var avatar) ? (number, avatar!) : null;
        }
        return null;
    }

    private bool Show(TitleAvatar avatar)
    {
        // The tables may be older than the campaign.
        if (!PcFootballerDataManager.ContainsId(avatar.footballer_id)) return false;
        if (!UniformSetDataManager.ContainsId(avatar.uniform_set_id)) return false;
        var look = new AvatarInfomation();
        look.SetInfomation(PcFootballerDataManager.Get(avatar.footballer_id).person);
        look.SetInfomation(UniformSetDataManager.Get(avatar.uniform_set_id).field_uniform);
        (look.facePartTexture[(int)FacePart.Mouth], look.uniformNumber) = (avatar.mouth, avatar.number);
        var man = AvatarController.Create2(look);
        man.Object.SetParent(Object);
        man.Generate();
        if (man.IsClean()) return false;
        if (Enum.TryParse<AnimationId>(avatar.motion, out var motion))
        {
            man.PlayAnimation(motion);
            man.GetAnimationState(motion)!.WrapMode = WrapMode.Loop;
        }
        return Place.ActiveSelf = Shadow.ActiveSelf = isShown = true;
    }
}
