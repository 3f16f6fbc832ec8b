using Engine;
using Game.Master;
using Requests;

namespace Game.Cards;

/// <summary>One shield of one player.</summary>
public sealed class ShieldInstanceData
{
    /// <summary>The art, once it is loaded.</summary>
    public Sprite? Sprite;

    private int id;
    private int life;
    private int index;
    private CardImageBase? cardImage;

    public int Id => id;

    /// <summary>What the shield starts with.</summary>
    public int Life => life;

    public int Index
    {
        get => index;
        set => index = value;
    }

    /// <summary>The picture that shows this shield now, if there is one.</summary>
    public CardImageBase? CardImage => cardImage.Exists() ? cardImage : null;

    public static ShieldInstanceData FromMasterData(MasterShielData masterData) => new() { id = masterData.Id, life = masterData.Life };

    public static ShieldInstanceData FromRequestData(ShieldData data) => new() { id = data.MasterShieldId, life = data.Life, index = data.Index };

    public void SetCardImage(CardImageBase? image) => cardImage = image;
}
