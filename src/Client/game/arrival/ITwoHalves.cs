namespace Zel;

/// <summary>A match under way, for those who only want to know how far it is.</summary>
public interface ITwoHalves
{
    bool is2ndHalf { get; }
}
