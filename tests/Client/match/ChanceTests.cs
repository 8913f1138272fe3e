/*
 * Plays single chances of a match with fixed luck and compares the outcome, written as one line of
 * text, with a value worked out beforehand. The constructor replaces the shared match constants
 * and the skill table, and Dispose puts them back, which xunit does around each case. Create
 * builds two fresh teams and hands out the skills named in a short text; Play runs the chance and
 * describes how it ended. Tests that need more than that line call Create themselves and look at
 * the chance afterwards.
 */
using System.Globalization;
using Zel.Match;

namespace Zel.Tests;

/// <summary>
/// Chances whose luck is known, between a side that can do everything at 100 or a little more and one at 60. All match constants are 1,
/// so that every value can be worked out in the head. Expected are pattern, scorer or shooter, end and the values of the stages.
/// </summary>
public sealed class ChanceTests : IDisposable
{
    /// <summary>
    /// Tireless is far above the other abilities, so that tiredness cannot change a result.
    /// </summary>
    private const int Strong = 100, Weak = 60, Tireless = 100_000;
    /// <summary>
    /// Heading of the skill table as text; the rows added in the constructor must keep its column
    /// order.
    /// </summary>
    private const string Skills = "9,id,skill_id,level,name,possibility,intensity,logic_skill_id\n";

    /// <summary>How much more each ability is, in the order of the tables, so that none can stand in for another.</summary>
    private static readonly int[] leads = [1, 0, 2, 3, 4, 5, 6, 7, 8, 9, 1, 2];

    /// <summary>
    /// Holds the replaced constants for the length of one case; disposing it brings the shipped
    /// values back.
    /// </summary>
    private readonly OtherTable constants;

    static ChanceTests() => GameContent.Load();

    public ChanceTests()
    {
        // These stay at 0 so that no attack is fouled, cut inside or passed back by itself. Tests
        // that want such a turn set the one they need to 1.
        string[] never = ["MIN_FAUL_RATE", "MAX_FAUL_RATE", "SELECT_CUTIN_DRIBBLE_RATE_MAX", "SELECT_RETREAT_BASE_RATE"];
        constants = new OtherTable(MatchConstantDataManager.Instance,
            [.. MatchConstantDataManager.AllData.Select(row => (row.name, never.Contains(row.name) ? 0f : 1f))]);
        // Each skill comes off half of the time and is worth 10.
        var rows = Enum.GetValues<Player.SkillID>().Distinct().Select(skill => (int)skill).Where(skill => skill > 0)
            .Select(skill => $"1,{skill},{skill},1,,50,10,{skill}\n");
        // Distinct is needed because an enum lists a value once for each of its names, which would
        // give the same skill two rows. Values of 0 and below get no row.
        Assert.True(SkillDataManager.Instance.Setup(Skills + string.Concat(rows), 1));
    }

    /// <summary>
    /// Both tables are static and would otherwise carry the test values into other test classes.
    /// </summary>
    public void Dispose()
    {
        constants.Dispose();
        SkillDataManager.Instance.LocalSetup();
    }

