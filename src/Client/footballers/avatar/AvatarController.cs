using Zel.Engine;

namespace Zel.PlayerAvatar;

/// <summary>Owns the 3D model of one footballer: builds it from its description, shows and hides it, and plays its clips.</summary>
public class AvatarController : Component, IHideable
{
    private const string NAME_AVATAR = "PlayerAvatar";

    /// <summary>Owned by the controller; others write into it through <see cref="Infomation"/>.</summary>
    public readonly AvatarInfomation infomation = new();

    /// <summary>Set before <see cref="Generate"/> where his face fills much of the screen: it is painted four times as fine.</summary>
    public bool IsCloseUp { get; set; }

    /// <summary>The model, with the merged renderer and perhaps an effect in it; nothing while no model is built.</summary>
    public SceneObject? avatar, pack, effect;

    public AvatarInfomation Infomation
    {
        get => infomation;
        set => infomation.CopyFrom(value);
    }

    /// <summary>Makes a footballer at once.</summary>
    public static AvatarController Create(AvatarInfomation info)
    {
        var controller = Create2(info);
        controller.Generate();
        return controller;
    }

    /// <summary>Makes a footballer whose model is built later.</summary>
    public static AvatarController Create2(AvatarInfomation info)
    {
        var controller = new AvatarController { Infomation = info };
        World.Current.Add(new SceneObject(nameof(AvatarController)) { Components = { controller } });
        return controller;
    }

    public void Generate()
    {
        CleanAvatar();
        try
        {
            avatar = new AvatarBuilder(infomation, IsCloseUp).Generate();
        }
        catch (Exception error)
        {
            World.Report(this, error);
        }
        if (avatar == null) return;
        avatar.Name = NAME_AVATAR;
        (pack, effect) = (avatar.Child(AvatarBuilder.NAME_PACK), avatar.Child(AvatarBuilder.NAME_EFFECT));
        avatar.SetLayerRecursively(Object.Layer);
        if (!Object.IsActive) avatar.SetActiveRecursively(false);
        avatar.SetParent(Object);
    }

    public void CleanAvatar()
    {
        avatar?.Destroy();
        avatar = pack = effect = null;
    }

    public bool IsClean() => avatar == null && pack == null;

    public bool IsVisible() => pack?.Get<MeshRenderer>() is { Enabled: true };

    public void SetVisible(bool visible)
    {
        if (pack?.Get<MeshRenderer>() is { } renderer) renderer.Enabled = visible;
        effect?.SetActiveRecursively(visible);
    }

    /// <summary>All that moves on this footballer, also what he wears.</summary>
    public IEnumerable<Animation> GetAnimations() => avatar == null ? [] : Object.GetAllInChildren<Animation>(includeInactive: false);

    public ClipState? GetAnimationState(AnimationId id) => GetAnimations().FirstOrDefault()?.Animator[id.GetLabel()];

    /// <summary>Whether he plays a clip, or any one.</summary>
    public bool IsPlayingAnimation(AnimationId? id = null) =>
        GetAnimations().FirstOrDefault()?.Animator is { } animator
            && (id == null ? animator.IsPlaying : animator[id.Value.GetLabel()] is { IsPlaying: true });

    /// <summary>Plays a clip at once, or the one that he begins with.</summary>
    public void PlayAnimation(AnimationId? id = null, PlayMode mode = PlayMode.StopSameLayer)
    {
        foreach (var animation in GetAnimations())
        {
            if ((id?.GetLabel() ?? animation.DefaultClip) is { } clip) animation.Animator.Play(clip, mode);
        }
    }

    public void CrossFadeAnimation(AnimationId id, float fadeLength, PlayMode mode = PlayMode.StopSameLayer)
    {
        foreach (var animation in GetAnimations()) animation.Animator.CrossFade(id.GetLabel(), fadeLength, mode);
    }

    /// <summary>Stops a clip, or all.</summary>
    public void StopAnimation(AnimationId? id = null)
    {
        foreach (var animation in GetAnimations()) animation.Animator.Stop(id?.GetLabel());
    }
}
