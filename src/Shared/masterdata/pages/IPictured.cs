namespace Zel;

/// <summary>A row that is shown as a small picture.</summary>
public interface IPictured
{
    PictureName Icon { get; }
}
