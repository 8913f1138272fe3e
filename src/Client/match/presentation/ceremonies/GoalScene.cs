/*
 * Casts the celebration from the chance: the scorer first, then his helpers, then others of the
 * team. Give reads and extends the list of men already cast, so the order of its calls matters.
 */
using Zel.Engine;

namespace Zel.Match;

/// <summary>The scorer and his side celebrate.</summary>
public sealed class GoalScene : CutScene
{
    private const string Fanfare = "62_goal";

    public Label shootPlayerName { get; } = new();

    internal override IEnumerable<SceneObject> CreateSet() => [.. base.CreateSet(), .. GoalLayout.Create(this)];

    protected override void Begin()
    {
        var chance = theResult!;
        var scorer = chance.GetScorer();
        var passer = chance.isCutInShot ? shooter : lastPasser;
        List<Player?> taken = [this[Role.Shooter] = scorer];
        Give(Role.AttackerA, Team.Roles.FW, passer);
        Give(Role.AttackerB, Team.Roles.All, initiator);
        Give(Role.AttackerC, Team.Roles.All);
        foreach (var back in (ReadOnlySpan<Role>)[Role.DefenderA, Role.DefenderB, Role.DefenderC]) Give(back, Team.Roles.LastLine);
        // A keeper who scored already has the shooter's part, so his own stays empty.
        this[Role.Keeper] = scorer == team.goalKeeper ? null : team.goalKeeper;
        Positioning(false);
        shootPlayerName.Text = scorer.Name;
        if (team == playerTeam) Sound.PlaySe(Fanfare);

        // A helper who is already cast, such as a passer who also scored, gives way to a selected
        // man.
        void Give(Role role, Team.Roles position, Player? helper = null) =>
            taken.Add(this[role] = helper is null || taken.Contains(helper) ? Select(team, position, taken) : helper);
    }
}
