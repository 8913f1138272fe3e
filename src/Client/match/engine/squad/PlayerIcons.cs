using Zel.Engine;

namespace Zel.Match;

/// <summary>The icons above footballers: one for the bonus of the season, one for the conditions of the cup.</summary>
public static class PlayerIcons
{
    /// <summary>The first of the conditions that have icons.</summary>
    private const int FirstCondition = 41;

    /// <summary>Shows the icon of one kind of bonus, if he has it, and no other.</summary>
    public static void ShowBonusIcon(this Player player, BONUS_TYPE kind)
    {
        player.HideNormalBonusIcon();
        if (kind == BONUS_TYPE.OFF || player.footballer_type == OwnedFootballerType.Barcode) return;
        if (VekPcFootballerBonusDataManager.GetDataWithType(player.id, kind) != null) Show(player.myBonusObjects[(int)kind]);
    }

    /// <summary>Shows the icon of one group of conditions, if he fulfils it, and no other; group 5 is none.</summary>
    public static void ShowCupBonusIcon(this Player player, int group)
    {
        player.HideCupBonusIcon();
        if (group >= player.myCupBonusObjects.Length) return;
        if (CupConditionDataManager.isInCupBonusWithConditionID(player.footballer_type, player.id, group + FirstCondition))
            Show(player.myCupBonusObjects[group]);
    }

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
