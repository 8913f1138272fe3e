using Zel.Network;

namespace Zel.Server;

/// <summary>What footballers are lent for. A club has a setting and a lent man for each.</summary>
/// <param name="Id">As it is stored.</param>
/// <param name="MarkOf">1 on the footballer whom his club has named.</param>
internal sealed record HelperKind(int Id, HelperKind.Mark MarkOf, string SettingKey, string ListKey, string LentKey)
{
    public static readonly HelperKind Cup = new(
        1, man => ref man.is_cup_helper,
        Key.user_cup_helper_setting, Key.user_cup_helper_footballer_info, Key.cup_helper_user_footballer_id);

    public static readonly HelperKind Legend = new(
        2, man => ref man.is_legend_helper,
        Key.user_legend_helper_setting, Key.user_legend_helper_footballer_info, Key.legend_helper_user_footballer_id);

    public delegate ref int Mark(OwnedFootballerData man);
}
