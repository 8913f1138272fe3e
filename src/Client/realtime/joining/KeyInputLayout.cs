/*
 * Builds the page on which a room number is typed, together with the RtmPanelKeyInput that drives
 * it. The buttons are made before the panel exists, so their handlers capture the variable and
 * read it only when pressed.
 */
using System.Numerics;
using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

internal static class KeyInputLayout
{
    private static readonly Vector2 Size = new(640, 300);

    public static SceneObject Create()
    {
        RtmPanelKeyInput panel = null!;
        List<LabelButton> others = [];
        // With both switches off, only the way back and the join button remain.
        if (RtmSwitches.HasCommunity) others.Add(LabelButton.InDialog("C_LIVE_COMMUNITY", 176, () => panel.OnClickLobi()));
        if (RtmSwitches.HasBrowser) others.Add(LabelButton.InDialog("C_LIVE_BROWSER", 176, () => panel.OnClickRoomBrowser()));
        var join = LabelButton.InDialog("C_LIVE_JOIN", 200, () => panel.OnClickNext(), ButtonKind.Primary);
        var page = RealtimeMatchSceneLayout.Page("C_LIVE_JOIN_ROOM", () => panel.OnClickBack(), join, [.. others]);
        // The field limits the length alone; whether the text consists of digits is checked by the
        // panel.
        var field = new TextField { Size = new(340, 92), Style = TextStyles.SubjectName, Padding = 20, MaxLength = LiveRules.KeyDigits };
        var note = RtmSwitches.HasCommunity ? "C_LIVE_KEY_NOTE" : "C_REALTIME_MATCH_TOURNAMENT_KEY_INPUT_MESSAGE_2";
        page.Body.Put(Edge.Middle, 0, 0, Piece.At(0, 0, new Panel { Size = Size }))
            .Put(Edge.Middle, 0, 92, TextLine.Centre(TextDataManager.Change("C_LIVE_ROOM_NUMBER"), TextStyles.Heading, 400))
            .Put(Edge.Middle, 0, 6, field)
            .Put(Edge.Middle, 0, -88, TextLine.Centre(TextDataManager.Change(note), TextStyles.Label, Size.X - 2 * Theme.PanelPadding));
        // The assignment runs while the argument is evaluated, so panel is set before Create
        // receives it.
        return page.Create(panel = new() { Page = page, inputFieldTournamentKey = field });
    }
}
