using Engine;

/// <summary>Shows a player's plate. Of the plates that a recycled row asks for, the last one counts, whichever arrives last.</summary>
public sealed class PlatePicture : Picture
{
    private int plateId;

    public void ShowPlate(int id) => Load(id, GameUtility.LoadPlateSprite);

    /// <summary>The form of a plate that lists of players show.</summary>
    public void ShowRankingIcon(int id) => Load(id, GameUtility.LoadRankingIconSprite);

    private void Load(int id, Action<int, Action<Sprite?>> load)
    {
        plateId = id;
        load(id, sprite =>
        {
            if (!IsDestroyed && plateId == id)
                Sprite = sprite;
        });
    }
}
