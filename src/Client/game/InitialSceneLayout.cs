/*
 * Lays out the first scene, and a stage that shows the sign alone. Both get the sign from
 * CreateSign. Build keeps hold of the picture and the logo object, because InitialScene later
 * gives the one a texture and hides the other.
 */
using Zel.Engine;

namespace Zel;

internal static class InitialSceneLayout
{
    private const float PlateHeight = 92;

    [Level("Initial")]
    private static IEnumerable<SceneObject> Build()
    {
        var picture = new Picture();
        var sign = CreateSign(picture);
        return
        [
            .. sign,
            TipsLayout.Create(delay: .3f),
            new("SceneState") { Components = { new InitialScene { halvickLogo = sign[^1], LogoPicture = picture } } },
        ];
    }

    /// <summary>The same picture for the time before there is a server to ask for settings.</summary>
    [Level("Sign", IsStage = true)]
    private static IEnumerable<SceneObject> BuildSign() => CreateSign(new());

    /// <summary>
    /// The logo has to stay last, since Build picks it by sign[^1]. Smaller z is nearer: the name
    /// at -1 lies before the plate at 0, and the picture at -2 covers both once it has a texture.
    /// </summary>
    private static SceneObject[] CreateSign(Picture picture) =>
    [
        InterfaceCamera.Create(),
        new("Ground") { LocalPosition = new(0, 0, 100), Components = { new PageBackground { IsForLists = true } } },
        new("Logo")
        {
            Children =
            {
                new SceneObject("Plate") { Components = { new Plate { Size = new(286, PlateHeight), Tint = Theme.Accent } } },
                new SceneObject("Name")
                {
                    LocalPosition = new(0, 0, -1),
                    Components = { new TextDrawing { Text = "HALVICK", Style = TextStyles.SubjectName with { Colour = Theme.OnAccent } } },
                },
                new SceneObject("Halvick") { LocalPosition = new(0, 0, -2), Components = { picture } },
            },
        },
    ];
}
