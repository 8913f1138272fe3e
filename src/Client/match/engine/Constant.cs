namespace Zel.Match;

/// <summary>
/// A constant that matches ask for all the time: its name is looked up once for each load of its table. A missing one raises
/// when it is read, unless it has a default.
/// </summary>
public sealed class Constant
{
    private readonly TableIndex<ConstantData> row;

    private Constant(Func<object> rows, Func<ConstantData> find) => row = new TableIndex<ConstantData>(rows, find);

    public int Int => row.Value.intValue;
    public float Float => row.Value.floatValue;

    public static Constant Match(string name) => new(() => MatchConstantDataManager.AllData, () => MatchConstantDataManager.Get(name));

    public static Constant Match(string name, float missing) => new(
        () => MatchConstantDataManager.AllData,
        () => MatchConstantDataManager.GetConstantData(name) ?? new MatchConstantData { floatValue = missing, intValue = (int)missing });

    public static Constant Game(string name) => new(() => GameConstantDataManager.AllData, () => GameConstantDataManager.Get(name));

    public static Constant Game(string name, float missing) => new(
        () => GameConstantDataManager.AllData,
        () => GameConstantDataManager.GetConstantData(name) ?? new GameConstantData { floatValue = missing, intValue = (int)missing });
}
