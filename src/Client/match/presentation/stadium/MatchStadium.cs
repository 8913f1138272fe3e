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

    /// <summary>Loads the stadium of a number, if there is none yet. An unknown number or a missing bundle gives none.</summary>
    public void SetStadium(int stadiumID, ClubColours clubs, DayTime time)
    {
        if (stadium is not null || stadiumID < 1 || stadiumID > bundles.Length) return;
        (isBigStadium, hour) = (stadiumID >= FirstBig, time);
        using (var bundle = AssetBundleLoader.LoadAssetBundleFromLocal(bundles[stadiumID - 1].GetLabel()))
        {
            if (bundle?.Model(Model) is not { } model) return;
            stadium = StadiumModel.Create(model, World.Resources, time, clubs, isBigStadium);
        }
        Object.Children.Add(stadium);
        MemoryUtility.Release();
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
}
