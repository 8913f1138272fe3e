namespace Zel;

/// <summary>What lists and filters ask of a footballer, whoever holds him.</summary>
public interface FootballerInterface
{
    bool IsFw();
    bool IsMf();
    bool IsDf();
    bool IsGk();
    string GetNameInSafeWay();
    int GetRarity();
    int GetLevel();
}
