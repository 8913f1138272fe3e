using Zel.Engine;
using Zel.Footballers;

namespace Zel.Social;

/// <summary>The row of a footballer whom the player may want to give or trade.</summary>
internal static class OfferRow
{
    public const float EndWidth = 144;

    private const float NameWidth = 220, EndX = Theme.RowPadding + EndWidth / 2, InfoX = 192, PowerX = 228, LockX = EndX + 48;

    /// <param name="control">What chooses him.</param>
    /// <param name="inform">Opens his profile; null for a row without that button.</param>
    public static SceneObject Create(OwnedFootballerData man, Component control, Action choose, Action? inform = null) =>
        ListRow.Create(row => Fill(row, man, control, inform), choose);

    /// <param name="reason">The key of why he can't go.</param>
    public static SceneObject Barred(OwnedFootballerData man, string reason, Action? inform = null) => ListRow.Create(
        row =>
        {
            Fill(row, man, TextLine.Centre(TextDataManager.Change(reason), TextStyles.Body, EndWidth), inform);
            if (reason == FootballerLock.Reason) row.Put(Edge.Right, LockX, 0, new Icon { Symbol = "lock", Size = new(22) });
        },
        isAvailable: false);

    private static void Fill(Area row, OwnedFootballerData man, Component end, Action? inform)
    {
        row.Put(Edge.Left, Theme.RowPadding, 0, new FootballerRowHead(man) { NameWidth = NameWidth, HasFacts = true })
            .Put(Edge.Right, PowerX, 0, TextLine.Right($"{man.GetTotal()}", TextStyles.ValueLarge, 64));
        if (inform != null)
            row.Put(Edge.Right, InfoX, 0, new PlayerInformationButton { HasPoints = man.bonus_point > 0, Clicked = inform });
        row.Put(Edge.Right, EndX, 0, end);
    }
}
