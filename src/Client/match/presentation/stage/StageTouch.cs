using Zel.PlayerAvatar;

namespace Zel.Match;

/// <summary>A moment at which somebody plays the ball, at the end of one of his legs.</summary>
/// <param name="Action">how he plays it</param>
/// <param name="Contact">seconds from the beginning of the action until he meets the ball</param>
/// <param name="Height">where the ball is then</param>
/// <param name="Rise">how high the ball flies on its way to the next touch</param>
/// <param name="Text">what is said about it</param>
internal sealed record StageTouch(float Time, string Man, AnimationId Action, float Contact, float Height, float Rise, string Text);
