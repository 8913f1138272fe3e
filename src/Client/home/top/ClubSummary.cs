using System.Globalization;
using Zel.Engine;

namespace Zel.Home;

/// <summary>The club at a glance: name, league, level, power, supporters and places in the league.</summary>
public sealed class ClubSummary : Component
{
    /// <summary>How far the mark of a new club moves its name.</summary>
    private const float RookieShift = 45;

    /// <summary>A large name ends before the best footballer's head; one that is this small passes above it.</summary>
    private const float BesideHead = 300, SizeAboveHead = 30;

    private int emblem;

    public required TextDrawing clubNameView { get; init; }
    public required SceneObject myRookieIcon { get; init; }
    public required Label LeagueName { get; init; }
    public required TextDrawing clubLevelView { get; init; }
    public required Label clubLevelView_NextLv { get; init; }
    public required Meter clubExpMeterProgress { get; init; }
    public required Picture imageLeagueRankingEmblem { get; init; }
    public required CountingNumber teamPowerValue { get; init; }
    public required CountingNumber supporterValue { get; init; }
    public required Label labelLeagueRankingArea { get; init; }
    public required Label labelLeagueRankingCountry { get; init; }
    public required TextDrawing valueLeagueRankingArea { get; init; }
    public required TextDrawing valueLeagueRankingCountry { get; init; }

    /// <summary>The room for the name.</summary>
    public float NameWidth
    {
        get;
        set
        {
            field = value;
            FitName();
        }
    }

    public void UpdateView(UserData club)
    {
        myRookieIcon.ActiveSelf = !club.IsEstablished && GameConstantDataManager.Get("NEWBIE_ENALBE").intValue == 1;
        clubNameView.Text = club.club_name;
        FitName();
        LeagueName.Text = LeagueDataManager.Get(club.league_id).name;
        clubLevelView.Text = TextDataManager.Change("C_SELFTRAINING_LABEL_LV") + " " + club.level.ToString(CultureInfo.InvariantCulture);
        ShowWayToNextLevel(club);
        supporterValue.Value = club.supporter_cnt;
        teamPowerValue.Value = LineUpPower.GetTeamTotal();
        labelLeagueRankingArea.Text = HometownDataManager.Get(club.hometown_id).name;
        labelLeagueRankingCountry.Text = TextDataManager.Change("C_TOP_LABEL_RANKING_COUNTRY");
        if (emblem == club.emblem_id) return;
        emblem = club.emblem_id;
        imageLeagueRankingEmblem.Texture = Pictures.Load(EmblemDataManager.Get(emblem).Icon);
    }

    /// <summary>The places in the league, which the server tells with the cups.</summary>
    public void ShowPlaces(CupInfo info)
    {
        valueLeagueRankingArea.Text = Rank(info.league_ranking_in_hometown);
        valueLeagueRankingCountry.Text = Rank(info.league_ranking);
    }

    /// <summary>A place in a ranking in words, also for a club that has none.</summary>
    public static string Rank(int? rank) =>
        rank > 0 ? TextDataManager.Format("C_TOP_VALUE_RANK", rank) : TextDataManager.Change("C_CUP_VALUE_RANK_OUT");

    private void ShowWayToNextLevel(UserData club)
    {
        var needed = club.clubLevelData?.supporter_cnt ?? 0;
        clubLevelView_NextLv.Text = club.level < ClubLevelDataManager.LevelMax
            ? TextDataManager.Format("C_TOP_LABEL_LEVEL_VALUE_NEXT_LV", needed - club.level_supporter_cnt)
            : TextDataManager.Change("C_TOP_LABEL_LEVEL_VALUE_NEXT_MAX");
        clubExpMeterProgress.Value = needed > 0 ? (float)club.level_supporter_cnt / needed : 1;
    }

    /// <summary>A long name is written smaller.</summary>
    private void FitName()
    {
        var shift = myRookieIcon.ActiveSelf ? RookieShift : 0;
        float SizeIn(float width) => TextLayout.SizeToFit(clubNameView.Text, TextStyles.SubjectName, width - shift);
        var size = Math.Min(Math.Max(SizeIn(BesideHead), SizeAboveHead), SizeIn(NameWidth));
        clubNameView.Style = TextStyles.SubjectName with { Size = size };
        clubNameView.Object.LocalPosition = clubNameView.Object.LocalPosition with { X = shift };
    }
}
