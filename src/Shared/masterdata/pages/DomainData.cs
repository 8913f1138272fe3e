/*
 * Holds one row of the domain table as plain values.
 */
namespace Zel;

public class DomainData : DataBasis
{
    public int id;
    public int domain_number;
    public int division_id;
    public string image_id = "";
}
