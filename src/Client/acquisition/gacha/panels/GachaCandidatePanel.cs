/*
 * Presents a draw and lets the player page through the footballers in its line-up. Build must come
 * first, as it makes the arrows that Show switches; setup then loads a draw, and setText fills in
 * its price separately. Arrows and keys meet in selectPlayer, which moves mSelectedPlayerNo and
 * calls Show. While isPushButton is set on the scene, neither paging nor the information window
 * answers.
 */
using Zel.Engine;
using Zel.Footballers;

namespace Zel.Acquisition;

/// <summary>One draw before it is played: what it is and costs at the left, and at the right who could come out of it.</summary>
internal sealed class GachaCandidatePanel(GachaScene scene) : Component
{
    private const float PictureSide = 124, TextLeft = PictureSide + 20, ColumnGap = 28;

    private readonly FootballerStand stand = new();
    private readonly NamedPicture mBannerIcon = new() { Size = PictureSide };
    private readonly Label title = TextLine.Left("", TextStyles.DialogTitle, 0);
    private readonly Label mCandDescription = Paragraph.Left(TextStyles.Body, lines: 6);
    private readonly Label mCandPriceComment = TextLine.Left("", TextStyles.BodyLarge, 0);
    private readonly Label mCandRestComment = TextLine.Left("", TextStyles.Label, 0);
    private readonly Label mCandAttention = Paragraph.Left(TextStyles.Time, lines: 2), place = TextLine.Centre("", TextStyles.Choice, 76);
    private readonly PriceTag price = new(TextStyles.Score);
    private readonly LabelButton[] mButtonArrows = new LabelButton[2];
    private GachaData[] mGachaDatas = [];

    public int mSelectedPlayerNo { get; private set; }

    public void Build(Area panel)
    {
        (mButtonArrows[0], mButtonArrows[1]) = (Arrow("chevron-left", -1), Arrow("chevron-right", 1));
        mCandAttention.textId = "C_GACHA_LABEL_CAND_ATTENTION";
        var info = new LabelButton { Icon = "info-circle", Size = new(Theme.HitMinimum), Clicked = onCLick_FootballerInfo };
        stand.Area.Put(Edge.Left, 40, -10, InFront("Previous", mButtonArrows[0]))
            .Put(Edge.Right, 40, -10, InFront("Next", mButtonArrows[1]))
            .Put(Edge.BottomRight, 40, 68, InFront("Info", info)).Put(Edge.Bottom, 0, 24, place)
            .Put(Edge.TopRight, 20, 70, TextLine.Right(TextDataManager.Change("C_GACHA_LABEL_CAND_CAPTION"), TextStyles.Body, 116));
        panel.Root.Add(this);
        panel.Put(Edge.TopRight, FootballerStand.Width / 2, FootballerStand.Height / 2, stand.Area.Root)
            .Put(Edge.TopLeft, PictureSide / 2, PictureSide / 2 + 8, mBannerIcon)
            .Put(Edge.TopLeft, TextLeft, 22, title).Put(Edge.TopLeft, TextLeft, 46, mCandDescription)
            .Put(Edge.TopLeft, 0, 218, price).Put(Edge.TopLeft, 0, 278, mCandPriceComment).Put(Edge.TopLeft, 0, 302, mCandRestComment)
            .Put(Edge.TopLeft, 0, 326, mCandAttention)
            .Put(Edge.BottomLeft, 76, 42, GachaButtons.Back(scene).Object)
            .Put(Edge.BottomLeft, 274, 42, GachaButtons.Start(scene, GachaScene.TUTO_BUTTON_PLAY).Object)
            .Fit(size =>
            {
                // A panel 1000 wide leaves 552 for the texts beside the stand. Title and
                // description also stand right of the icon, which takes 144 more and leaves them
                // 408.
                var width = size.X - FootballerStand.Width - ColumnGap;
                title.textWidth = mCandDescription.textWidth = width - TextLeft;
                mCandPriceComment.textWidth = mCandRestComment.textWidth = mCandAttention.textWidth = width;
            });
    }

