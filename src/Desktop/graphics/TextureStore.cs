using Zel.Engine;

namespace Zel.Desktop;

/// <summary>Textures on the graphics card. Those that are expected together are decoded side by side.</summary>
/// <param name="isOnMesh">seen from all sides and distances, and among shades of light that hide small differences of colour</param>
internal sealed class TextureStore(bool isOnMesh)
{
    private readonly GpuCache<Texture, GpuTexture> copies = new(t => new(t, isOnMesh), static t => t.Unload(), static t => t.Version);
    private readonly HashSet<Texture> expected = [];

    public GpuTexture this[Texture texture] => copies[texture];

    /// <summary>Keeps a texture that is there; another comes with <see cref="LoadExpected"/>.</summary>
    public void Expect(Texture texture)
    {
        if (copies.Has(texture)) _ = copies[texture];
        else expected.Add(texture);
    }

    public void LoadExpected()
    {
        if (expected.Count == 0) return;
        // A few at a time: a whole stadium's pixels would take too much room.
        foreach (var some in expected.Chunk(Environment.ProcessorCount)) Load(some);
        expected.Clear();
    }

    public void Tidy(int passed) => copies.Tidy(passed);

    private void Load(Texture[] textures)
    {
        foreach (var texture in textures.Where(texture => !texture.IsFromFile)) _ = texture.Pixels;
        var (halves, isHalved) = (new HalfPicture?[textures.Length], GpuTexture.IsHalved(isOnMesh));
        Parallel.For(0, textures.Length, i =>
        {
            var pixels = textures[i].Pixels;
            if (isHalved) halves[i] = new(pixels);
        });
        foreach (var (texture, half) in textures.Zip(halves)) copies.Add(texture, new(texture, isOnMesh, half));
    }
}
