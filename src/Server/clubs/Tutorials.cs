using static Zel.TutorialState;

namespace Zel.Server;

/// <summary>What a player may say himself about his way through the tutorials.</summary>
internal static class Tutorials
{
    /// <summary>Where a client can go on after a restart. It may go back to any of them.</summary>
    private static readonly TutorialState[] Milestones =
    [
        START, TOP_PUSH_ICON_GACHAPON, TOP_PUSH_ICON_TRAINING, TRAINING_PUSH_BUTTON_TRAINING1, TRAINING_PUSH_BUTTON_TRAINING2,
        TRAINING_PUSH_BUTTON_TRAINING3, TRAINING_PUSH_BUTTON_TRAINING_WAIT, TRAINING_PUSH_BUTTON_MATCH, TRAINING_STARTING_MEMBER_CHANGE,
        TRAINING_MATCH_PUSH_BUTTON_START, TOP_PUSH_ICON_BARCODE, BARCODE_FINISH, CREATECLUB,
    ];

    public static bool IsInLessons(Club club) => club.tutorial is not (TUTORIAL_FINISH or COMPLETION);

    /// <summary>Only the founding ends the lessons, what is over stays over, and only the server clears missions.</summary>
    public static void Take(Club club, Body body)
    {
        var stage = (TutorialState)body.Get<int>(nameof(club.tutorial));
        if (IsInLessons(club) ? Milestones.Contains(stage) : stage == COMPLETION) club.tutorial = stage;

        var (board, seen) = (club.tutorial2, body.Record<Tutorial2State>(nameof(club.tutorial2)));
        var isEarned = seen.progress == Tutorial2State.PROGRESS.START
            || (seen.progress == Tutorial2State.PROGRESS.END && board.IsComplete());
        if (club.IsCompletedTutorial() && isEarned && seen.progress > board.progress) board.progress = seen.progress;
        board.effect_status |= seen.effect_status & board.status;
    }

    /// <summary>A founded club is never led again, and has its first mission behind it: there is nothing to show of that.</summary>
    public static void NoteFounding(Work work, Club club)
    {
        if (IsInLessons(club)) club.tutorial = TUTORIAL_FINISH;
        club.tutorial2.MarkShown((int)Tutorial2State.MISSION.M3_GET_PITCHWRIGHT);
        Missions.Clear(work, club, Tutorial2State.MISSION.M3_GET_PITCHWRIGHT);
    }

    /// <summary>Clears the mission for coming back. A club from before the awards gets what it has earned.</summary>
    public static void NoteSignIn(Work work, Account account)
    {
        if (account.founded_at is not { } founded) return;
        var club = Clubs.Get(work, account.user_id);
        if (work.Day > Work.DayOf(work.Now.AddSeconds(founded - work.Time))) club.tutorial2.Clear(Tutorial2State.MISSION.M9_LOGIN_NEXTDAY);
        NoteFounding(work, club);
    }
}
