namespace Zel.Network;

public static class StatusCodeUtil
{
    private const string General = "C_", Presents = "ERROR_MSG_", Network = "C_NETWORK_MESSGE_ERROR_";

    /// <summary>The code of a reply; one that this client doesn't know counts as an unknown error.</summary>
    public static StatusCode Change(int data)
    {
        if (Enum.IsDefined((StatusCode)data)) return (StatusCode)data;
        Debug.LogWarning($"StatusCode#Change not found data=[{data}]");
        return StatusCode.UNKNOWN_ERROR;
    }

    /// <summary>
    /// No server has spoken. A hotel's network may answer whatever is asked with a page of its own, as if all were well, until its user
    /// has signed in there.
    /// </summary>
    public static bool IsNoAnswer(this StatusCode status) => status is StatusCode.Non or StatusCode.NothingHtml or StatusCode.WrongJson;

    /// <summary>
    /// What players read when a request ended like this. The texts tell of the answers that screens expect; for any other one the
    /// other family's text serves, or that of the standard dialogs, or that of an unknown error.
    /// </summary>
    /// <param name="family">How the text's key begins: presents and trades have a family of their own, ERROR_MSG_.</param>
    public static string GetText(this StatusCode status, string family = General)
    {
        string[] keys = [family + status, General + status, Presents + status, Network + status];
        return TextDataManager.Change(Array.Find(keys, TextDataManager.ContainsId) ?? family + StatusCode.UNKNOWN_ERROR);
    }
}
