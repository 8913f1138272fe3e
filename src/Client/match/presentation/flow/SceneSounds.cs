namespace Zel.Match;

/// <summary>What is heard in a scene besides kicks and the crowd.</summary>
public static class SceneSounds
{
    public const string Net = "79_net", Glove = "81_save";
    public const string KickOff = "64_whistle_L", Whistle = "63_whistle_S", FinalWhistle = "65_whistle_end";
}
