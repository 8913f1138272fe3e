namespace Zel;

/// <summary>Spends the distance between a legend club's power and its target on its footballers, a point at a time.</summary>
public sealed class LegendCorrectionParam(Random dice)
{
    private const int Draws = 200, Least = 1, Most = 99, BonusTypes = 100;

    // Places in the correction of a field player, and in that of a keeper.
    private const int Kick = 0, Heading = 1, Speed = 2, Toughness = 3, Finish = 4, Assist = 5, Control = 6, Defense = 7;
    private const int GkJump = 0, GkToughness = 1, GkSaving = 2, GkStamina = 3, GkDefense = 4;

    /// <summary>By the bonus type of a place: its abilities in the order of trying, each with the last draw that begins at it.</summary>
    private static readonly (int Ability, int UpTo)[][] ladders =
    [
        [(Control, 9), (Heading, 29), (Speed, 79), (Toughness, 129), (Defense, 199)], // Centre back
        [(Control, 9), (Toughness, 29), (Assist, 79), (Speed, 129), (Defense, 199)], // Full back
        [(Speed, 9), (Assist, 29), (Toughness, 49), (Control, 119), (Defense, 199)], // Defensive half
        [(Toughness, 9), (Finish, 29), (Defense, 59), (Assist, 119), (Control, 199)], // Centre half
        [(Toughness, 9), (Speed, 29), (Defense, 79), (Control, 129), (Assist, 199)], // Side half
        [(Defense, 9), (Speed, 54), (Finish, 99), (Assist, 144), (Control, 199)], // Attacker at the side
        [(Speed, 9), (Toughness, 29), (Finish, 69), (Assist, 129), (Control, 199)], // Attacker in the middle
        [(Kick, 19), (Heading, 39), (Speed, 69), (Assist, 99), (Toughness, 139), (Finish, 199)], // Forward
        [(Speed, 9), (Kick, 29), (Toughness, 69), (Heading, 119), (Finish, 199)], // Centre forward
        [(Control, 9), (Kick, 39), (Finish, 89), (Assist, 139), (Speed, 199)], // Wing
        [(Toughness, 19), (Speed, 49), (Heading, 79), (Kick, 129), (Finish, 199)], // Lone striker
        [(Kick, 9), (Control, 49), (Assist, 89), (Speed, 139), (Finish, 199)], // Second striker
        [(Defense, 19), (Toughness, 39), (Control, 89), (Kick, 139), (Assist, 199)], // Place kicker
    ];

    private static readonly (int Ability, int UpTo)[] keeperLadder =
        [(GkToughness, 29), (GkStamina, 69), (GkJump, 109), (GkDefense, 149), (GkSaving, 199)];

    /// <summary>Reads size and direction from the record and leaves the corrections there, in place of any that it had.</summary>
    public void SetLegendCorrectionParam(LegendInfo info, LegendClubData pClub, int _formationId)
    {
        (info.FP_Param, info.GK_Param) = ([], new());
        if (info.correctionValue < 1) return;
        var places = FormationDataManager.Get(_formationId).position_bonus;
        var men = new List<Man>();
        foreach (var (slot, id) in pClub.GetFieldPlayers().Index())
        {
            info.FP_Param.Add(new());
            var ladder = ladders.ElementAtOrDefault(places[slot] % BonusTypes) ?? [];
            men.Add(new(LegendPower.OfFieldPlayer(PcFootballerDataManager.Get(id)), info.FP_Param[slot].param, ladder));
        }
        men.Add(new(LegendPower.OfKeeper(PcFootballerDataManager.Get(pClub.footballer_id_keeper)), info.GK_Param.param, keeperLadder));
        for (var point = 0; point < info.correctionValue; point++) men[point % men.Count].Take(dice.Next(Draws), info.plus_minus);
    }

    private sealed record Man(int[] Abilities, int[] Counts, (int Ability, int UpTo)[] Ladder)
    {
        /// <summary>The point is lost when every ability of the ladder is at its bound.</summary>
        public void Take(int draw, bool isLowered)
        {
            var first = 0;
            while (first < Ladder.Length && draw > Ladder[first].UpTo) first++;
            for (var step = 0; step < Ladder.Length; step++)
            {
                var ability = Ladder[(first + step) % Ladder.Length].Ability;
                if (isLowered ? Abilities[ability] - Counts[ability] <= Least : Abilities[ability] + Counts[ability] >= Most) continue;
                Counts[ability]++;
                return;
            }
        }
    }
}
