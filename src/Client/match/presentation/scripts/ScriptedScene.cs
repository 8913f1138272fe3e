/*
 * Stages one match event from its script: the opening step, the extras, the comments and the shown
 * degree of success, then Positioning and the closing step. Defenders are cast first, so the
 * attackers' taken roles can name them.
 */
namespace Zel.Match;

/// <summary>An attack, a foul or a set piece: runs its row of <see cref="SceneScripts"/>.</summary>
public sealed class ScriptedScene : CutScene
{
    private const string Dialogue = "C_GAME_DIALOGUE_";

    protected override void Begin()
    {
        var chance = theResult!;
        Script.Opening?.Invoke(this);
        SelectExtras(Script.Defenders, chance.DefendingTeam);
        SelectExtras(Script.Attackers, chance.team);
        foreach (var line in Script.Lines)
            if (line.When?.Invoke(this) ?? true) commentaryTexts[(int)line.Slot] = TextDataManager.Change(Dialogue + line.Key);
        degreesOfSuccess.ShowValueChanging(Script.Counter is { } stage ? chance.Degree(stage) : 0);
        Positioning(false);
        Script.Closing?.Invoke(this);
    }

    private void SelectExtras(SceneScript.Casting casting, Team side)
    {
        // Grows with each extra, so that later calls of Select are told of the earlier ones.
        var taken = casting.Taken.Select(role => this[role]).ToList();
        foreach (var extra in casting.Extras)
        {
            var position = reverseFlag ? extra.Mirrored ?? extra.Position : extra.Position;
            // A name from the script wins; without one or a position, the role is emptied.
            this[extra.Role] = extra.Named?.Invoke(theResult!) ?? (position is null ? null : Select(side, position.Value, taken));
            taken.Add(this[extra.Role]);
        }
    }
}
