namespace Engine;

/// <summary>Sprites that share a texture, found by their exact names.</summary>
public sealed class SpriteAtlas : EngineObject
{
    private readonly Dictionary<string, Sprite> sprites = [];

    public SpriteAtlas(IEnumerable<Sprite> sprites)
    {
        foreach (var sprite in sprites)
            this.sprites[sprite.Name] = sprite;
    }

    public Sprite? Find(string name) => sprites.GetValueOrDefault(name);
}
