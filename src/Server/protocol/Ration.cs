namespace Zel.Server;

/// <summary>What one address may do only so often on a day: found clubs, and guess the password of one.</summary>
internal enum Ration
{
    None,
    Foundings,
    Guesses,
}
