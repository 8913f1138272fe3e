using Zel.Network;
using static Zel.GameStateManager;

namespace Zel.Competitions;

/// <summary>What footballers are lent for: all in which the helpers of cups differ from those of legend missions.</summary>
public abstract class HelperKind
{
    public static HelperKind Cup { get; } = new ForCups();
    public static HelperKind Legend { get; } = new ForLegends();

    /// <summary>The keys of the page's title and of the tab that leads to the competition.</summary>
    internal abstract (string Title, string Tab) Names { get; }
    internal abstract CostProcess.CostType Stamina { get; }

    /// <summary>The key of how many helpers are chosen, and of how many of them play.</summary>
    internal abstract string Chosen { get; }

    /// <summary>The tab that the next scene opens on.</summary>
    internal abstract RepresentationType Entry { get; set; }

    protected abstract GameScene Scene { get; }

    /// <summary>The three tabs for the competition's own page; the second and third lead to the helpers.</summary>
    /// <param name="mayLeave">False while the page takes no press.</param>
    public TabBar CreateTabs(Func<bool>? mayLeave = null) => CreateTabs((tabs, tab) =>
    {
        if (tab == RepresentationType.TOP) return;
        if (mayLeave?.Invoke() == false) tabs.Selected = (int)RepresentationType.TOP;
        else Open(tab);
    });

    /// <summary>Goes to the choice of helpers, or to that of the lent footballer.</summary>
    public void Open(RepresentationType tab)
    {
        Entry = tab;
        GotoScene(Scene);
    }

    internal TabBar CreateTabs(Action<TabBar, RepresentationType> chosen)
    {
        TabBar tabs = null!;
        return tabs = new()
        {
            Texts = Array.ConvertAll([Names.Tab, "C_HELPER_TAB_HELPERS", "C_HELPER_TAB_LEND"], key => TextDataManager.Change(key)),
            Chosen = tab => chosen(tabs, (RepresentationType)tab),
        };
    }

    internal abstract void GoToCompetition();

    internal abstract bool IsLent(OwnedFootballerData man);

    internal abstract HelperSettingMessage GetSetting(Message.Callback done);

    internal abstract Message SaveSetting(int mode, int[] lenders, Message.Callback done);

    internal abstract LentFootballersMessage GetLent(LentPage page, Message.Callback done);

    internal abstract Message Lend(long footballerId, Message.Callback done);

    private sealed class ForCups : HelperKind
    {
        internal override (string, string) Names => ("C_MENUBAR_LABEL_REPRESENTATIONGAME", "C_HELPER_TAB_CUP");
        internal override CostProcess.CostType Stamina => CostProcess.CostType.Cup;
        internal override string Chosen => "C_HELPER_LABEL_CHOSEN_FOR_CUPS";
        internal override RepresentationType Entry { get => CurrentRepresentationType; set => CurrentRepresentationType = value; }
        protected override GameScene Scene => GameScene.RepresentationFriendSelect;

        /// <summary>Also for a player who came from the night cup.</summary>
        internal override void GoToCompetition()
        {
            Entry = RepresentationType.CHANGE;
            GotoScene(GameScene.RepresentationGame);
        }

        internal override bool IsLent(OwnedFootballerData man) => man.is_cup_helper == 1;

        internal override HelperSettingMessage GetSetting(Message.Callback done) => new MessageGetUserCupHelperSetting(done);

        internal override Message SaveSetting(int mode, int[] lenders, Message.Callback done) =>
            new MessageSaveCupHelperSetting(new() { Mode = mode, Lenders = lenders }, done);

        internal override LentFootballersMessage GetLent(LentPage page, Message.Callback done) =>
            new MessageGetUserCupHelperFootballer(page, done, null);

        internal override Message Lend(long footballerId, Message.Callback done) =>
            new MessageUserSaveCupHelperFootballer(footballerId, done);
    }

    private sealed class ForLegends : HelperKind
    {
        internal override (string, string) Names => ("C_MENUBAR_LABEL_LEGEND", "C_HELPER_TAB_MISSIONS");
        internal override CostProcess.CostType Stamina => CostProcess.CostType.Legend;
        internal override string Chosen => "C_HELPER_LABEL_CHOSEN";
        internal override RepresentationType Entry { get => CurrentLegendMissionTabType; set => CurrentLegendMissionTabType = value; }
        protected override GameScene Scene => GameScene.LegendFriendSelect;

        internal override void GoToCompetition() => GotoScene(GameScene.Legend);

        internal override bool IsLent(OwnedFootballerData man) => man.is_legend_helper == 1;

        internal override HelperSettingMessage GetSetting(Message.Callback done) => new MessageGetUserLegendHelperSetting(done);

        internal override Message SaveSetting(int mode, int[] lenders, Message.Callback done) =>
            new MessageSaveLegendHelperSetting(new() { Mode = mode, Lenders = lenders }, done);

        internal override LentFootballersMessage GetLent(LentPage page, Message.Callback done) =>
            new MessageGetUserLegendHelperFootballer(page, done, null);

        internal override Message Lend(long footballerId, Message.Callback done) =>
            new MessageUserSaveLegendHelperFootballer(footballerId, done);
    }
}
