using System.Globalization;
using Zel.DataBase;
using Zel.Match;

namespace Zel.Tests;

/// <summary>Other constants than those that ship, for as long as a test runs.</summary>
public sealed class OtherTable : IDisposable
{
    private readonly IManagerBase table;

    public OtherTable(IManagerBase table, params (string Name, float Value)[] constants)
    {
        this.table = table;
        var rows = constants.Select(row => string.Create(CultureInfo.InvariantCulture, $"1,{row.Name},{row.Value}\n"));
        Assert.True(table.Setup("9,name,value\n" + string.Concat(rows), 1));
    }

    public void Dispose() => table.LocalSetup();
}
