/*
 * Builds the scene of one stage's card and keeps it up to date. PutInto hangs the pieces under
 * Root and lets the two backgrounds follow the size of the area. Show then takes a result, reads
 * the stage's row through Describe and fills in texts, reward and stamps. PressStamp starts from
 * the count that Show left, and its move calls back into ShowStamps. The row and success_cnt are
 * shared by all of this, so Show has to come before PressStamp.
 */
using Zel.Engine;
using static Zel.Legend.LegendArt;
using static Zel.Piece;

namespace Zel.Legend;

/// <summary>The card of one stage: its tasks, its stamps and its reward, and the legend who looks on.</summary>
public sealed class StampCard
{
    // The places of the stamps are fixed, so all of it stands around the middle at every width.
    private const float Left = -432, Right = 432, TasksLeft = -84, TaskWidth = Right - TasksLeft, TaskStep = 38;
    /// <summary>
    /// The well is 160 high around WellY, so it spans -207 to -47; stamps of 84 around StampY span
    /// -192 to -108 and stay inside it.
    /// </summary>
    private const float WellY = -127, StampY = -150, RewardY = -80, CountX = 336;

    private readonly LegendCaptain captain = new(216, 236, 112);
    private readonly Label pStageNum = TextLine.Left("", TextStyles.Title, 160);
    private readonly Label pDifficulty = TextLine.Left("", TextStyles.RowName with { Colour = Violet }, 160);
    private readonly Label pLegendSpeech =
        new() { Style = TextStyles.Body with { Colour = Theme.OnAccent }, textWidth = 164, textHeight = 64 };
    private readonly Label pLegendTitle =
        new() { Style = TextStyles.Label, textWidth = 188, textHeight = 84, VerticalAlign = VerticalAlign.Top };
    /// <summary>
    /// Describe reads one entry of GetTasks for each of these lines, so a row has to give at least
    /// four.
    /// </summary>
    private readonly TaskLine[] pMissionName = [.. Enumerable.Range(0, 4).Select(_ => new TaskLine(TaskWidth - 2 * Theme.PanelGap))];
    /// <summary>
    /// Entry 0 of x_pos gets no face, so the stamp with number n stands at x_pos[n] and is pStamp[n
    /// - 1].
    /// </summary>
    private readonly StampFace[] pStamp = [.. ProgressStampMove.x_pos.Skip(1).Select(_ => new StampFace())];
    private readonly NamedPicture pItem = new() { Size = 44 };
    private readonly Label pItemCount = TextLine.Left("", TextStyles.ValueSmall, 64), itemName = TextLine.Left("", TextStyles.Label, 220);
    private readonly Label count = TextLine.Centre("", TextStyles.SubjectName, 160);
    private readonly SceneObject speech, reward, pClear, counter;
    private readonly StripArrows arrows;
    private LegendMissionsData? row;

    public StampCard()
    {
        // Turned is read at each step, so it can be set after construction. An arrow only asks:
        // Stage changes when Show is called. Place counts from 0, so stage 3 of 5 is given as (2,
        // 5).
        arrows = new(step => Turned?.Invoke(step)) { Place = () => (Stage - 1, Stage_Max) };
        arrows.Left.Size = arrows.Right.Size = new(Theme.HitMinimum);
        // The tail is a square of 16, turned by 45 degrees, on the left edge of the bubble: -94 is
        // half of its width of 188.
        speech = Hidden("Speech", -206, 136, -2,
            At(0, 0, new Panel { Size = new(188, 80), Fill = Violet }), At(0, 0, -1, pLegendSpeech),
            new("Tail") { LocalPosition = new(-94, 0, 1), LocalAngles = new(0, 0, 45), Components = { Sheet(Violet, new(16)) } });
        reward = Hidden("Reward", 0, RewardY, -2, At(-16, 0, pItem), At(10, 0, pItemCount), At(0, 0, itemName));
        counter = Hidden("Counter", CountX, -126, -2,
            At(0, 8, count), At(0, -36, TextLine.Centre(TextDataManager.Change("C_LEGEND_LABEL_STAMPS_CAPTION"), TextStyles.Label, 160)));
        pClear = Hidden("Cleared", CountX, -130, -2,
            At(0, 0, new Plate { Size = new(164, 60), Tint = Gold }),
            At(0, 0, -1, TextLine.Centre(TextDataManager.Change("C_LEGEND_LABEL_CLEARED"), TextStyles.Title with { Colour = Night }, 150)));
        pClear.LocalAngles = new(0, 0, 8);
    }

    public SceneObject Root { get; } = new("Stamp card");

    /// <summary>Hears that an arrow asks for the next stage, 1, or the one before, -1.</summary>
    public Action<int>? Turned { get; set; }

    public int Stage { get; private set; } = 1;
    public int Stage_Max { get; private set; }
    public int success_cnt { get; private set; }

    /// <summary>Null for a stage that the tables lack.</summary>
    public LegendMissionsData? Row => row;

    /// <summary>
    /// Without a row the comparison is with null and gives false, so an unknown stage never counts
    /// as full.
    /// </summary>
    private bool IsFull => success_cnt >= row?.GetStampsNeeded();

