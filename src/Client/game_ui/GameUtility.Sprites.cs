using System.Globalization;
using Engine;
using Game.Const;

public static partial class GameUtility
{
    /// <summary>Loads the picture of a player's plate, or the usual one. Without either nobody is called back.</summary>
    public static void LoadPlateSprite(int id, Action<Sprite>? callback) => LoadSpriteOrStandIn(
        GetBundleNameForId(AssetBundleConst.Avatars.BundleName, id) ?? "",
        id.ToString(CultureInfo.InvariantCulture),
        AssetBundleConst.Avatars.FallbackName,
        sprite =>
        {
            if (sprite is not null)
                callback?.Invoke(sprite);
        });
}
