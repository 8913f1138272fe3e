using System.Text;

namespace Zel.Network;

/// <summary>
/// Posts the few account operations that have no request class, one after the other. It is stepped once a frame and tells its
/// callers no more than a code and the reply.
/// </summary>
public class NetManager
{
    private static readonly TimeSpan TIME_OUT = TimeSpan.FromSeconds(60);

    /// <summary>The head is the post on its way.</summary>
    private readonly Queue<WWWParam> m_pConnectList = new();
    private Task<HttpReply>? m_pWWW;
    private int busyRound;

    /// <summary>Takes one of <see cref="NetErrorID"/> and the reply, empty when there is none.</summary>
    public delegate void NetCallback(int code, string reply);

    public static NetManager getInstance() => NetworkManager.Instance.Poster;

    public void connect(WWWParam param) => m_pConnectList.Enqueue(param);

    public void update()
    {
        if (m_pWWW != null)
        {
            if (m_pWWW.IsCompleted) Finish(m_pWWW);
        }
        else if (m_pConnectList.TryPeek(out var next))
        {
            if (next.strApiName.Length > 0 && next.pList.Count > 0) Start(next);
            else m_pConnectList.Dequeue();
        }
    }

    public static string createJsonText(WWWParam param) => $"{{{string.Join(",", param.pList.Select(pair => $" {pair}"))} }}";

    private void Start(WWWParam param)
    {
        var url = Message.AddressOf(param.strApiName);
        var body = Encoding.UTF8.GetBytes(createJsonText(param));
        m_pWWW = NetworkManager.Instance.Exchange(new HttpCall(url, body, "application/json", param.timeOut));
        busyRound = NetworkManager.Instance.AddBusy();
    }

    private void Finish(Task<HttpReply> post)
    {
        m_pWWW = null;
        NetworkManager.Instance.SubBusy(busyRound);
        var reply = post is { IsCompletedSuccessfully: true, Result: { Status: 200, Text.Length: > 0 } answer } ? answer.Text : "";
        var code = reply.Length > 0 ? NetErrorID.SUCCESS : post.IsCanceled ? NetErrorID.TIME_OUT : NetErrorID.CONNECT;
        m_pConnectList.Dequeue().callback?.Invoke(code, reply);
    }

    /// <summary>One post.</summary>
    public class WWWParam
    {
        public string strApiName = "";
        public List<KeyValue> pList = [];
        public NetCallback? callback;
        public TimeSpan timeOut = TIME_OUT;
    }

    /// <summary>One member of the body; with the value type 1 the value is written as it is, such as a number.</summary>
    public class KeyValue(string strKey, string strValue, int nValueType = 0)
    {
        public string strKey = strKey;
        public string strValue = strValue;
        public int nValueType = nValueType;

        public override string ToString() =>
            $"{JsonWriter.Write(strKey)} : {(nValueType == 1 ? strValue : JsonWriter.Write(strValue))}";
    }
}
