/*
 * Queues award dialogs on a StepMachine that the caller plays. Announce reads the awards at once
 * but only adds steps; each dialog and its text, from Describe, are made when the machine reaches
 * that step.
 */
namespace Zel.Home;

/// <summary>Tells what a mission has brought, one dialog for each award. They lie in the in-box already.</summary>
internal static class MissionAwards
{
    public static StepMachine Announce(StepMachine steps, int number)
    {
        foreach (var award in Tutorial2AwardsDataManager.GetAwards(number))
        {
            // The step ends when the dialog calls back, whatever the answer, so the next dialog
            // waits for this one.
            steps.Await(done =>
            {
                var dialog = DialogManager.Instance.CallAppliDialog(
                    Describe(award), SystemDialog.AppearanceType.Present, SystemDialog.ButtonType.Ok, (_, _) => done());
                if (award.footballer_id != 0)
                    dialog.ShowPrizes(PrizeRow.Footballers([PcFootballerDataManager.Get(award.footballer_id)]));
            });
        }
        return steps;
    }

    private static string Describe(Tutorial2AwardData award)
    {
        // The award's own id picks the wording. A footballer_id of 0 means that the award is an
        // item, shown with its count and picture.
        var isCompletion = award.award_id == MissionBoard.Completion;
        var message = isCompletion ? "C_TUTORIAL2_MESSAGE_GET_COMPLETE_AWARD" : "C_TUTORIAL2_MESSAGE_GET_CLEAR_AWARD";
        if (award.footballer_id != 0) return TextDataManager.Format(message, PcFootballerDataManager.Get(award.footballer_id).name);
        var item = ItemDataManager.Get(award.item_id);
        return TextDataManager.Format(message, ItemWords.NameOf(item, award.cnt))
            + SystemDialog.CODE_IMAGE_START + item.image_id + SystemDialog.CODE_IMAGE_END;
    }
}
