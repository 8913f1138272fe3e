namespace Zel.Server;

/// <summary>
/// Marks a method that brings stored moments in line with the clock: those that lie further ahead than they can are pulled back, and
/// nothing is paid for it. It runs when the world opens, and whenever the clock has gone back.
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class SetsRightAttribute : Attribute;
