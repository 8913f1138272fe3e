/*
 * Builds the FinishPattern for a scene from its script and a Take. Create lines up both clubs
 * below the scene's object, sets the fields of the chance, and only then hands out parts and
 * skills, because GiveParts reads the attacking side and the outcome from the chance. The men
 * leave here with an avatar that knows its look but has not been generated; GiveBody does that
 * separately, man by man.
 */
using Zel.Engine;
using Zel.PlayerAvatar;
using static Zel.Match.FinishPattern;

namespace Zel.Match;

/// <summary>Two clubs of the tables and a chance between them, for a scene that runs without a match.</summary>
internal static class TestCast
{
    /// <summary>
    /// The chance falls in minute 22 of its half, so a take in the second half shows 22 + 45 = 67.
    /// </summary>
    private const int FormationId = 1, MinuteOfHalf = 22, HalfMinutes = 45;

    // White against red, with the keepers' kits of clubs whose men stand out against the net.
    private static readonly (int Id, int Keeper) ownClub = (40, 29), otherClub = (57, 31);
    /// <summary>
    /// All are positive here; Create flips signs on a copy to make an attack fail, so this shared
    /// array must stay unchanged.
    /// </summary>
    private static readonly int[] degrees = [64, 12, 71, 21, 38, 96, 25];

    /// <param name="scene">The men live below it, and go with it.</param>
    public static FinishPattern Create(SceneObject scene, SceneScript script, Take take)
    {
        var players = new SceneObject("Debug Players");
        scene.Children.Add(players);
        var (own, other) = (LineUpClub(players, ownClub, take.Skill), LineUpClub(players, otherClub, take.Skill));
        // A mirrored take uses the script's last pattern and others the first; with no patterns
        // the ID is the default. In the penalty scene LevelOfSuccess is the foul that led to the
        // kick, and the take's ending shows only in result_PK.
        var chance = new FinishPattern
        {
            Score = new(),
            Random = new(0),
            playerTeam = own,
            opposingTeam = other,
            team = take.IsOpponentAttacking ? other : own,
            FinishPatternID = script.Patterns.ElementAtOrDefault(take.IsMirrored ? ^1 : 0),
            reverseFlag = take.IsMirrored && script is { Kind: SceneKind.Attack, FreeKick: null },
            whenItHappend = MinuteOfHalf + (take.Is2ndHalf ? HalfMinutes : 0),
            LevelOfSuccess = script.Scene == SceneNames.PenaltyKick ? Result.Fauled : take.Ending,
            result_PK = take.Ending,
            whichTypeOfShot = take.IsSecondKicker ? ShotType.FreeKick : take.Shot,
            secondKickersShot = take.IsSecondKicker,
            isCutInShot = take.IsCutInShot,
            isIntercepted = take.IsIntercepted,
        };
        // CopyTo throws if the target has fewer than seven places.
        degrees.CopyTo(chance.degreesOfSuccess, 0);
        // A stopped shot meets this condition and the next, so it turns two degrees negative; a
        // save or a foul turns only the Failed one, and a goal leaves all seven positive.
        if (take.Ending == Result.ShotFailed) chance.Degree(AttackingProcess.Receiving) *= -1;
        if (take.Ending != Result.Goaled) chance.Degree(AttackingProcess.Failed) *= -1;
        (chance.Score.PlayerTeam.InCutScenes, chance.Score.OpposingTeam.InCutScenes) =
            script.Scene switch { SceneNames.Draw => (1, 1), SceneNames.Loss => (1, 3), _ => (2, 1) };
        GiveParts(chance, script);
        InsertChoiceSkills(chance, take.Skill);
        return chance;
    }

    /// <summary>Only those who are seen get a figure.</summary>
    public static void GiveBody(Player man)
    {
        // A man without an avatar, or whose avatar is no longer clean, is passed over, number
        // colour included.
        if (man.Get<AvatarController>() is not { } avatar || !avatar.IsClean()) return;
        avatar.Generate();
        man.UpdateNumberColor();
    }

