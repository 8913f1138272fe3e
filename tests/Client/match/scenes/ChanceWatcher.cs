/*
 * Plays one chance through its cut scenes and compares what is shown with what the chance holds.
 * Watch runs the scenes one after another: WatchScene follows each frame by frame, CheckCast looks
 * at the men as soon as they are placed, and Check reads each board when it first appears. Skill
 * names gather over the whole chance, commentary lines over one scene. Differences go through
 * Expect into one list, which Watch hands back, so a caller sees them together. An instance serves
 * one chance, since names and faults are not cleared.
 */
using System.Numerics;
using Zel.Club;
using Zel.Match;
using Zel.Match.Directing;
using static Zel.Match.FinishPattern;

namespace Zel.Tests;

/// <summary>Watches all scenes of one chance, and tells where they differ from what the engine has noted.</summary>
internal sealed class ChanceWatcher(ShownMatch match, FinishPattern chance)
{
    /// <summary>
    /// One frame of a tenth of a second comes two seconds into each scene, so that a scene must
    /// also hold together when a frame takes too long.
    /// </summary>
    private const float Hitch = .1f, HitchAt = 2;

    /// <summary>Metres from the ball within which a man takes part in the play, also with a run off the ball.</summary>
    private const float InPlay = 10;

    /// <summary>
    /// The frame belongs to the key, so a skill named again in a later frame counts twice, but two
    /// boards in the same frame count once.
    /// </summary>
    private readonly HashSet<(Player.SkillID Skill, long Frame)> named = [];
    private readonly HashSet<string> lines = [];
    private readonly List<string> faults = [];

    /// <summary>Of two skills of one kind, with which a shooter gets free and strikes, only the second is named.</summary>
    private bool HasNamedAnother =>
        chance.shooterSecondSkill.Base == chance.shooterUsedSkill.Base && IsNamed(chance.shooterSecondSkill.Id);

    /// <summary>The skills that a chance notes, by the names of their fields.</summary>
    public static IEnumerable<(string Field, Player.SkillID Skill)> SkillsOf(FinishPattern chance) =>
        from field in typeof(FinishPattern).GetFields()
        from used in (field.GetValue(chance) switch { UsedSkill one => [one], UsedSkill[] many => many, _ => [] }).Index()
        where used.Item.IsUsed
        select (field.Name + (field.FieldType.IsArray ? used.Index : ""), used.Item.Id);

    public List<string> Watch()
    {
        // Goals are counted for the attacking side, and the count is taken before the first scene
        // so that only this chance's goal shows up in the difference.
        var side = chance.IsUserAttacking ? chance.Score.PlayerTeam : chance.Score.OpposingTeam;
        var (goals, shown) = (side.InCutScenes, new List<string>());
        // The chance is entered twice so that another scene follows it. The loop below ends when
        // the index leaves 0, which is when that second entry begins.
        GameResult.FirstHalfResults = GameResult.SecondHalfResults = [chance, chance];
        match.Show();
        while (match.Game.CutSceneIndex == 0)
        {
            shown.Add(match.World.Level);
            WatchScene(match.Scene!, side);
        }
        Expect(shown.SequenceEqual(Road(chance)), $"goes {string.Join(", ", shown)}");
        // A goal may be counted once, and only if the chance ends in one. Without a goal the count
        // must not move.
        Expect(side.InCutScenes == goals + (IsGoal(chance) ? 1 : 0), "counts its goal wrongly");
        // A shooter's skill may go unnamed if his second skill of the same kind was named in its
        // place.
        foreach (var (field, skill) in SkillsOf(chance))
            Expect(IsNamed(skill) || (skill == chance.shooterUsedSkill.Id && HasNamedAnother), $"does not name {field}: {skill}");
        // A skill used by two men may be named twice, but not three times.
        foreach (var (skill, times) in named.CountBy(board => board.Skill))
            Expect(times <= SkillsOf(chance).Count(used => used.Skill == skill), $"names {skill} more often than it was used");
        // The scene that follows must not call anybody onto the pitch.
        match.Scene!.Object.DestroyNow();
        return faults;
    }

    /// <summary>
    /// After a foul the penalty decides: Fauled with a result_PK of Goaled is a goal, Fauled with a
    /// saved penalty is not.
    /// </summary>
    private static bool IsGoal(FinishPattern chance) =>
        (chance.LevelOfSuccess == Result.Fauled ? chance.result_PK : chance.LevelOfSuccess) == Result.Goaled;

