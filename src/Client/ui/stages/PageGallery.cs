/*
 * Builds three stages from the page frame, list pane and pagers: a squad that can be sold from, a
 * page with tabs and a foot, and a page of moving figures. Each loads the shipped tables first,
 * because its footballers, items, formations or uniforms come from them, then puts pieces into
 * parts of the frame and creates it with an AtStart that does the first fill. Recruit and Club
 * make up the data. Local functions capture the lists, pagers and figures, which are the state a
 * stage keeps while it runs.
 */
using System.Globalization;
using Zel.Club;
using Zel.Engine;
using Zel.Footballers;
using Zel.Network;
using Zel.PlayerAvatar;

namespace Zel;

/// <summary>Pages made of the pieces that screens share; they also serve as examples.</summary>
internal static class PageGallery
{
    /// <summary>A side column, and footballers page by page.</summary>
    [Level("Page with a list", IsStage = true)]
    private static IEnumerable<SceneObject> Squad()
    {
        ShippedTables.Load();
        // Only the access counts and the value is dropped. It comes before any sale, whose answer
        // is passed to GameStateManager.AdoptUser.
        _ = GameStateManager.Instance;
        var pager = new FootballerFilterAndSort<OwnedFootballerData>();
        pager.SetFootballerList(Recruit(43));
        var list = new ListPane { Empty = new("users", "C_COMMON_LABEL_NOBODY") };
        var guard = new RequestGuard(list);
        // Bar and Fill share one pager: the bar changes what the pager holds, and Changed calls
        // Fill to read the current page again.
        var bar = new FootballerPagerBar { Pager = pager, Changed = Fill };
        var page = new PageFrame
        {
            Title = "C_MENUBAR_LABEL_PLAYERLIST",
            SideWidth = PageFrame.Column,
            Tabs = new() { IsUpright = true, Texts = ["Sell", "Move to centre", "Bring back"] },
        };
        page.Side.Put(Edge.Bottom, 0, 16, new FootballerPreview { Height = 220 }.Show(Recruit(1).First(), Club()));
        // The bar stands in the head but takes its width from the body, which is known only when
        // Fit reports the size.
        page.Body.Fill(list).Fit(size => bar.Width = size.X);
        page.Head.Put(Edge.Middle, 0, 0, bar);
        return [InterfaceCamera.Create(), page.Create(new AtStart(Fill))];

        // Asks the pager afresh on every call, so it serves both the first fill and each later
        // change. Every row gets its own closure over its footballer, and so the button sells the
        // right one.
        void Fill() => list.Show(pager.GetCurrentPageProcessFootballerList(), man => FootballerRow(man, () => Sell(man)));

        // A stage has no server, so a yes shows the road of a lost line.
        void Sell(OwnedFootballerData man) => guard.Send(
            done => new MessageSellItem(done, ItemType.PC_FOOTBALLER, man.footballer_id),
            sale => GameStateManager.AdoptUser(sale.MyData),
            question: $"Sell {man.GetName()}?",
            isDangerous: true);
    }

    /// <summary>The whole window, with Back, tabs and a foot; each tab shows another kind of row.</summary>
    [Level("Page with tabs", IsStage = true)]
    private static IEnumerable<SceneObject> Rows()
    {
        ShippedTables.Load();
        var list = new ListPane { Empty = new("mail-opened", "C_INBOX_LABEL_LIST_EMPTY", "C_COMMON_BUTTON_RETRY", () => { }) };
        var pages = new PagerBar();
        // Set after construction because the handler refers to pages itself. A turn only moves the
        // page number within 12; the rows in the list stay the same.
        pages.Turned = page => pages.Show(page, 12);
        pages.Show(1, 12);
        // The order matters to Fill, which picks a head by index. The items' counts rise steeply
        // to try out short and long numbers: i = 1 gives 98 and i = 10 gives 9701.
        Func<int, Component>[] heads =
        [
            i => new ClubRowHead(Club(i)),
            i => new ItemPicture(ItemDataManager.AllData[i], 1 + i * i * 97),
            i => new FootballerRowHead(PcFootballerDataManager.AllData[i * 53]),
        ];
        var page = new PageFrame
        {
            Title = "C_MENUBAR_LABEL_INBOX",
            HasBars = false,
            Back = () => { },
            Tabs = new() { Texts = ["Mixed", "Clubs", "Items", "Empty"], TabSize = new(104, Theme.TabHeight), Chosen = Fill },
            Secondary = [LabelButton.InDialog("C_COMMON_BUTTON_RESET", 150, OpenWindow)],
            Primary = LabelButton.InDialog("C_COMMON_GET_ALL", 220, OpenWindow, ButtonKind.Primary),
        };
        page.Body.Fill(list, top: Theme.RowGap);
        // Half the bar's width is the distance from the left edge to its middle, so the bar starts
        // flush with the foot.
        page.Foot.Put(Edge.Left, PagerBar.Width / 2, 0, pages);
        return [InterfaceCamera.Create(), page.Create(new AtStart(() => Fill(0)))];

        // Tab 0 goes through the heads in turn, and a later tab uses heads[tab - 1]: tab 2 shows
        // items. Tab 3 has no rows, so its index is never looked up and the pane shows its empty
        // state. Row 4 is marked as not available to show that look too.
        void Fill(int tab) => list.Show(Enumerable.Range(0, tab == 3 ? 0 : 12), i => ListRow.Create(
            row => row.Put(Edge.Left, Theme.RowPadding, 0, heads[tab == 0 ? i % heads.Length : tab - 1](i))
                .Put(Edge.Right, 60, 0, new FormationPitch().Show(FormationDataManager.AllData[i])),
            isAvailable: i != 4));
    }

