namespace Engine;

/// <summary>A sound that can be played, by many players at once.</summary>
public sealed class SoundClip : EngineObject
{
    private SoundClip(string name, double length)
    {
        Name = name;
        Length = length;
    }

    public string Name { get; }

    /// <summary>Seconds.</summary>
    public double Length { get; }

    /// <summary>Reads an Ogg Vorbis file. Short sounds are decoded here, so call it beside the frame.</summary>
    public static SoundClip Read(string name, byte[] file) => throw new NotImplementedException();

    public void Destroy() => IsDestroyed = true;
}
