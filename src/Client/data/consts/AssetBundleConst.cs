/*
 * Gathers the fixed names by which asset bundles and their sources are addressed, one nested class
 * for each kind of content. Nearly everything is a compile-time constant; only scene bundles have
 * their name computed, from the scene's name. ResourceMappings repeats names from the other
 * classes, including Cards and Shields from another part of this partial class, so a bundle is
 * renamed in one place.
 */
namespace Game.Const;

/// <summary>The names of the bundles and of the places that they come from.</summary>
public static partial class AssetBundleConst
{
    public static class Sources
    {
        public const string STARTUP = "local_startup";
        public const string LOCAL_SCENRA = "local_scenra";
        public const string REMOTE_SCENRA = "remote_scenra";
        public const string MASTER = "master";
        /// <summary>
        /// Unlike the other sources this value starts with a capital, which matters to any
        /// comparison that heeds case.
        /// </summary>
        public const string PLATFORM = "Platform";
    }

    /// <summary>Has the object that carries what the whole game uses.</summary>
    public static class Game
    {
        /// <summary>
        /// Within AssetBundleConst the plain name Game means this nested class and hides the
        /// namespace, so a qualified name written inside it, such as Game.Cards, would need
        /// global:: in front.
        /// </summary>
        public const string BundleName = "pref_game";
    }

    public static class Scene
    {
        public const string bundlePrefix = "sce_";

        public static string BundleName(string sceneName) => (bundlePrefix + sceneName).ToLowerInvariant();
    }

    public static class Fonts
    {
        public const string BundleName = "rtx_fonts";
    }

    public static class Item
    {
        public const string BundleName = "tex_itemicons";
    }

    public static class Expansion
    {
        public const string BundleName = "tex_expansionimages";
    }

    public static class Checkrune
    {
        public const string BundleName = "tex_checkruneimages";
    }

    /// <summary>The plates by which players show themselves.</summary>
    public static class Plate
    {
        public const string BundleName = "tex_avatars";

        /// <summary>Stands in for a missing plate.</summary>
        public const string FallbackName = "10000501";
    }

    public static class LoginBonus
    {
        public const string BundleName = "login_bonus";
    }

    /// <summary>The portraits.</summary>
    public static class CharaImage
    {
        public const string BundleName = "tex_charaimages";
    }

    public static class Shop
    {
        public const string BundleName = "tex_shop";
    }

    public static class RankingIcon
    {
        public const string BundleName = "tex_rankingicon";
    }

    public static class TreasureBox
    {
        public const string BundleName = "tex_treasurebox";
    }

    public static class TreasureIcon
    {
        public const string BundleName = "tex_treasureicon";
    }

    public static class TreasureEffect
    {
        public const string BundleName = "tex_treasureeffect";
    }

    public static class PackTicket
    {
        public const string BundleName = "tex_packtickets";
    }

    public static class Story
    {
        public const string BundleName = "tex_story";
    }

    /// <summary>The families of pictures that are spread over several bundles.</summary>
    public static class ResourceMappings
    {
        /// <summary>
        /// Cards is the nested class here, not the namespace Game.Cards, so this is "tex_cards".
        /// </summary>
        public const string Card = Cards.BundleName;
        public const string Shield = Shields.BundleName;
        /// <summary>
        /// The family is called Avatar but takes its name from Plate: "tex_avatars".
        /// </summary>
        public const string Avatar = Plate.BundleName;
        public const string CharaImages = CharaImage.BundleName;
    }
}
