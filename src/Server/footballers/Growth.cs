namespace Zel.Server;

/// <summary>Lets clubs and footballers grow level by level. At the top nothing is gathered beyond a full level.</summary>
internal static class Growth
{
    public static void Gain(Club club, int supporters, int money)
    {
        club.game_point = Math.Min(club.game_point + money, Work.Constant("MAX_GAME_POINT"));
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
        var level = footballer.levelData!;
        while (footballer.level_experience >= level.experience && footballer.level < footballer.levelMax)
        {
            footballer.level_experience -= level.experience;
            level = FootballerLevelDataManager.Get(level.group_id, ++footballer.level, level.is_extra_level);
            footballer.bonus_point += level.bonus_point;
        }
        footballer.level_experience = Math.Min(footballer.level_experience, level.experience);
        footballer.levelData = level;
    }
}
