namespace Zel.Network;

/// <summary>Where the game server is and how long to wait for it.</summary>
public static class NetworkDefine
{
    public const string URL_API_VER = "api/v1/";

    /// <summary>How far the device's clock may run ahead of the server's.</summary>
    public static readonly TimeSpan LIMIT_SERVER_TIME_GAP = TimeSpan.FromMinutes(2);

    /// <summary>How far the device's clock may jump back between two frames.</summary>
    public static readonly TimeSpan LIMIT_PREV_FRAME_TIME_GAP = TimeSpan.FromSeconds(10);

    /// <summary>The address of the game server, ending in a slash; empty before a server was chosen.</summary>
    public static string URL_SERVER { get; private set; } = "";

    public static string URL_API_BASE => URL_SERVER + URL_API_VER;

    /// <summary>Milliseconds.</summary>
    public static int TIMEOUT_READ_WRITE { get; private set; } = 15000;

    /// <summary>Milliseconds.</summary>
    public static int TIMEOUT_OPEN_STREAM { get; private set; } = 15000;

    /// <summary>Moves every later request to another server; without an address nothing changes.</summary>
    public static void SetSeverURL(string? url)
    {
        if (!string.IsNullOrEmpty(url)) URL_SERVER = url;
    }

    /// <summary>Takes the times from the tables.</summary>
    public static void SetupTimeOutValue()
    {
        TIMEOUT_READ_WRITE = GameConstantDataManager.GetConstantData("TIMEOUT_READ_WRITE")?.intValue ?? TIMEOUT_READ_WRITE;
        TIMEOUT_OPEN_STREAM = GameConstantDataManager.GetConstantData("TIMEOUT_OPEN_STREAM")?.intValue ?? TIMEOUT_OPEN_STREAM;
    }
}
