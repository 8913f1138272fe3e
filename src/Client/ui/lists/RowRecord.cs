using Zel.Engine;

namespace Zel;

/// <summary>Fills a row from a record whose keys name the row's methods.</summary>
internal static class RowRecord
{
    /// <summary>
    /// Calls each method with its value, in the record's order. A key without a method is skipped, an error costs only its own key.
    /// </summary>
    public static void Fill(Component row, IEnumerable<KeyValuePair<string, object?>> record)
    {
        foreach (var (key, value) in record)
        {
            try
            {
                row.TrySend(key, value);
            }
            catch (Exception error)
            {
                Debug.LogWarning($"SetItem set param error key=[{key}] {error.Message}");
            }
        }
    }

    /// <summary>The row's component of a type, wherever it sits.</summary>
    public static Component? Find(SceneObject row, Type type) => row.GetAllInChildren<Component>().FirstOrDefault(type.IsInstanceOfType);
}
