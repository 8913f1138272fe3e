/*
 * Gives the tint of a stadium part at an hour, and says whether the part is shown then. Of
 * searches a table by name and picks one of three colours; IsShown knows two parts that come and
 * go. Both only read fixed data, so neither depends on the other having run.
 */
using Zel.Engine;

namespace Zel;

/// <summary>How the parts of a stadium look at each hour; what is not named here takes the colour of "rest".</summary>
internal static class StadiumLight
{
    private static readonly Colour ground = Colour.Hex("ECDED6"), evening = Colour.Hex("E2C4BE");
    private static readonly Colour floodlit = Colour.Hex("EBF2F4"), lawn = Colour.Hex("D0E2DE"), people = Colour.Hex("C6CEE0"), far = Colour.Hex("4E667A");

    /// <summary>
    /// Static fields are set from top to bottom, so this table must stay below the colours it uses.
    /// </summary>
    private static readonly Dictionary<string, (Colour Day, Colour Dusk, Colour Night)> colours = new()
    {
        ["sky"] = (Colour.White, Colour.White, Colour.White),
        ["lights"] = (Colour.White, Colour.White, Colour.White),
        ["screens"] = (Colour.White, Colour.White, Colour.White),
        ["boards"] = (Colour.White, Colour.White, Colour.White),
        ["ribbons"] = (Colour.White, Colour.White, Colour.White),
        ["windows"] = (Colour.Hex("5C7096"), Colour.White, Colour.White),
        ["field_ground0"] = (Colour.White, ground, lawn),
        ["field_wear"] = (Colour.White, ground, lawn),
        ["field_track"] = (Colour.White, ground, lawn),
        ["field_lines"] = (Colour.White, ground, floodlit),
        ["goal"] = (Colour.White, evening, floodlit),
        ["crowd"] = (Colour.White, evening, people),
        ["banners"] = (Colour.White, evening, people),
        ["land"] = (Colour.White, evening, far),
        ["trees"] = (Colour.White, evening, far),
        ["town"] = (Colour.White, evening, far),
        ["rest"] = (Colour.White, evening, Colour.Hex("8092A6")),
    };

    public static Colour Of(string part, Daylight hour)
    {
        // The full name goes first, then what stands before the first underscore: "goal_a_net"
        // finds "goal", while "stand_seats" finds nothing and takes "rest".
        var found = colours.TryGetValue(part, out var tints) || colours.TryGetValue(part.Split('_')[0], out tints) ? tints : colours["rest"];
        return hour switch { Daylight.Day => found.Day, Daylight.Dusk => found.Dusk, _ => found.Night };
    }

    public static bool IsShown(string part, Daylight hour) => part switch
    {
        "shade_day" => hour == Daylight.Day,
        "glow_night" => hour != Daylight.Day,
        _ => true,
    };
}
