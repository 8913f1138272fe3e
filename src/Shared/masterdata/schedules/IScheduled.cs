namespace Zel;

/// <summary>A row that counts only in its period.</summary>
public interface IScheduled
{
    bool isOpening(DateTime date);
}
