using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

internal static class RoomLayout
{
    private const float Inset = Theme.PanelPadding, SheetWidth = 280, Inside = SheetWidth - 2 * Inset;
    private const float FactsTop = 236, FactStep = 62, ValueDrop = 24;

    public static SceneObject Create()
    {
        RtmPanelRoom panel = null!;
        var buttons = new RtmButtonAliasRoom(() => panel.OnClickTeam(), () => panel.OnClickNext());
        LabelButton[] others = RtmSwitches.HasCommunity
            ? [LabelButton.InDialog("C_LIVE_COMMUNITY", 160, () => panel.OnClickLobi()), buttons.Other]
            : [buttons.Other];
        var page = RealtimeMatchSceneLayout.Page("C_LIVE_TITLE", () => panel.OnClickBack(), buttons.Main, others);
        var labels = CreateLabels();
        labels.mCopyButton.Clicked = () =>
        {
            panel.OnClickCopy();
            labels.mCopyButton.textId = "C_LIVE_COPIED";
        };
        panel = new() { Page = page, mTeamPlateGrid = new(), mLabelAlias = labels, mButtonAlias = buttons };
        var middle = (SheetWidth + Theme.PanelGap) / 2;
        page.Body.Put(Edge.Middle, middle, 0, panel.mTeamPlateGrid)
            .Put(Edge.Middle, -(RtmTemaPlateGrid.Size.X + Theme.PanelGap) / 2, 0, CreateSheet(labels));
        page.Foot.Put(Edge.Left, 0, 0, labels.mLabelRoomHash);
        return page.Create(panel);
    }

    private static RtmLabelAliasRoom CreateLabels() => new()
    {
        mRoomKeyObj = new("Room key"),
        mLabelRoomKey = TextLine.Left("", TextStyles.SubjectName with { Colour = Theme.Accent }, Inside),
        mCopyButton = new() { Size = new(124, Theme.ButtonHeightInRow), Icon = "copy", textId = "C_LIVE_COPY" },
        SmallTime = new(TextLine.Left("", TextStyles.Body, Inside)),
        mAutoStartObj = new("Auto start"),
        LargeTime = new(TextLine.Left("", TextStyles.Score with { Colour = Theme.Accent }, Inside)),
        mLabelRegulation = TextLine.Left("", TextStyles.RowName, Inside),
        mLabelMatchCostValue = TextLine.Left("", TextStyles.ValueSmall, Inside),
        mLabelBetItemCap = TextLine.Left("", TextStyles.Label, Inside),
        mLabelBetItemValue = TextLine.Left("", TextStyles.RowName, Inside - 32),
        mLabelRoomHash = TextLine.Left("", TextStyles.Time, 300),
    };

    private static SceneObject CreateSheet(RtmLabelAliasRoom labels)
    {
        var size = RtmTemaPlateGrid.Size with { X = SheetWidth };
        var note = new Label
        {
            Style = TextStyles.Label, textId = "C_LIVE_ROOM_AUTO_START",
            textWidth = Inside, textHeight = 44, Pivot = new(0, 1)
        };
        var key = new Area(labels.mRoomKeyObj) { Size = size }
            .Put(Edge.TopLeft, Inset, 32, Caption("C_LIVE_ROOM_NUMBER"))
            .Put(Edge.TopLeft, Inset, 78, labels.mLabelRoomKey)
            .Put(Edge.TopLeft, Inset, 188, labels.SmallTime.Create());
        if (RtmSwitches.HasCopyButton) key.Put(Edge.TopLeft, Inset + 64, 140, labels.mCopyButton);
        var countdown = new Area(labels.mAutoStartObj) { Size = size }
            .Put(Edge.TopLeft, Inset, 32, Caption("C_LIVE_ROOM_CLOSES"))
            .Put(Edge.TopLeft, Inset, 92, labels.LargeTime.Create())
            .Put(Edge.TopLeft, Inset, 144, note);
        var sheet = new Area(Piece.At(0, 0, new Panel { Size = size })) { Size = size }
            .Put(Edge.Middle, 0, 0, key.Root).Put(Edge.Middle, 0, 0, countdown.Root)
            .Put(Edge.Top, 0, FactsTop - 24, new Picture { Texture = Shade.White, Tint = Theme.Line, Size = new(Inside, Theme.LineWidth) });
        PutFact(0, Caption("C_LIVE_RULES"), labels.mLabelRegulation);
        PutFact(1, Caption("C_LIVE_COST_ONE"), labels.mLabelMatchCostValue);
        if (!RtmSwitches.HasStakes) return sheet.Root;
        PutFact(2, labels.mLabelBetItemCap, labels.mLabelBetItemValue, indent: 32);
        return sheet.Put(Edge.TopLeft, Inset + 12, FactsTop + 2 * FactStep + ValueDrop, RealtimeMatchSceneLayout.Coin(24)).Root;

        void PutFact(int place, Label caption, Label value, float indent = 0) => sheet
            .Put(Edge.TopLeft, Inset, FactsTop + place * FactStep, caption)
            .Put(Edge.TopLeft, Inset + indent, FactsTop + place * FactStep + ValueDrop, value);
    }

    private static Label Caption(string key) => RealtimeMatchSceneLayout.Caption(key, Inside);
}
