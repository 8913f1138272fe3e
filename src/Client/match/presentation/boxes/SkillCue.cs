using static Zel.Match.Player.SkillID;

namespace Zel.Match;

/// <summary>A moment at which the engine may note a skill for a man, with what tells its boxes from those of his other moments.</summary>
public sealed class SkillCue
{
    private static readonly SkillCue plain = new(_ => { });
    private static readonly SkillCue emitted = new(box => box.e_isIgnoreSkillId = true, category => category == TechnicalPass);

    // A shooter gets free with one skill and strikes with another. One that is good for both is named where he used it.
    private static readonly SkillCue run = Only(category => !IsShot(category)), shot = Only(IsShot);

    private static readonly Dictionary<(string Scene, Role Role), SkillCue[]> special = new()
    {
        [("CtoL_OneTwo", Role.Shooter)] = [new(box => box.useInitiatorSkillOnShooterLayer = true), run, shot],
        [("LtoC_TikiTaka", Role.LastPasser)] = [Touch(0), Touch(1), plain],
        [("LtoC_GrounderCross", Role.LastPasser)] = [Touch(0), Touch(1), plain],
        [("LtoL_SideBackAttack", Role.Initiator)] = [plain, new(box => box.secondSprint = true), Touch(0)],
        [("LtoR_FarSideVolley", Role.AttackerA)] = [emitted],
        [("LtoR_FarSideVolley", Role.DefenderA)] = [emitted],
        [(SceneNames.ShortFreeKick, Role.SecondKicker)] = [new(box => box.secondFreeKicker = true)],
    };

    private readonly Action<SkillBox> mark;
    private readonly Func<Player.SkillID, bool> hasBox;

    /// <param name="hasBox">Which categories get a box; all, without it.</param>
    private SkillCue(Action<SkillBox> mark, Func<Player.SkillID, bool>? hasBox = null) =>
        (this.mark, this.hasBox) = (mark, hasBox ?? (_ => true));

    /// <summary>A man's moments in a scene, in the order of the play. Most have one.</summary>
    public static IReadOnlyList<SkillCue> Of(string scene, Role role) =>
        special.GetValueOrDefault((scene, role), role == Role.Shooter ? [run, shot] : [plain]);

    /// <summary>Boxes for all that he may use at this moment; they can share one object, which is on his layer.</summary>
    /// <param name="make">Makes the box for a base skill.</param>
    public IEnumerable<T> Boxes<T>(Func<Player.SkillID, T> make) where T : SkillBox
    {
        foreach (var skill in SkillBox.BaseSkills.Where(hasBox))
        {
            var box = make(skill);
            box.skillID = skill;
            mark(box);
            yield return box;
        }
    }

    public IEnumerable<ShowParameterTriggerKai> Boards(float seconds) => Boxes(_ => new ShowParameterTriggerKai { duration = seconds });

    private static bool IsShot(Player.SkillID category) =>
        category is ControlShot or SuperHeader or SpinlessShot or DirectShot or TechnicalKick or DynamicVolley or Sp_PenaltyKick;

    private static SkillCue Only(Func<Player.SkillID, bool> isMeant) => new(box => box.IsOfMoment = isMeant, isMeant);

    private static SkillCue Touch(int index) => new(box => box.exUsedSkillIndex = index);
}
