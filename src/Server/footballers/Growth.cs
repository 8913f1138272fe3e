namespace Zel.Server;

/// <summary>Lets clubs and footballers grow level by level. At the top nothing is gathered beyond a full level.</summary>
internal static class Growth
{
    public static void Gain(Club club, int supporters, int money)
    {
        club.game_point = Math.Min(club.game_point + money, GameConstantDataManager.Get("MAX_GAME_POINT").longValue);
        club.supporter_cnt += supporters;
        club.level_supporter_cnt += supporters;
        var level = ClubLevelDataManager.Get(club.level);
        while (club.level_supporter_cnt >= level.supporter_cnt && club.level < ClubLevelDataManager.LevelMax)
        {
            club.level_supporter_cnt -= level.supporter_cnt;
            level = ClubLevelDataManager.Get(++club.level);
        }
        club.level_supporter_cnt = Math.Min(club.level_supporter_cnt, level.supporter_cnt);
    }

    /// <param name="footballer">One of whom is known who he is.</param>
    public static void Learn(OwnedFootballerData footballer, int experience)
    {
        footballer.experience += experience;
        footballer.level_experience += experience;
        while (footballer.levelData!.experience is var needed && footballer.level_experience >= needed && LevelUp(footballer))
            footballer.level_experience -= needed;
        footballer.level_experience = Math.Min(footballer.level_experience, footballer.levelData.experience);
    }

    /// <summary>Exactly one level, with its points; the experience within the level stays. False at his top.</summary>
    public static bool LevelUp(OwnedFootballerData footballer)
    {
        if (footballer.level >= footballer.levelMax) return false;
        Rise(footballer);
        return true;
    }

    /// <summary>Opens the extra levels to a footballer at his normal top, and gives him the first. False for anybody else.</summary>
    public static bool LevelUpBeyondTop(OwnedFootballerData footballer)
    {
        if (footballer.is_extra_level != 0 || footballer.level < footballer.levelMax) return false;
        footballer.is_extra_level = 1;
        Rise(footballer);
        return true;
    }

    private static void Rise(OwnedFootballerData footballer)
    {
        footballer.level++;
        footballer.SetupCommon(footballer.commonData);
        footballer.bonus_point += footballer.levelData!.bonus_point;
    }
}
