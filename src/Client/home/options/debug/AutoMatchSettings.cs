using System.Globalization;

namespace Zel.Home;

/// <summary>What is stored about a series of unattended matches of one kind, as it is being edited.</summary>
public sealed class AutoMatchSettings
{
    public const int HighestLevelRange = 50, MostMatches = 1000;

    private const string FlagsKey = "AutoMatchFlags", RangeKey = "AutoLeagueMatchLevelRange", FriendKey = "AutoFriendMatchUserId";
    private const int FriendModeBit = 1 << 7, FriendShift = 8, Switches = 0b111, NoLimit = 400;

    private readonly int otherSwitches;

    /// <summary>Reads what is stored for a kind of match.</summary>
    public AutoMatchSettings(bool isFriendly)
    {
        IsFriendly = isFriendly;
        var flags = Stored.GetInt(FlagsKey);
        (Flags, otherSwitches) = ((Switch)(flags >> Shift & Switches), flags & Switches << FriendShift - Shift);
        UserId = Stored.GetInt(FriendKey).ToString(CultureInfo.InvariantCulture);
        LevelRange = Math.Min(Stored.GetInt(RangeKey, NoLimit), HighestLevelRange + 1);
        Count = Stored.GetInt(CountKey);
        isContinue = WasFriendly == isFriendly && Count != 0;
    }

    [Flags]
    public enum Switch
    {
        ScenePlay = 1,
        Coach = 2,
        BenchWorkAI = 4,
    }

    /// <summary>Whether friendlies were saved last, not league matches.</summary>
    public static bool WasFriendly => (Stored.GetInt(FlagsKey) & FriendModeBit) != 0;

    public bool IsFriendly { get; }
    public Switch Flags { get; set => Change(ref field, value); }
    public string UserId { get; set => Change(ref field, value); }

    /// <summary>Above the highest there is no limit.</summary>
    public int LevelRange { get; set => Change(ref field, value); }

    public int Count { get; set => Change(ref field, value); }

    /// <summary>The values go on with a stored series; any change begins a new one.</summary>
    public bool isContinue { get; private set; }

    private static Preferences Stored => Preferences.Current;
    private int Shift => IsFriendly ? FriendShift : 0;
    private string CountKey => IsFriendly ? "AutoFriendMatchNums" : "AutoLeagueMatchNums";

    /// <summary>False, and nothing is stored, when the friend's id is no number.</summary>
    public bool Save()
    {
        if (!IsFriendly) Stored.SetInt(RangeKey, LevelRange > HighestLevelRange ? NoLimit : LevelRange);
        else if (int.TryParse(UserId, CultureInfo.InvariantCulture, out var id)) Stored.SetInt(FriendKey, id);
        else
        {
            UserId = "";
            return false;
        }
        Stored.SetInt(FlagsKey, (int)Flags << Shift | otherSwitches | (IsFriendly ? FriendModeBit : 0));
        Stored.SetInt(CountKey, Count);
        if (!isContinue) Stored.SetInt(CountKey + "Max", Count);
        Stored.Save();
        return true;
    }

    private void Change<T>(ref T field, T value)
    {
        isContinue &= EqualityComparer<T>.Default.Equals(field, value);
        field = value;
    }
}
