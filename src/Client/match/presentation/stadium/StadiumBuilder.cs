/*
 * Turns a stadium's model into a scene object with one child for each mesh that is shown at the
 * given hour. Create loads the textures, gives each material the one under its name and tints it
 * with StadiumLight, after which Arrange sets the drawing order. The crowd's texture is a copy
 * dyed in the clubs' colours through a mask; if either picture is missing, the crowd has no
 * texture.
 */
using SkiaSharp;
using Zel.Engine;

namespace Zel;

/// <summary>Makes a stadium ready to be seen: its parts in their order, in the light of the hour and the colours of the clubs.</summary>
public static class StadiumBuilder
{
    private const string Textures = "Stadium/Textures/";
    /// <summary>Layers on the grass lie on one plane: they are painted one over the other, before anything stands on them.</summary>
    private const int GroundQueue = 1900;
    private const int CrowdQueue = 2500, GlowQueue = 3500;
    private const int GuestsFrom = 512, GuestsTo = 768;

    /// <param name="isVillage">one of the two small grounds, with painted boards</param>
    public static SceneObject Create(Model model, Daylight hour, StadiumColours clubs, bool isVillage = false)
    {
        var resources = World.Current.Resources;
        // The keys are the names of the model's materials; a material with any other name gets no
        // texture.
        var textures = new Dictionary<string, Texture?>
        {
            ["sky"] = resources.Texture(Textures + "sky_" + hour.ToString().ToLowerInvariant()),
            ["grass"] = resources.Texture(Textures + "grass"),
            ["building"] = resources.Texture(Textures + "building"),
            ["boards"] = resources.Texture(Textures + (isVillage ? "boards_local" : "boards_led")),
            ["crowd"] = DyeCrowd(resources, clubs),
        };
        if (textures["grass"] is { } grass) grass.Repeats = true;
        var stadium = new SceneObject("Stadium");
        for (var i = 0; i < model.Meshes.Count; i++)
        {
            var part = model.Meshes[i];
            if (!StadiumLight.IsShown(part.Name, hour)) continue;
            var renderer = new MeshRenderer { Mesh = part };
            foreach (var material in renderer.Materials)
            {
                material.Shader = Shader.Unlit;
                material.Texture = textures.GetValueOrDefault(material.Name);
                material.Colour = StadiumLight.Of(part.Name, hour) * (part.Name is "stand_seats" or "ribbons" ? Colour.Mix(clubs.HomeFirst, Colour.White, 1 / 3f) : Colour.White);
                material.IsTransparent = material.Name == "crowd";
                Arrange(material, part.Name, i);
            }
            stadium.Children.Add(new SceneObject(part.Name) { Components = { renderer } });
        }
        return stadium;
    }

    private static void Arrange(Material material, string part, int index)
    {
        // Ground layers are drawn in the order of the model's meshes, with hidden ones counted:
        // the mesh at index 4 gets queue 1904. They write no depth, so that layers on one plane do
        // not hide each other. Parts not named here keep their queue.
        if (part is "sky" or "land" or "shade_day" || part.StartsWith("field_", StringComparison.Ordinal)) (material.Queue, material.WritesDepth) = (GroundQueue + index, false);
        else if (part == "glow_night") material.Queue = GlowQueue;
        else if (part.StartsWith("crowd_", StringComparison.Ordinal)) (material.Queue, material.WritesDepth) = (CrowdQueue, true);
    }

    /// <summary>All cloth in the crowd's picture is white; a second picture says how much of each pixel takes a club's colours.</summary>
    private static Texture? DyeCrowd(IResources resources, StadiumColours clubs) =>
        resources.Texture(Textures + "crowd") is { } crowd && resources.Texture(Textures + "crowd_mask") is { } mask
            ? Texture.From("crowd", crowd.Pixels.Info, () => DyeCrowd(crowd, mask, clubs))
            : null;

    private static SKBitmap DyeCrowd(Texture crowd, Texture mask, StadiumColours clubs)
    {
        var picture = crowd.Pixels.Copy();
        // One index serves both pictures, so the mask needs the crowd's size and four bytes a
        // pixel. Its first byte is the share of the first colour, its second that of the second.
        Span<byte> pixels = picture.GetPixelSpan(), shares = mask.Pixels.GetPixelSpan();
        for (var i = 0; i < pixels.Length; i += 4)
        {
            if ((shares[i] | shares[i + 1]) == 0) continue;
            // This is the pixel's row: in a picture 1024 wide, byte 2097152 begins row 512, the
            // first of the guests.
            var isGuest = i / 4 / picture.Width is >= GuestsFrom and < GuestsTo;
            Dye(pixels.Slice(i, 3), shares[i], isGuest ? clubs.AwayFirst : clubs.HomeFirst);
            Dye(pixels.Slice(i, 3), shares[i + 1], isGuest ? clubs.AwaySecond : clubs.HomeSecond);
        }
        crowd.Release();
        mask.Release();
        return picture;
    }

    private static void Dye(Span<byte> pixel, int share, SKColor colour)
    {
        // Multiplying keeps the shading of the white cloth. A share of 0 changes nothing and 255
        // applies the colour in full; a share of 128 with a colour value of 0 turns 200 into 99.
        pixel[0] = (byte)(pixel[0] * (255 * 255 - share * (255 - colour.Red)) / (255 * 255));
        pixel[1] = (byte)(pixel[1] * (255 * 255 - share * (255 - colour.Green)) / (255 * 255));
        pixel[2] = (byte)(pixel[2] * (255 * 255 - share * (255 - colour.Blue)) / (255 * 255));
    }
}