    /// <summary>
    /// Both ids must exist in the club table, as the rows are used at once. The second id lends
    /// only its keeper's kit.
    /// </summary>
    private static Team LineUpClub(SceneObject players, (int Id, int Keeper) source, Player.SkillID skill)
    {
        var club = NpcClubDataManager.Get(source.Id);
        var team = new Team
        {
            npcTeamSource = club,
            teamName = club.name,
            emblermID = club.emblem_id,
            userOrNPC = OpponentType.NpcTeam,
            SelectedFormationID = FormationId,
        };
        // Starters is read only after this call has filled the team.
        LineUp.LoadOpposingTeam(team, leagueLevel: 1);
        // A skill without a row in the table gives id 0. The one OwnedSkill is shared by the whole
        // side.
        var skills = new OwnedSkill(SkillDataManager.AllData.FirstOrDefault(row => row.logic_skill_id == (int)skill)?.id ?? 0);
        var kits = new Kits(club.field_uniform, NpcClubDataManager.Get(source.Keeper).keeper_uniform);
        foreach (var man in team.Starters)
        {
            man.ownedSkill = skills;
            players.Children.Add(new SceneObject(man.Name)
            {
                Layer = GameLayers.FieldPlayer,
                Components = { man, new AvatarController { Infomation = man.GetLook(kits) } },
            });
            // Comes after the man has joined his scene object, next to his AvatarController.
            man.ReadyForCutScene();
        }
        return team;
    }

    /// <summary>
    /// Takes fixed places from the line-ups, so the attackers need at least nine field players and
    /// the defenders six. When the opponent attacks, c.team is the other club and the parts change
    /// sides with it.
    /// </summary>
    private static void GiveParts(FinishPattern c, SceneScript script)
    {
        var (attack, defence) = (c.team.fieldPlayers, c.DefendingTeam.fieldPlayers);
        (c.initiator, c.lastPasser, c.shooter, c.otherAttackerA) = (attack[5], attack[6], attack[8], attack[4]);
        (c.initiatorOpponent, c.lastPasserOpponent, c.shooterOpponent) = (defence[5], defence[3], defence[2]);
        // One defender fills three parts, so a scene that shows two of them together shows the
        // same man.
        c.otherDefenderA = c.sideBackInCutInShotScene = c.anotherPostPlayerOpponent = defence[1];
        c.TheGoalKeeper = c.DefendingTeam.goalKeeper;
        (c.initiatorInFoulScene, c.lastPasserInFoulScene, c.shooterInFoulScene) = (c.initiator, c.lastPasser, c.shooter);
        (c.initiatorOpponentInFoulScene, c.lastPasserOpponentInFoulScene) = (c.initiatorOpponent, c.lastPasserOpponent);
        c.shooterOpponentInFoulScene = c.shooterOpponent;
        // The fouled shooter takes the penalty himself.
        if (c.LevelOfSuccess == Result.Fauled) c.previousShooter = c.shooter_PK = c.shooter;
        if (script.Scene == SceneNames.ShortFreeKick) c.secondFreeKicker = attack[7];
    }

    /// <summary>
    /// Gives the same skill to attackers, their opponents and the keeper, so whichever of them a
    /// scene looks at, the chosen skill is found.
    /// </summary>
    private static void InsertChoiceSkills(FinishPattern c, Player.SkillID choiceskill)
    {
        var skill = new UsedSkill(choiceskill, Player.SkillID.NULL, FinishPatternUtil.BASE_INTENSITY_RATIO);
        c.initiaterUsedSkill = c.initiaterOpponentSkill = c.lastPasserUsedSkill = c.lastPasserSecondSkill = skill;
        c.lastPasserOponentSkill = c.shooterUsedSkill = c.shooterSecondSkill = c.shooterOpponentSkill = c.keeperSkill = skill;
    }
}
