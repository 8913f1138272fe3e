namespace Zel.Home;

/// <summary>Puts one of the first two loading pictures on its object.</summary>
public sealed class SecretaryLoader() : LoadingPictureLoader(Surface)
{
    public const string Surface = "SecretaryMat";

    protected override int Choose(int pictures) => World.Random.Next(1, Math.Min(pictures, 2) + 1);
}
