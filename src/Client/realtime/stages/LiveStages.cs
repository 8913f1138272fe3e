/*
 * Builds the scenes that show each live panel and dialog by itself, filled with sample clubs. The
 * panel stages go through Stage, which loads the tables, makes a SampleRoom to answer the panel's
 * requests, and opens the panel once the scene starts. The two dialogs need no room and go through
 * Window. A stage that needs more state passes a prepare step, which runs after the room is taken
 * over and before the panel is brought in.
 */
using Zel.Engine;
using Zel.Network;
using static Zel.Live.RealtimeMatchScene;

namespace Zel.Live;

/// <summary>The live panels with sample clubs.</summary>
internal static class LiveStages
{
    /// <summary>
    /// The campaign table is read inside the step and not while the arguments are made, because
    /// Stage loads the tables first. With this id and a progress of 3, the top panel finds a
    /// campaign to show.
    /// </summary>
    [Level("Live top", IsStage = true)]
    private static IEnumerable<SceneObject> Top() => Stage(PanelId.Panel_Top, prepare: _ =>
        (RealtimeMatchScene.CampaignId, RealtimeMatchScene.UserCampaignProgress) =
            (RealtimeMatchCampaignSchedulesDataManager.AllData[0].id, 3));

    /// <summary>
    /// The flag has to be down before the panel is set up, since SetUpPanel reads it to choose
    /// between the opening and the cover.
    /// </summary>
    [Level("Live closed", IsStage = true)]
    private static IEnumerable<SceneObject> Closed() => Stage(PanelId.Panel_Top, prepare: _ => RealtimeMatchScene.isTournamentOpen = false);

    [Level("Live rules", IsStage = true)]
    private static IEnumerable<SceneObject> Rules() => Stage(PanelId.Panel_Regulation);

    [Level("Live stake", IsStage = true)]
    private static IEnumerable<SceneObject> Stake() => Stage(PanelId.Panel_BetItem);

    [Level("Live key", IsStage = true)]
    private static IEnumerable<SceneObject> Key() => Stage(PanelId.Panel_KeyInput);

    [Level("Live rooms", IsStage = true)]
    private static IEnumerable<SceneObject> Browser() => Stage(PanelId.Panel_RoomBrowser);

    /// <summary>
    /// Four clubs as in the default, but the list of rooms comes back empty.
    /// </summary>
    [Level("Live without rooms", IsStage = true)]
    private static IEnumerable<SceneObject> EmptyBrowser() => Stage(PanelId.Panel_RoomBrowser, new(4) { IsDeserted = true });

    [Level("Live room", IsStage = true)]
    private static IEnumerable<SceneObject> Room() => Stage(PanelId.Panel_Room);

    [Level("Live private room", IsStage = true)]
    private static IEnumerable<SceneObject> PrivateRoom() => Stage(PanelId.Panel_Room, new(8) { IsPrivate = true });

    [Level("Live bracket of two", IsStage = true)]
    private static IEnumerable<SceneObject> Two() => Stage(PanelId.Panel_Tournament, new(2));

    /// <summary>
    /// Without a sample of its own, Stage falls back to a room of four clubs.
    /// </summary>
    [Level("Live bracket of four", IsStage = true)]
    private static IEnumerable<SceneObject> Four() => Stage(PanelId.Panel_Tournament);

    [Level("Live bracket of eight", IsStage = true)]
    private static IEnumerable<SceneObject> Eight() => Stage(PanelId.Panel_Tournament, new(8));

    [Level("Live rematch", IsStage = true)]
    private static IEnumerable<SceneObject> Rematch() => Stage(PanelId.Panel_Match, prepare: info =>
    {
        // Seat 2 is also the opponent that SampleRoom names for more than two clubs.
        info.opponentUser = new() { user = SampleRoom.Club(2) };
        (GameStateManager.IsRealtimeMatchRematch, GameStateManager.RealtimeMatchFixedLeftTime) = (true, TimeSpan.FromMinutes(14));
    });

    [Level("Live winner", IsStage = true)]
    private static IEnumerable<SceneObject> Winner() =>
        Window(() => RtmWinnerDialog.Show(RtmTeam.Of(SampleRoom.Club(2)), "Merrow Bay Trophy", () => { }));

    [Level("Live error", IsStage = true)]
    private static IEnumerable<SceneObject> Error() => Window(() => RtmDebugErrorDialog.Show("The room's session is not known.", _ => { }));

    private static IEnumerable<SceneObject> Window(Action open)
    {
        ShippedTables.Load();
        return [InterfaceCamera.Create(), new PageFrame { HasBars = false }.Create(new AtStart(open))];
    }

    private static IEnumerable<SceneObject> Stage(PanelId panel, SampleRoom? sample = null, Action<InfoDescription>? prepare = null)
    {
        // Must come before sample.Room is read, since its clubs come from the tables. A sample
        // passed in as an argument is already made by now, which works because making one reads no
        // table.
        ShippedTables.Load();
        GameStateManager.UpdateRealtimeRegulationTypeLimitless();
        sample ??= new(4);
        // Only a club still at level 0 gets sample figures; one with a level keeps its own.
        if (ClientState.Current.User is { level: 0 } club)
            (club.level, club.emblem_id, club.match_point, club.max_match_point) = (25, 4, 12, 20);
        // The order matters: Take puts the room into InfoDesc, prepare may then change it, and
        // BringIn comes last so that the panel sees both.
        var scene = RealtimeMatchSceneLayout.Create(scene => new AtStart(() =>
        {
            scene.InfoDesc.Take(sample.Room);
            prepare?.Invoke(scene.InfoDesc);
            scene.BringIn(panel);
        }));
        // The object bearing the sample leads the list, ahead of the scene, because it is the
        // sample's OnCreate that puts it in the place of the HTTP client.
        return [new("Line") { Components = { sample } }, Piece.At(0, 0, 1500, new PageBackground()), .. scene];
    }
}
