namespace Engine;

/// <summary>A moving picture with its sound.</summary>
public sealed class VideoClip : EngineObject
{
    private VideoClip(string name, int width, int height, double length)
    {
        Name = name;
        Width = width;
        Height = height;
        Length = length;
    }

    public string Name { get; }

    public int Width { get; }

    public int Height { get; }

    /// <summary>Seconds.</summary>
    public double Length { get; }

    /// <summary>Reads an animated picture, which an Ogg Vorbis file may follow in the same file. Call it beside the frame.</summary>
    public static VideoClip Read(string name, byte[] file) => throw new NotImplementedException();

    public void Destroy() => IsDestroyed = true;
}
