namespace Zel;

/// <summary>What some final ranks of a cup bring.</summary>
public abstract class CupAwardBase : AwardBase
{
    /// <summary>Stands for the rank of a club that was alone in its group.</summary>
    public const int Walkover = -1;

    public int id;

    /// <summary>First and last rank that get the award.</summary>
    public int rank_start, rank_end;
    public SHOW_TOP show_top;

    /// <summary>Where the award windows show the award at the top.</summary>
    public enum SHOW_TOP
    {
        NONE = 0,
        LEFT = 1,
        RIGHT = 2,
    }

    /// <summary>Refuses a prize that there is not.</summary>
    public override void AfterSetup()
    {
        if (footballer_id > 0) PcFootballerDataManager.Get(footballer_id);
        if (item_id > 0) ItemDataManager.Get(item_id);
    }

    public bool IsFor(int rank) => !IsEmpty && rank_start <= rank && rank <= rank_end;
}
