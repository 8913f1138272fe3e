using Zel.Engine;

namespace Zel;

/// <summary>Lets club and footballers grow on this device as the server will let them: up to the next level and no further.</summary>
internal static class Growth
{
    private static UserData User => GameStateManager.UserData.Value!;

    /// <summary>What the server multiplies experience by at the moment.</summary>
    public static int ExperienceFactor => User.IsCompletedTutorial() ? FindCampaign()?.target_id ?? 1 : 1;

    public static bool AddGamePoint(long add)
    {
        var max = GameConstantDataManager.Get("MAX_GAME_POINT").longValue;
        var value = Math.Min(User.game_point + add, max);
        if (value < 0)
        {
            Debug.Log($"game-point missing now={User.game_point} need={add}");
            return false;
        }
        User.game_point = value;
        return true;
    }

    public static bool AddSupporters(int add)
    {
        if (User.IsCompletedTutorial()) add = TrainingStep.CountSupporters(add);
        return Add(GameStateManager.UserData, ref User.level_supporter_cnt, add, User.clubLevelData!.supporter_cnt)
            && User.level < ClubLevelDataManager.LevelMax;
    }

    /// <param name="campaign">Multiplies the experience.</param>
    public static bool AddExperience(long idnt, int add, CampaginSchedulesData? campaign)
    {
        var footballer = GameStateManager.OwnedFootballerData.Value![idnt];
        footballer.AfterSetup();
        if (User.IsCompletedTutorial() && campaign != null) add *= campaign.target_id;
        return Add(GameStateManager.OwnedFootballerData, ref footballer.level_experience, add, footballer.levelData!.experience)
            && footballer.level < footballer.levelMax;
    }

    /// <summary>What a step of team training comes to with the campaigns that run.</summary>
    public static TrainingStep Count(TrainingStep step) => !User.IsCompletedTutorial() ? step :
        new(step.Experience * (FindCampaign()?.target_id ?? 1), step.Money, TrainingStep.CountSupporters(step.Supporters));

    /// <summary>What multiplies experience at the moment. A campaign with a factor of 0 is none.</summary>
    public static CampaginSchedulesData? FindCampaign()
    {
        var kind = GameConstantDataManager.Get("CAMPAIGN_TYPE_EXP_UP").intValue;
        return CampaginSchedulesDataManager.GetSchduleData(World.Current.LocalNow, kind) is { target_id: > 0 } campaign ? campaign : null;
    }

    /// <summary>True when the level is full.</summary>
    private static bool Add<T>(GameStateParam<T> holder, ref int value, int add, int cap) where T : class
    {
        var sum = value + add;
        var next = Math.Min(sum, cap);
        holder.IsUpdate |= next != value;
        value = next;
        return sum >= cap;
    }
}