    /// <summary>
    /// These rows are the measure for the skill tests below: CtoC_Through without skills has 114 as
    /// its fifth value and ends as Goaled, so any other number there comes from the skill or the
    /// luck.
    /// </summary>
    [Theory]
    [InlineData("LtoC_Cross", "LtoC_Cross 8 Goaled: 106 39 246 117 154 359 0")]
    [InlineData("RtoC_EarlyCross", "RtoC_EarlyCross mirrored 8 Goaled: 0 0 206 72 149 354 0")]
    [InlineData("LtoL_ShortPass", "LtoL_ShortPass 8 Goaled: 40 79 290 156 193 297 0")]
    [InlineData("CtoC_Counter", "CtoC_Counter 8 ShotSaved: 0 0 0 206 77 181 -12")]
    [InlineData("CtoC_Through", "CtoC_Through 8 Goaled: 0 0 211 77 114 218 0")]
    [InlineData("CtoL_OneTwo", "CtoL_OneTwo mirrored 4 Goaled: 106 39 249 115 152 357 0")]
    [InlineData("CtoC_PostPlay", "CtoC_PostPlay 9 Goaled: 0 0 232 102 179 384 0")]
    [InlineData("CtoC_Dribble", "CtoC_Dribble 0 ShotSaved: 0 0 0 0 37 141 -52")]
    [InlineData("MiddleShot", "MiddleShot 0 Goaled: 0 0 0 0 0 205 0")]
    [InlineData("L_CornerKick", "L_CornerKick mirrored 0 Goaled: 0 0 0 0 77 281 0")]
    [InlineData("CtoL_PostPlay", "CtoL_PostPlay mirrored 2 Goaled: 105 38 78 53 130 234 0")]
    [InlineData("LtoC_CutInShot", "LtoC_CutInShot 2 Goaled: 106 -28 74 12 51 256 0")]
    [InlineData("LtoL_SideBackAttack", "LtoL_SideBackAttack 8 Goaled: 0 40 79 286 323 528 0")]
    [InlineData("CtoL_TwoTopCounter", "CtoL_TwoTopCounter 9 Goaled: 211 144 351 222 299 403 0")]
    [InlineData("LtoC_TikiTaka", "LtoC_TikiTaka 8 Goaled: 211 355 921 854 997 1101 0")]
    [InlineData("LtoL_OneTwoThree", "LtoL_OneTwoThree 8 Goaled: 211 82 375 246 325 429 0")]
    [InlineData("LtoR_FarSideVolley", "LtoR_FarSideVolley 9 Goaled: 206 81 369 239 316 521 0")]
    [InlineData("LtoC_GrounderCross", "LtoC_GrounderCross 8 Goaled: 208 79 263 133 210 416 0")]
    [InlineData("LtoC_Volley", "LtoC_Volley 9 Goaled: 208 78 283 153 230 435 0")]
    [InlineData("LtoC_Decoy", "LtoC_Decoy 8 Goaled: 211 81 161 0 242 452 0")]
    public void Every_kind_of_attack_goes_its_way(string pattern, string expected) => Assert.Equal(expected, Play(pattern, isLucky: false));

    /// <summary>
    /// With one rate raised to 1 the attack asked for is no longer the one that is played. The
    /// first word of the result is the new pattern, while Fauled followed by a second result means
    /// that a penalty was taken.
    /// </summary>
    [Theory]
    [InlineData("LtoC_Cross", "SELECT_CUTIN_DRIBBLE_RATE_MAX", "LtoC_CutInDribble 2 ShotSaved: 0 0 0 0 37 141 -52")]
    [InlineData("RtoC_Cross", "SELECT_RETREAT_BASE_RATE", "RtoC_Cross_backpass mirrored 5 Goaled: 106 39 246 117 154 359 0")]
    [InlineData("RtoC_Cross", "MAX_FAUL_RATE", "L_FreeKick 0 Goaled: 106 39 246 117 0 310 0")]
    [InlineData("CtoL_OneTwo", "MAX_FAUL_RATE", "ShortRangeFK 0 Goaled: 106 39 249 115 0 310 0")]
    [InlineData("LtoL_ShortPass", "MAX_FAUL_RATE", "LtoL_ShortPass 0 Fauled Goaled: 40 79 290 156 0 313 0")]
    // He ran forward to head a cross that never came.
    [InlineData("LtoC_Cross", "SELECT_CUTIN_DRIBBLE_RATE_MAX", "LtoC_CutInDribble 2 ShotSaved: 0 0 0 0 37 141 -52", "6 TovanHead")]
    public void An_attack_can_turn_into_another(string pattern, string constant, string expected, string skills = "")
    {
        // Changes the table put in by the constructor, so Dispose undoes it and the next case
        // starts from 0 again.
        MatchConstantDataManager.Get(constant).intValue = 1;
        Assert.Equal(expected, Play(pattern, skills));
    }

