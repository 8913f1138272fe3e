using Zel.Network;

namespace Zel;

/// <summary>What a batch of fetches needs of each holder in it.</summary>
public interface IGameStateParam
{
    /// <summary>The request that brings the value.</summary>
    Type TypeGetMessage { get; }

    /// <summary>It sent the request of its kind and waits; otherwise it takes its value from another's.</summary>
    bool IsExecute { get; set; }

    void SetupData(Message message);
}
