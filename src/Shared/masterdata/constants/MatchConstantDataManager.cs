/*
 * Reads tuning values by name and falls back to the caller's default, with a logged error, when
 * the name is missing.
 */
namespace Zel;

/// <summary>The tuning of the match.</summary>
public class MatchConstantDataManager() : ConstantManagerBase<MatchConstantDataManager, MatchConstantData>("match_constants")
{
    public static float GetFloat(string name, float defaultValue)
    {
        // The default covers only a missing row: a value that is no number gives 0, which the
        // failed parse leaves in floatValue.
        if (GetConstantData(name) is { } constant) return constant.floatValue;
        Debug.LogError("Return default value:  " + defaultValue);
        return defaultValue;
    }
}
