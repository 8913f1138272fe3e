namespace Zel.Network;

public static class StatusCodeUtil
{
    /// <summary>The code of a reply; one that this client doesn't know counts as an unknown error.</summary>
    public static StatusCode Change(int data)
    {
        if (Enum.IsDefined((StatusCode)data)) return (StatusCode)data;
        Debug.LogWarning($"StatusCode#Change not found data=[{data}]");
        return StatusCode.UNKNOWN_ERROR;
    }
}
