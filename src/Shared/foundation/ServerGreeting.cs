namespace Zel;

/// <summary>The first line that a server writes, for people and for the game that has started it.</summary>
public static class ServerGreeting
{
    private const string WithClubs = ", where players have clubs";

    public static string Write(string address, bool hasClubs) => $"Zel's server listens on {address}{(hasClubs ? WithClubs : "")}";

    public static bool TellsOfClubs(string? greeting) => greeting?.EndsWith(WithClubs, StringComparison.Ordinal) == true;
}
