/*
 * Lists formations as rows with a small pitch, a name and a tick. Show builds the rows on its
 * first call and when the view flips between the own side and the opponent; at other times it only
 * refreshes the heading and the selected row. A press on a row goes through the team manager and
 * then back into Show, so the tick follows what the manager holds.
 */
using Zel.Engine;

namespace Zel.Club;

/// <summary>The formations that the side may play. While the opponent is on show, there is only his.</summary>
public sealed class FormationList(TeamManager screen) : TeamPiece(screen)
{
    private const float PitchX = 54, NameX = 112, NameWidth = 184;

    /// <summary>
    /// Null until the first Show, so that call finds a difference from either value and builds the
    /// rows.
    /// </summary>
    private bool? showsOpponent;

    public ListPane list { get; } = new();

    /// <summary>Says whose formations they are.</summary>
    public required Label Heading { get; init; }

    protected override void Show()
    {
        var (team, isNew) = (teamManager.nowShowing, showsOpponent != teamManager.IsScouting);
        if (isNew) list.Show(teamManager.IsScouting ? [team.SelectedFormationID] : team.formationIdList, CreateRow);
        showsOpponent = teamManager.IsScouting;
        Heading.textId = teamManager.IsScouting ? "C_TEAM_LABEL_OPPONENT_FORMATION" : "C_TEAM_LABEL_FORMATIONS";
        // Runs even when the rows stay, since the chosen formation can change while the list does
        // not.
        list.List.SetSelectedItemWithData(team.SelectedFormationID);
        // Scrolling is kept for fresh rows; after a press the list stays where the player has it.
        if (isNew) list.List.SetPositionToSelectedItem(smooth: false);
    }

    private SceneObject CreateRow(int formationId)
    {
        var formation = FormationDataManager.Get(formationId);
        return ListRow.Create(
            row => row
                .Put(Edge.Left, PitchX, 0, new FormationPitch().Show(formation))
                .Put(Edge.Left, NameX, 0, TextLine.Left(formation.name, TextStyles.RowName, NameWidth))
                .Put(Edge.Right, 24, 0, new ChosenSign()),
            () =>
            {
                teamManager.SelectFormation(formationId);
                Show();
            });
    }

    /// <summary>A tick on the row that is chosen.</summary>
    private sealed class ChosenSign : Component, IFace
    {
        private readonly Icon tick = new() { Symbol = "check", Tint = Theme.Accent, Enabled = false };

        public FaceState State
        {
            get;
            // Keeps the whole state but looks at one flag of it, so a row that is selected and in
            // some further state keeps its tick.
            set => tick.Enabled = (field = value).HasFlag(FaceState.Selected);
        }

        protected override void OnCreate() => Object.Add(tick);
    }
}
