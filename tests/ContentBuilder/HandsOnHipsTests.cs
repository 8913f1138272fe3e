namespace Zel.Tests;

public class HandsOnHipsTests
{
    /// <summary>Its points lie half a hand's thickness from the cloth on average; only a glove's wide cuff sinks in.</summary>
    [Theory]
    [InlineData("select", 0, "Left")]
    [InlineData("select", 1, "Right")]
    [InlineData("playsetRight", .45f, "Left")]
    [InlineData("trophy_onehand", .7f, "Left")]
    public void A_hand_on_the_hip_rests_on_the_clothes(string clip, float time, string side)
    {
        foreach (var body in new[] { "body_0000", "body_0001" })
        {
            var gaps = HandOnBody.Gaps(Content.Figure(body), Content.Clips[clip], time, side);
            Assert.InRange(gaps.Min(), -.07f, .004f);
            Assert.InRange(gaps.Average(), .005f, .02f);
        }
    }
}
