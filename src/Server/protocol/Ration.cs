namespace Zel.Server;

/// <summary>Requests that cost the server much, or that invite guessing: one address may make only so many of a kind on a day.</summary>
internal enum Ration
{
    None,
    Foundings,
    Passwords,
}
