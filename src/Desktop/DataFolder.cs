namespace Desktop;

internal static class DataFolder
{
    /// <summary>Makes the folder and tries it out, since a game that cannot save would wait on its first screen for ever.</summary>
    public static bool TryPrepare(string folder, out string error)
    {
        error = "";
        try
        {
            Directory.CreateDirectory(folder);
            using var trial = File.Create(Path.Combine(folder, Path.GetRandomFileName()), 1, FileOptions.DeleteOnClose);
            trial.WriteByte(0);
            return true;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            error = $"The game cannot write to {folder}. Make room there, or name another folder with --data.";
            return false;
        }
    }
}
