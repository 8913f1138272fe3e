/*
 * Holds one row of the greeting comments: a text under its id.
 */
namespace Zel;

public class GreetingCommentData : DataBasis
{
    public int id;
    public string comment = "";
}
