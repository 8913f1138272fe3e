/*
 * Opens the windows about a footballer and the reports over a plain background. Each stage hands
 * Stage an action; Stage signs in at once and runs the action only at the start, so that it finds
 * the squad filled. Trained and Foreign prepare a man by changing his entry in that squad, and
 * Report wraps a single report entry into a list and starts it.
 */
using Zel.Club;
using Zel.Engine;
using static Zel.Footballers.LevelUpReportData;

namespace Zel.Footballers;

/// <summary>The windows about one footballer and the reports, for an invented club and without a server.</summary>
internal static class ProfileStages
{
    /// <summary>
    /// Keys into the signed-in squad; a missing one makes the lookup throw.
    /// </summary>
    private const long Keeper = 1, Star = 11, Stranger = 20;

    private static Dictionary<long, OwnedFootballerData> Squad => GameStateManager.OwnedFootballerData.Value!;

    [Level("Profile", IsStage = true)]
    private static IEnumerable<SceneObject> Own() => Stage(() => PlayerInformationWindow.Open(Trained(Star)));

    [Level("Profile of a keeper", IsStage = true)]
    private static IEnumerable<SceneObject> OwnKeeper() => Stage(() => PlayerInformationWindow.Open(Squad[Keeper]));

    [Level("Profile of an opponent", IsStage = true)]
    private static IEnumerable<SceneObject> Opponent() => Stage(() => PlayerInformationWindow.Open(Foreign()));

    [Level("Profile of a helper", IsStage = true)]
    private static IEnumerable<SceneObject> Helper() => Stage(() =>
        PlayerInformationWindow.Open(new CupHelper { user = new() { club_name = "Heron Park" }, user_footballer = Foreign() }));

    [Level("Points", IsStage = true)]
    private static IEnumerable<SceneObject> Points() => Stage(() =>
    {
        PlayerStatusSetup.Open(Trained(Star));
        var window = World.Current.Find<PlayerStatusSetup>()!;
        // Calls for the first ability three times and for the sixth once, four steps against the 6
        // bonus points that Trained gives. The window must be open before Find can return it.
        foreach (var place in (int[])[0, 0, 0, 5]) window.UpdateFootballerParameter(window.Points.Abilities[place], 1);
    });

    /// <summary>The three cuts are seen at about 1, 2.2 and 3.5 seconds.</summary>
    [Level("Level-up", IsStage = true)]
    private static IEnumerable<SceneObject> Cuts() => Report(() => CreateClubLevelUp(24, 25, 0));

    [Level("Report of the club", IsStage = true)]
    private static IEnumerable<SceneObject> Club() => Stage(() => DialogManager.Instance.CallAppliDialog(
        CreateClubLevelUp(19, 25, 0).message, SystemDialog.AppearanceType.ClubLevelUp, SystemDialog.ButtonType.Ok, null));

    /// <summary>
    /// The rise by one level exists only in the report; the men keep their level.
    /// </summary>
    [Level("Report of footballers", IsStage = true)]
    private static IEnumerable<SceneObject> Footballers() => Report(() => CreateFootballerLevelUp(
    [
        .. Squad.Values.Take(9).Select(man =>
            new ListItemParam(man.commonData!.name, man.commonData.playing_year, man.level, man.level + 1, man.levelMax)),
    ]));

    [Level("Report of a formation", IsStage = true)]
    private static IEnumerable<SceneObject> Formation() => Report(() => CreateFormationGet(3));

    [Level("Report of a league", IsStage = true)]
    private static IEnumerable<SceneObject> League() => Report(() => CreateLeagueUp(8, 9));

    /// <summary>
    /// Changes the squad's own entry and returns that same object, not a copy. The experience is
    /// multiplied before it is divided: 800 gives 500, whereas 5 / 8 in whole numbers would be 0.
    /// </summary>
    private static OwnedFootballerData Trained(long id)
    {
        var (man, person) = (Squad[id], Squad[id].commonData!);
        (man.bonus_point, man.level_experience, man.can_gift) = (6, man.levelData!.experience * 5 / 8, 1);
        (man.skill_id1, man.skill_id2) = (person.skill_id1, person.skill_id2);
        (man.skill_id3, man.skill_slot_number) = (SkillDataManager.AllData[0].id, 3);
        return man;
    }

    /// <summary>
    /// Raises the owner's id so that it differs from the one the squad came with. The change stays
    /// in the squad, and another call raises it again.
    /// </summary>
    private static OwnedFootballerData Foreign()
    {
        Squad[Stranger].user_id++;
        return Trained(Stranger);
    }

    /// <summary>
    /// The entry is a function because some reports read the squad, which must not happen before
    /// Stage has signed in.
    /// </summary>
    private static SceneObject[] Report(Func<LevelUpReportData> entry) => Stage(() => new LevelUpReportList { entry() }.StartReport(null));

    private static SceneObject[] Stage(Action open)
    {
        StageSquad.SignIn();
        return [InterfaceCamera.Create(), Piece.At(0, 0, 100, new PageBackground { IsForLists = true }, new AtStart(open))];
    }
}
