namespace Zel.Match;

/// <summary>
/// One chance of a match. The engine plays it out in an instant; cut scenes and reports read here who took part, how far the
/// attack came and which skills decided it.
/// </summary>
public sealed partial class FinishPattern
{
    /// <summary>Its place in the half, 0 to 4.</summary>
    public int ChanceIndex;

    /// <summary>The minute.</summary>
    public int whenItHappend;

    /// <summary>The pattern; an interception, a variant or a set piece replaces the one that was drawn.</summary>
    public Formation.FinishPattern FinishPatternID;

    /// <summary>The right side attacks the way the left one does: the cut scene is mirrored.</summary>
    public bool reverseFlag;

    /// <summary>The side that attacks, one of the two below.</summary>
    public Team team = null!;
    public Team playerTeam = null!, opposingTeam = null!;

    /// <summary>Who starts the attack, gives the last pass and shoots, and who stands against each of them.</summary>
    public Player? initiator, initiatorOpponent, lastPasser, lastPasserOpponent, shooter, shooterOpponent;

    /// <summary>The keeper who is shot at.</summary>
    public Player? TheGoalKeeper;

    /// <summary>The same six at the foul that led to a free kick.</summary>
    public Player? initiatorInFoulScene, initiatorOpponentInFoulScene;
    public Player? lastPasserInFoulScene, lastPasserOpponentInFoulScene;
    public Player? shooterInFoulScene, shooterOpponentInFoulScene;

    /// <summary>Who takes the penalty, and who was to shoot before he was fouled.</summary>
    public Player? shooter_PK, previousShooter;

    /// <summary>The second man at a free kick near the box.</summary>
    public Player? secondFreeKicker;
    public bool secondKickersShot;

    /// <summary>A keeper is the free kicker, or the second one.</summary>
    public bool isKeeperFk;

    /// <summary>Further parts that some patterns give away.</summary>
    public Player? anotherPostPlayerOpponent, otherAttackerA, otherDefenderA, anotherSideStriker, sideBackInCutInShotScene;
    public Player? defenderAinCutScene, defenderBinCutScene, defenderCinCutScene;

    /// <summary>The defender who took the ball; the chance belongs to his side from then on.</summary>
    public Player? interceptor;
    public bool isIntercepted;

    /// <summary>The shooter came forward from the back: to overlap, to head, or as the giant that he is.</summary>
    public bool defenderOverlapped, tovanBrellikOverlapped, tovanBrellikOverlapped2;

    /// <summary>What each step leaves to the next one.</summary>
    public int lastPassBonus;

    /// <summary>The value of each stage, by <see cref="AttackingProcess"/>.</summary>
    public readonly int[] degreesOfSuccess = new int[(int)AttackingProcess.Failed + 1];

    public ShotType whichTypeOfShot;
    public Result LevelOfSuccess, result_PK;

    /// <summary>The last passer shot himself and scored.</summary>
    public bool isCutInShot;

    /// <summary>The skill of the shooter is one of those that nothing stops.</summary>
    public bool IsExclusiveShootSkill;

    public UsedSkill initiaterUsedSkill, initiaterOpponentSkill;
    public UsedSkill lastPasserUsedSkill, lastPasserSecondSkill, lastPasserOponentSkill;
    public UsedSkill shooterUsedSkill, shooterSecondSkill, shooterThirdSkill, shooterOpponentSkill;
    public UsedSkill keeperSkill, sideBackSkillInCutInShotScene, sideBackSecondSprint;
    public UsedSkill otherAttackerAUsedSkill, otherDefenderAUsedSkill;

    /// <summary>Skills of those who touch the ball more than once.</summary>
    public UsedSkill[] exInitiatorUsedSkills = [], exLastPasserUsedSkills = [];

    /// <summary>How hard the saved shot hit the keeper, and how much he bears.</summary>
    public int keeperBreakingPower, keeperToughness;

    /// <summary>What a footballer learns by each thing he does well.</summary>
    public int exp;

    /// <summary>A staged match, which the user's side can't lose.</summary>
    public bool isYaocho;

    /// <summary>Where goals are booked.</summary>
    public required MatchScore Score;

    /// <summary>Every draw of the chance comes from here.</summary>
    public required Random Random;

    public AttackKind Kind => FinishPatternID.GetKind();

    public bool IsUserAttacking => team == playerTeam;

    public Team DefendingTeam => IsUserAttacking ? opposingTeam : playerTeam;

    /// <summary>In a staged match the skills of the user's side never fail.</summary>
    internal bool IsStagedForAttack => isYaocho && IsUserAttacking;
    internal bool IsStagedForDefense => isYaocho && !IsUserAttacking;

    /// <summary>Until the user leads in a staged match, nothing stops his attacks.</summary>
    internal bool IsSureGoal => IsStagedForAttack && Score.PlayerTeam.Goals.Count == 0;

    /// <summary>Whoever came forward does not shoot after all.</summary>
    internal void ForgetRun() => defenderOverlapped = tovanBrellikOverlapped = tovanBrellikOverlapped2 = false;

    internal ref int Degree(AttackingProcess stage) => ref degreesOfSuccess[(int)stage];
}
