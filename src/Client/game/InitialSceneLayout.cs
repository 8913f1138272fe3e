using Zel.Engine;

namespace Zel;

internal static class InitialSceneLayout
{
    private const float PlateHeight = 92;

    [Level("Initial")]
    private static IEnumerable<SceneObject> Build()
    {
        var picture = new Picture();
        var logo = new SceneObject("Logo")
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
        };
        return
        [
            InterfaceCamera.Create(),
            new("Ground") { LocalPosition = new(0, 0, 100), Components = { new PageBackground { IsForLists = true } } },
            logo,
            TipsLayout.Create(delay: .3f),
            new("SceneState") { Components = { new InitialScene { halvickLogo = logo, LogoPicture = picture } } },
        ];
    }
}
