using Newtonsoft.Json;

namespace Brannock.Settings;

/// <summary>
/// A record of settings that knows whether it must be saved. Members with a declared key (<see cref="JsonPropertyAttribute"/>) are stored,
/// and their setters go through <see cref="SetProperty{T}"/>.
/// </summary>
public abstract class SettingsDataBase
{
    public bool IsDirty { get; set; }

    /// <summary>Sets what a player finds who has no settings yet.</summary>
    public virtual void CreateDefault()
    {
    }

    public void SetDirty(bool isDirty) => IsDirty = isDirty;

    protected void SetProperty<T>(ref T current, T value)
    {
        if (EqualityComparer<T>.Default.Equals(current, value))
            return;
        current = value;
        IsDirty = true;
    }
}
