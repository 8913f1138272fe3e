namespace Zel.Home;

/// <summary>Tells what a mission has brought, one dialog for each award. They lie in the in-box already.</summary>
internal static class MissionAwards
{
    private const int Points = 3;

    public static StepMachine Announce(StepMachine steps, int number)
    {
        foreach (var award in Tutorial2AwardsDataManager.GetAwards(number))
        {
            steps.Await(done => DialogManager.Instance.CallAppliDialog(
                Describe(award), SystemDialog.AppearanceType.Present, SystemDialog.ButtonType.Ok, (_, _) => done()));
        }
        return steps;
    }

    private static string Describe(Tutorial2AwardData award)
    {
        var isCompletion = award.award_id == MissionBoard.Completion;
        var message = isCompletion ? "C_TUTORIAL2_MESSAGE_GET_COMPLETE_AWARD" : "C_TUTORIAL2_MESSAGE_GET_CLEAR_AWARD";
        if (award.footballer_id != 0) return TextDataManager.Format(message, PcFootballerDataManager.Get(award.footballer_id).name);
        var item = ItemDataManager.Get(award.item_id);
        var amount = isCompletion ? $"x{award.cnt}" : (int)item.category_id == Points ? $" {award.cnt}pt" : $" x{award.cnt}";
        return TextDataManager.Format(message, item.name + amount)
            + SystemDialog.CODE_IMAGE_START + item.image_id + SystemDialog.CODE_IMAGE_END;
    }
}
