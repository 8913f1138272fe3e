namespace Zel.Network;

/// <summary>What the network asks of the rest of the game.</summary>
public interface INetworkHost
{
    /// <summary>Begins to show that the game waits, and to hold touches back.</summary>
    void AddNetworkAccess();

    void SubNetworkAccess();

    /// <summary>Frees the player whatever is still waiting.</summary>
    void ForceDisableNetworkAccess();

    /// <param name="declined">With it the player has a choice, and the text names both answers.</param>
    void ShowError(string text, Action closed, Action? declined = null);

    void ShowWarning(string text);

    /// <summary>Ends the game that is played and goes back to the sign-in.</summary>
    void GotoLogin();

    /// <summary>Model and operating system.</summary>
    string DeviceModel { get; }
}
