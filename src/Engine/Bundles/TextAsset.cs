using System.Text;

namespace Engine;

/// <summary>A text, or any bytes, from a bundle.</summary>
public sealed class TextAsset(string name, byte[] bytes) : EngineObject
{
    private string? text;

    public string Name { get; } = name;

    public byte[] Bytes { get; } = bytes;

    public string Text => text ??= Encoding.UTF8.GetString(Bytes);
}
