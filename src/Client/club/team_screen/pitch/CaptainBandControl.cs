using Zel.Engine;
using Zel.Match;
using Zel.PlayerAvatar;

namespace Zel.Club;

/// <summary>The captain's band. It bends with its wearer and is seen when he is, also in the cut scenes.</summary>
public sealed class CaptainBandControl(AvatarController wearer) : Component
{
    public const string Own = "OwnCaptainBand", Opponents = "OppCaptainBand";

    private MeshRenderer[] meshes = [];

    /// <summary>Gives the band to a side's captain and takes it from everybody else. In training nobody wears one.</summary>
    public static void HandOut(Team team, TheGame? game)
    {
        var captain = game?.matchType == TheGame.MatchType.TrainingMatch || !team.CoachSystem.isUseCaptainBonus ? null : team.GetCaptain();
        foreach (var player in team.Members)
        {
            var worn = player.Object.GetInChildren<CaptainBandControl>();
            if (player != captain) worn?.Object.Destroy();
            else if (worn == null && player.Get<AvatarController>() is { avatar: not null } figure)
                PutOn(figure, team.IsOpponent ? Opponents : Own);
        }
    }

    protected override void OnCreate()
    {
        Get<Animation>()?.Remove();
        meshes = [.. Object.GetAllInChildren<MeshRenderer>()];
        foreach (var mesh in meshes) mesh.Animator = wearer.avatar!.Get<Animation>()!.Animator;
    }

    protected override void OnLateFrame()
    {
        foreach (var mesh in meshes) mesh.Enabled = wearer.IsVisible();
    }

    private static void PutOn(AvatarController figure, string name)
    {
        var band = figure.World.Create("Character/CaptainBand", figure.avatar);
        band.Name = name;
        band.SetLayerRecursively(figure.Object.Layer);
        band.Add(new CaptainBandControl(figure));
    }
}
