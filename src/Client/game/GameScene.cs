namespace Zel;

/// <summary>The scenes that the game switches between; the label is the level's name. The first 22 are the menu bar's items.</summary>
public enum GameScene
{
    [Label("Top")] Top,
    [Label("Tutorial2")] Tutorial2,
    [Label("Blank")] Blank,
    [Label("Training")] Training,
    [Label("League")] League,
    [Label("RepresentationGame")] RepresentationGame,
    [Label("LegendMissionScene")] Legend,
    /// <summary>Has no level, as there is no scanner: DISPLAY_BARCODE keeps it out of menu and lessons.</summary>
    [Label("Barcode")] Barcode,
    [Label("Gachapon")] Gachapon,
    [Label("FriendList")] Friends,
    [Label("Shop")] Shop,
    [Label("Inbox")] Inbox,
    [Label("Inventory")] Inventory,
    [Label("ItemCombine")] ItemCombine,
    [Label("NightRepresentationGame")] NightRepresentationGame,
    [Label("FriendMatchList")] FriendMatchList,
    [Label("RealtimeMatch")] RealtimeMatch,
    [Label("Exchange")] Exchange,
    [Label("Trade")] Trade,
    [Label("Stats")] Stats,
    [Label("PlayerList")] PlayerList,
    [Label("Option")] Config,
    [Label("")] MenuKind,
    [Label("SelfTraining")] SelfTraining,
    [Label("RepresentationFriendSelect")] RepresentationFriendSelect,
    [Label("LoadMotion")] LoadMotion,
    [Label("Team")] Team,
    /// <summary>Banners name scenes by number. From here on none moves when the menu gets an item; a second one has no room.</summary>
    [Label("LegendMissionFriendSelect")] LegendFriendSelect = 28,
    [Label("SkillSlotScene")] LegendSkillSlot,
    [Label("ItemGachaScene")] ItemGacha,
    /// <summary>No scene.</summary>
    [Label("")] Kind,
}