    /// <summary>
    /// The scenes expected, in order. A foul in LtoC_Cross with a converted penalty gives the
    /// attack, PenaltyKick and Goal; a direct free kick first shows the scene that leads to it and
    /// then the kick itself.
    /// </summary>
    private static IEnumerable<string> Road(FinishPattern chance)
    {
        yield return SceneNames.Of(chance.FinishPatternID);
        if (chance.FinishPatternID == Formation.FinishPattern.L_FreeKick) yield return "L_FreeKick";
        if (chance.FinishPatternID == Formation.FinishPattern.ShortRangeFK) yield return "ShortRange_FreeKick";
        if (chance.LevelOfSuccess == Result.Fauled) yield return "PenaltyKick";
        if (IsGoal(chance)) yield return "Goal";
    }

    private void WatchScene(CutScene scene, SideScore side)
    {
        // The usual frame length is kept here because the hitch overwrites match.Frame; it is put
        // back once the scene is over.
        var (frame, seen, length) = (match.Frame, new HashSet<Board>(), 0f);
        var director = match.World.Find<SceneDirector>()!;
        // Hooked up before the scene is watched, as the cast can be judged only when the men have
        // been placed.
        scene.Placed += () => CheckCast(scene, side);
        var nearest = new Dictionary<ShowingParameterKai, (string Who, float Metres)>();
        lines.Clear();
        match.Watch(seconds =>
        {
            // The window is one usual frame wide, so a single step gets the long frame and the
            // next one is normal again.
            match.Frame = seconds >= HitchAt && seconds < HitchAt + frame ? Hitch : frame;
            // Time behind a fully black screen is not counted, nor time after a skip.
            if (!SceneSkipButton.pushed) length += scene.blackScreen.Alpha < 1 ? match.Frame : 0;
            lines.Add(scene.commentary.Text);
            // seen.Add doubles as the filter: it is true only the first time, so a board is
            // checked once, in the frame in which it turns up.
            foreach (var board in scene.Object.Children.Select(child => child.Get<Board>()).OfType<Board>().Where(seen.Add)) Check(board);
            foreach (var board in seen.OfType<ShowingParameterKai>().Where(board => board.IsAlive))
            {
                // For each skill board the smallest distance between its man and the ball is kept
                // while the board is alive. He may thus be far off when it appears, as long as he
                // comes close before it goes.
                var metres = Vector3.Distance(board.player!.Position, scene.theBall!.Position);
                if (nearest.TryGetValue(board, out var before) && before.Metres < metres) continue;
                nearest[board] = ($"{scene.Cast.LastOrDefault(part => part.Man.Object == board.player).Role}", metres);
            }
        });
        foreach (var (board, (who, metres)) in nearest)
            Expect(metres < InPlay, $"{scene.Script.Scene} names {board.showingSkill} while its {who} is {metres:0} m from the ball");
        match.Frame = frame;
        // Shortest and longest time in seconds. The arms are tried in order, so a scene with a
        // free kick gets 4 to 5 even if it would also match a later arm.
        var (least, most) = scene.Script switch
        {
            { Kind: SceneKind.Goal } => (4.5f, 5.5f),
            { FreeKick: not null } => (4, 5),
            { Kind: SceneKind.SetPiece } or { Scene: "R_CornerKick" } => (5, 8),
            _ => (6f, 12f),
        };
        // Half a second less and a fifth more are let pass: a goal scene may last from just over
        // 4.0 to just under 5.7 seconds.
        Expect(length > least - .5f && length < most + .2f, $"{scene.Script.Scene} lasts {length:0.0} s");
        // Text keys begin with "C_", so such a line is a key that was not turned into text.
        Expect(!lines.Any(line => line.StartsWith("C_", StringComparison.Ordinal)), "shows a key");
        // What the plan has somebody say must really have stood in the commentary in some frame.
        foreach (var say in director.Plan!.Cues.Select(cue => cue.Sentence).OfType<Sentence.Say>())
            Expect(lines.Contains(scene.commentaryTexts[(int)say.Slot]), $"{scene.Script.Scene} drops its line {say.Slot}");
        // The set holds distinct texts, so a single entry means that the commentary did not change
        // during the scene.
        Expect(scene.isGoalScene || lines.Count > 1, $"{scene.Script.Scene} says nothing");
    }

