/*
 * Registers a club for this device and takes the new session from the reply. SignUpMessage joins
 * the wished club with the Device fields in the request, then hands the reply's login data to
 * Take. Subclasses hook in at different points: MessageClubSignUp extends Read to fetch the
 * founded club, while MessageSignUpDummy extends Device and Take. UserData is what was asked for,
 * and MyData what the server made of it.
 */
namespace Zel.Network;

/// <summary>Founds a club for this device.</summary>
public abstract class SignUpMessage(Command command, Message.Callback? callback, UserData userData) : RestMessage(command, callback)
{
    /// <summary>The club as it shall be.</summary>
    public UserData UserData { get; } = userData;
    /// <summary>
    /// These flags tell the refusals apart by StatusCode; with any other failure they are all
    /// false.
    /// </summary>
    public bool IsUserAlreadyExists => StatusCode == StatusCode.USER_ALREADY_EXISTS;
    public bool IsNotSupportedCharacter => StatusCode == StatusCode.NOT_SUPPORTED_CHARACTER;
    public bool IsUsedOutDeviceToken => StatusCode == StatusCode.SAME_DEVICE_TOKEN_LIMIT;
    public bool IsTooMuchForToday => StatusCode == StatusCode.API_CALL_TOO_MUCH;
    public string SessionId { get; private set; } = "";
    public int UserId { get; private set; }

    protected virtual JsonObject Device => new()
    {
        [Key.uuid] = NetworkManager.Instance.Uiid,
        [Key.device_model] = NetworkManager.Host.DeviceModel,
    };

    protected override JsonObject? Body => JsonHelper.ToJson(UserData, Device);

    protected override void Read(Payload reply) => Take(reply.As<LoginData>());

    /// <summary>
    /// Separate from Read so that a subclass can take more from the same login data without parsing
    /// the reply again.
    /// </summary>
    protected virtual void Take(LoginData login) => (SessionId, UserId) = (login.session_id, login.user_id);
}

/// <summary>Founds the club that the player chose himself.</summary>
public class MessageClubSignUp : SignUpMessage
{
    public MessageClubSignUp(Callback? callback, UserData userData) : this(Command.ClubSignUp, callback, userData)
    {
    }

    /// <summary>
    /// Lets MessageSignUp send its own command and still read the reply in the same way.
    /// </summary>
    protected MessageClubSignUp(Command command, Callback? callback, UserData userData) : base(command, callback, userData)
    {
    }

    /// <summary>The club as the server founded it.</summary>
    public UserData? MyData { get; private set; }

    protected override void Read(Payload reply)
    {
        // Sets the session and user id through Take; without it only MyData would be filled.
        base.Read(reply);
        MyData = reply.RecordOrNull<UserData>(Key.user);
    }
}

public class MessageSignUp(Message.Callback? callback, UserData userData) : MessageClubSignUp(Command.SignUp, callback, userData);

/// <summary>Founds a provisional club, to be replaced when the player founds his own.</summary>
public class MessageSignUpDummy(Message.Callback? callback, UserData userData) : SignUpMessage(Command.SignUpDummy, callback, userData)
{
    public int DomainId { get; private set; }

    protected override JsonObject Device
    {
        get
        {
            // The base builds a new object at each call, so adding to it is harmless to later
            // reads. Add throws on a key that exists, so a field added here must not be in the
            // base's Device too.
            var device = base.Device;
            device.Add(Key.hv_uuid, NetworkManager.Instance.HvUuid);
            device.Add(Key.client_edition, (int)Settings._CLIENT_EDITION);
            return device;
        }
    }

    protected override void Take(LoginData login)
    {
        // Keeps the session and user id. The domain id is exposed by this sign-up alone; the
        // others leave it in the login data.
        base.Take(login);
        DomainId = login.domain_id;
    }
}
