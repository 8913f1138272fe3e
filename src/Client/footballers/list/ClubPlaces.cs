namespace Zel.Footballers;

/// <summary>How full squad and centre are.</summary>
public readonly record struct ClubPlaces(UserData Club, int InSquad, int InCenter)
{
    public float SquadShare => (float)InSquad / Math.Max(Club.max_footballer_cnt, 1);

    public float CenterShare => (float)InCenter / Math.Max(FootballerCenter.PlacesOf(Club), 1);

    private int MostSquadPlaces =>
        Club.max_footballer_cnt - Club.extra_slot_count + GameConstantDataManager.Get("MAX_USER_FOOTBALLER_EXTRA_SLOT_COUNT").intValue;

    public static ClubPlaces With(int inCenter) =>
        new(GameStateManager.UserData.Value!, GameStateManager.OwnedFootballerData.Value!.Count, inCenter);

    /// <summary>Fills a text with men, places and the most places there can be, for the squad and then for the centre.</summary>
    public string Describe(string key) => TextDataManager.Format(
        key, InSquad, Club.max_footballer_cnt, MostSquadPlaces, InCenter, FootballerCenter.PlacesOf(Club), FootballerCenter.MostPlaces);
}
