namespace Zel.Match;

/// <summary>A moment at which the engine may note a skill for a man, with what tells its boxes from those of his other moments.</summary>
public sealed class SkillCue
{
    private static readonly SkillCue plain = new(_ => { });
    private static readonly SkillCue emitted = new(box => box.e_isIgnoreSkillId = true) { isOfAnyCategory = true };

    private static readonly Dictionary<(string Scene, Role Role), SkillCue[]> special = new()
    {
        [("CtoL_OneTwo", Role.Shooter)] = [new(box => box.useInitiatorSkillOnShooterLayer = true), plain],
        [("LtoC_TikiTaka", Role.LastPasser)] = [Touch(0), Touch(1), plain],
        [("LtoC_GrounderCross", Role.LastPasser)] = [Touch(0), Touch(1), plain],
        [("LtoL_SideBackAttack", Role.Initiator)] = [plain, new(box => box.secondSprint = true), Touch(0)],
        [("LtoR_FarSideVolley", Role.AttackerA)] = [emitted],
        [("LtoR_FarSideVolley", Role.DefenderA)] = [emitted],
        [(SceneNames.ShortFreeKick, Role.SecondKicker)] = [new(box => box.secondFreeKicker = true)],
    };

    private readonly Action<SkillBox> mark;
    private bool isOfAnyCategory;

    private SkillCue(Action<SkillBox> mark) => this.mark = mark;

    /// <summary>A man's moments in a scene, in the order of the play. Most have one.</summary>
    public static IReadOnlyList<SkillCue> Of(string scene, Role role) => special.GetValueOrDefault((scene, role), [plain]);

    /// <summary>Boxes for all that he may use at this moment; they can share one object, which is on his layer.</summary>
    /// <param name="make">Makes the box for a base skill.</param>
    public IEnumerable<T> Boxes<T>(Func<Player.SkillID, T> make) where T : SkillBox
    {
        foreach (var skill in isOfAnyCategory ? [Player.SkillID.TechnicalPass] : SkillBox.BaseSkills)
        {
            var box = make(skill);
            box.skillID = skill;
            mark(box);
            yield return box;
        }
    }

    public IEnumerable<ShowParameterTriggerKai> Boards() => Boxes(_ => new ShowParameterTriggerKai());

    private static SkillCue Touch(int index) => new(box => box.exUsedSkillIndex = index);
}
