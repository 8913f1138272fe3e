using Zel.Engine;

namespace Zel;

/// <summary>The first panel: where the club is at home, and what it is called.</summary>
public sealed partial class CreateClubScene
{
    private readonly ClubNameProposer proposer = new();

    /// <summary>The name as it was typed or proposed, and the last proposal.</summary>
    private string clubName = "", clubNameAuto = "";
    private int areaId, hometownId;

    public required TextField nameInputField { get; init; }
    public required Choice areaChoice { get; init; }
    public required Choice townChoice { get; init; }
    public required CreateClubTownListGenerator Towns { get; init; }

    /// <summary>The way on. Like the name it waits for a home town, which would throw away a name that was typed before.</summary>
    public required LabelButton NameOk { get; init; }

    /// <summary>The name over the pitch, while it is being chosen.</summary>
    public required Label Banner { get; init; }

    /// <summary>The player has finished typing.</summary>
    public void OnFieldInputPanelName()
    {
        var typed = nameInputField.Text.ReplaceLineEndings("").Trim();
        SetName(ClubNameRules.Clean(nameInputField.Text));
        var most = ClubNameRules.MaxLength;
        if (typed.Length > most)
            DialogManager.Instance.CallDefaultFailureDialog(TextDataManager.Format("C_CREATECLUB_MESSAGE_INPUTNAME_MAX_OVER", most));
    }

    public void OnChoicePanelNameArea()
    {
        (areaId, hometownId) = (Chosen(areaChoice), 0);
        Towns.SetArea(areaId);
        townChoice.UpdateButton();
    }

    /// <summary>A new home brings a new name, whatever was there before.</summary>
    public void OnChoicePanelNameTown()
    {
        hometownId = Chosen(townChoice);
        if (hometownId == 0) return;
        nameInputField.controlIsEnabled = NameOk.controlIsEnabled = true;
        if (proposer.Propose(HometownDataManager.Get(hometownId), World.Random) is not { } name) return;
        clubNameAuto = name;
        SetName(name);
    }

    public void OnButtonClickPanelNameDecide()
    {
        Log(FirstLoginEvent.ENTER_INFORMATION_CONFIRM);
        if (ClubNameRules.Refuse(clubName) is { } refusal) nameInputField.Refuse(refusal);
        else if (hometownId == 0) Warn("C_CREATECLUB_MESSAGE_ERROR_NOTHING_HOMETOWN");
        else if (clubName != clubNameAuto) Show(Step.Uniform);
        else
            DialogManager.Instance.CallDefaultYesNoDialog(TextDataManager.Change("C_CREATECLUB_MESSAGE_WARNING_UNCHANGED"), (_, result) =>
            {
                if (result == (int)SystemDialog.Result.Yes) Show(Step.Uniform);
            });
    }

    private static int Chosen(Choice choice) => choice.list?.SelectedItem?.Data is int id ? id : 0;

    private void StartName()
    {
        nameInputField.Edited = () => Banner.Text = nameInputField.Text;
        nameInputField.Finished = OnFieldInputPanelName;
        areaChoice.SetupList();
        Towns.SetArea(areaId);
        townChoice.UpdateButton();
        SetName(clubName);
    }

    private void SetName(string name) => clubName = nameInputField.Text = Banner.Text = name;
}
