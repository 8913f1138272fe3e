using Zel.Engine;
using Zel.Footballers;
using Zel.Match;

namespace Zel.Club;

/// <summary>Opens the profile of a footballer of the team screen.</summary>
internal static class TeamProfiles
{
    public static void Open(TeamManager screen, Player player)
    {
        if (PlayerDragAndDrop.windowOn || PlayerDragAndDrop.isDragging || screen.game is { isStarting: true }) return;
        var isOpponent = player.hisTeam is { } team && team == screen.opposingTeam;
        var kits = isOpponent ? Kits.Of(player.hisTeam!, screen.Kits) : screen.Kits;
        PlayerInformationWindow.Open(player, kits, isOpponent).Object.Add(new Cover());
    }

    /// <summary>Keeps the men on the pitch from being picked up for as long as its window is there, however that ends.</summary>
    private sealed class Cover : Component
    {
        protected override void OnEnable() => PlayerDragAndDrop.windowOn = true;

        protected override void OnDisable() => PlayerDragAndDrop.windowOn = false;
    }
}
