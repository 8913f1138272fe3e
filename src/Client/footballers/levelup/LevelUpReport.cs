/*
 * Shows the entries of a LevelUpReportList as a chain of dialogs. StartReport puts a component
 * into the current world and, if the list holds a club level-up, lets ImageScreenForLevelUp play
 * first. Begin then starts CallbackDialogLevelup, which takes one entry from the queue and shows
 * it; the dialog's answer calls the same method again. Once the queue is empty, the object is
 * destroyed and the caller's callback runs.
 */
using Zel.Engine;
using static Zel.Footballers.LevelUpReportData;
using Appearance = Zel.SystemDialog.AppearanceType;

namespace Zel.Footballers;

/// <summary>Tells what has risen, one dialog after the other. A club that has grown is celebrated first.</summary>
public sealed class LevelUpReport : Component
{
    private const string Jingle = "08_levelup";

    /// <summary>
    /// A new ReportType needs a row here, or Show throws when such an entry comes up.
    /// </summary>
    private static readonly Dictionary<ReportType, (Appearance Appearance, string Post, string Switch)> kinds = new()
    {
        [ReportType.FootballerLevelUp] =
            (Appearance.FootballerLevelUp, "C_FACEBOOK_MESSAGE_PLAYER_LEVEL_UP", "ENABLE_PLAYER_LEVEL_UP_FACEBOOK_SWITCH"),
        [ReportType.ClubLevelUp] = (Appearance.ClubLevelUp, "C_FACEBOOK_MESSAGE_TEAM_LEVEL_UP", "ENABLE_TEAM_LEVEL_UP_FACEBOOK_SWITCH"),
        [ReportType.FormationGet] =
            (Appearance.FormationGet, "C_FACEBOOK_MESSAGE_NEW_FORMATION_GET", "ENABLE_NEW_FORMATION_GET_FACEBOOK_SWITCH"),
        [ReportType.LeagueUp] = (Appearance.LeagueUp, "", ""),
    };

    private readonly Queue<LevelUpReportData> waiting;
    private readonly Action? callback;

    /// <summary>
    /// OfType drops the null entries that the list may hold. The queue is a copy, so later changes
    /// to the list do not alter the chain.
    /// </summary>
    private LevelUpReport(LevelUpReportList list, Action? callback) =>
        (waiting, this.callback) = (new(list.OfType<LevelUpReportData>()), callback);

    /// <param name="callback">Called after the last dialog, or at once without any; never when the level ends first.</param>
    public static void StartReport(LevelUpReportList list, Action? callback)
    {
        var report = new LevelUpReport(list, callback);
        var world = World.Current;
        world.Add(new SceneObject(nameof(LevelUpReport)) { Components = { report } });
        // Both ways end in Begin: at once, or after the click that ends the celebration, whose
        // screen is destroyed first.
        if (!list.IsExistLvUpTeam()) Begin();
        else world.Create(ImageScreenForLevelUp.Template, report.Object).Get<ImageScreenForLevelUp>()!.SetStart(screen =>
        {
            screen.Object.Destroy();
            Begin();
        });

        void Begin()
        {
            // An empty list plays no jingle and goes straight on to the callback.
            if (list.Count > 0) Sound.PlayJingle(Jingle);
            report.CallbackDialogLevelup();
        }
    }

    private void CallbackDialogLevelup()
    {
        // A dialog can be answered after the level has ended. The chain then stops, without the
        // callback.
        if (!IsAlive) return;
        if (waiting.TryDequeue(out var entry))
        {
            Show(entry);
            return;
        }
        Object.Destroy();
        callback?.Invoke();
    }

    private void Show(LevelUpReportData entry)
    {
        // Entries about clubs and formations carry no rows, so null becomes an empty list.
        var (rows, isLeague) = (entry.itemParams ?? [], entry.type == ReportType.LeagueUp);
        var (appearance, post, postSwitch) = kinds.TryGetValue(entry.type, out var kind)
            ? kind
            : throw new InvalidOperationException($"wrong report type={entry.type}");

        // Of footballers only the top level is worth telling others.
        if (post.Length > 0 && (entry.type != ReportType.FootballerLevelUp || rows.Any(row => row.newLevel >= row.maxLevel)))
            SocialPost.Make(post, postSwitch);

        // The next entry is only taken when this dialog is answered, so they never overlap. Rows
        // of a league entry are awards, those of other entries are footballers.
        DialogManager.Instance.CallAppliDialog(entry.message, appearance, SystemDialog.ButtonType.Ok, (_, _) => CallbackDialogLevelup())
            .SetRows(rows.Select(row => isLeague ? LevelUpReportListItem.Award(row) : LevelUpReportListItem.Footballer(row)));
    }
}
