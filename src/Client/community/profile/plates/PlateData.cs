using Engine;
using Requests.Http;

/// <summary>A plate that the player can choose.</summary>
public sealed class PlateData(int plateId)
{
    public PlateData(ProfileReceiveData.PlateEntry entry)
        : this(entry.PlateId)
    {
    }

    public int PlateId { get; } = plateId;

    /// <summary>Its icon, once that has been loaded.</summary>
    public Sprite? Sprite { get; private set; }

    public void LoadSprite(Action? callback) => GameUtility.LoadPlateSprite(PlateId, sprite =>
    {
        Sprite = sprite;
        callback?.Invoke();
    });
}
