using System.Globalization;
using Zel.Engine;

namespace Zel.Home;

/// <summary>The cup that runs or comes next, and how the club is doing in it.</summary>
public sealed class CupPanel : Component
{
    private const int RANK_OUT = 0;
    private const float MarkShare = .5f, ScheduleGap = 9;

    public required Label m_labelCupInfo { get; init; }
    public required Label m_labelCupSchedule { get; init; }

    /// <summary>What the big value means, and the value: the club's rank, or the time until the cup begins or ends.</summary>
    public required Label Caption { get; init; }
    public required TextDrawing Value { get; init; }
    public required Countdown Clock { get; init; }

    /// <summary>Shows where the cups stand now.</summary>
    /// <param name="outdated">Called when that changes, as a cup begins or ends.</param>
    public void SetCupInfo(CupInfo info, DateTime now, Action outdated)
    {
        var outlook = CupOutlook.Of(info, now);
        var rank = outlook.What == CupOutlook.Kind.Running ? FindRank(info.current_cup_result, (CupScheduleData)outlook.Cup!) : null;
        var name = SetInLines(outlook.Cup?.GetCupName(_hide_number: outlook.What == CupOutlook.Kind.Running) ?? "");
        (m_labelCupInfo.Text, m_labelCupSchedule.Text) = outlook.What switch
        {
            CupOutlook.Kind.Running when rank != null => (name, ""),
            CupOutlook.Kind.Running => (TextDataManager.Format("C_TOP_LABEL_CUP_OPENING", name), ""),
            CupOutlook.Kind.Next => (TextDataManager.Format("C_TOP_LABEL_CUP_NEXT", name), outlook.Period),
            CupOutlook.Kind.Over => (TextDataManager.Format("C_TOP_LABEL_CUP_END1", name), TextDataManager.Change("C_TOP_LABEL_CUP_END2")),
            _ => (TextDataManager.Change("C_CUP_BARTEXT_CUP_NEXT_UNDECIDED"), ""),
        };
        // The schedule follows the name, however long that is.
        var lines = new TextLayout(m_labelCupInfo.Text, m_labelCupInfo.Style, new(m_labelCupInfo.textWidth, m_labelCupInfo.textHeight));
        var place = m_labelCupInfo.Object.LocalPosition;
        m_labelCupSchedule.Object.LocalPosition = place with { Y = place.Y - lines.Size.Y - ScheduleGap };
        Clock.Stop();
        Caption.Text = Value.Text = "";
        Value.Parts = null;
        var left = TextDataManager.Change("C_TOP_LABEL_CUP_LEFT");
        if (rank is { } known)
        {
            ShowRank(known.Rank, known.IsWalkover);
            Clock.Start(ServerTime.ToDevice(outlook.Cup!.end_at), time => m_labelCupSchedule.Text = $"{left} {time}", outdated);
        }
        else if (outlook.What == CupOutlook.Kind.Running) CountDown(left, outlook.Cup!.end_at, outdated);
        else if (outlook.What == CupOutlook.Kind.Next)
            CountDown(TextDataManager.Change("C_TOP_LABEL_CUP_STARTS"), outlook.Cup!.start_at, outdated);
    }

    /// <summary>A name that is too long for one line goes on in the next with its round, which stands after a comma.</summary>
    private string SetInLines(string name)
    {
        var comma = name.LastIndexOf(", ", StringComparison.Ordinal) + 1;
        return comma == 0 || TextLayout.Width(name, m_labelCupInfo.Style) <= m_labelCupInfo.textWidth ? name
            : $"{name[..comma]}\n{name[(comma + 1)..]}";
    }

    /// <summary>The rank in the running phase, null for a club without a group in it.</summary>
    private static (int Rank, bool IsWalkover)? FindRank(CupResultInfo result, CupScheduleData phase) =>
        result.GetGroupNumber(phase.cup_number, phase.phase_number) == 0 ? null
        : (result.ranking[phase.phase_number - 1], result.passed[phase.phase_number - 1] == CupResultBase.PASSED.WIN_BY_DEFAULT);

    private void CountDown(string meaning, string until, Action ended)
    {
        Caption.Text = meaning;
        Value.Style = TextStyles.SubjectName;
        Clock.Start(ServerTime.ToDevice(until), time => Value.Text = time, ended);
    }

    private void ShowRank(int rank, bool isWalkover)
    {
        Caption.Text = TextDataManager.Change("C_TOP_LABEL_CUP_RANK");
        if (rank == RANK_OUT)
        {
            Value.Style = TextStyles.SubjectName;
            Value.Text = TextDataManager.Change(isWalkover ? "C_TOP_VALUE_WIN_BY_DEFAULT" : "C_CUP_VALUE_RANK_OUT");
            return;
        }
        var number = new TextPart(rank.ToString(CultureInfo.InvariantCulture), TextStyles.Rank);
        var small = TextStyles.Rank with { Size = TextStyles.Rank.Size * MarkShare, Colour = Theme.Muted };
        var mark = new TextPart(TextDataManager.Change("C_TOP_LABEL_RANK_MARK"), small);
        var isMarkFirst = GameConstantDataManager.GetConstantData("MATCH_RESULT_RANK_REVERSE_ORDER") is { intValue: 1 };
        Value.Parts = isMarkFirst ? [mark, number] : [number, mark];
    }
}
