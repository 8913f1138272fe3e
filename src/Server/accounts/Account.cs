namespace Zel.Server;

/// <summary>Who plays a club, and from which device.</summary>
internal sealed class Account
{
    public int user_id;

    /// <summary>The digest of the device's identifier.</summary>
    public byte[] device = [];
    public string device_model = "";
    public byte[]? push_token;

    /// <summary>The digest of the running session, and when it began.</summary>
    public byte[]? session;
    public long session_at;
    public long created_at;

    /// <summary>When the player gave the club his own name; until then it is a provisional one.</summary>
    public long? founded_at;

    /// <summary>Days on which the player came, and the last of them.</summary>
    public int login_count;
    public int login_day;

    /// <summary>For moving to another device: the password, when it was set, and what became of attempts with it.</summary>
    public byte[]? password;
    public byte[]? password_salt;
    public long password_at;
    public int password_tries;
    public long password_barred_at;
    public long moved_at;

    /// <summary>Set by whoever runs the server: not 0 limits the club, and a barred one can't sign in.</summary>
    public int blacklist_type;
    public int is_barred;
}
