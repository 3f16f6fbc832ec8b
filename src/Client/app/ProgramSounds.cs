using Brannock.Sound;
using Engine;

/// <summary>Loads the sounds that the game needs from its first screen on. They stay until it ends.</summary>
public sealed class ProgramSounds : Component
{
    [Fill]
    private string[] categories = [];

    protected override void OnStarted() => SoundManager.Instance?.LoadSounds(categories, null);
}
