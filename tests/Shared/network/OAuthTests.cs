/*
 * Checks the OAuth 1.0 header, signed with HMAC-SHA1, and the form body that belongs to it, both
 * made from the same post.
 */
using System.Text;
using Zel.Network;

namespace Zel.Tests;

public class OAuthTests
{
    /// <summary>
    /// Holds accents, a blank, &amp; and %, which have to be escaped, and is filled out of order
    /// because the values are used sorted by key.
    /// </summary>
    private readonly SortedDictionary<string, string> post = new() { ["status"] = "Até já & 100%", ["a"] = "1" };

    /// <summary>The signature was worked out by an independent program.</summary>
    [Fact]
    public void A_post_is_signed_over_all_its_values() => Assert.Equal(
        "OAuth oauth_callback=\"oob\", oauth_consumer_key=\"key\", oauth_nonce=\"0F\", " +
        "oauth_signature=\"sb2qlki1bg4AZwLHjc9wobJkdt8%3D\", " +
        "oauth_signature_method=\"HMAC-SHA1\", oauth_timestamp=\"1700000000\", oauth_version=\"1.0\"",
        new OAuthWWW("key", "secret").GetAuthorizationString("POST", "https://example.org/post", post, "0F", "1700000000"));

    [Fact]
    public void The_body_is_a_form()
    {
        Assert.Equal("a=1&status=At%C3%A9%20j%C3%A1%20%26%20100%25", Encoding.ASCII.GetString(OAuthWWW.GetBytesFromPostData(post)));
        Assert.Empty(OAuthWWW.GetBytesFromPostData([]));
    }

    [Fact]
    public void No_two_posts_have_the_same_signature()
    {
        // Without a given nonce and timestamp. Both calls may fall into the same second, so the
        // nonce has to differ.
        string Sign() => new OAuthWWW("key", "secret").GetAuthorizationString("POST", "https://example.org/post", post);

        Assert.NotEqual(Sign(), Sign());
    }
}
