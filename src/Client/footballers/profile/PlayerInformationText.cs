namespace Zel.Footballers;

/// <summary>The captions of a footballer's details, in the language of the game.</summary>
public static class PlayerInformationText
{
    private const string Key = "C_SELFTRAINING_LABEL_";

    // By labelIndex; several words stand below each other.
    private static readonly string[] captions =
    [
        "JUMP TOUGHNESS SAVING STAMINA DEFENSE", "KICK HEADING SPEED TOUGHNESS STAMINA", "DECISION ASIST CONTROLL DEFENSE COMMAND",
        "SKILL", "LV", "EXP", "PT", "LVMAX",
    ];

    public enum labelIndex
    {
        GK_PARAMS,
        FP_PARAMS_L,
        FP_PARAMS_R,
        SKILL,
        LEVEL,
        EXP,
        PT,
        LEVEL_MAX,
    }

    public static string[] textData { get; } = [.. captions.Select(_ => "")];

    /// <summary>To be called by each scene that shows details, when it starts.</summary>
    public static void SetTextData()
    {
        for (var i = 0; i < captions.Length; i++)
            textData[i] = string.Join('\n', captions[i].Split(' ').Select(word => TextDataManager.Change(Key + word)));
    }
}
