namespace Engine;

/// <summary>Holds levels in decibels by name; groups say which of them count for them. One of -80 or below silences them.</summary>
public sealed class SoundMixer : Component
{
    private const float Silent = -80;

    private readonly Dictionary<string, float> levels = [];

    public void SetLevel(string name, float decibels) => levels[name] = decibels;

    /// <summary>0, which changes nothing, until it is set.</summary>
    public float GetLevel(string name) => levels.GetValueOrDefault(name);

    internal float GetGain(string[] names)
    {
        var sum = 0f;
        foreach (var name in names)
        {
            var level = GetLevel(name);
            if (level <= Silent)
                return 0;
            sum += level;
        }

        return MathF.Pow(10, sum / 20);
    }
}
