/*
 * Shows a paged history on a stage without a server. Build joins a list, a pager bar and a
 * PagedHistory, and the history sends a Request for each page. PoorLine takes the place of
 * NetworkManager.Http when it is created, answers with JSON made from the item table and fails now
 * and then. The history opens from AtStart, after the objects are built, so that its first request
 * meets the poor line.
 */
using System.Globalization;
using System.Web;
using Zel.Engine;
using Zel.Network;

namespace Zel;

/// <summary>A history whose pages come over a poor line: where one is lost, bar and rows stay as they were.</summary>
internal static class HistoryGallery
{
    /// <summary>
    /// PoorLine reports these numbers whatever the table holds; with fewer than 40 items the last
    /// pages come short or empty.
    /// </summary>
    private const int Pages = 5, PerPage = 8;
    /// <summary>
    /// The key of the rows in the reply. Request reads and PoorLine writes under this same name, so
    /// the two can't drift apart.
    /// </summary>
    private const string List = "items";

    [Level("Page with a history", IsStage = true)]
    private static IEnumerable<SceneObject> Build()
    {
        ShippedTables.Load();
        var (list, bar) = (new ListPane { Empty = new("mail-opened", "C_INBOX_LABEL_LIST_EMPTY") }, new PagerBar());
        var history = new PagedHistory<ItemStack>(new(list), bar, (done, page) => new Request(done, page), rows => list.Show(rows, Row));
        var frame = new PageFrame { Title = "C_MENUBAR_LABEL_INBOX", HasBars = false };
        frame.Body.Fill(list, top: Theme.RowGap);
        frame.Head.Put(Edge.Middle, 0, 0, bar);
        return [InterfaceCamera.Create(), new("Line") { Components = { new PoorLine() } }, frame.Create(new AtStart(() => history.Open()))];
    }

    private static SceneObject Row(ItemStack stack) => ListRow.Create(row =>
        row.Put(Edge.Left, Theme.RowPadding, 0, new ItemPicture(ItemDataManager.Get(stack.item_id), stack.cnt)));

    private sealed class Request(Message.Callback done, int page)
        : PagedMessage<ItemStack>(Command.GetUserBoxHistoryItems, List, done, page);

    /// <summary>Stands in for the server while the stage is open, and loses every third request.</summary>
    private sealed class PoorLine : Component, IHttp
    {
        /// <summary>
        /// Read when the component is constructed, before OnCreate puts the component itself there,
        /// so it holds the line to be given back.
        /// </summary>
        private readonly IHttp usual = NetworkManager.Http;
        private int calls;

        public Task<HttpReply> Send(HttpCall call)
        {
            // Calls 3, 6, 9 and so on fail. The exception leaves Send directly, not within a task.
            if (++calls % 3 == 0) throw new IOException("the line is poor");
            var page = int.Parse(HttpUtility.ParseQueryString(call.Url)["page"]!, CultureInfo.InvariantCulture);
            // Pages count from 1: page 2 skips 8 items and takes the next 8. The page number also
            // serves as the amount, so each row shows which page it came from.
            var entries = ItemDataManager.AllData.Skip((page - 1) * PerPage).Take(PerPage)
                .Select(item => $$"""{"item_id":{{item.id}},"cnt":{{page}}}""");
            var time = World.LocalNow.ToString("yyyyMMdd HHmmss", CultureInfo.InvariantCulture);
            return Task.FromResult(new HttpReply(200, $$"""
                {"time":"{{time}}","result_code":0,"now_page":{{page}},"max_page":{{Pages}},"count_per_page":{{PerPage}},
                "{{List}}":[{{string.Join(',', entries)}}]}
                """));
        }

        protected override void OnCreate() => NetworkManager.Http = this;

        protected override void OnDestroy()
        {
            // Gives the former line back just while this one is still in place, so a line that
            // somebody set later stays.
            if (NetworkManager.Http == this) NetworkManager.Http = usual;
        }
    }
}
