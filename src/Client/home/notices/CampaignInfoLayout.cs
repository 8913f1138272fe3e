using Zel.Engine;

namespace Zel;

internal static class CampaignInfoLayout
{
    public const string Template = "Home/CampaignInfoDialog";

    private const float Z = -500, PictureWidth = 1138, Bottom = -Canvas.Height / 2;

    [Template(Template)]
    private static SceneObject Build()
    {
        var prompt = new SceneObject("Touch")
        {
            ActiveSelf = false,
            LocalPosition = new(0, Bottom + 32, -3),
            Components = { Text(TextStyles.BodyLarge, "CAMPAIGN_TOUCH") },
        };
        var dialog = new CampaignInfoDialog
        {
            imageObject = new() { Size = new(PictureWidth, Canvas.Height), Enabled = false },
            imageFade = new() { Texture = Shade.White, Size = Canvas.Everywhere, Tint = Theme.Background with { A = 0 } },
            imageTouch = prompt,
            Headline = Text(TextStyles.SubjectName),
            Schedule = Text(TextStyles.Heading),
        };
        return new()
        {
            LocalPosition = new(0, 0, Z),
            Components = { dialog },
            Children =
            {
                new SceneObject("Ground") { LocalPosition = new(0, 0, 2), Components = { new PageBackground() } },
                new SceneObject("Screen")
                {
                    LocalPosition = new(0, 0, 1),
                    Components = { new TouchButton { Size = Canvas.Everywhere, Clicked = dialog.OnClickScreen } },
                },
                new SceneObject("Picture") { Components = { dialog.imageObject } },
                new SceneObject("Foot") { LocalPosition = new(0, 0, -1), Components = { new EdgeShade { Size = new(1, 300) } } },
                new SceneObject("Headline") { LocalPosition = new(0, Bottom + 130, -2), Components = { dialog.Headline } },
                new SceneObject("Schedule") { LocalPosition = new(0, Bottom + 78, -2), Components = { dialog.Schedule } },
                new SceneObject("Cover") { LocalPosition = new(0, 0, -4), Components = { dialog.imageFade } },
                prompt,
            },
        };
    }

    private static Label Text(TextStyle style, string key = "") => new()
    {
        Style = style, textId = key, drawAlign = Label.Align.Center,
        textWidth = Canvas.LeastWidth - 2 * Theme.Margin, textHeight = style.Size * 1.5f,
    };
}
