using Velda.Server;

// The server by itself, for clients that are started with --server URL and the same data folder, where the key lies.
if (args is not [var content, var data, .. var rest] || rest.Length > 1 || !int.TryParse(rest.FirstOrDefault("0"), out var port))
{
    Console.Error.WriteLine("Usage: Velda.Server CONTENT DATA [PORT]");
    return 2;
}
Velda.CipherTexts.Read(Path.Combine(content, "app", "cipher"));
using var server = GameServer.Start(content, data, port);
Console.WriteLine(server.Address);
using var end = new ManualResetEventSlim();
Console.CancelKeyPress += (_, key) => (key.Cancel, _) = (true, Task.Run(end.Set));
end.Wait();
return 0;
