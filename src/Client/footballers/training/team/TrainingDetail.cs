/*
 * Presents one team training together with the club's state in it. Show is the entry: for another
 * training it first calls Describe, which sets the texts, ranges and costs that come from the
 * training's own data, and then it refreshes progress, buttons and bonuses from the state.
 * ShowGains stands apart and floats the gains of a single step over the ranges. The parts are
 * public properties without a position, so that a layout can place them.
 */
using System.Globalization;
using Zel.Engine;
using static Zel.TrainingTeamState;

namespace Zel.Footballers;

/// <summary>The chosen training: its formation, how far the club is with it, what a step brings, and the button that fits.</summary>
internal sealed class TrainingDetail
{
    /// <summary>
    /// The id that Describe was last run for; 0 before the first.
    /// </summary>
    private int shownTraining;

    public FormationPitch Pitch { get; } = new() { Size = TrainingLayout.PitchSize, HasPlates = true };
    /// <summary>
    /// Seen in place of the pitch while the training is secret.
    /// </summary>
    public SceneObject teamSecretFormation { get; } = new("Secret");
    public Label Rank { get; } = TextLine.Left("", TextStyles.Label, 160);
    public Label teamLabelFormation { get; } = TextLine.Left("", TextStyles.Title, 160);
    public Label teamLabelSystemValue { get; } = new() { Style = TextStyles.Body with { Colour = Theme.Muted }, Pivot = new(0, 1) };

    /// <summary>Of these three one is seen.</summary>
    public SceneObject Progress { get; } = new("Progress");
    public SceneObject Mastered { get; } = new("Mastered");
    public SceneObject Locked { get; } = new("Locked");

    public MeterFilling teamMeterProgress { get; } = new();
    public Label Goal { get; } = TextLine.Left("", TextStyles.Body, 340);
    public Label Supporters { get; } = TextLine.Right("", TextStyles.ValueLarge, 170);
    public Label teamLabelLocked { get; } = TextLine.Left("", TextStyles.RowName, 460);

    public TrainingGain Experience { get; } = new("C_TRAINING_TEAM_LABEL_EXPERIENCE", "stars", Theme.Success);
    public TrainingGain Money { get; } = new("C_TRAINING_TEAM_LABEL_MONEY", "coin-filled", Theme.ClubMoney);
    public TrainingGain NewSupporters { get; } = new("C_TRAINING_TEAM_LABEL_SUPPORTERS", "users-group", Theme.FriendPoints);
    public TurningReward Reward { get; } = new();

    public LabelButton teamButtonStartTraining { get; } = Button();
    public LabelButton teamButtonStartGame { get; } = Button();

    public void Show(TacticalTrainingData training, TrainingTeamState state)
    {
        // A repeated call for the same training skips the description. Secret means both that the
        // training is locked and that its rank is marked so.
        if (shownTraining != training.id) Describe(training, isSecret: state.status == Status.Lock && training.rankData.isSecret);
        shownTraining = training.id;

        // With a target of 500 the match is due from 500 supporters on, not at 499. A mastered
        // training is not due again, however many there are.
        var isMatchDue = state.status == Status.Unlock && state.supporter_cnt >= training.target_point;
        (Progress.ActiveSelf, Mastered.ActiveSelf, Locked.ActiveSelf) =
            (state.status == Status.Unlock, state.status == Status.Master, state.status == Status.Lock);
        // A mastered training can still be trained. The two buttons exclude each other, and a
        // locked training shows neither.
        teamButtonStartTraining.Object.ActiveSelf = state.status != Status.Lock && !isMatchDue;
        teamButtonStartGame.Object.ActiveSelf = isMatchDue;
        // The cast avoids whole-number division, and the cap holds the meter at full when
        // supporters pass the target: 600 of 500 gives 1, not 1.2.
        teamMeterProgress.Value = MathF.Min((float)state.supporter_cnt / training.target_point, 1);
        Supporters.Text = string.Create(CultureInfo.InvariantCulture, $"{state.supporter_cnt:N0} / {training.target_point:N0}");
        Goal.textId = isMatchDue ? "C_TRAINING_TEAM_LABEL_MATCH_DUE" : "C_TRAINING_TEAM_LABEL_TARGET";
        Reward.IsTaken = state.status == Status.Master;

        // Campaigns begin and end while the page is open.
        var ratio = TrainingStep.MoneyFactor;
        // A factor of 1 changes nothing and is not shown; 1.5 becomes "x1.5", with a point in any
        // language.
        Money.Bonus = ratio == 1 ? "" : "x" + ratio.ToString(CultureInfo.InvariantCulture);
        Experience.Bonus = Growth.ExperienceFactor is > 1 and var factor
            ? TextDataManager.Format("VK_CAMPAIGN_TRAINING_EXP_UP", factor)
            : "";
    }

    public void ShowGains(TrainingStep step)
    {
        Experience.Float(step.Experience);
        Money.Float(step.Money);
        NewSupporters.Float(step.Supporters);
    }

    private void Describe(TacticalTrainingData training, bool isSecret)
    {
        (Pitch.Object.ActiveSelf, teamSecretFormation.ActiveSelf) = (!isSecret, isSecret);
        // A secret formation is not even loaded into the hidden pitch.
        if (!isSecret) Pitch.Show(FormationDataManager.Get(training.formation_id));
        Rank.Text = training.rankData.name;
        // The name and the three ranges pass through Told and are masked for a secret training;
        // rank, description and costs are shown as they are.
        teamLabelFormation.Text = Told(training.name);
        teamLabelSystemValue.Text = training.description;
        // Names the rank that unlockCriteria points to; if there is none, the line stays empty.
        teamLabelLocked.Text = TacticalTrainingRankDataManager.Find(training.rankData.unlockCriteria) is { } before
            ? TextDataManager.Format("C_TRAINING_TEAM_LABEL_LOCKED", before.name)
            : "";
        Experience.Range = Told(Utility.MakeValueRangeLabel(training.experience, training.max_experience));
        Money.Range = Told(Utility.MakeValueRangeLabel(training.game_point, training.max_game_point));
        NewSupporters.Range = Told(Utility.MakeValueRangeLabel(training.supporter_cnt, training.max_supporter_cnt));
        teamButtonStartTraining.Text = TextDataManager.Format("C_TRAINING_TEAM_BUTTON_TRAIN", training.training_point);
        teamButtonStartGame.Text = TextDataManager.Format("C_TRAINING_TEAM_BUTTON_MATCH", TrainingMatch.CostOf(training));
        Reward.Show(TacticalTrainingRewardDataManager.Get(training.id));

        // Swaps a text for the common secret label, using the isSecret of this call.
        string Told(string text) => isSecret ? TextDataManager.Change("C_TRAINING_TEAM_LABEL_SECRET") : text;
    }

    /// <summary>
    /// Both buttons get the same size, so one can stand in the other's place.
    /// </summary>
    private static LabelButton Button() =>
        new() { Kind = ButtonKind.Primary, Size = new(TrainingLayout.ButtonWidth, Theme.ButtonHeightInDialog) };
}