    /// <summary>Formations that glide and men who cheer, in a sequence without end.</summary>
    [Level("Page with figures", IsStage = true)]
    private static IEnumerable<SceneObject> Figures()
    {
        ShippedTables.Load();
        var pitch = new FormationPitch { Size = new(400, 250), HasPlates = true };
        var men = new FootballerPreview { Height = 250, Spacing = .45f }.Show(Recruit(4).Select(man => FootballerLook.Of(man, Club())));
        var page = new PageFrame { Title = "C_MENUBAR_LABEL_TRAINING", HasBars = false };
        page.Body.Put(Edge.TopLeft, 200, 150, pitch).Put(Edge.TopRight, 230, 280, men);
        var pager = new FootballerFilterAndSort<OwnedFootballerData>();
        pager.SetFootballerList(Recruit(43));
        page.Body.Put(Edge.BottomLeft, 164, 110, new FootballerPagerBar { Pager = pager, Width = 328 });
        // Offsets run inwards from the right edge, 88, 264 and 440, so the first item stands
        // furthest right. Names 168 wide in steps of 176 leave a gap of 8.
        foreach (var (i, item) in ItemDataManager.AllData.Take(3).Index())
            page.Body.Put(Edge.BottomRight, 88 + i * 176, 140, new ItemPicture(item, i + 1) { IsTile = true, Side = 96, NameWidth = 168 });
        return [InterfaceCamera.Create(), page.Create(new AtStart(() => Turn(0)))];

        // Plays one round and ends by starting the next, so it never finishes. The wait of 2 keeps
        // the rounds apart; without it they would follow one another at once. The remainder leads
        // back to the first formation after the last, and even rounds play joy and applause while
        // odd ones play the select animation.
        void Turn(int round) => new StepMachine()
            .Do(() => pitch.Show(FormationDataManager.AllData[round % FormationDataManager.AllData.Count]))
            .Do(() => men.Play(round % 2 == 0 ? [AnimationId.F_Joy, AnimationId.F_Applause] : [AnimationId.C_Select]))
            .Wait(2)
            .Do(() => Turn(round + 1))
            .Play(pitch);
    }

    private static void OpenWindow()
    {
        // Created before its layout because the Cancel button needs its method. The OK button
        // calls OpenWindow again, which makes a further window and does not reuse this one.
        var window = new PlainWindow();
        WindowLayout.Create(window, Theme.DialogWidth, 400, "C_COMMON_GET_ALL", "",
            [
                LabelButton.InDialog("C_COMMON_BUTTON_CANCEL", 150, window.Cancel),
                LabelButton.InDialog("C_COMMON_BUTTON_OK", 196, OpenWindow, ButtonKind.Primary),
            ],
            Piece.At(-130, -90, -1, new FootballerPreview { Height = 200 }.Show(Recruit(1).First(), Club())),
            Piece.At(0, 10, -1, new ItemPicture(ItemDataManager.AllData[0], 3)));
        window.OpendWindow();
    }

    /// <summary>
    /// Distances on the right are to the middle of a piece: the button, 100 wide at 66, covers 16
    /// to 116 from the edge, and the total stands beyond it at 136.
    /// </summary>
    private static SceneObject FootballerRow(OwnedFootballerData man, Action sell) => ListRow.Create(row => row
        .Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(man) { HasFacts = true, NameWidth = 168 })
        .Put(Edge.Right, 136, 0, TextLine.Right(man.GetTotal().ToString(CultureInfo.InvariantCulture), TextStyles.ValueLarge, 70))
        .Put(Edge.Right, 66, 0, new LabelButton { Text = "Sell", Size = new(100, Theme.ButtonHeightInRow), Clicked = sell }));

    /// <summary>
    /// Runs lazily: each pass over the result makes new footballers, so keep a list if the same
    /// objects are needed twice.
    /// </summary>
    private static IEnumerable<OwnedFootballerData> Recruit(int count) => Enumerable.Range(0, count).Select(i =>
    {
        // Steps back through the table by 13 from index 600, which must exist. A count of 43 ends
        // at index 54; 47 is the highest count that works, since the next index would be -11.
        var person = PcFootballerDataManager.AllData[600 - i * 13];
        var man = new OwnedFootballerData(i + 1, 1, OwnedFootballerType.Pc, person.id) { level = 1 + i % 9 };
        man.AfterSetup();
        return man;
    });

    /// <summary>
    /// The number shifts level, home town and emblem so that clubs in a list differ: 11 gives level
    /// 35, home town 49 and emblem 15. The uniforms come from the same set for all of them.
    /// </summary>
    private static UserData Club(int number = 0)
    {
        var kits = UniformSetDataManager.Get(2);
        var club = new UserData
        {
            club_name = "Merrow Bay",
            level = 24 + number,
            hometown_id = 38 + number,
            emblem_id = 4 + number,
            field_uniform_items = kits.field_uniform_items,
            keeper_uniform_items = kits.keeper_uniform_items,
        };
        club.AfterSetup();
        return club;
    }

    private sealed class PlainWindow : GameWindow;
}
