using Zel.Engine;
using static Zel.Home.TopPiece;

namespace Zel.Home;

/// <summary>The small ways from the top page to what is not in the menu.</summary>
internal static class TopButtonsLayout
{
    private const float Width = CupPanelLayout.Width, Height = 66, Y = CupPanelLayout.ColumnHeight - Height;

    private static readonly TextStyle caption = TextStyles.Menu with { Colour = Theme.Text };

    public static SceneObject Create(TopScene scene)
    {
        (string Sign, string Text, Action Click, bool IsThere)[] all =
        [
            ("news", "C_TOP_BUTTON_NEWS", scene.OnClickNews, true),
            ("list-numbers", "C_TOP_BUTTON_RANKINGS", scene.OnClickRanking, true),
            ("bell", "C_TOP_BUTTON_NOTICES", scene.OnClickNotice, true),
            ("calendar", "C_TOP_BUTTON_BONUS", scene.OnClickConfirm, true),
            ("target-arrow", "C_TOP_BUTTON_MISSIONS", scene.OnClickEventMission, EventMissionDataManager.GetActiveMission().Any()),
            ("user-plus", "C_TOP_BUTTON_INVITE", scene.OnButtonClickSocial, true),
            ("chart-bar", "C_TOP_BUTTON_CLUB", scene.OnClickTeamInfo, true),
            ("world", "C_TOP_BUTTON_WEB_PAGE", scene.OnClickWebPage, TopScene.WebPage != null),
        ];
        var shown = all.Where(button => button.IsThere).ToArray();
        var pitch = (Width - 8) / shown.Length;
        return new("Buttons")
        {
            LocalPosition = new(0, -Y, 0),
            Components = { new Entrance { Delay = .1f } },
            Children =
            {
                At(Width / 2, Height / 2, new Panel { Size = new(Width, Height) }),
                shown.Select((button, place) => Create(button.Sign, button.Text, button.Click, 4 + (place + .5f) * pitch, pitch)),
            },
        };
    }

    private static SceneObject Create(string sign, string text, Action click, float x, float width) => new(text)
    {
        LocalPosition = new(x, -Height / 2, 0),
        Components =
        {
            new IconButtonFace { Kind = IconButtonKind.InRow },
            new LabelButton { Size = new(width - 2, Height - 10), Clicked = click },
        },
        Children =
        {
            new SceneObject("Words")
            {
                Children =
                {
                    At(0, -9, new Icon { Symbol = sign, Size = new(24) }),
                    At(0, 16, new TextDrawing { Style = caption, Text = TextDataManager.Change(text) }),
                },
            },
        },
    };
}
