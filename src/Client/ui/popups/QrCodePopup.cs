/*
 * Shows the club's name over a QR code that holds the encrypted payload of server, invitation id,
 * points and time. Open builds all of this once, so the time in the code is that of opening. OK
 * and Escape both close the popup and call the callback with true.
 */
using Zel.Engine;

namespace Zel;

/// <summary>Shows the club's code, which a friend reads with his telephone.</summary>
public sealed class QrCodePopup : Popup
{
    private const float Side = 280;

    private readonly PopupFrame frame;

    public QrCodePopup() => frame = new(this, OnClick_OK);

    public SceneObject Root => frame.Root;

    public Action<bool>? myOKCallBack { get; set; }

    public void Open(Action<bool>? callBack = null)
    {
        myOKCallBack = callBack;
        SetUpImages();
    }

    public void SetUpImages()
    {
        // The frame reads its title as markup, so the club's name goes through Neutralise first.
        frame.Show(TextCode.Neutralise(ClientState.Current.User?.club_name ?? ""), "");
        var code = new QrCode(Utility.EncryptToString(MakePayload(World.UtcNow))) { Size = new(Side) };
        frame.Add(new("Code") { Components = { code } }, Side);
    }

    public void OnClick_OK() => CloseAfter(() => myOKCallBack?.Invoke(true));

    /// <summary>The values stand without quotes; readers of older clients expect them so.</summary>
    internal static string MakePayload(DateTimeOffset now)
    {
        var user = ClientState.Current.User;
        var server = Settings.Instance.Current.SERVER_NAME;
        // Doubled braces print as single ones. The date is a Windows file time, counted in steps
        // of 100 nanoseconds since 1601.
        return $"{{\"server\":{server},\"id\":{user?.invitation_id},\"point\":{user?.game_point},\"date\":{now.ToFileTime()}}}";
    }

    protected override void Leave() => OnClick_OK();
}
