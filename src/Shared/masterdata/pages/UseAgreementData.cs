namespace Zel;

/// <summary>A section of the terms of use.</summary>
public class UseAgreementData : DataBasis
{
    public int id;
    public string jp = "";
}
