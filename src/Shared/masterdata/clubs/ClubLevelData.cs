namespace Zel;

/// <summary>What a club of a level is allowed.</summary>
public class ClubLevelData : DataBasis
{
    public const string RESOURCE_TEXTURE_PATH = "GUI/ClubhouseBack/";

    public int id;
    public int level;

    /// <summary>Supporters to gather within this level before the next one.</summary>
    public int supporter_cnt;
    public int max_match_point;
    public int max_training_point;
    public int max_footballer_cnt;
    public int max_legend_point;
    public int background_id;
    public int stadium_id;
    public int max_friend_cnt;

    public PictureName Background => GetBackground(background_id);

    /// <summary>The club-house picture of a number; 0 is the plain grid.</summary>
    public static PictureName GetBackground(int idnt) => new(RESOURCE_TEXTURE_PATH + (idnt == 0 ? "bgGrid" : "bgClubhouse" + idnt));

    public override void AfterSetup()
    {
        if (id != level) throw new FormatException($"not match id={id} level={level}");
    }
}
