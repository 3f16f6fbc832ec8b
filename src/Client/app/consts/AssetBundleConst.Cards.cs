using Game.Cards;

namespace Game.Const;

/// <summary>Where the pictures of cards are.</summary>
public static partial class AssetBundleConst
{
    public static class Cards
    {
        public const string BundleName = "tex_cards";

        /// <summary>Stands in for missing art.</summary>
        public const string FallbackName = "99999";
    }

    public static class Shields
    {
        public const string BundleName = "tex_shields";

        /// <summary>Stands in for missing art.</summary>
        public const string FallbackName = "99999";
    }

    /// <summary>The portraits.</summary>
    public static class CharaImage
    {
        public const string BundleName = "tex_charaimages";
    }

    /// <summary>The plates by which players show themselves.</summary>
    public static class Avatars
    {
        public const string BundleName = "tex_avatars";

        /// <summary>Stands in for a missing plate.</summary>
        public const string FallbackName = "10000501";
    }

    /// <summary>The parts that cards are dressed with.</summary>
    public static class CardAccessory
    {
        public const string BundleName = "card_accessory";

        /// <summary>The mark of an element; empty for one that has none.</summary>
        public static string GetElementName(Element element) => element switch
        {
            Element.Light => "Attribute_Yellow",
            Element.Dark => "Attribute_Purple",
            Element.Fire => "Attribute_Red",
            Element.Water => "Attribute_Blue",
            _ => "",
        };

        /// <summary>The frame of a rarity; empty for one that has none.</summary>
        public static string GetFlameName(CardRarity rarity) => rarity is >= CardRarity.N and <= CardRarity.LR ? $"Card_Flame2_{rarity}" : "";
    }
}
