using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Footballers;

/// <summary>
/// Footballers in person among the pieces of a screen, side by side and looking at the player. Their feet stand on the object, and
/// they reach half their height towards the viewer. They are built when they are first seen.
/// </summary>
public sealed class FootballerPreview : Component
{
    private const float Metres = 1.9f, DepthShare = .25f, ShadowShare = .46f, FadeTime = .25f;

    private readonly List<AvatarController> figures = [];
    private AvatarInfomation[] looks = [];
    private AnimationId[] clips = [AnimationId.C_Select];
    private SceneObject? group;

    /// <summary>Of a man who stands upright.</summary>
    public float Height { get; init; } = 320;

    /// <summary>From one man to the next, as a share of the height.</summary>
    public float Spacing { get; init; } = .5f;

    /// <summary>In degrees, away from the player.</summary>
    public float Turn { get; init; }

    public bool HasShadow { get; init; } = true;

    /// <summary>For faces that fill much of the screen.</summary>
    public bool IsCloseUp { get; init; }

    /// <summary>From left to right; none while the preview has not been seen.</summary>
    public IReadOnlyList<AvatarController> Figures => figures;

    /// <param name="club">Whose kit he wears; the player's own club if none is named.</param>
    public FootballerPreview Show(CommonFootballerData footballer, UserData? club = null) => Show(FootballerLook.Of(footballer, club));

    /// <inheritdoc cref="Show(CommonFootballerData, UserData?)"/>
    public FootballerPreview Show(OwnedFootballerData footballer, UserData? club = null) => Show(FootballerLook.Of(footballer, club));

    /// <summary>These men take the place of those before; without any the preview is empty.</summary>
    public FootballerPreview Show(params IEnumerable<AvatarInfomation> men)
    {
        looks = [.. men];
        group?.Destroy();
        group = null;
        figures.Clear();
        if (IsWorking) Build();
        return this;
    }

    /// <summary>Lets the men go over into these clips, each the next one. Those shown later play them too.</summary>
    public FootballerPreview Play(params AnimationId[] clips)
    {
        this.clips = clips;
        foreach (var (i, figure) in figures.Index()) figure.CrossFadeAnimation(ClipOf(i), FadeTime);
        return this;
    }

    protected override void OnEnable()
    {
        if (group is null) Build();
    }

    private AnimationId ClipOf(int man) => clips[man % clips.Length];

    private void Build()
    {
        group = World.Add(new("Footballers") { Layer = Object.Layer }, Object);
        foreach (var (i, look) in looks.Index())
        {
            var x = (i - (looks.Length - 1) / 2f) * Spacing * Height;
            if (HasShadow) Add(Piece.At(x, 0, new GroundShadow { Size = new(Height * ShadowShare, 12) }));
            var figure = new AvatarController { Infomation = look, IsCloseUp = IsCloseUp };
            Add(new("Figure")
            {
                LocalPosition = new(x, 0, -Height * DepthShare),
                LocalScale = new(Height / Metres),
                LocalAngles = new(0, 180 + Turn, 0),
                Components = { figure },
            });
            figure.Generate();
            figure.PlayAnimation(ClipOf(i));
            figures.Add(figure);
        }
    }

    private void Add(SceneObject piece)
    {
        piece.Layer = Object.Layer;
        group!.Children.Add(piece);
    }
}
