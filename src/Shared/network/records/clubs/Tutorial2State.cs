namespace Zel;

/// <summary>The board of the nine beginner missions. Mission n has bit n - 1 in each set.</summary>
[JsonSerializable]
public class Tutorial2State
{
    public PROGRESS progress;

    /// <summary>Missions that the server counts as cleared.</summary>
    public int status;

    /// <summary>Missions whose clear was shown and rewarded.</summary>
    public int effect_status;

    /// <summary>Missions that an answer of the server cleared and nobody has shown yet.</summary>
    [JsonNonSerialized] public int clear_status;

    private const int AllMissions = (1 << (int)MISSION.MISSION_NUM) - 1;

    public enum PROGRESS
    {
        NONE = 0,
        START = 1,
        END = 2,
    }

    public enum MISSION
    {
        NONE = 0,
        M1_PLAY_FRIEND_GACHA = 1,
        M2_GET_FORMATION_442D = 2,
        M3_GET_PITCHWRIGHT = 3,
        M4_PLAY_SELFTRAINING = 4,
        M5_USE_POINT = 5,
        M6_GET_FORMATION_3412 = 6,
        M7_PROMOTED_AMA_LEAGUE = 7,
        M8_GREETING_FRIEND = 8,
        M9_LOGIN_NEXTDAY = 9,
        MISSION_NUM = 9,
    }

    /// <summary>Takes the server's copy over and remembers what it newly cleared.</summary>
    public void CopyFrom(Tutorial2State src)
    {
        clear_status |= src.status & ~status & AllMissions;
        (progress, status, effect_status) = (src.progress, src.status, src.effect_status);
    }

    /// <summary>Counts a mission as cleared, as only the server may.</summary>
    public void Clear(MISSION mission) => status |= Bit((int)mission);

    /// <summary>Notes that a mission's clear needs no showing any more.</summary>
    public void MarkShown(int no) => (effect_status, clear_status) = (effect_status | Bit(no), clear_status & ~Bit(no));

    public Tutorial2State Clone()
    {
        var clone = new Tutorial2State();
        clone.CopyFrom(this);
        return clone;
    }

    /// <summary>Whether the mission was newly cleared; it answers so only once.</summary>
    public bool IsClear(int no)
    {
        var isClear = (clear_status & Bit(no)) != 0;
        clear_status &= ~Bit(no);
        return isClear;
    }

    public bool IsComplete() => (status & AllMissions) == AllMissions;

    public bool GetState(int no) => (status & Bit(no)) != 0;

    public bool GetEffectState(int no) => (effect_status & Bit(no)) != 0;

    private static int Bit(int no) => no is >= 1 and <= (int)MISSION.MISSION_NUM ? 1 << no - 1 : 0;
}
