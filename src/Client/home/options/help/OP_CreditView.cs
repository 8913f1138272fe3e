namespace Zel.Home;

/// <summary>Who has a share in the game. The licences of some of them ask for this page.</summary>
public sealed class OP_CreditView : GameWindow
{
    public const int Topic = -1;

    private const int TextSize = 40;
    private const float Scale = .5f;

    public required OP_HelpListGenerator CreditList { get; init; }
    public required Label labelMasterDataVersion { get; init; }

    protected override void OnOpen()
    {
        labelMasterDataVersion.Text = $"DataVer:{TextDataManager.Instance.MasterVersion}";
        CreditList.List!.ScrollPosition = 0;
        if (CreditList.data is not null) return;
        var page = OP_HelpDataView.Create(CreditList.List.ViewSize.X, Scale);
        page.SetData(HelpTextDataManager.GetHelpTextDataList(Topic), Label.Align.Left, TextSize);
        CreditList.SetList(page);
    }
}
