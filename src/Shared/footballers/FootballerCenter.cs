namespace Zel;

/// <summary>The rules of the place where a club keeps footballers outside its squad.</summary>
public static class FootballerCenter
{
    /// <summary>The most places that a centre can grow to.</summary>
    public static int MostPlaces => FirstPlaces + GameConstantDataManager.Get("MAX_CENTER_EXTRA_HEADCOUNT").intValue;

    /// <summary>What lets a footballer leave before his wait is over; null when nothing does.</summary>
    public static (int ItemId, int Count)? Pass =>
        (Find("ITEM_ID_TO_BREAK_CD_TIME_FOR_FOOTBALLER_CENTER"), Find("ITEM_CNT_TO_BREAK_CD_TIME_FOR_FOOTBALLER_CENTER"))
            is ({ } item, { } count) ? (item, count) : null;

    private static int FirstPlaces => GameConstantDataManager.Get("DEFAULT_CENTER_HEADCOUNT").intValue;

    public static int PlacesOf(UserData club) => FirstPlaces + club.extra_center_headcount;

    /// <summary>The seconds until a footballer may leave again, 0 when he may.</summary>
    /// <param name="stay">How long he has been there; less than nothing by a clock that is behind, which adds no wait.</param>
    public static long WaitAfter(TimeSpan stay) =>
        Find("FOOTBALLER_CENTER_CD_TIME_IN_SECONDS") is int wait and > 0 ? Math.Clamp(wait - (long)stay.TotalSeconds, 0, wait) : 0;

    private static int? Find(string constant) => GameConstantDataManager.GetConstantData(constant)?.intValue;
}