    public void setup(GachaGroupData draw)
    {
        (title.Text, mCandDescription.Text) = (draw.name, draw.description);
        mBannerIcon.Picture = new(draw.GetIconName(isLarge: true), AssetBundleData.Type.GACHA);
        (mGachaDatas, mSelectedPlayerNo) = (GachaDataManager.LineupOf(draw), 0);
        // Line-up and index are set before this, because Show reads both. An index kept from a
        // longer line-up could point past the end of the new one.
        Show(side: 0);
    }

    /// <summary>
    /// Touches neither line-up nor selection, so the price can change while the same footballer
    /// stays in view.
    /// </summary>
    public void setText(GachaPrice next)
    {
        price.Show(next.Item, next.Cost);
        (mCandPriceComment.Text, mCandRestComment.Text) = (GachaTexts.Price(next, "START"), GachaTexts.Rest(next));
    }

    public void selectPlayer(int offset)
    {
        // A step beyond an end stops there: from index 3 of five rows, a step of 3 gives 4. At the
        // end itself the index does not change, and the method returns without a slide.
        var next = Math.Clamp(mSelectedPlayerNo + offset, 0, mGachaDatas.Length - 1);
        if (scene.isPushButton || next == mSelectedPlayerNo) return;
        mSelectedPlayerNo = next;
        // A jump over several places still makes one slide, so only the direction is passed on.
        Show(Math.Sign(offset));
    }

    protected override void OnFrame()
    {
        // The tests run from left to right, so StripKeys is not asked for steps while a dialog is
        // modal. A result of 0 moves nothing.
        if (World.Focus.LeftOver.Count > 0 && !DialogManager.Instance.IsModal
            && StripKeys.Take(World.Focus, mGachaDatas.Length) is not 0 and var steps)
            selectPlayer(steps);
    }

    /// <summary>Before the figure, which slides by behind it.</summary>
    private static SceneObject InFront(string name, LabelButton button) =>
        new(name) { LocalPosition = new(0, 0, -160), Components = { button } };

    private LabelButton Arrow(string sign, int step) => new()
    {
        Icon = sign,
        Size = new(Theme.ButtonHeight),
        Clicked = () => selectPlayer(step),
    };

    /// <summary>
    /// Gives null for a place before the first or after the last row, so Show can ask for a
    /// neighbour without testing the ends.
    /// </summary>
    private PcFootballerData? ManAt(int place) =>
        mGachaDatas.ElementAtOrDefault(place) is { } row ? PcFootballerDataManager.Get(row.pc_footballer_id) : null;

    private void Show(int side)
    {
        // The follower is the next one in the direction of travel: after going back from index 3
        // to 2 it is index 1, otherwise the one to the right. The stand builds his figure when the
        // slide has ended, so that the next step need not wait for it. The selected place itself
        // must hold a footballer.
        stand.Show(ManAt(mSelectedPlayerNo)!, side, follower: ManAt(mSelectedPlayerNo + (side < 0 ? -1 : 1)));
        // The index counts from 0 and the label from 1, so the first of five reads as 1 and 5.
        place.SetText("C_COMMON_LABEL_ONE_OF", mSelectedPlayerNo + 1, mGachaDatas.Length);
        (mButtonArrows[0].Object.ActiveSelf, mButtonArrows[1].Object.ActiveSelf) =
            (mSelectedPlayerNo > 0, mSelectedPlayerNo < mGachaDatas.Length - 1);
    }

    private void onCLick_FootballerInfo()
    {
        if (scene.isPushButton) return;
        // Set before the window opens and cleared by the callback given to it. In between, arrows,
        // keys and a second click do nothing, so the footballer behind the window stays the one it
        // describes.
        scene.isPushButton = true;
        PlayerInformationWindow.Open(stand.Man!, () => scene.isPushButton = false);
    }
}
