namespace Engine;

/// <summary>Gives the picture on its object a sprite of an atlas that may be loaded only later.</summary>
public sealed class AtlasSprite : Component
{
    /// <summary>
    /// Raised when a picture needs an atlas that no open bundle has. Whoever can load it calls back with it, or with null when there is none.
    /// </summary>
    public static event Action<string, Action<SpriteAtlas?>>? AtlasWanted;

    [Fill]
    public string Atlas { get; set; } = "";

    [Fill]
    public string Sprite { get; set; } = "";

    protected internal override void OnCreated()
    {
        if (Bundle.Find<SpriteAtlas>(Atlas) is { } atlas)
            Show(atlas);
        else
            AtlasWanted?.Invoke(Atlas, Show);
    }

    private void Show(SpriteAtlas? atlas)
    {
        if (!IsDestroyed && atlas?.Find(Sprite) is { } sprite && GetComponent<Picture>() is { } picture)
            picture.Sprite = sprite;
    }
}
