// Prints the logs of all games that are started with --remote-log and this machine's address.
using LogListening;

int port = args is [string named] && ushort.TryParse(named, out ushort chosen) ? chosen : 7000;
using Listener listener = new(port, (game, line) => Console.WriteLine($"{game}  {line}"));
Console.WriteLine($"Listening: ./play --developer --remote-log ADDRESS:{listener.Port}");
Thread.Sleep(Timeout.Infinite);
