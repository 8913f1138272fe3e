using static Zel.Match.FieldPlayer;
using static Zel.Match.FinishPatternUtil;
using static Zel.Match.Player;
using static Zel.Match.Team;

namespace Zel.Match;

/// <summary>Men who come forward by a skill to shoot in somebody else's place. Each tries it once.</summary>
/// <param name="highestParam">What the shooter drew when he was chosen.</param>
internal sealed class ForwardRuns(FinishPattern chance, parameterIDs ability, int highestParam)
{
    private static readonly Constant randomFactor = Constant.Match("OVERLAP_RANDOM_SELECT_FACTOR");

    private readonly List<Player> tried = [];

    /// <summary>Whether one of the role became the shooter.</summary>
    public bool Try(Roles role, SkillID skill)
    {
        var (highest, hasCome) = (highestParam, false);
        foreach (var place in chance.team.roleIndex[(int)role])
        {
            var player = chance.team.fieldPlayers[place];
            if (tried.Contains(player) || player == chance.initiator || player == chance.lastPasser) continue;
            if (skill == SkillID.Overlap && !IsOfUse(player)) continue;
            var known = GetHigherSkillRatios(player, skill);
            if (!known.IsExist) continue;
            tried.Add(player);
            if (!chance.SkillEmitDecide(known.Value)) continue;
            var drawn = chance.CalcRandomAjustParameter(player.GetParameter(ability) + known.Value, randomFactor.Float);
            if (drawn <= highest && chance.shooter != null) continue;
            chance.shooter = player;
            highest = Math.Max(highest, drawn);
            hasCome = true;
        }
        return hasCome;
    }

    /// <summary>To a cross only those run who can head it.</summary>
    private bool IsOfUse(Player player) => chance.Kind != AttackKind.Cross || GetHigherSkillRatios(player, SkillID.SuperHeader).IsExist;
}
