using System.Numerics;

namespace Zel.Engine;

/// <summary>When and where a clip meets the ball, or takes something into its hands.</summary>
/// <param name="With">"toe", "inside", "instep", "sole", "thigh", "hand" or "trophy" with L or R; "head", "hands" or "trophy"</param>
/// <param name="Holds">it stays with him from then on</param>
/// <param name="Place">the ball's middle, seen from where he stood when the clip began (in a run: from where he is then)</param>
public readonly record struct Contact(float Time, string With, bool Holds, Vector3 Place);
