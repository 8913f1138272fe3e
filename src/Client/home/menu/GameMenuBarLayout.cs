/*
 * Builds the menu bar at the bottom of the screen: a scrolling strip of items between two arrows,
 * with badges on three of them. Build makes the items and passes them to GameMenuBar, which puts
 * them into the strip when it is created and afterwards scrolls, blinks and marks them. Items are
 * found by the number of their scene, here as well as in GameMenuBar, so the table of items and
 * the GameScene values depend on each other. CupWatch sits on the same object and so runs along
 * with the bar.
 */
using System.Numerics;
using Zel.Engine;

namespace Zel.Home;

internal static class GameMenuBarLayout
{
    // In front of whatever a screen holds, behind its windows.
    private const float Z = -300;
    /// <summary>
    /// An item's origin is at half the height of the bar, so Middle minus a distance counts down
    /// from the top edge: a badge sits 20 below it.
    /// </summary>
    private const float Middle = Theme.MenuBarHeight / 2, BadgeX = 22, BadgeY = Middle - 20;

    /// <summary>Under the sign of the scene on show, and over one that asks to be looked at.</summary>
    private static readonly Vector2 plate = new(58, 38);

    /// <summary>
    /// The order is binding: the place of a row must equal the number of its GameScene value,
    /// because items are picked with (int)scene. A row out of place would put badges, blinking and
    /// the view on the wrong item.
    /// </summary>
    private static readonly (GameScene Scene, string Sign)[] items =
    [
        (GameScene.Top, "home"),
        (GameScene.Tutorial2, "list-check"),
        (GameScene.Blank, "shirt-sport"),
        (GameScene.Training, "barbell"),
        (GameScene.League, "list-numbers"),
        (GameScene.RepresentationGame, "trophy"),
        (GameScene.Legend, "crown"),
        (GameScene.Barcode, "barcode"),
        (GameScene.Gachapon, "ball-football"),
        (GameScene.Friends, "users"),
        (GameScene.Shop, "building-store"),
        (GameScene.Inbox, "gift"),
        (GameScene.Inventory, "backpack"),
        (GameScene.ItemCombine, "flask"),
        (GameScene.NightRepresentationGame, "moon-stars"),
        (GameScene.FriendMatchList, "heart-handshake"),
        (GameScene.RealtimeMatch, "broadcast"),
        (GameScene.Exchange, "exchange"),
        (GameScene.Trade, "transfer"),
        (GameScene.Stats, "shield"),
        (GameScene.PlayerList, "users-group"),
        (GameScene.Config, "settings"),
    ];

    [Template("Game/GameMenuBar")]
    private static SceneObject Build()
    {
        var all = items.Select(item => Item(item.Scene, item.Sign)).ToArray();
        var (invited, inbox, trade) = (new MenuNum(), new MenuNum(), new MenuIcon());
        Pin(GameScene.Friends, invited);
        Pin(GameScene.Inbox, inbox);
        Pin(GameScene.Trade, trade);
        var strip = new MenuStrip();
        var mark = new SceneObject("Mark")
        {
            LocalPosition = new(0, Middle - MenuItem.SignY, .5f),
            Components = { new Plate { Size = plate, Radius = Theme.ControlRadius } },
        };
        var (back, forward) = (Arrow("chevron-left", strip.OnClickDec), Arrow("chevron-right", strip.OnClickInc));
        var bar = new GameMenuBar
        {
            menuList = strip, Items = all, Mark = mark, Back = back, Forward = forward,
            labelInvited = invited, labelInbox = inbox, labelTrade = trade,
        };
        var row = new SceneObject("Items") { LocalPosition = new(0, 0, -1), Components = { strip } };
        // The plate lies in the strip's content, so it scrolls with the items. GameMenuBar moves
        // only its X; the height set above stays, and .5 keeps it behind the signs.
        strip.Content.Children.Add(mark);
        var ground = GameStatusBarLayout.Ground(Theme.MenuBarHeight);
        return new("Menu bar")
        {
            LocalPosition = new(0, 0, Z),
            Components = { bar, new CupWatch() },
            // The items come last, so that one step back from a page leads to them and not to an arrow.
            Children =
            {
                Edge(-1, back),
                Edge(1, forward),
                Edge(0,
                    new SceneObject("Ground") { Components = { ground } },
                    row),
            },
        };

        // At -3 a badge lies in front of the sign and its ring, which are at -2.
        void Pin(GameScene scene, Component badge) => all[(int)scene].Object.Children.Add(
            new SceneObject("Badge") { LocalPosition = new(BadgeX, BadgeY, -3), Components = { badge } });
    }

    private static MenuItem Item(GameScene scene, string sign)
    {
        // These must be the scenes that GameMenuBar.Blink shows: it uses their Mask without a
        // check for null. The mask starts clear, and Blink sets its alpha in each frame.
        var isBlinking = scene is GameScene.Tutorial2 or GameScene.Legend or GameScene.NightRepresentationGame;
        var mask = isBlinking ? new Plate { Size = plate, Radius = Theme.ControlRadius, Tint = Colour.Clear } : null;
        var item = new MenuItem
        {
            Scene = scene,
            Sign = new() { Symbol = sign, Size = new(30) },
            Caption = new(),
            Ring = new() { Size = plate, IsSlanted = true },
            Mask = mask,
        };
        // The tree is not returned, as callers reach it through item.Object. Its name is made from
        // the scene, as in TopMenuListItemShop, except that Gachapon gives TopMenuListItemGacha.
        var tree = new SceneObject($"TopMenuListItem{(scene == GameScene.Gachapon ? "Gacha" : scene)}")
        {
            Components = { item },
            Children =
            {
                new SceneObject("Sign") { LocalPosition = new(0, Middle - MenuItem.SignY, -2), Components = { item.Sign } },
                Piece.At(0, Middle - MenuItem.SignY, -2, item.Ring),
                new SceneObject("Name") { LocalPosition = new(0, Middle - MenuItem.NameY, -2), Components = { item.Caption } },
            },
        };
        // Between the plate of the scene on show and the sign, so that blinking tints the ground
        // and leaves the sign readable.
        if (mask is not null)
            tree.Children.Add(new SceneObject("Mask") { LocalPosition = new(0, Middle - MenuItem.SignY, -1), Components = { mask } });
        return item;
    }

    /// <summary>
    /// The sign also decides the side: chevron-left is moved 12 to the right, any other sign 12 to
    /// the left, so both stand inwards from their edge.
    /// </summary>
    private static SceneObject Arrow(string sign, Action click) => new("Arrow")
    {
        LocalPosition = new(sign == "chevron-left" ? 12 : -12, 0, -4),
        Components =
        {
            new IconButtonFace { Kind = IconButtonKind.InRow },
            new LabelButton { Icon = sign, Size = new(MenuStrip.Margin, Theme.MenuBarHeight - 8), Clicked = click },
        },
    };

    /// <summary>
    /// Side is -1 for left, 0 for the middle and 1 for right. The pieces are raised by half the
    /// bar's height on top of the position they have, so an arrow keeps its 12 and the row its Z of
    /// -1.
    /// </summary>
    private static SceneObject Edge(int side, params SceneObject[] pieces)
    {
        foreach (var piece in pieces) piece.LocalPosition += new Vector3(0, Middle, 0);
        return Piece.Corner(side, -1, pieces);
    }
}
