/*
 * Lays out the first panel: a form with area, town and club name at the left, and the banner
 * beside it. The controls exist from construction on, so that the scene can hold them; Create then
 * places them and ties the drop-downs and the button to the scene's methods. The town list has no
 * towns until SetArea is called on Towns, and the scene is given that generator too.
 */
using Zel.Engine;
using static Zel.FoundingFrame;
using static Zel.Piece;

namespace Zel;

/// <summary>Where the club is at home and what it is called, and its name over the pitch.</summary>
internal sealed class NamePanelLayout
{
    private const float Width = 384, Height = 408, Inside = Width - 2 * Theme.PanelPadding, ButtonWidth = 150, Down = -14;

    private readonly CreateClubAreaListGenerator areas = new() { RowTemplate = DropDownLayout.CreateRow };

    /// <summary>
    /// Property and field initialisers run before this body, so Towns and areas already exist and
    /// can give their questions.
    /// </summary>
    public NamePanelLayout() => (Area, Town) = (new() { Question = areas.Question }, new() { Question = Towns.Question });

    public ClubNameField Field { get; } = new() { Size = new(Inside, Theme.InputHeight), controlIsEnabled = false };

    /// <summary>
    /// Starts disabled, like the name field; the scene holds this same button as NameOk.
    /// </summary>
    public LabelButton Next { get; } = new()
    {
        Kind = ButtonKind.Primary, Size = new(ButtonWidth, Theme.ButtonHeightInDialog), textId = "C_CREATECLUB_BUTTON_NEXT",
        controlIsEnabled = false,
    };

    public Choice Area { get; }

    public Choice Town { get; }

    public CreateClubTownListGenerator Towns { get; } = new() { RowTemplate = DropDownLayout.CreateRow };

    public Label Banner { get; } = new()
    {
        Style = TextStyles.SubjectName with { Shadow = OnSky },
        textWidth = 500,
        textHeight = 150,
        drawAlign = Label.Align.Center,
        VerticalAlign = VerticalAlign.Middle,
    };

    /// <summary>
    /// The drop-downs keep the names of the methods rather than delegates; nameof lets a renaming
    /// follow, but the methods must still suit a call by name.
    /// </summary>
    public SceneObject Create(CreateClubScene scene)
    {
        (Area.scriptWithMethodToInvoke, Area.methodToInvokeOnChoice) = (scene, nameof(scene.OnChoicePanelNameArea));
        (Town.scriptWithMethodToInvoke, Town.methodToInvokeOnChoice) = (scene, nameof(scene.OnChoicePanelNameTown));
        Next.Clicked = scene.OnButtonClickPanelNameDecide;
        // The banner's place needs no canvas width W: the form ends at -W/2 + Margin + Width, the
        // canvas at W/2, and the middle of the two is (Margin + Width) / 2.
        return FoundingFrame.Create(
            0, "C_CREATECLUB_TITLE_NAME",
            Corner(-1, 0, new SceneObject("Form")
            {
                LocalPosition = new(Theme.Margin + Width / 2, Down, 0),
                Components = { new Panel { Size = new(Width, Height) } },
                Children =
                {
                    Text(172, TextStyles.Body, "C_CREATECLUB_MESSAGE_WELCOME"),
                    Text(134, TextStyles.Label, "C_CREATECLUB_CAPTION_AREA"),
                    Drop(98, Area, areas),
                    Text(52, TextStyles.Label, "C_CREATECLUB_CAPTION_HOMETOWN"),
                    Drop(16, Town, Towns),
                    Text(-30, TextStyles.Label, "C_CREATECLUB_CAPTION_NAME"),
                    At(0, -66, Field),
                    At(Inside / 2 - ButtonWidth / 2 - Slant.Overhang(Theme.ButtonHeightInDialog), -156, Next, new EnterKey()),
                },
            }),
            // In the middle of what the form leaves free.
            At((Theme.Margin + Width) / 2, 130, Banner));
    }

    private static SceneObject Text(float y, TextStyle style, string text) =>
        At(0, y, new Label { Style = style, textId = text, textWidth = Inside, textHeight = 20 });

    private static SceneObject Drop(float y, Choice choice, ListGenerator rows) =>
        Place(0, y, DropDownLayout.Create(choice, rows, Inside), -1);
}
