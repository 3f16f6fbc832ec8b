namespace Engine;

/// <summary>Sprites that share a texture, found by their exact names.</summary>
public sealed class SpriteAtlas : EngineObject
{
    private readonly Dictionary<string, Sprite> sprites = [];

    public SpriteAtlas(string name, IEnumerable<Sprite> sprites)
    {
        Name = name;
        foreach (var sprite in sprites)
            this.sprites[sprite.Name] = sprite;
    }

    public string Name { get; }

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);
}
