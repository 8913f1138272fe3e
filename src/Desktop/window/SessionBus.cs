/*
 * Writes D-Bus messages by hand and sends them through a Unix socket. Ask sends the login, the
 * Hello and the real call in one go and reads no answer, so a refusal goes unnoticed. The caller
 * must keep the returned socket open for as long as the wish should hold.
 */
using System.Net.Sockets;
using System.Text;

namespace Zel.Desktop;

/// <summary>Asks something of a Linux desktop, over D-Bus. What it grants ends with the connection, and so with the game.</summary>
internal static class SessionBus
{
    private const byte LittleEndian = (byte)'l', Call = 1, WantsNoAnswer = 1, StartsNoService = 2, Version = 1;
    private const byte Path = 1, Interface = 2, Member = 3, Destination = 6, Signature = 8;

    /// <returns>the connection; null where there is no such bus</returns>
    public static IDisposable? Ask(string service, string method, params string[] words)
    {
        // As in "unix:path=/run/user/1000/bus,guid=...".
        if (Environment.GetEnvironmentVariable("DBUS_SESSION_BUS_ADDRESS")?.Split("unix:path=") is not [_, var address, ..]) return null;
        var line = new Socket(AddressFamily.Unix, SocketType.Stream, ProtocolType.Unspecified);
        try
        {
            // A comma begins further details such as the guid, a semicolon the next address.
            line.Connect(new UnixDomainSocketEndPoint(address.Split(',', ';')[0]));
            // All at once: the game can't stand still for the answers.
            var greeting = "\0AUTH EXTERNAL\r\nDATA\r\nBEGIN\r\n"u8;
            // The bus wants Hello before any other call, and a number other than 0 on each
            // message.
            line.Send([.. greeting, .. Message(1, "org.freedesktop.DBus", "Hello"), .. Message(2, service, method, words)]);
            return line;
        }
        catch (Exception error) when (error is SocketException or ArgumentException)
        {
            line.Dispose();
            return null;
        }
    }

    /// <summary>
    /// Object path and interface both come from the service's name: org.freedesktop.ScreenSaver
    /// gives /org/freedesktop/ScreenSaver.
    /// </summary>
    private static List<byte> Message(int number, string service, string method, params string[] words)
    {
        List<byte> fields = [], body = [];
        AddField(Path, 'o', "/" + service.Replace('.', '/'));
        AddField(Interface, 's', service);
        AddField(Member, 's', method);
        AddField(Destination, 's', service);
        Align(fields, 8);
        // The signature has one s for each word, with its length in a single byte, so it can't go
        // through Write.
        fields.AddRange([Signature, 1, (byte)'g', 0, (byte)words.Length, .. words.Select(_ => (byte)'s'), 0]);
        foreach (var word in words) Write(body, word);

        List<byte> message = [LittleEndian, Call, WantsNoAnswer | StartsNoService, Version];
        // The fields' length leaves out the padding that follows them. These three numbers end the
        // header's first 16 bytes, a multiple of 8, so places aligned within the fields stay
        // aligned in the message.
        foreach (var count in (int[])[body.Count, number, fields.Count]) message.AddRange(BitConverter.GetBytes(count));
        message.AddRange(fields);
        Align(message, 8);
        return [.. message, .. body];

        void AddField(byte field, char kind, string value)
        {
            Align(fields, 8);
            fields.AddRange([field, 1, (byte)kind, 0]);
            Write(fields, value);
        }
    }

    private static void Write(List<byte> message, string text)
    {
        Align(message, 4);
        // The length doesn't count the closing zero: "Zel" is 3, then three letters and a 0, 8
        // bytes in all.
        message.AddRange([.. BitConverter.GetBytes(text.Length), .. Encoding.ASCII.GetBytes(text), 0]);
    }

    private static void Align(List<byte> message, int step)
    {
        while (message.Count % step > 0) message.Add(0);
    }
}
