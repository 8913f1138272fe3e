namespace Zel.Footballers;

/// <summary>What a game hands back to the page of self training. One that was not saved leaves it as it is made.</summary>
public sealed class MinigameResult
{
    public OwnedFootballerData? ownedData { get; init; }
    public int levelupCnt { get; init; }

    /// <summary>With what a campaign adds.</summary>
    public int getExp { get; init; }

    /// <summary>1 for shooting, 2 for lifting.</summary>
    public int trainingType { get; init; } = 1;
    public int score { get; init; }
    public int excellentCnt { get; init; }
    public int goodCnt { get; init; }

    /// <summary>"pass" or "fail" after lifting.</summary>
    public string result { get; init; } = "null";
    public UserData? oldUserData { get; init; }
    public UserData? newUserData { get; init; }

    public MINIGAME_TYPE Game => trainingType == 1 ? MINIGAME_TYPE.SHOOTING : MINIGAME_TYPE.LIFTING;
}
