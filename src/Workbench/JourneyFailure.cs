namespace Zel.Workbench;

/// <summary>The game did not do what a player may expect; the message says all.</summary>
public sealed class JourneyFailure(string message) : Exception(message);
