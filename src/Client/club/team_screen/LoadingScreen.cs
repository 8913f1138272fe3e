/*
 * Lays a background, a picture and tips over the team screen until TeamManager calls Leave, once
 * the sides are loaded and shown. If loading fails, Leave is not called from there and the cover
 * stays.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Club;

/// <summary>Covers the team screen while its footballers get dressed.</summary>
internal sealed class LoadingScreen : Component
{
    private const float Z = -700, FadeTime = .3f, LongWait = 1;

    /// <summary>
    /// The root carries the Opacity that Leave fades, so background, picture and tips go together.
    /// </summary>
    public static SceneObject Create(LoadingScreen screen) => new("Loading Screen")
    {
        LocalPosition = new(0, 0, Z),
        Components = { screen, new Opacity() },
        Children =
        {
            At(0, 0, 2, new PageBackground()),
            new SceneObject(TeamGirlLoader.Surface)
            {
                LocalPosition = new(0, 0, 1),
                Components = { new Picture { Size = new(Canvas.Height * 16 / 9, Canvas.Height) }, new TeamGirlLoader(), new LateShow() },
            },
            TipsLayout.Create(LongWait),
        },
    };

    public void Leave()
    {
        // What has not appeared by now comes too late.
        foreach (var late in Object.GetAllInChildren<LateShow>()) late.Enabled = false;
        // Opacity falls from 1 to 0 in 0.3 seconds; only then is the object destroyed.
        Object.Count(1, 0, FadeTime, share => Get<Opacity>()!.Value = share).Then(Object.Destroy);
    }
}
