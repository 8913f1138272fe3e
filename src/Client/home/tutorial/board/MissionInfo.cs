/*
 * Fills one window with the table row of the chosen mission, and shows either the button or the
 * mark for a cleared mission, never both. Hiding switches off the component's whole object.
 */
using Zel.Engine;

namespace Zel.Home;

/// <summary>The window of one mission: what to do, what it brings, and the way there.</summary>
public sealed class MissionInfo : Component
{
    /// <summary>
    /// Stays set after Hide. Tutorial2Scene uses it as an index into its jump list, so Show must
    /// come before a click on buttonChallenge.
    /// </summary>
    public int selectMissionNo { get; private set; } = -1;

    public required Label labelMissionName { get; init; }
    public required Label labelMissionInfo { get; init; }
    public required Label labelAwardName1 { get; init; }
    public required NamedPicture imageAward1 { get; init; }
    public required LabelButton buttonChallenge { get; init; }

    /// <summary>Stands in the button's place.</summary>
    public required SceneObject Cleared { get; init; }

    public void Show(int no, bool isCleared)
    {
        var mission = Tutorial2DataManager.Get(selectMissionNo = no);
        (labelMissionName.Text, labelMissionInfo.Text, labelAwardName1.Text) = (mission.name, mission.description, mission.award_name);
        imageAward1.Picture = new(mission.icon);
        (buttonChallenge.Object.ActiveSelf, Cleared.ActiveSelf, Object.ActiveSelf) = (!isCleared, isCleared, true);
        World.Focus.Set(null);
    }

    public void Hide() => Object.ActiveSelf = false;
}
