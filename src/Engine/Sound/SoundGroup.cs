namespace Engine;

/// <summary>Gives the players that name it as their output a common level.</summary>
public sealed class SoundGroup : Component
{
    /// <summary>A group that this one is part of.</summary>
    [Fill]
    public SoundGroup? Output { get; set; }

    [Fill]
    public SoundMixer? Mixer { get; set; }

    /// <summary>The mixer's levels that count for this group, by name; they add up.</summary>
    [Fill]
    public string[] Levels { get; set; } = [];

    /// <summary>How loud the group is, all that it hangs on included; 1 changes nothing.</summary>
    public float Level => (Mixer.Exists() ? Mixer.GetGain(Levels) : 1) * (Output.Exists() ? Output.Level : 1);
}
