namespace Engine;

/// <summary>Holds levels in decibels by name; groups say which of them count for them. At -80 and below nothing is heard.</summary>
public sealed class SoundMixer : Component
{
    private readonly Dictionary<string, float> levels = [];

    public void SetLevel(string name, float decibels) => levels[name] = decibels;

    /// <summary>0, which changes nothing, until it is set.</summary>
    public float GetLevel(string name) => levels.GetValueOrDefault(name);
}
