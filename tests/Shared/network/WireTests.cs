/*
 * Checks two sides of the traffic with the server: how strictly a Payload reads JSON, and which
 * text the hash of a request is made from.
 */
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using Zel.Network;

namespace Zel.Tests;

public class WireTests
{
    [Fact]
    public void A_payload_gives_what_it_has_and_raises_for_the_rest()
    {
        var payload = new Payload(JsonReader.Read(
            """{"count":3,"none":null,"text":"5","list":["3",4],"stacks":[{"item_id":1,"cnt":2}],"map":{"a":1}}""") as JsonObject);
        // Int takes the text "5" as a number, while Get wants the type to fit. OrZero forgives a
        // null, and Find gives its fallback for a missing key.
        Assert.Equal((3, 0, 5, null, 9),
            (payload.Get<int>("count"), payload.OrZero("none"), payload.Int("text"), payload.Text("none"), payload.Find("gone", 9)));
        Assert.Equal([3, 4], payload.Ints("list"));
        Assert.Equal(2, payload.Records<ItemStack>("stacks").Single().cnt);
        Assert.Empty(payload.Records<ItemStack>("none"));
        Assert.Empty(payload.Map("none"));

        // The faults are missing keys, nulls and wrong types. OrZero raises for "gone" although it
        // accepted "none", and "map" is an object but lacks the members of an ItemStack.
        Action[] faults =
        [
            () => payload.Get<int>("gone"), () => payload.Get<int>("text"), () => payload.Get<int>("none"),
            () => payload.Get<string>("none"), () => payload.OrZero("gone"), () => payload.Int("gone"),
            () => payload.Ints("gone"), () => payload.Ints("stacks"), () => payload.Values<bool>("list"), () => payload.Map("list"),
            () => payload.Record<ItemStack>("none"), () => payload.Record<ItemStack>("map"), () => payload.Records<ItemStack>("list"),
        ];
        // Assert.Throws wants exactly JsonException, so another exception type, even a derived
        // one, fails.
        Assert.All(faults, fault => Assert.Throws<JsonException>(fault));
    }

    [Fact]
    public void The_request_hash_tells_an_empty_body_from_none()
    {
        static string Sha(string text) => Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(text)));
        // Path, body and key are joined by blanks. Null leaves the body out together with its
        // blank, while an empty array keeps both blanks. The last case shows that the body counts
        // as UTF-8.
        Assert.Equal(Sha("/api/v1/get_user?a=1 KEY"), RequestHash.Calculate("/api/v1/get_user?a=1", null, "KEY"));
        Assert.Equal(Sha("/api/v1/propose_trade  KEY"), RequestHash.Calculate("/api/v1/propose_trade", [], "KEY"));
        Assert.Equal(Sha("/x {\"é\":1} KEY"), RequestHash.Calculate("/x", "{\"é\":1}"u8.ToArray(), "KEY"));
    }
}
