using System.Diagnostics;
using System.Reflection;

/// <summary>The real program in a data folder of its own, taking the steps of a journey one by one.</summary>
internal sealed class GameProcess : IDisposable
{
    private readonly string data = Directory.CreateTempSubdirectory("benchmark").FullName;
    private readonly Process process;

    public GameProcess(params string[] options)
    {
        process = Process.Start(new ProcessStartInfo(Program, [.. options, "--data", data, "--language", "ja", "--script", "-"])
        {
            RedirectStandardInput = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        })!;
        process.BeginErrorReadLine();
    }

    public static string Program { get; } = typeof(GameProcess).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(item => item.Key == "Game").Value!;

    /// <summary>Answers what the steps have printed.</summary>
    public string Tell(params string[] steps) => string.Concat(steps.Select(step =>
        Ask(step) is var (answer, printed) && answer == "ok" ? printed : throw new InvalidOperationException($"{step}: {answer}")));

    /// <summary>What a step prints is indented, and comes before its answer.</summary>
    public (string? Answer, string Printed) Ask(string step)
    {
        process.StandardInput.WriteLine(step);
        var printed = "";
        string? line;
        while ((line = process.StandardOutput.ReadLine()) is [' ', ..])
            printed += line;
        return (line, printed);
    }

    public void Dispose()
    {
        process.StandardInput.WriteLine("quit");
        process.WaitForExit();
        process.Dispose();
        Directory.Delete(data, true);
    }
}
