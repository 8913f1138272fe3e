/*
 * Shows the news panel with a built-in page. When the gallery page starts, the page requester gets
 * an HTTP client whose handler answers by itself, and only then is the news view opened. The
 * address asked for makes no difference, so the link inside the page leads to the same page again.
 */
using Zel.Engine;
using static Zel.Piece;

namespace Zel.Home;

/// <summary>The panel with a page that has a bit of everything. No server is needed.</summary>
internal static class NewsStage
{
    /// <summary>
    /// Touches styles, flex columns, a table, a list, a game picture, a link and a script. A click
    /// on a button replaces the whole answer paragraph, buttons included, with text such as "You
    /// said: Good dog".
    /// </summary>
    private const string Sample = """
        <title>News</title>
        <style>
        body { margin: 0; font-family: Kanit; color: #F3F6EE }
        h1 { margin: 0; font: 40px Anton } h2 { font-size: 24px; font-weight: bold }
        .panel { padding: 20px 24px; background-color: #15292D; border-radius: 6px; --bands: 1 }
        .columns { display: flex; gap: 12px; align-items: center }
        table { width: 100%; border-spacing: 0 4px; color: #F3F6EE }
        tr { background-color: #15292D; border-radius: 5px } td { padding: 9px 12px }
        button { display: inline-block; padding: 0 26px }
        a { color: #F3F6EE }
        </style>
        <div class="panel columns"><img src="game:item/item_ticket_gold" width="72" height="72"><div>
        <h1>The dog plays on the left</h1>
        <p>Park League signs its <b>first four-legged winger</b>. <a href="sample">Read more</a></p></div></div>
        <h2>Results</h2>
        <table><tr><td>Merrow Bay</td><td>Vellmark</td><td><b>3 : 1</b></td></tr>
        <tr><td>Averbell City</td><td>Dynamo Netherquay</td><td><b>0 : 0</b></td></tr></table>
        <h2>What do you say?</h2>
        <ul><li>He has earned it.</li><li>He bites the ball.</li></ul>
        <p id="answer"><button class="primary">Good dog</button> <button>No dogs</button></p>
        <script>
        document.getElementById('answer').addEventListener('click', function (e) {
          this.textContent = 'You said: ' + e.target.textContent;
        });
        </script>
        """;

    [Level("News", IsStage = true)]
    private static IEnumerable<SceneObject> Build() => GalleryPage.Create("News", At(0, 0, new AtStart(() =>
    {
        // Must be set before Open, or the first request would go to the real host. The client
        // stays in place after this stage.
        PageRequester.Http = new(new SampleHost());
        World.Current.Create(NewsViewLayout.Template).Get<NewsView>()!.Open(InstallationSettings.Current.Host + "sample");
    })));

    private sealed class SampleHost : HttpMessageHandler
    {
        /// <summary>
        /// The status is 200 by default, and a null encoding means UTF-8. The request is attached
        /// by hand, since no real handler is there to do it.
        /// </summary>
        protected override Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancel) => Task.FromResult(
            new HttpResponseMessage { Content = new StringContent(Sample, null, "text/html"), RequestMessage = request });
    }
}