    [Fact]
    public void No_attack_breaks_off_where_luck_takes_away_from_what_one_is_worth()
    {
        // At .5 luck can also lower a value, which the other tests, with a factor of 1, do not
        // cover.
        MatchConstantDataManager.Get("PLAY_RANDOM_FACTOR").floatValue = .5f;
        foreach (var attack in Enum.GetNames<Formation.FinishPattern>().Take(FormationData.FINISH_PRIORITY_LENGTH))
        {
            var chance = Create(attack, "", isLucky: true, new MatchScore());
            // Replaces the fixed luck from Create by a seeded generator, so the draws vary within
            // a run but repeat from run to run.
            chance.Random = new(1);
            // The name stands on both sides only so that a failure says which attack threw.
            Assert.Equal((attack, null), (attack, Record.Exception(chance.Play)));
        }
    }

    [Fact]
    public void Who_marked_the_winger_may_defend_the_free_kick_in_another_part()
    {
        MatchConstantDataManager.Get("MAX_FAUL_RATE").intValue = 1;
        var chance = Create("RtoC_Cross", "", isLucky: true, new MatchScore());
        chance.Play();
        // The free kick gives the last passer a new opponent, so the man who marked the winger is
        // found only in the field for the foul scene. Reading lastPasserOpponent after the foul
        // would give the wrong man.
        Assert.Same(chance.lastPasserOpponentInFoulScene, chance.initiatorOpponent);
        Assert.NotSame(chance.initiatorOpponent, chance.lastPasserOpponent);
    }

    /// <summary>
    /// Read these against the rows without skills. For CtoC_Through the fifth value is 114:
    /// KillerPass lifts it to 211, DefenseCovering lowers it to 67 and the shot fails, and the
    /// keeper's OneOnOne leaves it alone but raises the last value from 0 to 79, which saves the
    /// shot.
    /// </summary>
    [Theory]
    [InlineData("LtoC_Cross", "against 4 Intercept", "RtoC_Cross mirrored 8 ShotFailed: 0 10 137 -72 -179 0 0")]
    [InlineData("CtoC_Dribble", "against 4 Intercept", "LtoC_Cross 8 ShotFailed: 0 10 137 -72 -179 0 0")]
    [InlineData("CtoC_Through", "4 KillerPass", "CtoC_Through 8 Goaled: 0 0 211 77 211 315 0")]
    [InlineData("CtoC_Through", "against 0 DefenseCovering", "CtoC_Through 8 ShotFailed: 0 0 211 77 67 0 0")]
    [InlineData("RtoC_EarlyCross", "against 0 TovanClear", "RtoC_EarlyCross mirrored 8 ShotFailed: 0 0 206 72 62 0 0")]
    [InlineData("CtoC_Dribble", "against 1 Chasing", "CtoC_Dribble 0 ShotSaved: 0 0 0 0 26 119 -10")]
    [InlineData("CtoC_Counter", "8 ControlShot", "CtoC_Counter 8 Goaled: 0 0 0 206 77 87 0")]
    [InlineData("CtoC_Counter", "8 Sprint", "CtoC_Counter 8 Goaled: 0 0 0 206 97 201 0")]
    [InlineData("CtoC_Through", "against keeper OneOnOne", "CtoC_Through 8 ShotSaved: 0 0 211 77 114 218 79")]
    [InlineData("LtoC_Cross", "6 TovanHead", "LtoC_Cross 6 Goaled: 106 39 246 117 127 137 0")]
    [InlineData("LtoL_ShortPass", "6 CutInShot", "LtoL_ShortPass 6 Goaled: 40 79 367 233 0 243 0")]
    [InlineData("LtoC_Cross", "8 SuperHeader", "LtoC_Cross 8 Goaled: 106 39 246 117 194 204 0")]
    [InlineData("LtoC_Cross", "8 SuperHeader, against keeper PunchingSave", "LtoC_Cross 8 ShotSaved: 106 39 246 117 194 204 265")]
    public void Skills_decide(string pattern, string skills, string expected) => Assert.Equal(expected, Play(pattern, skills));

