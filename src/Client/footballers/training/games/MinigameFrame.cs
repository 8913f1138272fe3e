using System.Numerics;

namespace Zel.Footballers;

/// <summary>What the rules of a game learn of one frame.</summary>
/// <param name="Delta">Its seconds.</param>
/// <param name="Timer">The seconds since the count-down began.</param>
/// <param name="RealTime">The seconds since the program began, however many frames were drawn.</param>
/// <param name="Touch">Where the pointer went down, on the plane of the balls.</param>
public readonly record struct MinigameFrame(float Delta, float Timer, double RealTime, Vector2? Touch = null);
