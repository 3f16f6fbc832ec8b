using Engine;

/// <summary>Puts the art of a kind of box into pictures, which show nothing until it has come.</summary>
public static class TreasurePictures
{
    public static void ShowClosed(TreasureBoxMasterData box, Picture picture) => Show(box, [picture]);

    /// <param name="box">Whose art it is.</param>
    /// <param name="pictures">For the closed chest, the lid and the open chest, as far as they are wanted.</param>
    /// <param name="loaded">Called when all are there, or known to be missing.</param>
    public static void Show(TreasureBoxMasterData? box, IReadOnlyList<Picture?> pictures, Action? loaded = null)
    {
        foreach (var picture in pictures)
            picture?.Enabled = false;
        Action<Sprite?>?[] shows = [.. pictures.Select(static picture => picture?.Expect())];
        GameUtility.LoadTreasureEffectSprites(box?.ResourceId ?? "", sprites =>
        {
            foreach (var (show, sprite) in shows.Zip(sprites))
                show?.Invoke(sprite);
            loaded?.Invoke();
        });
    }
}
