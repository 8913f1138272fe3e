namespace Zel;

/// <summary>What the game state tells the menu bar.</summary>
public interface IMenuBar
{
    /// <summary>How far an item has moved because items before it are hidden.</summary>
    int GetAdjustIdx(int index);

    void Select(int index);

    void SetEnableTouchScroll(bool enable);

    void SetInvitedNum(int num);

    void SetInboxNum(int num);

    void SetTradeIcon(bool show);

    void SetBlinkLegendMissionFlg(bool enable);

    void SetBlinkNightCupFlg(bool enable);
}
