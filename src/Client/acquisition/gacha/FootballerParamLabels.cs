using System.Globalization;
using Zel.Engine;

namespace Zel.Acquisition;

/// <summary>Writes what a footballer was born with into labels that a screen owns.</summary>
public static class FootballerParamLabels
{
    /// <summary>The rows of a field player.</summary>
    public enum Param { KICK, HEADING, SPEED, TOUGHNESS, STAMINA, FINISH, ASSIST, CONTROL, DEFENSE, STRATEGY, JUMP, SAVING, COUNT }

    /// <summary>The rows of a keeper.</summary>
    public enum Keeper { JUMP, TOUGHNESS, SAVING, STAMINA, DEFENSE, UNUSE_TOP, UNUSE1, UNUSE2, UNUSE3, UNUSE_BTM }

    private const int Shared = (int)Keeper.UNUSE_TOP, Rows = (int)Keeper.UNUSE_BTM + 1;
    private static readonly string[] sKeeperParamNames = [.. Enum.GetValues<Keeper>().Take(Shared).Select(row => KeyOf(row))];
    private static readonly string[] sFieldParamNames = [.. Enum.GetValues<Param>().Take(Shared).Select(row => KeyOf(row))];

    /// <summary>The key of a row's caption.</summary>
    public static string KeyOf(Enum row) => $"C_BARCODE_LABEL_{row}";

    /// <summary>The abilities that his position uses, row by row.</summary>
    public static int[] ValuesOf(CommonFootballerData man) => man.position_id == FootballerPositionType.GK
        ? [man.jump, man.toughness, man.saving, man.stamina, man.defense]
        : [man.kick, man.heading, man.speed, man.toughness, man.stamina, man.finish, man.assist, man.control, man.defense, man.strategy];

    /// <param name="playerParams">The values. Each lies below the object of its row, and any other label there is its caption.</param>
    /// <param name="keeperParams">Rows that only keepers have; theirs are shown in the first five instead.</param>
    /// <param name="playerSkills">Filled from the top, if there are three.</param>
    public static void setPlayerParamsLabel(
        CommonFootballerData playerData, IReadOnlyList<Label> playerParams, IEnumerable<SceneObject> keeperParams,
        IReadOnlyList<Label> playerSkills)
    {
        var (values, names) =
            (ValuesOf(playerData), playerData.position_id == FootballerPositionType.GK ? sKeeperParamNames : sFieldParamNames);
        foreach (var (place, value) in playerParams.Take(Rows).Index())
        {
            var row = value.Object.Parent!;
            row.SetActiveRecursively(place < values.Length);
            if (place < values.Length) value.Text = values[place].ToString(CultureInfo.InvariantCulture);
            if (place >= Shared) continue;
            foreach (var caption in row.GetAllInChildren<Label>().Where(label => label != value))
                caption.Text = TextDataManager.Change(names[place]);
        }
        foreach (var row in keeperParams) row.SetActiveRecursively(false);
        if (playerSkills.Count != CommonFootballerData.SKILL_COUNT) return;
        int[] ids = [playerData.skill_id1, playerData.skill_id2, playerData.skill_id3];
        var skills = ids.Where(id => id > 0).Select(id => SkillDataManager.Find(id)).OfType<SkillData>().ToArray();
        foreach (var (place, label) in playerSkills.Index()) label.Text = skills.ElementAtOrDefault(place)?.name ?? "";
    }
}
