/*
 * Builds form posts that carry an OAuth 1.0 Authorization header. GenerateWWW encodes the fields
 * as the body, then signs the same fields together with the header's own parameters, so both must
 * come from the same unchanged postData. Token is read at the moment of signing; changing it later
 * does not affect a request already built.
 */
using System.Globalization;
using System.Net.Http.Headers;
using System.Security.Cryptography;
using System.Text;

namespace Zel.Network;

/// <summary>Signs form posts to an outside web service by OAuth 1.0 with HMAC-SHA1.</summary>
public class OAuthWWW(string key, string secret)
{
    /// <summary>The access token, empty before one was given.</summary>
    public string Token = "";

    public HttpRequestMessage GenerateWWW(string url, SortedDictionary<string, string> postData)
    {
        var request = new HttpRequestMessage(HttpMethod.Post, url) { Content = new ByteArrayContent(GetBytesFromPostData(postData)) };
        // ByteArrayContent sets no content type by itself, so the form type has to be given here.
        request.Content.Headers.ContentType = new MediaTypeHeaderValue("application/x-www-form-urlencoded");
        request.Headers.Add("Authorization", GetAuthorizationString("POST", url, postData));
        return request;
    }

    public string GetAuthorizationString(string method, string url, SortedDictionary<string, string> postData) =>
        GetAuthorizationString(method, url, postData, GenerateNonce(), GenerateTimeStamp());

    /// <summary>
    /// With nonce and time stamp passed in, the same input gives the same header again.
    /// </summary>
    public string GetAuthorizationString(
        string method, string url, SortedDictionary<string, string> postData, string nonce, string timeStamp)
    {
        var header = new SortedDictionary<string, string>(StringComparer.Ordinal)
        {
            ["oauth_callback"] = "oob",
            ["oauth_consumer_key"] = key,
            ["oauth_nonce"] = nonce,
            ["oauth_signature_method"] = "HMAC-SHA1",
            ["oauth_timestamp"] = timeStamp,
            ["oauth_version"] = "1.0",
        };
        // The signature is computed before its own entry is added, so it does not cover itself.
        // Base64 can contain "+", "/" and "=", hence the encoding.
        header["oauth_signature"] = UrlEncode(GetSignature(GetSignatureBase(method, url, postData.Concat(header))));
        return "OAuth " + string.Join(", ", header.Select(pair => $"{pair.Key}=\"{pair.Value}\""));
    }

    /// <summary>
    /// ASCII loses nothing here, since Join has already percent-encoded all other characters.
    /// </summary>
    public static byte[] GetBytesFromPostData(SortedDictionary<string, string> postData) => Encoding.ASCII.GetBytes(Join(postData));

    /// <summary>All but letters, digits and "-_.~" as the hexadecimal digits of its UTF-8 bytes.</summary>
    public static string UrlEncode(string text) => Uri.EscapeDataString(text);

    /// <summary>
    /// 32 hexadecimal digits, which is 128 random bits.
    /// </summary>
    private static string GenerateNonce() => RandomNumberGenerator.GetHexString(32);

    private static string GenerateTimeStamp() => DateTimeOffset.UtcNow.ToUnixTimeSeconds().ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// Sorts by key in ordinal order, whatever order the parameters came in. Values end up encoded
    /// twice: "b c" under the key a becomes "a=b%20c" in Join and then "a%3Db%2520c".
    /// </summary>
    private static string GetSignatureBase(string method, string url, IEnumerable<KeyValuePair<string, string>> parameters) =>
        $"{method}&{UrlEncode(url)}&{UrlEncode(Join(parameters.OrderBy(pair => pair.Key, StringComparer.Ordinal)))}";

    /// <summary>
    /// Both halves of the key are encoded, so an ampersand inside one cannot pass for the
    /// separator.
    /// </summary>
    private string GetSignature(string signatureBase) => Convert.ToBase64String(HMACSHA1.HashData(
        Encoding.ASCII.GetBytes($"{UrlEncode(secret)}&{UrlEncode(Token)}"), Encoding.ASCII.GetBytes(signatureBase)));

    private static string Join(IEnumerable<KeyValuePair<string, string>> pairs) =>
        string.Join("&", pairs.Select(pair => $"{UrlEncode(pair.Key)}={UrlEncode(pair.Value)}"));
}
