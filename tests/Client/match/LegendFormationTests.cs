/*
 * Checks the question that comes up when a legend match is to start in another formation than the
 * deck's. SaveLegendFormationId returns true if the match may go on, or false once it has opened a
 * dialog, whose answer leads to the network and to the callbacks that are noted in events.
 */
using System.Text;
using Zel.Club;
using static Zel.SystemDialog;

namespace Zel.Tests;

public class LegendFormationTests
{
    private readonly NetworkStage network = new();
    private readonly GameStage stage = new();
    private readonly TeamData deck = new() { formation_id = 1 };
    private readonly List<string> events = [];
    private readonly LegendFormation question;

    public LegendFormationTests() =>
        question = new LegendFormation(saved => events.Add($"saved {saved.formation_id}"), () => events.Add("started"));

    [Theory]
    [InlineData(0, "saved 2")]
    [InlineData(2004, null)] // The club has left the missions: the match may be played all the same.
    public void A_new_formation_is_saved_before_the_match(int code, string? saved)
    {
        Assert.True(question.SaveLegendFormationId(deck, 1));
        network.Answer = _ => network.Reply("", code);
        Assert.False(question.SaveLegendFormationId(deck, 2));
        Finish(Result.Yes);
        Assert.Contains("\"formation_id\":2", Encoding.UTF8.GetString(network.Call.Body!));
        Finish(Result.Ok);
        Assert.Equal(saved == null ? [] : [saved], events);
        Assert.Equal(1, deck.formation_id);
        // The deck still holds formation 1, so this true rests on what the question itself
        // remembers, even after code 2004.
        Assert.True(question.SaveLegendFormationId(deck, 2));
    }

    [Fact]
    public void Without_saving_the_match_starts_at_once()
    {
        Assert.False(question.SaveLegendFormationId(deck, 2));
        // Escape must not count as an answer: the dialog stays open for the No that follows.
        stage.Press(Engine.Key.Escape);
        Assert.Empty(events);
        Finish(Result.No);
        Assert.Equal(["started"], events);
        Assert.Empty(network.Calls);
    }

    private void Finish(Result answer)
    {
        stage.World.Find<SystemDialog>()!.Finish((int)answer);
        stage.Wait(1);
    }
}