    /// <summary>
    /// The expected text lists all the skills that were used, so it also shows which were not:
    /// SuperClear is given to a defender in the TwoTopCounter row but is missing from its result.
    /// "As" names the base skill where it differs from the owned one.
    /// </summary>
    [Theory]
    [InlineData("LtoL_ShortPass", "2 Maestro", "Initiator Maestro as Regista")]
    [InlineData("LtoL_ShortPass", "2 Dribbling", "Initiator Dribbling")]
    [InlineData("CtoR_OneTwo", "4 TechnicalPass", "Initiator TechnicalPass")]
    [InlineData("LtoC_Cross", "2 Sprint, against 1 Sprint", "LastPasser Sprint")]
    [InlineData("LtoC_Cross", "against 1 AggressiveDMF", "LastPasserOpponent AggressiveDMF")]
    [InlineData("L_CornerKick", "1 TechnicalKick", "LastPasser TechnicalKick")]
    [InlineData("L_CornerKick", "0 DynamicVolley", "Shooter DynamicVolley")]
    [InlineData("LtoL_ShortPass", "8 DynamicVolley", "Shooter DynamicVolley")]
    [InlineData("RtoC_EarlyCross", "8 Kurusore", "Shooter Kurusore as SuperHeader")]
    [InlineData("CtoC_PostPlay", "8 Privote, 9 Fantasista", "LastPasser Privote as PostPlay, Shooter Fantasista")]
    [InlineData(
        "CtoL_TwoTopCounter", "8 CounterAttack, 9 CounterAttack, against 0 SuperClear", "LastPasser CounterAttack, Shooter CounterAttack")]
    [InlineData("CtoC_Dribble", "0 Craque", "Shooter Craque as Dribbling")]
    [InlineData("LtoC_TikiTaka", "0 TechnicalPass", "LastPasser TechnicalPass, LastPasser TechnicalPass, LastPasser TechnicalPass")]
    [InlineData("LtoC_CutInShot", "2 CutInPhenolMeno, against 0 DefenseCovering", "Shooter CutInPhenolMeno as CutInShot")]
    [InlineData("LtoC_Volley", "9 Fantasista", "Shooter 2 Fantasista")]
    [InlineData("LtoC_Volley", "9 Wizard", "Shooter Wizard as Fantasista")]
    [InlineData("CtoL_PostPlay", "8 PostPlay, against 0 Chasing", "LastPasser PostPlay, LastPasserOpponent Chasing")]
    [InlineData("LtoC_GrounderCross", "against keeper SuperSaving", "GoalKeeper SuperSaving as PunchingSave")]
    public void Skills_stand_in_for_others(string pattern, string skills, string expected)
    {
        var chance = Create(pattern, skills, isLucky: true, new MatchScore());
        chance.Play();
        // Asks for the skill of each layer, in the order in which GameLayers declares its fields,
        // which is also the order in the expected texts. Shooters are asked for three numbers and
        // last passers for three extras, so LtoC_TikiTaka can name its passer three times; the
        // other layers are asked once.
        var used =
            from part in typeof(GameLayers).GetFields()
            let layer = (int)part.GetValue(null)!
            from number in layer == GameLayers.Shooter ? new[] { 1, 2, 3 } : [1]
            from extra in layer == GameLayers.LastPasser ? new[] { -1, 0, 1 } : [-1]
            let skill = FinishPatternUtil.GetEmitSkill(chance, layer, number, extra)
            where skill.IsUsed
            select $"{part.Name}{(number == 1 ? "" : $" {number}")} {skill.Id}{(skill.Id == skill.Base ? "" : $" as {skill.Base}")}";
        Assert.Equal(expected, string.Join(", ", used));
    }

