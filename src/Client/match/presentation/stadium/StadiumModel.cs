using Zel.Engine;

namespace Zel.Match;

/// <summary>Builds a stadium from its model: each piece with its light, its colours and its place in the order of drawing.</summary>
public static class StadiumModel
{
    private const string Textures = "Stadium/Textures/", Crowd = "crowd";

    /// <summary>Lies flat on the ground or far behind everything: drawn first, one piece over the other, and shadows fall on it.</summary>
    private static readonly string[] background = ["sky", "land", "field_ground0", "field_wear", "field_track", "field_lines", "shade_day"];

    /// <summary>After all that lies flat on the ground, and before everything that stands on it.</summary>
    public const int ShadowQueue = Material.Opaque - 5;

    /// <summary>Effects shine over the crowd, and the ball lies over them, so that none hides it.</summary>
    public const int EffectQueue = Material.Transparent + 20, BallQueue = EffectQueue + 20;

    private const int BackgroundQueue = PlaneShadow.GROUND_RENDER_QUEUE - 2, GlowQueue = 3100;

    private static readonly Colour shade = Colour.Hex("8092A6"), dusk = Colour.Hex("E2C4BE");

    // Light at dusk and at night; by day all is white but dark windows.
    private static readonly (string[] Names, Colour Dusk, Colour Night)[] lights =
    [
        (["sky", "lights", "screens", "boards", "ribbons", "windows"], Colour.White, Colour.White),
        (["field_ground0", "field_wear", "field_track"], Colour.Hex("ECDED6"), Colour.Hex("D0E2DE")),
        (["field_lines"], Colour.Hex("ECDED6"), Colour.Hex("EBF2F4")),
        (["goal_a_frame", "goal_b_frame", "goal_a_net", "goal_b_net"], dusk, Colour.Hex("EBF2F4")),
        (["banners", "crowd"], dusk, Colour.Hex("7C879E")),
        (["land", "trees", "town"], dusk, Colour.Hex("4E667A")),
    ];

    /// <param name="isBig">has the boards of the big leagues around the pitch</param>
    public static SceneObject Create(Model model, IResources resources, DayTime time, ClubColours clubs, bool isBig)
    {
        var textures = new Dictionary<string, Texture?>
        {
            ["sky"] = resources.Texture($"{Textures}sky_{time.ToString().ToLowerInvariant()}"),
            ["grass"] = resources.Texture(Textures + "grass"),
            ["building"] = resources.Texture(Textures + "building"),
            ["boards"] = resources.Texture(Textures + (isBig ? "boards_led" : "boards_local")),
        };
        // Both lie side by side many times, as people do.
        foreach (var name in (string[])["grass", "building"]) textures[name]?.Repeats = true;
        var hidden = time == DayTime.Day ? "glow_night" : "shade_day";
        var stadium = new SceneObject("Stadium")
        {
            Children = { model.Meshes.Where(mesh => mesh.Name != hidden).Select(mesh => Piece(mesh, textures, time)) },
        };
        Dress(stadium, resources, time, clubs);
        return stadium;
    }

    /// <summary>Gives people, seats and light bands the colours of the clubs.</summary>
    public static void Dress(SceneObject stadium, IResources resources, DayTime time, ClubColours clubs)
    {
        var crowd = CrowdTexture.Create(resources, clubs);
        crowd?.Repeats = true;
        foreach (var renderer in stadium.GetAllInChildren<MeshRenderer>())
        {
            var material = renderer.Materials[0];
            if (material.Name == Crowd) material.Texture = crowd;
            if (renderer.Name is "stand_seats" or "ribbons") material.Colour = Light(renderer.Name, time) * clubs.HomeFirst;
        }
    }

    private static SceneObject Piece(Mesh mesh, Dictionary<string, Texture?> textures, DayTime time)
    {
        var name = mesh.SubMeshes[0].Material;
        var material = new Material(name)
        {
            Texture = textures.GetValueOrDefault(name),
            Shader = Shader.Unlit,
            // Only people, nets, lines and glow let anything through.
            IsTransparent = name == Crowd,
            Colour = Light(mesh.Name, time),
        };
        if (Array.IndexOf(background, mesh.Name) is >= 0 and var place)
            (material.Queue, material.WritesDepth) = (BackgroundQueue + place, false);
        var renderer = new MeshRenderer { Mesh = mesh, Materials = [material] };
        var piece = new SceneObject(mesh.Name) { Layer = GameLayers.Stadium, Components = { renderer } };
        switch (mesh.Name)
        {
            case "glow_night":
                material.Queue = GlowQueue;
                break;
            case "land":
                // Plain, and clear at its rim, where it fades into the horizon.
                (material.Texture, material.IsTransparent) = (null, true);
                break;
            case "banners":
                // They hang on the wall behind all nets and people.
                material.Queue = Material.Transparent - 1;
                break;
            case "field_lines":
                (renderer.Mesh, material.Shader, material.Name) = (ChalkLines.From(mesh), Shader.GroundLine, "chalk");
                break;
            case "goal_a_net" or "goal_b_net":
                piece.Add(new GoalNet());
                break;
        }
        return piece;
    }

    private static Colour Light(string name, DayTime time)
    {
        if (time == DayTime.Day) return name == "windows" ? Colour.Hex("5C7096") : Colour.White;
        if (name.StartsWith("crowd_", StringComparison.Ordinal)) name = "crowd";
        var (names, atDusk, atNight) = Array.Find(lights, l => l.Names.Contains(name));
        return names is null ? time == DayTime.Dusk ? dusk : shade : time == DayTime.Dusk ? atDusk : atNight;
    }
}
