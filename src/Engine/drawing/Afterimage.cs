namespace Zel.Engine;

/// <summary>
/// Lets what an object shows stay in sight and fade when the object is switched off. Only cameras know of it: for everybody else
/// the object is gone at once.
/// </summary>
internal sealed class Afterimage
{
    private readonly World world;
    private readonly Opacity opacity;
    private readonly List<Renderer> pieces;

    /// <summary>To be made before the object is switched off.</summary>
    public Afterimage(SceneObject shown)
    {
        (world, opacity) = (shown.World!, shown.GetOrAdd<Opacity>());
        pieces = [.. shown.GetAllInChildren<Renderer>(includeInactive: false).Where(piece => piece.IsWorking)];
        foreach (var piece in pieces) piece.IsLingering = true;
    }

    public void Fade(float share) => opacity.Value = share;

    public void End()
    {
        foreach (var piece in pieces) piece.IsLingering = false;
        opacity.Value = 1;
        world.RenderersChanged();
    }
}
