using Zel.Engine;

namespace Zel.Match;

/// <summary>
/// The icons above footballers: one for the bonus of the season, one for the conditions of the cup. A man has only those that are true.
/// </summary>
public static class PlayerIcons
{
    /// <summary>The first of the conditions that have icons.</summary>
    private const int FirstCondition = 41;

    /// <summary>Shows the icon of one kind of bonus, if he has it, and no other.</summary>
    public static void ShowBonusIcon(this Player player, BONUS_TYPE kind)
    {
        player.HideNormalBonusIcon();
        Show(player.myBonusObjects[(int)kind]);
    }

    /// <summary>Shows the icon of one group of conditions, if he fulfils it, and no other; group 5 is none.</summary>
    public static void ShowCupBonusIcon(this Player player, int group)
    {
        player.HideCupBonusIcon();
        if (group < player.myCupBonusObjects.Length) Show(player.myCupBonusObjects[group]);
    }

    /// <summary>Leaves only the icon of one kind of bonus, and says whether he has it.</summary>
    public static bool CheckBonusDisplay(this Player player, BONUS_TYPE kind)
    {
        player.HideCupBonusIcon();
        player.ShowBonusIcon(kind);
        return player.CheckFootballerBonus(kind);
    }

    /// <summary>He has a bonus of that kind, and an icon for it.</summary>
    public static bool CheckFootballerBonus(this Player player, BONUS_TYPE kind) =>
        player.myBonusObjects[(int)kind] != null && player.HasBonus(kind);

    /// <summary>He fulfils any condition of cups.</summary>
    public static bool CheckFootballerCupBonus(this Player player) =>
        CupConditionDataManager.GetCupConditionID(player.footballer_type, player.id).Any();

    public static bool HasBonus(this Player player, BONUS_TYPE kind) =>
        kind != BONUS_TYPE.OFF && player.footballer_type != OwnedFootballerType.Barcode &&
        VekPcFootballerBonusDataManager.GetDataWithType(player.id, kind) != null;

    public static bool MeetsCupGroup(this Player player, int group) =>
        CupConditionDataManager.isInCupBonusWithConditionID(player.footballer_type, player.id, group + FirstCondition);

    public static void HideAllBonusIcon(this Player player)
    {
        player.HideNormalBonusIcon();
        player.HideCupBonusIcon();
    }

    public static void HideNormalBonusIcon(this Player player) => Hide(player.myBonusObjects);

    public static void HideCupBonusIcon(this Player player) => Hide(player.myCupBonusObjects);

    private static void Show(SceneObject? icon) => icon?.ActiveSelf = true;

    private static void Hide(SceneObject?[] icons)
    {
        foreach (var icon in icons) icon?.ActiveSelf = false;
    }
}
