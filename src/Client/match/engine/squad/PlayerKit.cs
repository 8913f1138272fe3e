using Zel.Engine;
using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>The number on a footballer's shirt.</summary>
public static class PlayerKit
{
    private const string Material = "number_01", Band = "captainBand";

    /// <summary>Gives the number the colour that his club has chosen, or one that can be read.</summary>
    public static void UpdateNumberColor(this Player player)
    {
        if (player.hisTeam is not { } team) return;
        if (player.Get<AvatarController>()?.Infomation.GetUniformAvatarInfomation() is not { } kit) return;
        var club = team.IsOpponent ? team.teamSource?.user : ClientState.Current.User;
        var colour = KitColours.OfNumber(kit, club?.num_color);
        foreach (var material in GetNumbers(player)) material.Colour = colour;
    }

    /// <summary>Gives one of the playing club's footballers the number of his slot: 2 to 11.</summary>
    public static void UpdateUniformNumber(this FieldPlayer player, int slot)
    {
        if (ClientState.Current.User is not { } club) return;
        var name = $"number_{slot + 2:d2}_{club.field_uniform.number_id:d2}";
        var numbers = GetNumbers(player).Where(material => material.Texture?.Name != name).ToArray();
        if (numbers.Length == 0) return;
        var texture = Pictures.Load(AssetBundleData.Type.CLOTH.GetLabel(), name);
        foreach (var material in numbers) material.Texture = texture;
    }

    internal static IEnumerable<Material> GetNumbers(Player player) => player.Object.GetAllInChildren<MeshRenderer>()
        .Where(mesh => mesh.Object.Name != Band)
        .SelectMany(mesh => mesh.Materials)
        .Where(material => material.Name.Contains(Material, StringComparison.Ordinal));
}
