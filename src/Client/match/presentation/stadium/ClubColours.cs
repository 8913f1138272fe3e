using Zel.Engine;

namespace Zel;

/// <summary>What the people in the stands wear.</summary>
public readonly record struct ClubColours(Colour HomeFirst, Colour HomeSecond, Colour AwayFirst, Colour AwaySecond);
