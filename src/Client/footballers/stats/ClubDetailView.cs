/*
 * Holds the labels, emblem and meter of the club's tab and writes the club's data into them.
 * ClubDetailLayout creates and places them; UpdateView can then be called again whenever the data
 * changes, as it overwrites each value. Most numbers come from the given UserData, but team power,
 * squad size, login days and ranks are read from shared game state.
 */
using System.Globalization;
using Zel.Engine;
using Zel.Home;

namespace Zel.Footballers;

/// <summary>The words and numbers that describe the club.</summary>
public sealed class ClubDetailView
{
    public required NamedPicture imageLeagueRankingEmblem { get; init; }
    public required Label clubNameView { get; init; }
    public required Label clubLevelView { get; init; }
    public required Meter clubExpMeterProgress { get; init; }
    public required Label m_nickNameLabel { get; init; }
    public required Label teamPowerValue { get; init; }
    public required Label leagueValue { get; init; }
    public required Label hometownValue { get; init; }
    public required Label footballerValue { get; init; }
    public required Label supporterValue { get; init; }
    public required Label friendValue { get; init; }
    public required Label friendPointValue { get; init; }
    public required Label loginDayValue { get; init; }
    public required Label pDispatchName { get; init; }
    public required Label labelLeagueRankingArea { get; init; }
    public required Label labelLeagueRankingCountry { get; init; }
    public required Label valueLeagueRankingArea { get; init; }
    public required Label valueLeagueRankingCountry { get; init; }

    public void UpdateView(UserData club)
    {
        imageLeagueRankingEmblem.Picture = EmblemDataManager.Get(club.emblem_id).Icon;
        clubNameView.Text = club.club_name;
        // An empty nickname gives the default title; a null one would throw here.
        m_nickNameLabel.Text = club.nickname.Length > 0 ? club.nickname : LegendTextDataManager.Change("DEFAULT_NICKNAME");
        teamPowerValue.Text = LineUpPower.GetTeamTotal().ToString("N0", CultureInfo.InvariantCulture);
        ShowLevel(club);

        leagueValue.Text = LeagueDataManager.Get(club.league_id).name;
        // One name serves two labels, since the regional ranking is that of the hometown.
        hometownValue.Text = labelLeagueRankingArea.Text = HometownDataManager.Get(club.hometown_id).name;
        // Squad, login days and cup data may not be loaded yet. The first two then count as 0, and
        // Rank receives null.
        var footballers = GameStateManager.OwnedFootballerData.Value?.Count ?? 0;
        footballerValue.SetText("C_TOP_LABEL_OWNED_FOOTBALLER_VALUE", footballers, club.max_footballer_cnt);
        supporterValue.SetText("C_TOP_LABEL_SUPPORTER_VALUE", club.supporter_cnt);
        friendValue.SetText("C_TOP_LABEL_FRIEND_VALUE", club.friend_count);
        friendPointValue.SetText("C_TOP_LABEL_FRIENDPOINT_VALUE", club.greeting_point);
        loginDayValue.SetText("C_TOP_LABEL_LOGINE_DAY_VALUE", GameStateManager.TotalLoginData.Value?.FirstOrDefault() ?? 0);

        labelLeagueRankingCountry.textId = "C_TOP_LABEL_RANKING_COUNTRY";
        valueLeagueRankingArea.Text = ClubSummary.Rank(GameStateManager.CupInfo.Value?.league_ranking_in_hometown);
        valueLeagueRankingCountry.Text = ClubSummary.Rank(GameStateManager.CupInfo.Value?.league_ranking);
    }

    /// <summary>
    /// Shows the supporters still missing and the share already won. If a level needs 200 and the
    /// club has 150, the text gets 50 and the meter .75.
    /// </summary>
    private void ShowLevel(UserData club)
    {
        var needed = ClubLevelDataManager.Get(club.level).supporter_cnt;
        var text = club.level < ClubLevelDataManager.LevelMax ? "C_TOP_LABEL_LEVEL_VALUE" : "C_TOP_LABEL_LEVEL_VALUE_MAX";
        clubLevelView.SetText(text, club.level, needed - club.level_supporter_cnt);
        // The cast keeps the fraction that whole numbers would lose. A level that needs nothing
        // shows a full meter instead of dividing by zero.
        clubExpMeterProgress.Value = needed > 0 ? (float)club.level_supporter_cnt / needed : 1;
    }
}
