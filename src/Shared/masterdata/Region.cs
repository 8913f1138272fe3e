namespace Zel.DataBase;

/// <summary>The regions whose language columns and places the tables hold.</summary>
public enum Region
{
    Start = 1,
    JP = 1,
    Kind = 2,
}
