/*
 * Holds one activity with its sender's club details beside it; message_type tells whether the text
 * is a greeting comment or a text resource.
 */
namespace Zel;

/// <summary>Something that a friend did or said.</summary>
[JsonSerializable]
public class ActivityData
{
    public int id;
    public int from_user_id;
    public string? from_user_club_name;
    public int from_user_level, from_user_emblem_id;
    public int from_user_win, from_user_lose, from_user_draw;
    public string? message;
    public ActivityDataMessageType message_type;
    public string? message_id;
    public string? created_at;
}
