namespace Zel.Engine;

/// <summary>A piece or a material whose colour can be changed while it is seen.</summary>
public interface IColoured
{
    Colour Colour { get; set; }
}
