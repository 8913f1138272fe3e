/*
 * Fills the shared data managers with a few rows and offers a kit and a club that fit them. The
 * constructor runs once for the collection, before its tests; these then put their own Club into
 * ClientState.Current when they need one, and Dispose puts an empty state back at the end. The
 * expected numbers of the record tests are worked out from these rows, so a changed cell changes
 * them too.
 */
using Zel.DataBase;

namespace Zel.Tests;

/// <summary>Just enough tables for records to find what they link to. Tests that use them take turns.</summary>
[CollectionDefinition(nameof(SmallTables), DisableParallelization = true)]
public sealed class SmallTables : ICollectionFixture<SmallTables>, IDisposable
{
    public const int Me = 7;

    public SmallTables()
    {
        Fill(ClubLevelDataManager.Instance, "9,id,level\n1,1,1\n1,2,2");
        // The blank after "Never" is needed: phrases are joined without one.
        Fill(ClubPhraseDataManager.Instance, "9,id,phrase\n1,1,Never \n1,2,stop");
        Fill(NationalityDataManager.Instance, "9,id,name\n1,1,Norland");
        Fill(RarityDataManager.Instance, "9,id,name\n1,1,Common\n1,2,Rare");
        Fill(FootballerLevelDataManager.Instance, "9,id,group_id,level,is_extra_level\n1,1,1,1,0\n1,2,1,40,0\n1,3,1,45,1");
        Fill(SkillDataManager.Instance, "9,id,name\n1,11,Long shot");
        Fill(PcFootballerDataManager.Instance,
            "9,id,rarity_id,position_id,nationality_id,name," +
            "kick,heading,speed,toughness,finish,assist,control,defense,strategy,stamina,jump,saving\n" +
            "1,100,1,1,1,Ann,1,2,3,4,5,6,7,8,9,10,0,0\n1,200,1,4,1,Ben,0,0,0,40,0,0,0,30,0,50,10,20");
        // Items 1 to 5 are the pieces of the kit, each with its own avatar_part_type. Item 6 has
        // the part type of pants but another player type, and item 7 another category, so both
        // must be refused as pants. Short rows leave their last columns unset.
        Fill(ItemDataManager.Instance,
            "9,id,category_id,avatar_part_type,avatar_player_type,avatar_shirt_id,avatar_number_id,avatar_pants_id\n" +
            "1,1,5,1,0,31,3,\n1,2,5,2,0,,,32\n1,3,5,3,0\n1,4,5,4,0\n1,5,5,5,0\n1,6,5,2,1\n1,7,1");
        Fill(LegendMissionsDataManager.Instance,
            "9,id,legend_circle_id,mission_number,mission_type_id1,mission_type_id2,mission_type_id3\n1,501,50,1,3001,2007,2150");
    }

    /// <summary>
    /// Makes a new set at each call, so a test may spoil a piece without touching the kit of
    /// another.
    /// </summary>
    public static UniformItemSet Kit => new()
    {
        shirt_item_id = 1,
        pants_item_id = 2,
        socks_item_id = 3,
        shoes_item_id = 4,
        gloves_item_id = 5,
    };

    public void Dispose() => ClientState.Current = new();

    /// <summary>
    /// A table that cannot be read fails the constructor, and with it the tests of the collection,
    /// instead of leaving them with missing rows.
    /// </summary>
    private static void Fill(IManagerBase table, string csv) => Assert.True(table.Setup(csv, 1));

    /// <summary>The playing club with its footballers.</summary>
    public sealed class Club(params OwnedFootballerData[] footballers) : ClientState
    {
        public override int UserId => Me;

        /// <summary>
        /// Keyed by the footballer's id; two with the same id raise.
        /// </summary>
        public override IReadOnlyDictionary<long, OwnedFootballerData> OwnedFootballers { get; } =
            footballers.ToDictionary(footballer => footballer.id);

        public override IReadOnlyDictionary<int, PitchwrightData>? Pitchwrights => Barcodes;

        /// <summary>
        /// Left null, it stands for a club whose barcode records have not arrived.
        /// </summary>
        public Dictionary<int, PitchwrightData>? Barcodes { get; init; }
    }
}
