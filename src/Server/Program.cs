/*
 * Runs the server from the command line and turns the outcome into an exit code: 0 after the help
 * or when WaitForEnd returns true, 1 when it can't start or WaitForEnd returns false, 2 for
 * trouble with storage. Arguments are checked before GameServer.Start gets them.
 */
using Zel.Server;

Zel.TerminalWriter.Open();
if (args.Intersect(["--help", "-h", "-?", "/?"]).Any())
{
    Console.WriteLine(ServerOptions.Help);
    return 0;
}
if (ServerOptions.FindIdleWord(args) is { } word)
{
    Console.Error.WriteLine($"Zel's server can't start: it can do nothing with \"{word}\". --help lists its options, each with its value.");
    return 1;
}
// What is wrong with a table, and in which line, stands here.
Zel.Debug.Listener = Console.Error.WriteLine;
try
{
    // Declared inside the try, so the server is disposed before a catch block below reports.
    await using var server = await GameServer.Start(args);
    Console.WriteLine(Zel.ServerGreeting.Write(server.Address, server.HasClubs));
    if (new Uri(server.Address) is { Host: "0.0.0.0" or "[::]", Port: var port })
        Console.Error.WriteLine($"No game finds it there. Add this computer's address, such as --address http://192.168.1.20:{port}.");
    return await server.WaitForEnd() ? 0 : 1;
}
catch (Zel.StorageException trouble)
{
    Console.WriteLine(Zel.StorageException.Mark + trouble.Message);
    return 2;
}
catch (Exception error) when (error is IOException or InvalidDataException)
{
    Console.Error.WriteLine($"Zel's server can't start: {error.Message}");
    return 1;
}
