namespace Zel;

/// <summary>For kick, heading, speed, toughness, finish, assist, control, defence and stamina of a legend club's field player.</summary>
public class FP_CorrectionParam
{
    public int[] param = new int[9];
}

/// <summary>For jump, toughness, saving, stamina and defence of its keeper.</summary>
public class GK_CorrectionParam
{
    public int[] param = new int[5];
}