    private void CheckCast(CutScene scene, SideScore side)
    {
        // Throws if two men are placed in one role.
        var cast = scene.Cast.ToDictionary(part => part.Role, part => part.Man);
        if (scene is GoalScene goal)
        {
            // The scorer is taken from the score, by the minute of the chance; if a side has
            // several goals in that minute, the last one counts.
            var scorer = side.Goals.Last(booked => booked.Minute == chance.whenItHappend).Scorer;
            Expect(cast[Role.Shooter].Name == scorer && goal.shootPlayerName.Text == scorer, "celebrates another than the scorer");
            Expect(cast.Values.All(man => man.hisTeam == chance.team), "lets an opponent celebrate");
            return;
        }
        var (isFoul, isBeforePenalty) = (scene.Script.FreeKick is not null, scene.levelOfSuccess == Result.Fauled);
        // The chance keeps a separate shooter for each stage. Before a penalty it is
        // previousShooter, because by then chance.shooter no longer stands for the man of the open
        // play.
        var shooter = isFoul ? chance.shooterInFoulScene : isBeforePenalty ? chance.previousShooter : chance.shooter;
        // Only roles through which the ball goes are compared. For those without a field in the
        // chance, the scene's own choice is the measure.
        foreach (var role in scene.World.Find<SceneDirector>()!.Plan!.Touches.Select(touch => touch.Role).Distinct())
        {
            var chosen = role switch
            {
                Role.Shooter => shooter,
                Role.LastPasser => isFoul ? chance.lastPasserInFoulScene : chance.lastPasser,
                Role.Initiator => isFoul ? chance.initiatorInFoulScene : chance.initiator,
                Role.SecondKicker => chance.secondFreeKicker,
                Role.Keeper => chance.DefendingTeam.goalKeeper,
                _ => scene[role],
            };
            Expect(cast.TryGetValue(role, out var man) && man == chosen, $"{scene.Script.Scene} lets the ball go through another {role}");
        }
    }

    /// <summary>
    /// Skill boards must name a skill that their man owns, ability boards his name and his value
    /// with bonus. An ability board without a man is passed over.
    /// </summary>
    private void Check(Board board)
    {
        var man = board.player?.Get<Player>();
        if (board is ShowingParameterKai skill)
        {
            named.Add((skill.showingSkill, match.World.Frame));
            var owned = man!.ownedSkill.Find(skill.showingSkill);
            Expect(owned is not null && skill.paramType.Text == owned.name, $"names {skill.showingSkill} for a man who lacks it");
        }
        else if (board is ShowingParameter ability && man is not null)
        {
            Expect(ability.playerName.Text == man.Name || ability.playerName.Text == man.GetSurname(), "names another man on a board");
            Expect(!ability.playerName.View!.Layout.IsShortened, $"cuts the name {ability.playerName.Text}");
            Expect(ability.param.Text == $"{ValueOf(man, ability.paramType.Text)}", $"shows a wrong {ability.paramType.Text}");
        }
    }

    /// <summary>
    /// Finds the value by the translated caption, since that is what the board shows. For a keeper
    /// both DEFENSE and TOUGHNESS stand for his Defense.
    /// </summary>
    private static int ValueOf(Player man, string caption)
    {
        (string Key, int Value)[] values = man switch
        {
            FieldPlayer f =>
            [
                ("KICK", f.ShotPower + f.ShotBonus), ("HEADING", f.Header + f.HeaderBonus), ("SPEED", f.Speed + f.SpeedBonus),
                ("TOUGHNESS", f.Toughness + f.ToughnessBonus), ("DECISION", f.Agility + f.AgilityBonus),
                ("ASIST", f.Assist + f.AssistBonus), ("CONTROLL", f.Control + f.ControlBonus), ("DEFENSE", f.Defense + f.DefenseBonus),
            ],
            GoalKeeper k => [("JUMP", k.Jump), ("SAVING", k.Saving), ("DEFENSE", k.Defense), ("TOUGHNESS", k.Defense)],
            _ => [],
        };
        var found = Array.Find(values, value => TextDataManager.Change("C_SELFTRAINING_LABEL_" + value.Key) == caption);
        // Field players' bonuses are already in the table, so only a keeper's is added here. A
        // caption that matches nothing yields a value of 0.
        return found.Value + ((man as GoalKeeper)?.gkCoachSysBonus ?? 0);
    }

    /// <summary>
    /// Notes the fault and goes on instead of throwing, so that one run reports everything that is
    /// wrong with the chance.
    /// </summary>
    private void Expect(bool isSo, string fault)
    {
        if (!isSo) faults.Add($"{SceneNames.Of(chance.FinishPatternID)} {chance.LevelOfSuccess}: {fault}");
    }

    private bool IsNamed(Player.SkillID skill) => named.Any(board => board.Skill == skill);
}
