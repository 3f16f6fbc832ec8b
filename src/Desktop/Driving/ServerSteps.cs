using Server;

namespace Desktop.Driving;

/// <summary>The steps that concern the server. Whoever has it carries them out: the one game, or the journey of several.</summary>
internal static class ServerSteps
{
    /// <summary>Answers what went wrong, or null.</summary>
    public static string? Perform(GameServer? server, string[] words)
    {
        switch (words)
        {
            case ["forget-requests"]:
                server?.Requests.Take();
                return null;
            case ["faults-met"]:
                return server?.Faults.Unmet is [_, ..] paths ? $"no request has met the fault on {string.Join(", ", paths)}" : null;
            case var _ when server is null:
                return "the game plays on a server that is not its own";
            case ["server", .. var fault]:
                return server.Faults.TryAdd(string.Join(' ', fault), out var error) ? null : error;
            case ["requests"]:
                TakePaths(server).ForEach(path => Console.Out.WriteLine("  " + path));
                return null;
            default:
                return Compare(TakePaths(server), words[1..]);
        }
    }

    private static List<string> TakePaths(GameServer server) => [.. server.Requests.Take().Select(request => request.Path)];

    /// <summary>Each path must have been asked for as often as it is named, in this order among the named ones; those after "!" never.</summary>
    private static string? Compare(List<string> seen, string[] paths) =>
        seen.Where(path => paths.Contains(path) || paths.Contains("!" + path)).SequenceEqual(paths.Where(path => path[0] != '!'))
            ? null
            : $"the server has seen {string.Join(' ', seen)}";
}
