using Zel.Engine;
using Zel.Footballers;

namespace Zel;

/// <summary>One footballer, or what he becomes: each value that changes shows the old and the new one.</summary>
public sealed class FootballerDetailPopup : Popup
{
    /// <summary>In the order of a footballer's list of abilities.</summary>
    private enum PC_FOOTBALLER_VAL
    {
        TOTAL, KICK, HEADING, SPEED, TOUGHNESS, FINISH, ASSIST, CONTROL, DEFENSE, STRATEGY, STAMINA, JUMP, SAVING,
    }

    // By place: even numbers stand left, odd ones right.
    private static readonly PC_FOOTBALLER_VAL?[] fieldRows =
    [
        PC_FOOTBALLER_VAL.KICK, PC_FOOTBALLER_VAL.FINISH,
        PC_FOOTBALLER_VAL.HEADING, PC_FOOTBALLER_VAL.ASSIST,
        PC_FOOTBALLER_VAL.SPEED, PC_FOOTBALLER_VAL.CONTROL,
        PC_FOOTBALLER_VAL.TOUGHNESS, PC_FOOTBALLER_VAL.DEFENSE,
        PC_FOOTBALLER_VAL.STAMINA, PC_FOOTBALLER_VAL.STRATEGY,
    ];
    private static readonly PC_FOOTBALLER_VAL?[] keeperRows =
    [
        PC_FOOTBALLER_VAL.JUMP, null,
        PC_FOOTBALLER_VAL.TOUGHNESS, null,
        PC_FOOTBALLER_VAL.SAVING, null,
        PC_FOOTBALLER_VAL.STAMINA, null,
        PC_FOOTBALLER_VAL.DEFENSE, null,
    ];

    private Action? myCloseCallback;

    /// <summary>Shows a footballer, compared with a second one if there is one.</summary>
    public void Open(PcFootballerData old_data, PcFootballerData? new_data = null, Action? cancelCallback = null)
    {
        myCloseCallback = cancelCallback;
        var changed = new_data ?? old_data;
        var (before, after) = (old_data.GetAbilities(), changed.GetAbilities());
        var rows = old_data.position_id == FootballerPositionType.GK ? keeperRows : fieldRows;
        (int Old, int New)[] skills =
            [(old_data.skill_id1, changed.skill_id1), (old_data.skill_id2, changed.skill_id2), (old_data.skill_id3, changed.skill_id3)];
        SceneObject[] pieces =
        [
            .. FootballerSheet.Person(old_data, FootballerLook.Of(old_data, number: 1)),
            .. FootballerDetailLayout.Headings(
                old_data.GetPower(), changed.GetPower(), FootballerLevelDataManager.LevelMax[old_data.rarity_id]),
            .. rows.Index().Where(row => row.Item is not null).Select(row => FootballerDetailLayout.Value(
                row.Index, TextDataManager.Change($"C_BARCODE_LABEL_{row.Item}"), before[(int)row.Item!], after[(int)row.Item])),
            .. skills.Index().Where(skill => skill.Item != (0, 0)).Select(skill => Skill(skill.Index, skill.Item.Old, skill.Item.New)),
        ];
        foreach (var piece in pieces) World.Add(piece, Object);
    }

    public void OnClickClose() => CloseAfter(myCloseCallback);

    protected override void Leave() => OnClickClose();

    private static SceneObject Skill(int place, int old, int next) =>
        FootballerDetailLayout.Skill(place, NameOf(old), old == next ? null : NameOf(next));

    private static string NameOf(int skill) => skill == 0 ? "" : SkillDataManager.Get(skill).name;
}
