/*
 * Shows the exchange page on a stage with two extra tabs, copied from panels in use, and without
 * any exchange states.
 */
using Zel.Club;
using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>The tabs that the tables keep switched off.</summary>
internal static class ExchangeStages
{
    [Level("Exchange with all tabs", IsStage = true)]
    private static IEnumerable<SceneObject> AllTabs()
    {
        StageSquad.SignIn();
        var used = ExPanel.Present;
        ExPanel[] panels = [.. used, used[0] with { Number = 3 }, used[^1] with { Number = 4 }];
        // Declared first because Show, handed to the constructor, captures it.
        ExchangeView view = null!;
        view = new(panels, Show, _ => { });
        // Opens on the first added tab.
        return view.Create(new AtStart(() => Show(view.Tabs.Selected = used.Length)));

        void Show(int tab)
        {
            if (tab < panels.Length) view.Show(panels[tab], [], _ => { }, keepPlace: false);
            else view.Show(new());
        }
    }
}
