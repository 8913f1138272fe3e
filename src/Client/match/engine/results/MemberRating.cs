namespace Zel.Match;

/// <param name="Name">Empty for a place that nobody has.</param>
/// <param name="Rating">0 for somebody who did not play.</param>
public readonly record struct MemberRating(string Name, float Rating);
