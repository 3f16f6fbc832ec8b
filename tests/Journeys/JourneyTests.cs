using System.Diagnostics;
using System.Reflection;
using Xunit;

/// <summary>Each journey is a whole run of the game, with a process, server and data folder of its own.</summary>
public sealed class JourneyTests
{
    /// <summary>
    /// The country of the players' systems. Hebrew has a minus of its own, so a number that is written as people read it, where the server or a file
    /// needs it plain, is found out.
    /// </summary>
    private const string Country = "he_IL.UTF-8";

    /// <summary>Another build can take the place of this machine's own, such as one that runs in an emulator and takes longer.</summary>
    private static readonly string? otherBuild = Environment.GetEnvironmentVariable("NINEFOLD");

    private static readonly string program = otherBuild ?? typeof(JourneyTests).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>().First(data => data.Key == "Game").Value!;

    private static readonly TimeSpan patience = TimeSpan.FromMinutes(otherBuild is null ? 5 : 15);

    /// <summary>More games at once would only slow each other down, until one misses its time.</summary>
    private static readonly SemaphoreSlim seats = new(Math.Max(2, Environment.ProcessorCount - 2));

    /// <summary>All are lined up at the first question.</summary>
    private static readonly Lazy<Dictionary<string, Task<(int Code, string Output)>>> runs = new(() =>
        Files().ToDictionary(file => Path.GetFileNameWithoutExtension(file), file => Play("--seed", "1", "--script", file)));

    public static TheoryData<string> Names => [.. Files().Select(file => Path.GetFileNameWithoutExtension(file))];

    [Theory]
    [MemberData(nameof(Names))]
    public async Task TheGameGoesTheWholeWay(string journey)
    {
        var (code, output) = await runs.Value[journey];
        Assert.True(code == 0, output);
    }

    [Theory]
    [InlineData("play --gallery --language ja|wait Gallery||expect HeaderPlate/titleText Gallery|quit", "4: expect HeaderPlate/titleText Gallery: it shows \"ギャラリー\"")]
    [InlineData("play --gallery|server home/indx status=500|quit", "3: quit: no request has met the fault on home/indx")]
    [InlineData("play --gallery --server http://127.0.0.1:9|server home/index cut", "2: server home/index cut: the game plays on a server that is not its own")]
    [InlineData("play --server http://127.0.0.1:9 --player known|run 1", "1: play --server http://127.0.0.1:9 --player known: --player needs the game's own server: another one, as --server names it, prepares no players")]
    [InlineData("play --server http://10.0.0.2:4909|run 1", "1: play --server http://10.0.0.2:4909: http reaches servers on this machine alone; 10.0.0.2:4909 needs https")]
    [InlineData("play --preview Nothing|run 1", "2: run 1: an error was logged: There is no template Nothing.")]
    public async Task WhatGoesWrongEndsTheJourneyWithOneLine(string steps, string told)
    {
        var script = Path.GetTempFileName();
        try
        {
            await File.WriteAllLinesAsync(script, steps.Split('|'));
            var (code, output) = await Play("--script", script);
            Assert.Equal($"{script}:{told}", output.TrimEnd().Split('\n')[^1]);
            Assert.Equal(1, code);
        }
        finally
        {
            File.Delete(script);
        }
    }

    /// <summary>Those of the tests and those that come with the game.</summary>
    private static string[] Files() => Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "journeys"), "*.txt", SearchOption.AllDirectories);

    private static async Task<(int Code, string Output)> Play(params string[] words)
    {
        await seats.WaitAsync();
        var data = Directory.CreateTempSubdirectory("journey").FullName;
        var start = new ProcessStartInfo(program, ["--headless", "--data", data, "--pictures", data, .. words])
        {
            RedirectStandardError = true,
            RedirectStandardOutput = true,
            Environment = { ["LC_ALL"] = Country },
        };
        using var game = Process.Start(start)!;
        using var limit = new CancellationTokenSource(patience);
        var (output, errors) = (game.StandardOutput.ReadToEndAsync(), game.StandardError.ReadToEndAsync());
        try
        {
            await game.WaitForExitAsync(limit.Token);
            await output;
            return (game.ExitCode, await errors);
        }
        catch (OperationCanceledException)
        {
            // Its games end with it, and have its errors open until then.
            game.Kill();
            return (-1, $"{await errors.WaitAsync(TimeSpan.FromMinutes(1))}\nThe journey was not over after {patience}.");
        }
        finally
        {
            seats.Release();
            Directory.Delete(data, true);
        }
    }
}
