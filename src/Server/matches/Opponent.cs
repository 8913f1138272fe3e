namespace Zel.Server;

/// <summary>The other club of a match, as its history tells of it.</summary>
/// <param name="NameOf">the name of one of its footballers, empty for anybody else</param>
internal sealed record Opponent(string Name, int EmblemId, Func<long, string> NameOf);
