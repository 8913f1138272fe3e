namespace Zel;

public abstract class ConstantManagerBase<TManager, TData>(string databaseName) : ManagerBase<TManager, TData>(databaseName, "name")
    where TManager : ConstantManagerBase<TManager, TData>, new()
    where TData : ConstantData, new()
{
    /// <summary>The constant of that name, or null.</summary>
    public static TData? GetConstantData(string name) => Find(name);
}
