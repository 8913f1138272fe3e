namespace Zel.Server;

/// <summary>What a match brings: supporters and money for the club, and experience for each of its footballers who took part.</summary>
internal readonly record struct Prize(int Supporters, int Money, int Experience)
{
    private const int MasteryShare = 20;

    /// <summary>The money is that of a win; a draw brings half of it, a defeat a quarter.</summary>
    /// <param name="margin">goals more than the opponent's</param>
    public static Prize For(
        int margin, int money, (int Supporters, int Experience) win, (int Supporters, int Experience) draw,
        (int Supporters, int Experience) defeat)
    {
        var ((supporters, experience), share) = margin switch { > 0 => (win, 1), 0 => (draw, 2), < 0 => (defeat, 4) };
        return new(supporters, money / share, experience);
    }

    /// <summary>What comes on top: a twentieth for each half in a formation that the club has mastered.</summary>
    public Prize ForMastery(int halves)
    {
        return new(Share(Supporters), Share(Money), Share(Experience));

        int Share(int whole) => ((whole * halves) + MasteryShare - 1) / MasteryShare;
    }
}
