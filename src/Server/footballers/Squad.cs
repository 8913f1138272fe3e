namespace Zel.Server;

/// <summary>Footballers who are about to join a club, and how they line up.</summary>
internal sealed class Squad(int userId)
{
    private const int DefenderPlaces = 2, ForwardPlaces = 7, StrengthSteps = 100;

    private readonly List<OwnedFootballerData> members = [];

    /// <summary>How many of each position a formation of ten places wants, and who sits on the bench.</summary>
    public static Dictionary<FootballerPositionType, int> Needs(FormationData formation) => formation.position_bonus
        .CountBy(RoleOf)
        .ToDictionary(role => role.Key, role => role.Value + 1)
        .Append(KeyValuePair.Create(FootballerPositionType.GK, 2))
        .ToDictionary();

    public void Add(OwnedFootballerData footballer)
    {
        footballer.SetupCommon(PcFootballerDataManager.Get(footballer.footballer_id));
        members.Add(footballer);
    }

    /// <summary>Lets them join the club and puts the strongest on the field.</summary>
    public void Join(Work work, FormationData formation)
    {
        foreach (var footballer in members) Footballers.Add(work, footballer);

        var free = members.OrderByDescending(footballer => footballer.GetTotal()).ToList();
        var team = new TeamData { user_id = userId, formation_id = formation.id };
        team.fieldPlayers = Array.ConvertAll(formation.position_bonus, kind => Pick(RoleOf(kind)));
        team.goalKeeper = Pick(FootballerPositionType.GK);
        team.subPlayers = [.. free.Select(footballer => footballer.id).Concat(new long[5]).Take(5)];
        team.WorkToParam();
        Teams.Save(work, team);

        long Pick(FootballerPositionType role)
        {
            var best = free.First(footballer => footballer.commonData!.position_id == role);
            free.Remove(best);
            return best.id;
        }
    }

    /// <summary>The kinds of places are numbered from the back line forward, in steps of a hundred for their strengths.</summary>
    private static FootballerPositionType RoleOf(int kind) => (kind % StrengthSteps) switch
    {
        < DefenderPlaces => FootballerPositionType.DF,
        < ForwardPlaces => FootballerPositionType.MF,
        _ => FootballerPositionType.FW,
    };
}
