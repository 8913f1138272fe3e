namespace Zel.Network;

/// <summary>The path under which the server answers a request.</summary>
public sealed class UrlAttribute(string url) : LabelAttributeBase
{
    public string Url => url;
}
