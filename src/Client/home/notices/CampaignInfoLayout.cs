/*
 * Builds the object tree of the campaign dialog: a page with a picture, a shade and two labels,
 * then a touch prompt, a fade and a button over the whole canvas. The pieces are made before the
 * tree, because CampaignInfoDialog must hold the same instances that the tree places. Page, prompt
 * and picture start switched off and the fade is transparent, so nothing of the campaign shows
 * until they are changed.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

internal static class CampaignInfoLayout
{
    public const string Template = "Home/CampaignInfoDialog";

    private const float Z = -500, PictureWidth = 1138, FootHeight = 300, Bottom = -Canvas.Height / 2;

    [Template(Template)]
    private static SceneObject Build()
    {
        var prompt = new SceneObject("Touch")
        {
            ActiveSelf = false,
            LocalPosition = new(0, Bottom + 32, -3),
            Components = { Text(TextStyles.BodyLarge, "CAMPAIGN_TOUCH") },
        };
        var picture = new Picture { Size = new(PictureWidth, Canvas.Height), Enabled = false };
        var (headline, schedule) = (Text(TextStyles.SubjectName), Text(TextStyles.Heading));
        var page = new SceneObject("Page")
        {
            ActiveSelf = false,
            Children =
            {
                At(0, 0, 1, new PageBackground()),
                At(0, 0, 0, picture),
                At(0, 0, -1, new EdgeShade { Size = new(1, FootHeight) }),
                At(0, Bottom + 130, -2, headline),
                At(0, Bottom + 78, -2, schedule),
            },
        };
        // The fade is made inside this initializer, so the tree below has to take it from
        // dialog.imageFade. Its tint keeps the background's colour with alpha 0, which leaves only
        // the alpha to change.
        var dialog = new CampaignInfoDialog
        {
            Page = page,
            imageObject = picture,
            imageFade = new() { Texture = Shade.White, Size = Canvas.Everywhere, Tint = Theme.Background with { A = 0 } },
            imageTouch = prompt,
            Headline = headline,
            Schedule = schedule,
        };
        // Depth falls towards the front: button 2, page 0 with its labels at -2, prompt -3, fade
        // -4. A new piece needs a depth that keeps the fade over the rest.
        return new()
        {
            LocalPosition = new(0, 0, Z),
            Components = { dialog, new EnterKey() },
            Children =
            {
                At(0, 0, 2, new TouchButton { Size = Canvas.Everywhere, Clicked = dialog.OnClickScreen }),
                page,
                At(0, 0, -4, dialog.imageFade),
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
