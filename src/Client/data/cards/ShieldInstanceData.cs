using Engine;
using Game.Master;
using Requests;

namespace Game.Cards;

/// <summary>One shield of one player.</summary>
public sealed class ShieldInstanceData
{
    /// <summary>The art, once it is loaded.</summary>
    public Sprite? Sprite;

    private CardImageBase? cardImage;

    public int Id { get; private set; }

    /// <summary>What the shield starts with.</summary>
    public int Life { get; private set; }

    public int Index { get; set; }

    /// <summary>The picture that shows this shield now, if there is one.</summary>
    public CardImageBase? CardImage => cardImage.Exists() ? cardImage : null;

    public static ShieldInstanceData FromMasterData(MasterShielData masterData) => new() { Id = masterData.Id, Life = masterData.Life };

    public static ShieldInstanceData FromRequestData(ShieldData data) => new() { Id = data.MasterShieldId, Life = data.Life, Index = data.Index };

    public void SetCardImage(CardImageBase? image) => cardImage = image;
}
