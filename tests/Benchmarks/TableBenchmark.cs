/*
 * Compares two ways of reading the same CSV text into Footballer records: CsvHelper with a
 * dictionary built by id as the baseline, and Setup of the project's own ManagerBase. The file is
 * read once, when the benchmark object is made, so disk access is not measured.
 */
using BenchmarkDotNet.Attributes;
using CsvHelper;
using Zel.DataBase;

namespace Zel.Benchmarks;

/// <summary>The biggest table, 1,320 footballers, from its CSV text into records by id that stay in memory.</summary>
[MemoryDiagnoser]
public partial class TableBenchmark
{
    private readonly string text = File.ReadAllText(Path.Combine(Repository.Content, "tables", "npc_footballers.csv"));

    /// <summary>
    /// Keeps the latest dictionary reachable after the method returns, so that its records stay in
    /// memory as a loaded table's would.
    /// </summary>
    private Dictionary<int, Footballer> held = [];

    [Benchmark(Baseline = true)]
    public int CsvHelper()
    {
        // The prefix is needed because inside this class the plain name CsvHelper means the
        // method.
        using var reader = global::CsvHelper.CsvReader.FromText(text);
        held = reader.GetRecords<Footballer>().ToDictionary(footballer => footballer.id);
        return held.Count;
    }

    [Benchmark]
    public bool Table() => FootballerManager.Instance.Setup(text, 1);

    /// <summary>
    /// Names itself as the first type argument, which is how the base class can offer an Instance
    /// of this very type.
    /// </summary>
    public class FootballerManager() : ManagerBase<FootballerManager, Footballer>("npc_footballers");

    [CsvRecord]
    public partial class Footballer : DataBasis
    {
        public int id, level, rarity_id, position_id, nationality_id;
        public string name = "", playing_year = "";
        public int kick, heading, speed, toughness, finish, assist, control, defense, strategy, stamina, jump, saving;
        public int skill_id1, skill_id2, skill_id3;
        public int skin_id, hair_shape_id, hair_color_id, hair_texture_id, face_shape_id, face_all_id;
        public int wrinkle_id, eye_id, eyebrow_id, mouth_id, beard_id, body_id;
    }
}
