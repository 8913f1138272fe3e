namespace Zel.Tests;

/// <summary>What a player was about to do has no object just now.</summary>
internal sealed class NothingToDoException : Exception;
