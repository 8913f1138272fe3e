using Zel.Engine;

namespace Zel.Match;

/// <summary>Brings the stadium of a match into its scene, from the bundle that was downloaded for it.</summary>
public sealed class MatchStadium : Component
{
    private const string Model = "stadiummodel";
    private const int FirstBig = 3;

    // By number from 1 on: the grounds rank otherwise than their bundles.
    private static readonly AssetBundleData.Type[] bundles =
    [
        AssetBundleData.Type.STADIUM1, AssetBundleData.Type.STADIUM2, AssetBundleData.Type.STADIUM3,
        AssetBundleData.Type.STADIUM5, AssetBundleData.Type.STADIUM4, AssetBundleData.Type.STADIUM8,
        AssetBundleData.Type.STADIUM9, AssetBundleData.Type.STADIUM7, AssetBundleData.Type.STADIUM6,
    ];

    private DayTime hour;

    /// <summary>Nothing while no stadium is loaded.</summary>
    public SceneObject? stadium { get; private set; }

    /// <summary>Tens of thousands are heard here, not a village.</summary>
    public bool isBigStadium { get; private set; }

    /// <summary>
    /// The stadium of the scene before, or an empty one. It lives on, with the noise of its stands, as long as each new level asks for
    /// it while it is created: building it anew for each of a half's scenes would make the player wait.
    /// </summary>
    public static MatchStadium Keep()
    {
        var world = World.Current;
        var kept = world.Find<LevelGuest>()?.Object
            ?? world.Add(new("Match Stadium") { Components = { new MatchStadium(), new StandNoise(), new LevelGuest() } });
        kept.Get<LevelGuest>()!.Invite();
        return kept.Get<MatchStadium>()!;
    }

    /// <summary>Loads the stadium of a number, if there is none yet. An unknown number or a missing bundle gives none.</summary>
    public void SetStadium(int stadiumID, ClubColours clubs, DayTime time)
    {
        if (stadium is not null || stadiumID < 1 || stadiumID > bundles.Length) return;
        using var bundle = AssetBundleLoader.LoadAssetBundleFromLocal(bundles[stadiumID - 1].GetLabel());
        Build(bundle?.Model(Model), clubs, time, stadiumID >= FirstBig);
    }

    /// <summary>The same with the great bowl that ships with the game, for scenes without a match.</summary>
    public void SetShipped(ClubColours clubs, DayTime time)
    {
        if (stadium is null) Build(World.Resources.Model("Stadium/stadium9"), clubs, time, isBig: true);
    }

    /// <summary>Lets the people in the stands change their clothes.</summary>
    public void Dress(ClubColours clubs)
    {
        if (stadium is not null) StadiumModel.Dress(stadium, World.Resources, hour, clubs);
    }

    /// <summary>Turns the stadium so that the player's club attacks one end in the first half and the other one in the second.</summary>
    public void Turn(bool isPlayerAttacking, bool is2ndHalf) =>
        stadium?.LocalAngles = new(0, isPlayerAttacking == is2ndHalf ? 180 : 0, 0);

    public void DestroyStadium()
    {
        stadium?.Destroy();
        stadium = null;
    }

    protected override void OnDestroy() => DestroyStadium();

    private void Build(Model? model, ClubColours clubs, DayTime time, bool isBig)
    {
        (isBigStadium, hour) = (isBig, time);
        if (model is null) return;
        stadium = StadiumModel.Create(model, World.Resources, time, clubs, isBig);
        Object.Children.Add(stadium);
    }
}
