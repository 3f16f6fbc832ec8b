using System.Runtime.InteropServices;

namespace Engine;

/// <summary>
/// What happens when the X server goes while the game runs. The X library then ends the program itself, in the orderly way that tears libraries down
/// while other threads still draw with them, which crashes now and then. Here it ends at once.
/// </summary>
internal static unsafe partial class DisplayLoss
{
    private const int ExitCode = 3;

    /// <summary>Belongs before the first window.</summary>
    public static void Watch()
    {
        if (OperatingSystem.IsLinux() && NativeLibrary.TryLoad("libX11.so.6", out var library) && NativeLibrary.TryGetExport(library, "XSetIOErrorHandler", out var set))
            ((delegate* unmanaged<delegate* unmanaged<IntPtr, int>, IntPtr>)set)(&End);
    }

    [UnmanagedCallersOnly]
    private static int End(IntPtr display)
    {
        Log.Error("The screen has gone.");
        ExitNow(ExitCode);
        return 0;
    }

    [LibraryImport("libc", EntryPoint = "_exit")]
    private static partial void ExitNow(int code);
}
