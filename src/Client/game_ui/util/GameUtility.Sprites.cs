using System.Globalization;
using Brannock.AssetBundles;
using Brannock.Resource;
using Engine;
using Game.Cards;
using Game.Const;

// The loaders of the screens' small pictures. Each calls back once: with the picture, with the one that stands in for a missing one,
// or with nothing; at once when it is there already.
public static partial class GameUtility
{
    private static readonly string[] chestParts = ["_Chest1", "_Lid1", "_Openafterchest1"];

    /// <summary>The bundle that holds the picture of an id. Null when the mapping knows none for it, empty when there is no such mapping.</summary>
    public static string? GetBundleNameForId(string customMappingName, int id) =>
        GameResourceManager.Database is { } database ? database.GetBundleNameForCustomMapping(customMappingName, id) : customMappingName;

    /// <param name="itemType">The number of a reward's type.</param>
    /// <param name="callback">Takes the picture.</param>
    public static void LoadItemSprite(int itemType, Action<Sprite?> callback) => LoadSpriteOrStandIn(AssetBundleConst.Item.BundleName, NameOf(itemType, 3), "001", callback);

    public static void LoadPlateSprite(int id, Action<Sprite?> callback) =>
        LoadSpriteOrStandIn(GetBundleNameForId(AssetBundleConst.Plate.BundleName, id) ?? AssetBundleConst.Plate.BundleName, NameOf(id), AssetBundleConst.Plate.FallbackName, callback);

    /// <param name="id">The player's plate.</param>
    /// <param name="callback">Takes the picture.</param>
    public static void LoadRankingIconSprite(int id, Action<Sprite?> callback) =>
        LoadSpriteOrStandIn(AssetBundleConst.RankingIcon.BundleName, NameOf(id), AssetBundleConst.Plate.FallbackName, callback);

    /// <summary>The closed chest.</summary>
    public static void LoadTreasureBoxSprite(string id, Action<Sprite?> callback) => LoadTreasureEffectSprite(id + chestParts[0], callback);

    /// <inheritdoc cref="LoadTreasureBoxSprite(string, Action{Sprite?})"/>
    public static void LoadTreasureBoxSprite(int id, Action<Sprite?> callback) => LoadTreasureBoxSprite(NameOf(id), callback);

    public static void LoadTreasureIconSprite(string id, Action<Sprite?> callback) => LoadSpriteOrStandIn(AssetBundleConst.TreasureIcon.BundleName, id, "1009101", callback);

    public static void LoadTreasureEffectSprite(string resourceName, Action<Sprite?> callback) =>
        LoadSpriteOrStandIn(AssetBundleConst.TreasureEffect.BundleName, resourceName, "1009101_Chest1", callback);

    /// <summary>The parts of a chest that opens: the closed chest, its lid and the open chest.</summary>
    public static void LoadTreasureEffectSprites(string resourceName, Action<Sprite?[]> callback)
    {
        var sprites = new Sprite?[chestParts.Length];
        var loaded = 0;
        for (var i = 0; i < chestParts.Length; i++)
        {
            var part = i;
            LoadTreasureEffectSprite(resourceName + chestParts[part], sprite =>
            {
                sprites[part] = sprite;
                if (++loaded == sprites.Length)
                    callback(sprites);
            });
        }
    }

    public static void LoadPackTicketSprite(int id, Action<Sprite?> callback) => LoadSpriteOrStandIn(AssetBundleConst.PackTicket.BundleName, NameOf(id), "100", callback);

    public static void LoadStorySprite(int id, Action<Sprite?> callback) => LoadSpriteOrStandIn(AssetBundleConst.Story.BundleName, NameOf(id), "1000", callback);

    /// <summary>The mark of a set of cards.</summary>
    public static void LoadExpansionSprite(int id, Action<Sprite?> callback) => LoadSpriteOrStandIn(AssetBundleConst.Expansion.BundleName, NameOf(id, 3), "10000501", callback);

    /// <summary>The art of a card or shield.</summary>
    public static void LoadCardSprite(CardType type, int masterId, int? overrideCardImageId, Action<Sprite?> callback)
    {
        var id = overrideCardImageId ?? masterId;
        var bundle = GetBundleNameForId(type == CardType.Shield ? AssetBundleConst.Shields.BundleName : AssetBundleConst.Cards.BundleName, id);
        LoadSpriteOrStandIn(string.IsNullOrEmpty(bundle) ? AssetBundleConst.Cards.BundleName : bundle, NameOf(id), AssetBundleConst.Cards.FallbackName, callback);
    }

    /// <summary>The frame of cards of an element.</summary>
    public static void LoadFrameSprite(Element element, Action<Sprite?> callback) =>
        LoadOrStandIn<Texture>(AssetBundleConst.Frame.BundleName, NameOf((int)element), "1", frame => callback(frame is null ? null : new Sprite(frame)));

    /// <summary>Calls back with a picture, else with another one of the same bundle, else with nothing.</summary>
    internal static void LoadSpriteOrStandIn(string bundle, string name, string standIn, Action<Sprite?> callback) => LoadOrStandIn(bundle, name, standIn, callback);

    /// <summary>Calls back with a picture, or with nothing; at once when it is there already.</summary>
    internal static void LoadSprite(string bundle, string name, Action<Sprite?> callback) => Load(bundle, name, callback);

    private static string NameOf(int id, int digits = 1) => id.ToString($"D{digits}", CultureInfo.InvariantCulture);

    private static void LoadOrStandIn<T>(string bundle, string name, string standIn, Action<T?> callback)
        where T : class
        => Load<T>(bundle, name, asset =>
        {
            if (asset is null)
                Load(bundle, standIn, callback);
            else
                callback(asset);
        });

    private static void Load<T>(string bundle, string name, Action<T?> callback)
        where T : class
    {
        if (AssetPool.Instance is { } pool)
            pool.ReqestAssetListener(bundle, name, callback);
        else
            callback(null);
    }
}
