using Zel.Engine;

namespace Zel;

/// <summary>How a club's row begins: its emblem, and its name over level and home town.</summary>
public sealed class ClubRowHead() : PicturedName("shield")
{
    public ClubRowHead(UserData club, string? note = null) : this() => Show(club, note);

    protected override TextStyle NoteStyle => TextStyles.Label;

    /// <param name="note">Stands in place of level and home town.</param>
    public void Show(UserData club, string? note = null) => Show(club.emblem_id, club.club_name, note ?? Describe(club));

    public void Show(int emblemId, string name, string note) => Show(EmblemDataManager.Find(emblemId)?.Icon ?? new(""), name, note);

    private static string Describe(UserData club)
    {
        var level = TextDataManager.Format("C_COMMON_LABEL_LEVEL", club.level);
        return HometownDataManager.Find(club.hometown_id) is { } town ? $"{level} · {town.name}" : level;
    }
}
