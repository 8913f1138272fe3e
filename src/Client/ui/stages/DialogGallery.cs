/*
 * Shows the dialogs of the game with invented messages, all through DialogManager.Instance. Open
 * serves the entries of Examples, and OnStart uses it for the first of them. OpenError puts a
 * system error over an open dialog, and BeBusy feigns network traffic for three seconds. These
 * methods take no answer back from a dialog; they just bring it up and, where it has a list, fill
 * it.
 */
using System.Numerics;
using Zel.Engine;
using static Zel.Piece;
using static Zel.SystemDialog;

namespace Zel;

/// <summary>Opens every kind of dialog. The first one is open at the start.</summary>
public sealed class DialogGallery : Component
{
    /// <summary>
    /// CODE_NEW_PAGE stands between the two parts and tells the dialog where the second page
    /// begins.
    /// </summary>
    private const string TwoPages =
        "Welcome to the club! I'm your coach. Together we find footballers, train them and win the league." + CODE_NEW_PAGE
        + "First, the squad. Open Scouting in the menu below, and I show you how to sign somebody.";

    /// <summary>
    /// The order counts: entry 0 opens at the start, and the index of an entry gives its button its
    /// place. The sixteen entries take places 0 to 15, and DialogGalleryLayout puts its own two
    /// buttons at 16 and 17, so a further entry here means moving those.
    /// </summary>
    public static readonly (AppearanceType Type, string Message)[] Examples =
    [
        (AppearanceType.Confirm, "Sell Nils Okkers? You get 4,800 club money. He leaves for good, and you can't buy him back."),
        (AppearanceType.Non, "Your helpers are chosen and go into the next match with you."),
        (AppearanceType.Warning, "This is your only keeper, and every team needs one. Sign another keeper, then sell."),
        (AppearanceType.Infomation, "Welcome back! Your club is now on this computer."),
        (AppearanceType.Help, "Stamina comes back by itself, one point every few minutes."),
        (AppearanceType.Tips, "A footballer in his own position plays better."),
        (AppearanceType.Tutorial, TwoPages),
        (AppearanceType.LoginBonus, "Day 3! You get 500 club money."),
        (AppearanceType.FootballerLevelUp, "Level up!"),
        (AppearanceType.ClubLevelUp, "Your club is level 25! More supporters find their way to your ground."),
        (AppearanceType.FormationGet, "New formation! You can now play 4-3-3 Press."),
        (AppearanceType.LeagueUp, "Promoted! Next season you play in division 2."),
        (AppearanceType.Present, "A present from Vellmark 09! It is waiting in your in-box."),
        (AppearanceType.NationalityBonus, "Uruguay_7_2"),
        (AppearanceType.ItemGacha, "You won three prizes!"),
        (AppearanceType.ExLevelUp, "Beyond the top! Ruben Aalto can now reach level 60."),
    ];

    public void Open(AppearanceType type, string message)
    {
        // A question needs two answers, so Confirm gets Yes and No, and the other types get a
        // single Ok.
        var buttons = type == AppearanceType.Confirm ? ButtonType.YesNo : ButtonType.Ok;
        var dialog = DialogManager.Instance.CallAppliDialog(message, type, buttons, null, nationalityID: 1);
        // Where the list of the dialog is switched off, there is nothing to fill. Otherwise up to
        // five footballers go in, fewer if the table holds fewer.
        if (!dialog.listInfo.Object.ActiveSelf) return;
        foreach (var footballer in PcFootballerDataManager.AllData.Take(5)) dialog.listInfo.InsertItem(Row(footballer));
    }

    /// <summary>An error may come while a dialog of the game is open.</summary>
    public void OpenError()
    {
        // Must come first: the error is to appear while this dialog is still open.
        Open(AppearanceType.Infomation, "Your line-up is saved.");
        var message = TextDataManager.Change("C_NETWORK_MESSGE_ERROR_CONNECT");
        DialogManager.Instance.CallSystemDialog(message, AppearanceType.Error, ButtonType.Ok, null);
    }

    /// <summary>
    /// Adds one network access and takes it away again three seconds later. Each press starts a
    /// wait of its own, so two quick presses add two and take away two, and the count comes out
    /// even.
    /// </summary>
    public void BeBusy()
    {
        DialogManager.Instance.AddNetworkAccess();
        Run(Wait());
        static System.Collections.IEnumerator Wait()
        {
            // Written with Engine in front because the bare name Wait means the local function
            // here.
            yield return Engine.Wait.Seconds(3);
            DialogManager.Instance.SubNetworkAccess();
        }
    }

    protected override void OnStart() => Open(Examples[0].Type, Examples[0].Message);

    private static SceneObject Row(PcFootballerData footballer)
    {
        // The left edge of the row, whose middle is 0; -Left is thus the right edge. The stars
        // have their pivot at the left, so they begin at the same x as the name above them.
        const float Left = -SystemDialogView.ListWidth / 2;
        Vector2 size = new(SystemDialogView.ListWidth, Theme.RowHeight);
        return new(footballer.name)
        {
            Components = { new ListItem { Size = size, IsTouchable = false }, new RowFace { Size = size } },
            Children =
            {
                At(Left + 40, 0, -1, new PositionPlate { Position = footballer.position_id.ToString() }),
                GalleryPage.Text(Left + 82, 13, footballer.name, TextStyles.RowName),
                At(Left + 82, -13, -1, new Stars { Rarity = footballer.rarity_id, Pivot = new(0, .5f) }),
                GalleryPage.Text(-Left - 70, 0, "Lv. 13", TextStyles.Value),
            },
        };
    }
}
