/*
 * Fills the match header from a running scene: clubs, minute within the half, competition and
 * score. Show is the entry and draws on the other helpers; nothing is stored here.
 */
using Kind = Zel.Match.TheGame.MatchType;

namespace Zel.Match;

/// <summary>What the interface tells about the match that a scene belongs to.</summary>
internal static class SceneFacts
{
    private const int MinutesOfHalf = 45;

    /// <summary>
    /// Kinds without a row fall back to the league's own name. FriendlyMatch must keep its row,
    /// since a scene without a match looks that one up.
    /// </summary>
    private static readonly Dictionary<Kind, string> titles = new()
    {
        [Kind.TrainingMatch] = "C_GAME_LABEL_TRAINING",
        [Kind.FriendlyMatch] = "C_FRIEND_MATCH_TITLE",
        [Kind.RepresentationGame] = "C_CUP_LABEL_LIVEBAR",
        [Kind.NightRepresentationGame] = "C_NIGHT_CUP_LABEL_LIVEBAR",
        [Kind.LegendMission] = "C_LEGEND_LABEL_LIVEBAR",
        [Kind.RealtimeMatch] = "C_REALTIME_MATCH_TITLE",
    };

    public static (string Name, int Emblem) OwnClub(this CutScene scene) => (scene.playerTeam.teamName, scene.playerTeam.emblermID);

    public static (string Name, int Emblem) OtherClub(this CutScene scene) => (scene.opposingTeam!.teamName, scene.opposingTeam.emblermID);

    /// <summary>
    /// Needs a scene with both a chance and an opponent; a null in either throws.
    /// </summary>
    public static void Show(this MatchHeader header, CutScene scene)
    {
        // Minute 63 in the second half becomes 18.
        var minute = scene.theResult!.whenItHappend - (scene.is2ndHalf ? MinutesOfHalf : 0);
        header.ShowClubs(scene.OwnClub(), scene.OtherClub());
        header.ShowWhenItHappend(minute, scene.is2ndHalf, Competition(scene.gameMaster));
        header.ShowScore(scene.Score.PlayerTeam.InCutScenes, scene.Score.OpposingTeam.InCutScenes);
    }

    /// <summary>
    /// The last branch is reached only with a match, so game is not null there.
    /// </summary>
    private static string Competition(TheGame? game) =>
        game is null && OP_SceneViewer.SCENE_VIEWER_START ? OP_SceneViewer.SCENE_VIEWER_SCENE_NAME
        : titles.TryGetValue(game?.matchType ?? Kind.FriendlyMatch, out var title) ? TextDataManager.Change(title)
        : game!.leagueName;
}
