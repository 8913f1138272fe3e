using Zel.Engine;
using Zel.Network;

namespace Zel.Live;

/// <summary>A club of a room or a bracket. Ids of the two kinds overlap: only both together name it.</summary>
/// <param name="DomainId">0 where it is not known.</param>
public sealed record RtmTeam(int UserId, OpponentType TeamType, string Name, int Level, int EmblemId, int DomainId = 0)
{
    public bool IsOwn => Is(RtmPanel.Club.id, OpponentType.UserTeam);

    public string LevelText => TextDataManager.Format("C_COMMON_LABEL_LEVEL", Level);

    public DivisionData? Division => DomainDataManager.Find(DomainId) is { } domain ? DivisionDataManager.Find(domain.division_id) : null;

    public PictureName Crest => EmblemDataManager.Find(EmblemId)?.Icon ?? new("");

    public static RtmTeam Of(UserData club) =>
        new(club.id, OpponentType.UserTeam, club.club_name, club.level, club.emblem_id, club.domain_id);

    public bool Is(int userId, OpponentType type) => UserId == userId && TeamType == type;

    public bool Is(RtmTeam? other) => other != null && Is(other.UserId, other.TeamType);
}
