using System.Diagnostics;
using System.Globalization;
using System.Runtime.InteropServices;
using Brannock.Utility;
using Xunit;

namespace Client.Tests;

/// <summary>
/// This program started once more, as a game that can be killed again and again. It is not really: it is held between two of its steps and
/// begins anew in a copy of its folder as that is then, which is what a kill leaves. So many kills take no longer than one start.
/// </summary>
internal sealed class KilledGame : IDisposable
{
    private const string RoleVariable = "KILLED_GAME";
    private const int Hold = 19;
    private const int GoOn = 18;

    private readonly DirectoryInfo root;
    private readonly Process process;
    private int kills;

    /// <param name="role">What the program does; see <see cref="IsAskedFor"/>.</param>
    /// <param name="settings">Its environment.</param>
    public KilledGame(string role, params IEnumerable<(string Name, string Value)> settings)
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there can a test tell that all threads of a process stand still.");
        root = Directory.CreateTempSubdirectory("killed");
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Client.Tests"))
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
            Environment = { [RoleVariable] = role },
        };
        foreach (var (name, value) in settings)
            start.Environment[name] = value;
        process = Process.Start(start)!;
        process.ErrorDataReceived += (_, _) => { };
        process.BeginErrorReadLine();
        Directory.CreateDirectory(Folder);
    }

    /// <summary>Holds the folders that the game has had, and whatever else it needs.</summary>
    public string Root => root.FullName;

    /// <summary>The player's folder as the last kill has left it.</summary>
    public string Folder => Path.Combine(Root, kills.ToString(CultureInfo.InvariantCulture));

    /// <summary>Whether this process was started for a role.</summary>
    public static bool IsAskedFor(string role) => Environment.GetEnvironmentVariable(RoleVariable) == role;

    /// <summary>Has the game begin in its folder; answers its first line.</summary>
    public string Start() => Tell(Folder).Result;

    /// <summary>Gives the game a line, which it answers with one.</summary>
    public async Task<string> Tell(string line)
    {
        process.StandardInput.WriteLine(line);
        return await process.StandardOutput.ReadLineAsync() ?? throw new InvalidOperationException("The game has ended by itself.");
    }

    public void Kill()
    {
        Send(process.Id, Hold);
        while (!Directory.GetDirectories($"/proc/{process.Id}/task").All(IsHeld))
            Thread.Yield();
        var left = Folder;
        kills++;
        FileUtils.DirectoryCopy(left, Folder);
        Send(process.Id, GoOn);
    }

    public void Dispose()
    {
        process.Kill();
        process.WaitForExit();
        process.Dispose();
        root.Delete(true);
    }

    [DllImport("libc", EntryPoint = "kill")]
    private static extern int Send(int process, int signal);

    private static bool IsHeld(string thread)
    {
        try
        {
            var state = File.ReadAllText(Path.Combine(thread, "stat"));
            return state[state.LastIndexOf(')') + 2] == 'T';
        }
        catch (IOException)
        {
            // It has just come to its end.
            return false;
        }
    }
}
