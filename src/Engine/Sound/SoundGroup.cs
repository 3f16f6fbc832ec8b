namespace Engine;

/// <summary>Gives the players that name it as their output a common level.</summary>
public sealed class SoundGroup : Component
{
    /// <summary>From 0 to 1.</summary>
    [Fill]
    public float Volume { get; set; } = 1;

    /// <summary>A group that this one is part of.</summary>
    [Fill]
    public SoundGroup? Output { get; set; }

    [Fill]
    public SoundMixer? Mixer { get; set; }

    /// <summary>The mixer's levels that are added to this group's, by name.</summary>
    [Fill]
    public string[] Levels { get; set; } = [];
}
