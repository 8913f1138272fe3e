/*
 * Builds the objects of the CharaMake level: a figure, two cameras that look at it, a clear area
 * over it and a side panel of parts. Build makes the shared pieces first, hands them to one
 * CharaMakeScene and then places the same instances in the returned tree, so what the scene
 * changes is what is seen. The buttons call back into that scene. Number fields and barcode rows
 * fill the same part of the panel in two groups, and neither is hidden here.
 */
using Zel.Engine;
using Zel.Match;
using Zel.PlayerAvatar;
using static Zel.Piece;

namespace Zel.Footballers;

internal static class CharaMakeSceneLayout
{
    private const float Width = 340, Height = 500, RowHeight = 50, Top = 196, Inside = Width - 2 * Theme.PanelPadding;

    /// <summary>
    /// Field i stands beside name i, and the fields go to the scene in this order, so it has to
    /// match what the scene takes from each index.
    /// </summary>
    private static readonly string[] names = ["Skin", "Hair", "Hair colour", "Face", "Wrinkle", "Eye", "Eyebrow", "Mouth", "Beard"];

    [Level("CharaMake", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        ShippedTables.Load();
        var player = new PlayerAvatarController { IsCloseUp = true };
        var area = At(180, 0, -1, new Fill { Size = new(560, Canvas.Height), Tint = Colour.Clear });
        TextField[] fields = [.. names.Select(_ => new TextField { Size = new(110, Theme.HitMinimum), IsNumber = true })];
        Label[] labels = [.. CharaMakeScene.Types.Select(_ => new Label { Style = TextStyles.Choice, drawAlign = Label.Align.Center })];
        // Camera takes height and distance and steps aside by .12 of the distance: far stands at x
        // .528 and near at .162, so both see the figure from the same side.
        SceneObject normal = new("Any number"), barcode = new("Barcode parts"), far = Camera(.92f, 4.4f), near = Camera(1.68f, 1.35f);
        // The scene must exist before the rows, since their click handlers call it.
        var scene = new CharaMakeScene
        {
            playerObject = player,
            objArea = area,
            normalCamera = far,
            zoomCamera = near,
            partsNormal = normal,
            partsBarcode = barcode,
            labelBarcodeParts = labels,
            Fields = fields,
        };
        for (var i = 0; i < fields.Length; i++)
        {
            // Rows are 46 apart here instead of 50, as nine have to fit above the buttons at -216:
            // the first is at 208, the last at -160.
            var y = Top + 12 - i * (RowHeight - 4);
            normal.Children.Add(At(-Inside / 2 + 100, y, -1, new Label { Style = TextStyles.Label, Text = names[i], textHeight = 20 }));
            normal.Children.Add(At(Inside / 2 - 55, y, -1, fields[i]));
        }
        foreach (var (i, type) in CharaMakeScene.Types.Index())
        {
            // The third row stands at 96. The loop variable type is fresh in each turn, so the
            // arrows of a row keep their own.
            var y = Top - i * RowHeight;
            barcode.Children.Add(At(-Inside / 2 + 20, y, -1, Button("chevron-left", () => scene.SetBarcodeParts(type, inc: false))));
            barcode.Children.Add(At(0, y, -1, labels[i]));
            barcode.Children.Add(At(Inside / 2 - 20, y, -1, Button("chevron-right", () => scene.SetBarcodeParts(type, inc: true))));
        }
        return
        [
            InterfaceCamera.Create(),
            far,
            near,
            new("Player") { Layer = GameLayers.Ball, Components = { player } },
            area,
            new("Edge")
            {
                Components = { new CanvasAnchor { Corner = new(-1, 0) } },
                Children =
                {
                    new SceneObject("Parts")
                    {
                        // The parent is anchored at the left edge and the panel lies around its
                        // centre, so half the width is added to keep the margin free.
                        LocalPosition = new(Theme.Margin + Width / 2, 0, 0),
                        Components = { new Panel { Size = new(Width, Height) } },
                        Children =
                        {
                            normal,
                            barcode,
                            At(-Inside / 2 + 20, -216, -1, Button("filter", scene.OnClickChangeMode)),
                            At(0, -216, -1, Button("search", scene.OnClickChangeCameraButton)),
                            At(Inside / 2 - 20, -216, -1, Button("refresh", scene.OnClickChangeHairButton)),
                        },
                    },
                },
            },
            new("SceneState") { Components = { scene } },
        ];
    }

    /// <summary>Looks at the footballer's face, who stands a little to its right.</summary>
    private static SceneObject Camera(float height, float distance) => new("Camera")
    {
        LocalPosition = new(distance * .12f, height, distance),
        LocalAngles = new(0, 180, 0),
        Components = { new Camera { CullingMask = 1 << GameLayers.Ball, Background = Theme.Surface, FieldOfView = 28, Near = .1f } },
    };

    private static LabelButton Button(string sign, Action click) => new() { Icon = sign, Size = new(Theme.HitMinimum), Clicked = click };
}
