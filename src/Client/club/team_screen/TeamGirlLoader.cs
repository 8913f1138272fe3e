namespace Zel.Club;

/// <summary>Puts any of the loading pictures on its object.</summary>
public sealed class TeamGirlLoader() : LoadingPictureLoader(Surface)
{
    public const string Surface = "LoadingGirlMat";

    protected override int Choose(int pictures) => World.Random.Next(1, pictures + 1);
}
