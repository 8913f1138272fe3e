using Zel.Engine;

namespace Zel.Match;

public sealed class ShowingScore : Component;
