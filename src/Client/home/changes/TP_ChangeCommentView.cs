namespace Zel.Home;

/// <summary>Lets the player put the club's comment together from three phrases. Saving it is left to the opener.</summary>
public class TP_ChangeCommentView : GameWindow
{
    public const int Ok = 0, Cancelled = -1;

    private const int Confirmed = 1;

    private int[] phrases = [];

    /// <param name="result"><see cref="Ok"/> or <see cref="Cancelled"/></param>
    public new delegate void Callback(int result, int id1, int id2, int id3);

    /// <summary>One for each category, in their order.</summary>
    public Choice[] phraseChoices { get; } = [new(), new(), new()];

    public void OpenWindow(Callback callback, int id1, int id2, int id3)
    {
        phrases = [id1, id2, id3];
        OpendWindow(result => callback(result == Confirmed ? Ok : Cancelled, phrases[0], phrases[1], phrases[2]));
    }

    /// <summary>A phrase that no list knows stays as it was.</summary>
    public void OnClickButtonOK() => Push(() =>
    {
        if (DialogManager.Instance.IsModal) return;
        phrases = [.. phraseChoices.Zip(phrases, (choice, id) => choice.list!.SelectedItem?.Data as int? ?? id)];
        CloseWindow(Confirmed);
    });

    protected override void OnOpen()
    {
        foreach (var (choice, id) in phraseChoices.Zip(phrases))
        {
            choice.SetupList();
            choice.SetSelectedItemWithData(id);
        }
    }
}
