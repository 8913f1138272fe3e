using Zel.Network;

namespace Zel.Footballers;

/// <summary>Asks whether a footballer shall be sold, and for what. It sells nobody and never closes by itself: its owner does.</summary>
public sealed class PlayerSaleDialog : GameWindow
{
    public enum SaleFootballer
    {
        None = -1,
        ClubMoney = 0,
        Item = 1,
        Item1 = 2,
        Item2 = 3,
    }

    private SaleConfirmCallBack? m_saleConfirmCallBack;
    private CancelCallBack? m_cancelCallBack;

    /// <param name="reward">A value of <see cref="SaleFootballer"/>.</param>
    public delegate void SaleConfirmCallBack(int reward);

    public delegate void CancelCallBack();

    public PanelSelectSaleItem m_panelSelectSaleItem { get; } = new();

    /// <summary>Builds the dialog, which is as high as its rewards need; after that it can be opened.</summary>
    /// <param name="power">What he has been trained to, for his card.</param>
    public void InitSelectSalesPanel(string message, int salePrice, ItemType footballerType, int footballer_id, int? power = null)
    {
        CommonFootballerData? person = footballerType == ItemType.BC_FOOTBALLER
            ? GameStateManager.PitchwrightData.Value?.GetValueOrDefault(footballer_id)
            : PcFootballerDataManager.Get(footballer_id);
        m_panelSelectSaleItem.setItemInfo(person, salePrice);
        PlayerSaleDialogLayout.Create(this, message, person, power);
    }

    public void SetSaleConfirmCallBack(SaleConfirmCallBack callback) => m_saleConfirmCallBack = callback;

    public void SetCallBack(CancelCallBack callback) => m_cancelCallBack = callback;

    public void ClickSaleConfirm() => Push(() =>
    {
        if (m_panelSelectSaleItem.SaleFootballerSelection is >= 0 and var reward) m_saleConfirmCallBack?.Invoke((int)reward);
    });

    public void ClickSaleCancel() => Push(() => m_cancelCallBack?.Invoke());

    protected override void OnOpen() => m_panelSelectSaleItem.Show();

    protected override void OnBack() => ClickSaleCancel();
}
