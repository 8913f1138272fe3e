using Zel.PlayerAvatar;

namespace Zel.Footballers;

/// <summary>Describes the figure of a footballer from whatever record there is of him.</summary>
public static class FootballerLook
{
    private const int KeepersNumber = 1, UsualNumber = 10;

    /// <param name="club">Whose kit he wears; the player's own club if none is named.</param>
    /// <param name="number">0 for the usual one of his position.</param>
    public static AvatarInfomation Of(CommonFootballerData footballer, UserData? club = null, int number = 0)
    {
        club ??= ClientState.Current.User ?? new();
        return Of(footballer, footballer.position_id == FootballerPositionType.GK ? club.keeper_uniform : club.field_uniform, number);
    }

    /// <inheritdoc cref="Of(CommonFootballerData, UserData?, int)"/>
    public static AvatarInfomation Of(OwnedFootballerData footballer, UserData? club = null, int number = 0) =>
        Of(footballer.commonData ?? new(), club, number);

    /// <summary>In any kit, such as one that is tried on or that of a club of the tables.</summary>
    public static AvatarInfomation Of(CommonFootballerData footballer, UniformAvatarInfomation kit, int number = 0)
    {
        var look = Of(footballer.person, kit, number);
        if (footballer is PcFootballerData catalogued) look.footballer_id = catalogued.id;
        return look;
    }

    public static AvatarInfomation Of(PersonAvatarInfomation person, UniformAvatarInfomation kit, int number = 0)
    {
        var look = new AvatarInfomation();
        look.SetInfomation(person);
        look.SetInfomation(kit);
        look.uniformNumber = number > 0 ? number : look.playerType == PlayerType.GoalKeeper ? KeepersNumber : UsualNumber;
        return look;
    }
}
