using Zel.Network;

namespace Zel;

/// <summary>What there is to tell about cups.</summary>
internal static class CupNotices
{
    private static DateTime Now => ClientState.Current.Now;

    /// <summary>The night cup that runs with the club in it, null without one.</summary>
    public static NightCupScheduleData? FindNightCup()
    {
        var isOn = GameConstantDataManager.GetConstantData("NIGHT_CUP_ENABLE") is { intValue: 1 };
        if (!isOn || GameStateManager.NightCupInfo.Value is not { current_night_cup_schedule_id: > 0 and var id } info) return null;
        var isIn = info.current_night_cup_result.GetGroupNumber(id, 0) != 0;
        return isIn && NightCupScheduleDataManager.GetData(id, 0) is { } cup && cup.isOpening(Now) ? cup : null;
    }

    /// <summary>The next cup wants a line-up that the club has not chosen yet. While a cup runs, nobody is asked.</summary>
    public static bool TakesSignUps()
    {
        if (GameStateManager.CupInfo.Value is not { } info || GameStateManager.UserData.Value is not { } club) return false;
        return CupScheduleDataManager.Find(info.current_cup_schedule_id)?.isOpening(Now) != true
            && CupScheduleDataManager.Find(info.next_cup_schedule_id) is { registration: 1, phase_number: 1 } next
            && !GameStateManager.IsCupDeckSignUp()
            && !info.IsNextRagistStateNonEntry()
            && (next.max_level <= 0 || club.level <= next.max_level);
    }

    /// <summary>The cup that has begun with the club in it and without the player knowing, null without one.</summary>
    public static CupScheduleData? FindNewCup()
    {
        if (GameStateManager.CupInfo.Value is not { } info || GameStateManager.UserData.Value is not { } club) return null;
        if (CupScheduleDataManager.Find(info.current_cup_schedule_id) is not { } cup || !cup.isOpening(Now)) return null;
        if (club.notified_cup_schedule_id == cup.id) return null;
        return info.current_cup_result.GetGroupNumber(cup.cup_number, cup.phase_number) != 0 ? cup : null;
    }

    /// <summary>The player knows of the cup.</summary>
    public static void Remember(CupScheduleData cup)
    {
        if (GameStateManager.UserData.Value is not { } club) return;
        club.notified_cup_schedule_id = cup.id;
        new MessageSaveUser(null, club, null).Send();
    }
}
