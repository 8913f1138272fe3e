using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>What a side wears in one match.</summary>
public sealed record Kits(UniformAvatarInfomation Field, UniformAvatarInfomation Keeper)
{
    public static Kits Of(UserData club) => new(club.field_uniform, club.keeper_uniform);

    /// <summary>The kits of an opposing side; its field players change when their shirts look like the others'.</summary>
    public static Kits Of(Team opponent, Kits against)
    {
        var (field, keeper) = opponent switch
        {
            { npcTeamSource: { } npc } => new Kits(npc.field_uniform, npc.keeper_uniform),
            { legendSource: { } legend } => new Kits(legend.field_uniform, legend.keeper_uniform),
            _ => Of(opponent.teamSource!.user!),
        };
        (field, keeper) = (field.Clone(), keeper.Clone());
        keeper.player_type = PlayerAvatarType.GoalKeeper;
        if (!KitColours.AreAlike(field, against.Field)) return new(field, keeper);
        (field.shirt_id, field.pants_id, field.number_id) = (AvatarDefine.AWAY_UNIFORM_FIELD_SHIRT, AvatarDefine.AWAY_UNIFORM_PANTS, 0);
        field.shirt_color_id = field.pants_color_id = (int)KitColours.AwayFrom(against.Field);
        return new(field, keeper);
    }
}
