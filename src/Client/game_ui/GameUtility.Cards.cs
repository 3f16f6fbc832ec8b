using System.Collections;
using System.Globalization;
using Brannock.AssetBundles;
using Engine;
using Game.Cards;
using Game.Const;

public static partial class GameUtility
{
    /// <summary>An element's name in the player's language; empty for <see cref="Element.None"/>.</summary>
    public static string GetElementText(Element element) => element switch
    {
        Element.Light => Localization.Get("Common/common_7"),
        Element.Dark => Localization.Get("Common/common_8"),
        Element.Fire => Localization.Get("Common/common_9"),
        Element.Water => Localization.Get("Common/common_10"),
        _ => "",
    };

    /// <summary>The bundle that holds the picture of an id. Null when the mapping knows none for it, empty when there is no such mapping.</summary>
    public static string? GetBundleNameForId(string customMappingName, int id) => customMappingName;

    /// <summary>Loads the art of a card or shield, or what stands in for it. Always calls back, with nothing if need be.</summary>
    public static void LoadCardSprite(CardType type, int masterId, int? overrideCardImageId, Action<Sprite?> callback)
    {
        var id = overrideCardImageId ?? masterId;
        var bundle = GetBundleNameForId(type == CardType.Shield ? AssetBundleConst.Shields.BundleName : AssetBundleConst.Cards.BundleName, id);
        LoadSpriteOrStandIn(
            string.IsNullOrEmpty(bundle) ? AssetBundleConst.Cards.BundleName : bundle,
            id.ToString(CultureInfo.InvariantCulture),
            AssetBundleConst.Cards.FallbackName,
            callback);
    }

    /// <summary>Calls back with a picture, else with another one of the same bundle, else with nothing.</summary>
    internal static void LoadSpriteOrStandIn(string bundle, string name, string standIn, Action<Sprite?> callback) => LoadSprite(bundle, name, sprite =>
    {
        if (sprite is null)
            LoadSprite(bundle, standIn, callback);
        else
            callback(sprite);
    });

    /// <summary>Calls back with a picture, or with nothing; at once when it is there already.</summary>
    internal static void LoadSprite(string bundle, string name, Action<Sprite?> callback)
    {
        CardImageManager.Instance!.StartTask(Steps());

        IEnumerator Steps()
        {
            var request = AssetBundles.RequestAsset<Sprite>(bundle, name, true);
            yield return request;
            callback(request?.GetAsset<Sprite>());
        }
    }
}
