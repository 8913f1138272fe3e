using Zel.Network;

namespace Zel.Footballers;

/// <summary>A footballer's points while the player moves them about. Nothing of it counts until the server has it.</summary>
internal sealed class PointDistribution(OwnedFootballerData footballer)
{
    private readonly int[] m_nParam = new int[Ability.Count];
    private readonly int m_nPrevPoint = footballer.bonus_point;

    public OwnedFootballerData Footballer => footballer;

    public IReadOnlyList<Ability> Abilities { get; } = Ability.Of(footballer.IsGk());

    /// <summary>No ability rises above it.</summary>
    public int PARAM_MAX { get; } = TopOf(footballer);

    /// <summary>The points that are left.</summary>
    public int m_nPoint => m_nPrevPoint - m_nParam.Sum();

    public bool IsYetSendTraining => m_nPoint != m_nPrevPoint;

    public static int TopOf(OwnedFootballerData footballer) => footballer.pcData?.max_param ?? PcFootballerData.DEFAULT_MAX_PARAM;

    public int AddedTo(Ability ability) => m_nParam[ability.Place];

    /// <summary>Only what was added here can be taken back.</summary>
    public bool CanChange(Ability ability, int changes) =>
        m_nPoint >= changes && AddedTo(ability) + changes is >= 0 and var added && ability.ValueOf(footballer) + added <= PARAM_MAX;

    public void Change(Ability ability, int changes)
    {
        if (CanChange(ability, changes)) m_nParam[ability.Place] += changes;
    }

    public AssignBonusPointsParameter ToRequest()
    {
        var wish = new AssignBonusPointsParameter { user_footballer_id = (int)footballer.id };
        foreach (var ability in Abilities) ability.Ask(wish, AddedTo(ability));
        return wish;
    }
}
