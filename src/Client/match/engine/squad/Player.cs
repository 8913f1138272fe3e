using Zel.Engine;

namespace Zel.Match;

/// <summary>
/// A footballer of a line-up: who he is, where he stands, his skills, and what a match makes of him. He needs no body;
/// those who have one find it on the same object.
/// </summary>
public abstract partial class Player : Component, IExperienced
{
    public const float MaxEnergy = 100;
    public const float WalkThreshold = 0.3f, HalfSpeedThreshold = 0.5f, FullSpeedThreshold = 0.8f;

    /// <summary>His owned id, by which teams name captains, star players and super substitutes.</summary>
    public long NumberInTheClub;

    /// <summary>His id in the tables when his club is run by the computer.</summary>
    public int npcID;

    /// <summary>His place: 0 to 9 on the field, 0 also in goal, 10 to 14 on the bench, 15 and up among the reserves.</summary>
    public int positionID;
    public int MaxLevel, CurrentLevel;

    /// <summary>Experience within the level, and what the level takes.</summary>
    public int CurrentEXP { get; set; }
    public int NeededEXP { get; set; }

    /// <summary>Points still to be spread over his abilities.</summary>
    public int AllocatablePt;

    /// <summary>His id in the catalogue or among the footballers made from barcodes.</summary>
    public int id;

    /// <summary>His own, whatever his body is called.</summary>
    public new string Name = "";
    public string PlayingYear = "";

    /// <summary>Footballers of one parent count as duplicates; -1 for none.</summary>
    public int ParentFootballerID;
    public int FootballerID;
    public int AvatarID, UniformID, UniformNumber;

    /// <summary>What his body looks like, should he get one.</summary>
    public PersonAvatarInfomation Look = new();

    /// <summary>The icons above his body, one for each kind of bonus and one for each condition group of cups.</summary>
    public readonly SceneObject?[] myBonusObjects = new SceneObject?[6], myCupBonusObjects = new SceneObject?[5];

    /// <summary>His body pulses, as he is picked up.</summary>
    public bool isScaling;

    /// <summary>His row in the lists of the team screen.</summary>
    public int startingListIndex;

    /// <summary>What he earned in the match.</summary>
    public int EXPinTheGame;

    /// <summary>At most 10.</summary>
    public float ratingOnThePlay;

    /// <summary>His goals in the match.</summary>
    public int score;
    public OwnedFootballerType footballer_type = OwnedFootballerType.Pc;

    /// <summary>1 for a legend.</summary>
    public int legend;
    public OwnedSkill ownedSkill = new();
    public FootballerPositionType positionCategory;
    public int rarityCount;
    public int nationalityID;

    /// <summary>Set when another club lends him for a cup or a legend mission.</summary>
    public CupHelper? helperData;
    public LegendHelper? legend_helperData;

    /// <summary>From 0 to <see cref="MaxEnergy"/>; a match lowers it.</summary>
    public float Energy { get; set; } = MaxEnergy;

    public Team? hisTeam
    {
        get;
        set
        {
            field = value;
            if (Object != null) this.UpdateNumberColor();
        }
    }

    public bool IsHelper => helperData != null;
    public bool IsLegendHelper => legend_helperData != null;

    public float GetRunningSpeed() => Energy / MaxEnergy;

    public SpeedStatus GetSpeedStatus() => GetRunningSpeed() switch
    {
        > FullSpeedThreshold => SpeedStatus.FullSpeed,
        > HalfSpeedThreshold => SpeedStatus.HalfSpeed,
        > WalkThreshold => SpeedStatus.Walk,
        _ => SpeedStatus.Decline,
    };

    public void ResetEnergy() => Energy = MaxEnergy;

    /// <summary>Takes the abilities that he uses out of the twelve, in the order of the tables.</summary>
    internal abstract void SetAbilities(ReadOnlySpan<int> abilities);

    protected override void OnEnable() => Object.KeepAcrossLevels = true;
}
