/*
 * Lays out one footballer's row and joins it to the PlayerListPanel that keeps its changing parts.
 * Create makes the panel first, since lock sign, reason and button belong to it, places these
 * among the fixed texts, and then has the panel fill them from the footballer's state. Presses on
 * information and on the tab's button go to the two actions handed in, while the lock is handled
 * by the panel itself.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.Footballers.PlayerListScene;
using static Zel.Piece;

namespace Zel.Footballers;

/// <summary>A footballer's row: who he is at the left, and from the right the tab's button, information, lock, power and facts.</summary>
internal static class PlayerListPanelLayout
{
    private const float NameWidth = 188, ButtonWidth = 144, FactWidth = 64, Line = 11;
    /// <summary>
    /// Distances from the row's right edge. Reason and button can share ButtonX, as
    /// UpdateButtonInfo empties the one or switches off the other.
    /// </summary>
    private const float ButtonX = 88, InfoX = 192, LockX = 240, PowerX = 268, FactsX = 390;

    public static SceneObject Create(OwnedFootballerData footballer, UI_TYPE tab, Action inform, Action act)
    {
        var panel = new PlayerListPanel(footballer, tab)
        {
            LockSign = new() { Size = new(22) },
            newSignUp = TextLine.Centre("", TextStyles.Label, ButtonWidth),
            saleButtonObj = new()
            {
                Icon = tab == UI_TYPE.FOR_SELL ? "coin-filled" : "", Size = new(ButtonWidth, Theme.ButtonHeightInRow), Clicked = act,
            },
        };
        var (level, power) = (TextDataManager.Format("C_COMMON_LABEL_LEVEL", footballer.level), footballer.GetTotal());
        var tree = ListRow.Create(isTouchable: false, fill: row => row
            .Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(footballer) { NameWidth = NameWidth })
            .Put(Edge.Right, FactsX, Line, TextLine.Left(footballer.commonData!.playing_year, TextStyles.Label, FactWidth))
            .Put(Edge.Right, FactsX, -Line, TextLine.Left(level, TextStyles.Label, FactWidth))
            .Put(Edge.Right, PowerX, 0, TextLine.Right(power.ToString(CultureInfo.InvariantCulture), TextStyles.ValueLarge, 58))
            .Put(Edge.Right, LockX, 0, Lock(panel))
            .Put(Edge.Right, InfoX, 0, new PlayerInformationButton { HasPoints = footballer.bonus_point > 0, Clicked = inform })
            .Put(Edge.Right, ButtonX, 0, panel.newSignUp)
            .Put(Edge.Right, ButtonX, 0, Button(panel, isWaiting: tab == UI_TYPE.FOR_IMPORT && CenterMove.WaitOf(footballer) > 0)));
        // Without this first call the lock would have no symbol, and a man with a reason against
        // him would still show his button.
        tree.Add(panel).UpdateButtonInfo();
        return tree;
    }

    private static SceneObject Lock(PlayerListPanel panel) => new("Lock")
    {
        LocalPosition = new(0, 0, -1),
        Components =
        {
            new IconButtonFace { Kind = IconButtonKind.InRow },
            new LabelButton { Size = new(Theme.HitMinimum), Clicked = panel.OnClickLock },
        },
        Children = { At(0, 0, -.1f, panel.LockSign) },
    };

    private static SceneObject Button(PlayerListPanel panel, bool isWaiting)
    {
        var button = new SceneObject("Action") { LocalPosition = new(0, 0, -1), Components = { panel.saleButtonObj } };
        // Chosen once, when the row is built. For a man who waits, the countdown owns the words
        // and turns them into IMPORT_BUTTON at the end; the button stays in place meanwhile, and
        // CenterMove.StartOut leads to the pass if time is left.
        if (isWaiting)
        {
            // One step down, where the button does not take it for its caption.
            var words = TextLine.Centre("", TextStyles.ButtonInRow, ButtonWidth - Theme.RowPadding);
            button.Children.Add(new SceneObject("Wait") { Children = { At(0, 0, -.1f, words, new CenterCountdown(panel.data, words)) } });
        }
        else panel.saleButtonObj.textId = panel.ButtonText;
        return button;
    }
}
