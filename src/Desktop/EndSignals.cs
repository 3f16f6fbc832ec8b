using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Desktop;

/// <summary>Has the program end in good order when Ctrl+C, a closed terminal or the system wants it to. If it hangs, a later signal ends it at once.</summary>
internal sealed class EndSignals : IDisposable
{
    /// <summary>Several signals can mean the same, such as those of a closed terminal.</summary>
    private static readonly TimeSpan patience = TimeSpan.FromSeconds(3);

    private readonly ManualResetEventSlim ended = new();
    private readonly PosixSignalRegistration[] registrations;
    private long? first;

    /// <param name="end">Only begins the end; from any thread.</param>
    public EndSignals(Action end)
    {
        registrations = Array.ConvertAll([PosixSignal.SIGINT, PosixSignal.SIGTERM, PosixSignal.SIGHUP], kind => PosixSignalRegistration.Create(kind, signal =>
        {
            signal.Cancel = Stopwatch.GetElapsedTime(first ??= Stopwatch.GetTimestamp()) < patience;
            end();
            // Once its terminal is closed, Windows leaves a program only as long as this takes.
            if (OperatingSystem.IsWindows() && kind != PosixSignal.SIGINT)
                ended.Wait();
        }));
    }

    /// <summary>When all is saved.</summary>
    public void Dispose()
    {
        ended.Set();
        Array.ForEach(registrations, registration => registration.Dispose());
    }
}
