using Zel.Engine;

namespace Zel.Match;

/// <summary>What the people in the stands wear.</summary>
public readonly record struct ClubColours(Colour HomeFirst, Colour HomeSecond, Colour AwayFirst, Colour AwaySecond)
{
    /// <summary>The supporters dress like their clubs.</summary>
    public static ClubColours Of(UniformAvatarInfomation home, UniformAvatarInfomation away)
    {
        var ((homeFirst, homeSecond), (awayFirst, awaySecond)) = (KitColours.Of(home.shirt_color_id), KitColours.Of(away.shirt_color_id));
        return new(homeFirst, homeSecond, awayFirst, awaySecond);
    }
}
