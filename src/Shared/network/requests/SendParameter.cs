namespace Zel.Network;

/// <summary>What a request sends. The request keeps a copy, so its sender may go on changing his own.</summary>
public abstract class SendParameter
{
    public static T Copy<T>(T parameter) where T : SendParameter => (T)parameter.MemberwiseClone();
}
