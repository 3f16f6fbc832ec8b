using System.Globalization;
using Engine;
using Game.Const;

namespace Game.Master;

/// <summary>Loads portraits. Where there is neither the wanted one nor one to stand in, nobody is called back.</summary>
public static class CharaImageUtils
{
    private const string StandIn = "fallback_image";

    /// <summary>The portrait of a card.</summary>
    public static void LoadSpriteByMasterId(int cardMasterId, Action<Sprite>? onSpriteLoaded)
    {
        if (MasterDataManager.CharaImageSources.Latest?.GetById(cardMasterId) is { } row)
            LoadCharaImageByName(row.ImageName, onSpriteLoaded);
        else
            Log.Error($"[CharaImageUtils]: CharaImageSourcesの中に、カードID：{cardMasterId}を見つけられません");
    }

    /// <summary>The portrait that a player's plate shows; false when the plate has none.</summary>
    public static bool LoadSpriteByPlateId(int plateId, Action<Sprite>? onSpriteLoaded)
    {
        if (Array.Find(MasterDataManager.CharaImageSources.Latest?.All ?? [], row => row.PlateId == plateId) is not { } found)
        {
            Log.Error($"[CharaImageUtils]: CharaImageSourcesの中に、プレートID：{plateId}を見つけられません");
            return false;
        }

        LoadCharaImageByName(found.ImageName, onSpriteLoaded);
        return true;
    }

    /// <param name="imageName">A number.</param>
    /// <param name="onSpriteLoaded">Called in this call when the portrait is there already.</param>
    public static void LoadCharaImageByName(string imageName, Action<Sprite>? onSpriteLoaded)
    {
        if (!int.TryParse(imageName, NumberStyles.Integer, CultureInfo.InvariantCulture, out var id))
        {
            Log.Error($"[CharaImageUtils]: The portrait {imageName} has no number for a name.");
            return;
        }

        GameUtility.LoadSpriteOrStandIn(GameUtility.GetBundleNameForId(AssetBundleConst.CharaImage.BundleName, id) ?? "", imageName, StandIn, sprite =>
        {
            if (sprite is not null)
                onSpriteLoaded?.Invoke(sprite);
        });
    }
}
