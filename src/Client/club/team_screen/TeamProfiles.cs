using Zel.Match;

namespace Zel.Club;

/// <summary>Opens the profile of a footballer of the team screen.</summary>
internal static class TeamProfiles
{
    public static void Open(TeamManager screen, Player player)
    {
        if (PlayerDragAndDrop.windowOn || PlayerDragAndDrop.isDragging || screen.game is { isStarting: true }) return;
        SceneDoor.TellClosed(player.Name);
    }
}
