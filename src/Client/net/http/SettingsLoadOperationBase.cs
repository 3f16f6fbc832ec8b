/*
 * Gathers settings as they are loaded and keeps a waiting task suspended until all have come or an
 * error is set.
 */
using Engine;

namespace Brannock.Network.Http;

/// <summary>A configuration on its way.</summary>
/// <param name="numberOfSettings">How many settings it is to bring.</param>
public class SettingsLoadOperationBase<T>(int numberOfSettings = 1) : IWait
    where T : class
{
    private readonly List<T> loadedSettings = [];

    public bool IsError { get; private set; }

    /// <summary>
    /// The count must match exactly: with numberOfSettings 2, the first setting keeps it waiting
    /// and the second ends it.
    /// </summary>
    public bool IsDone => IsError || loadedSettings.Count == numberOfSettings;

    public bool KeepWaiting => !IsDone;

    public T? LoadedSettings => loadedSettings.FirstOrDefault();

    public T[] AllLoadedSettings => [.. loadedSettings];

    public void SetLoadedSettings(T settings) => loadedSettings.Add(settings);

    public void SetError(bool isError) => IsError = isError;
}