    /// <summary>
    /// A null visit empties the title but leaves the captain as he was.
    /// </summary>
    public void Show(LegendScheduleData? visit, LegendMissionResult card, bool hasSpeech = true)
    {
        (Stage, Stage_Max) = (card.mission_number, LegendMissionsDataManager.GetStageCnt(card.legend_circle_id));
        row = Describe(card, pStageNum, pDifficulty, pMissionName);
        if (visit is not null) captain.Show(visit);
        (pLegendTitle.Text, pLegendSpeech.Text) = (visit?.description ?? "", LegendTextDataManager.Change("LEGEND_SPEECH_1"));
        (speech.ActiveSelf, reward.ActiveSelf) = (hasSpeech, row is { item_id: not 0 });
        // Needs the new row, from which it takes the stamps needed, and comes before the return so
        // that stages without an item are updated too.
        ShowStamps(card.success_cnt);
        if (row is not { item_id: not 0 }) return;
        var item = ItemDataManager.Get(row.item_id);
        (pItem.Picture, itemName.Text) = (item.Icon, item.name);
        pItemCount.SetText("C_COMMON_LABEL_COUNT", row.cnt);
        // The name moves 10 to the right for each digit of the count: it stands at 40 for 5 and at
        // 60 for 120.
        itemName.Object.LocalPosition = new(30 + 10 * $"{row.cnt}".Length, 0, 0);
        // The reward hangs over the last stamp that the stage needs, so that number has to be an
        // index of x_pos.
        reward.LocalPosition = reward.LocalPosition with { X = ProgressStampMove.x_pos[row.GetStampsNeeded()] };
    }

    /// <summary>Presses the next stamp onto the card that is shown.</summary>
    /// <param name="done">Takes the stage if its card is full now, else null.</param>
    public void PressStamp(Action<LegendMissionsData?> done)
    {
        // When the last place is already stamped the number stays there, which keeps x_pos[number]
        // in range.
        var number = Math.Min(success_cnt + 1, pStamp.Length);
        // IsFull is worked out when Ended is called, so Pressed has to run first for the new stamp
        // to count.
        var move = new ProgressStampMove { Pressed = () => ShowStamps(number), Ended = () => done(IsFull ? row : null) };
        Root.Children.Add(At(ProgressStampMove.x_pos[number], StampY, -120, move));
    }

    /// <summary>
    /// Call it once, because each call adds all the pieces to Root again.
    /// </summary>
    public void PutInto(Area body)
    {
        var (panel, well) = (new Panel(), new Panel { Fill = Theme.Well, HasBands = false });
        var conditions = TextLine.Left(LegendTextDataManager.Change("C_LEGEND_MISSION_CONDITIONS"), TextStyles.Label, TaskWidth);
        Root.Add(arrows);
        Root.Children.Add(
        [
            At(0, 0, panel), At(0, WellY, -1, well), At(Left + 58, -34, -3, captain), speech, At(-206, 42, -1, pLegendTitle),
            At(TasksLeft, 180, -1, pStageNum), At(TasksLeft + 152, 174, -1, pDifficulty), At(TasksLeft, 146, -1, conditions),
            new("Stage before") { LocalPosition = new(Right - 68, 174, -1), Components = { arrows.Left } },
            new("Next stage") { LocalPosition = new(Right - 20, 174, -1), Components = { arrows.Right } },
            .. pMissionName.SelectMany((task, i) => (SceneObject[])
            [
                At(TasksLeft + TaskWidth / 2, TaskY(i), -1, new Panel { Size = new(TaskWidth, TaskStep - 4), Fill = Theme.Raised }),
                At(TasksLeft + Theme.PanelGap, TaskY(i), -2, task),
            ]),
            .. pStamp.Select((stamp, i) => At(ProgressStampMove.x_pos[i + 1], StampY, -2, stamp)), reward, counter, pClear,
        ]);
        // Only the panel and the well change with the size. A width of 900 gives a well of 884,
        // and one below 16 gives 0 instead of a negative width.
        body.Put(Edge.Middle, 0, 0, Root).Fit(size => (panel.Size, well.Size) = (size, new(MathF.Max(size.X - 16, 0), 160)));

        // The four lines stand at 112, 74, 36 and -2, each panel 4 lower than the step so that a
        // gap remains.
        static float TaskY(int place) => 112 - place * TaskStep;
    }

    /// <summary>Writes what a stage is called and what it asks for, and gives its row.</summary>
    internal static LegendMissionsData? Describe(LegendMissionResult card, Label stage, Label difficulty, TaskLine[] tasks)
    {
        var stages = LegendMissionsDataManager.GetStageCnt(card.legend_circle_id);
        stage.Text = LegendTextDataManager.Format("LEGEND_MISSION_NUMBER", card.mission_number, stages);
        difficulty.Text = LegendTextDataManager.Format("C_LEGEND_DIFFICULITY", card.circle_number);
        var row = LegendMissionsDataManager.GetStageData(card.legend_circle_id, card.mission_number);
        // A missing row passes null to each line, which clears what the stage before had written
        // there.
        foreach (var (i, task) in tasks.Index()) task.Show(row?.GetTasks()[i]);
        return row;
    }

    private void ShowStamps(int stamps)
    {
        // Set before anything else because IsFull, read at the end, depends on it.
        success_cnt = stamps;
        var needed = row?.GetStampsNeeded() ?? 0;
        // Stamped is tested first, so stamps beyond the needed number still show. With 2 stamps of
        // 5, places 0 and 1 are stamped, 2 to 4 wait and the rest are unused.
        foreach (var (i, stamp) in pStamp.Index())
            stamp.Shown = i < stamps ? StampFace.Look.Stamped : i < needed ? StampFace.Look.Waiting : StampFace.Look.Unused;
        // The counter gives way to the cleared sign once the card is full; without a row neither
        // is seen.
        count.SetText("C_LEGEND_LABEL_STAMPS", stamps, needed);
        (pClear.ActiveSelf, counter.ActiveSelf) = (IsFull, row is not null && !IsFull);
    }
}