    [Fact]
    public void In_a_staged_match_the_user_scores_once_and_never_concedes()
    {
        var score = new MatchScore();
        // The three chances share one score and are played in order, since the second depends on
        // the goal of the first. The same attack with the same luck is saved in an ordinary match,
        // so the first goal comes from the staging alone.
        string[] ends = [.. new[] { true, true, false }.Select(isUser =>
        {
            var chance = Create("CtoC_Counter", "", isLucky: false, score);
            chance.isYaocho = true;
            // Only the sides are swapped; team still points to the user's own team, which now
            // defends.
            if (!isUser) (chance.playerTeam, chance.opposingTeam) = (chance.opposingTeam, chance.playerTeam);
            chance.Play();
            return chance.LevelOfSuccess.ToString();
        })];
        Assert.Equal(["Goaled", "ShotSaved", "ShotSaved"], ends);
    }

    private static string Play(string pattern, string skills = "", bool isLucky = true)
    {
        var chance = Create(pattern, skills, isLucky, new MatchScore());
        chance.Play();
        // The teams are new for each chance, so a score above 0 can only come from this one. This
        // matters after a foul, where the man who scores need not be the shooter of the attack;
        // without a goal the shooter is named.
        var shooter = chance.playerTeam.fieldPlayers.FirstOrDefault(player => player.score > 0) ?? chance.shooter!;
        return $"{chance.FinishPatternID}{(chance.reverseFlag ? " mirrored" : "")} {shooter.positionID} {chance.LevelOfSuccess}" +
            $"{(chance.shooter_PK == null ? "" : " " + chance.result_PK)}: {string.Join(' ', chance.degreesOfSuccess)}";
    }

    /// <summary>
    /// Skills are given as "8 SuperHeader, against keeper PunchingSave": the place in the list of
    /// field players or the word keeper, then the skill, with "against" in front for the other
    /// side. An empty text gives none.
    /// </summary>
    private static FinishPattern Create(string pattern, string skills, bool isLucky, MatchScore score)
    {
        var (own, other) = (GetTeam(Strong), GetTeam(Weak));
        foreach (var skill in skills.Split(", ", StringSplitOptions.RemoveEmptyEntries))
        {
            var team = skill.StartsWith("against ", StringComparison.Ordinal) ? other : own;
            // Takes the last two words, so the same line reads entries with and without "against".
            var (who, what) = skill.Split(' ')[^2..] is [var first, var second] ? (first, second) : default;
            Player player = who == "keeper" ? team.goalKeeper : team.fieldPlayers[int.Parse(who, CultureInfo.InvariantCulture)];
            // A player holds one skill here, so a second entry for the same man would replace the
            // first. A name that is not in the enum throws.
            player.ownedSkill = new OwnedSkill((int)Enum.Parse<Player.SkillID>(what));
        }
        return new FinishPattern
        {
            playerTeam = own,
            opposingTeam = other,
            team = own,
            FinishPatternID = Enum.Parse<Formation.FinishPattern>(pattern),
            Score = score,
            Random = new Luck(isLucky),
        };
    }

    private static Team GetTeam(int ability)
    {
        var team = Squads.OfEquals();
        foreach (var player in team.Starters)
        {
            // For Strong the first values are 101, 100, 102 and 103. The tenth is then
            // overwritten, so its lead of 9 has no effect.
            int[] abilities = [.. leads.Select(lead => ability + lead)];
            abilities[9] = Tireless;
            player.SetAbilities(abilities);
            // Clears what the squad brings along besides its abilities, as any bonus left over
            // would shift the expected numbers. Field players and keepers keep theirs in different
            // fields.
            if (player is FieldPlayer man) Array.Clear(man.Bonuses);
            else ((GoalKeeper)player).gkCoachSysBonus = 0;
        }
        return team;
    }
}
