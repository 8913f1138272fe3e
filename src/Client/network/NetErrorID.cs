namespace Zel.Network;

/// <summary>How a post of <see cref="NetManager"/> ended.</summary>
public static class NetErrorID
{
    public const int SUCCESS = 0;
    public const int CONNECT = 1;
    public const int TIME_OUT = 2;
}
