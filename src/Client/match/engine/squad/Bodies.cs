using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>Gives footballers who are lined up their bodies, in the kits of their clubs.</summary>
public static class Bodies
{
    public const string FIELD_PLAYER_TAG = "Field Player", GOALKEEPER_TAG = "Goal Keeper";

    /// <summary>Makes a footballer an object of the world with a model, or gives him back the model that he has lost.</summary>
    public static void Dress(this Player player, Kits kits)
    {
        if (player.Object == null)
            World.Current.Add(new SceneObject(player.Name) { Components = { player, new AvatarController() } });
        player.Object!.ActiveSelf = true;
        var figure = player.Get<AvatarController>()!;
        if (figure.IsClean())
        {
            figure.Infomation = player.GetLook(kits);
            figure.Generate();
            player.UpdateNumberColor();
        }
        player.Object.Tag = player is GoalKeeper ? GOALKEEPER_TAG : FIELD_PLAYER_TAG;
        player.Object.ChangeLayerTo(player.Object.Tag);
        player.ReadyForManagement();
    }

    /// <summary>Takes his model away, as reserves have none.</summary>
    public static void Undress(this Player player)
    {
        if (player.Object == null) return;
        player.Get<AvatarController>()!.CleanAvatar();
        player.Object.ActiveSelf = false;
    }

    /// <summary>The keeper wears 1, the field 2 to 11, and all others the number of the last of them.</summary>
    public static AvatarInfomation GetLook(this Player player, Kits kits)
    {
        var look = new AvatarInfomation();
        look.SetInfomation(new PlayerAvatarInfomation
        {
            person = player.Look,
            uniform = player is GoalKeeper ? kits.Keeper : kits.Field,
            number = player is GoalKeeper ? 1 : Math.Min(player.positionID, Team.FIELD_PLAYER_NUM - 1) + 2,
            footballer_id = player.AvatarID,
        });
        return look;
    }
}
