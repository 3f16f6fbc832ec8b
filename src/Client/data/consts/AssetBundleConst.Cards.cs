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

    public static class Frame
    {
        public const string BundleName = "frames";
    }

    /// <summary>The parts that cards are dressed with.</summary>
    public static class CardAccessory
    {
        public const string BundleName = "card_accessory";

        /// <summary>The mark of an element; empty for one that has none.</summary>
        public static string GetElementName(Element element) => element switch
        {
            Element.Light => AssetName.ElementLight,
            Element.Dark => AssetName.ElementDark,
            Element.Fire => AssetName.ElementFire,
            Element.Water => AssetName.ElementWater,
            _ => "",
        };

        /// <summary>The frame of a rarity; empty for one that has none.</summary>
        public static string GetFlameName(CardRarity rarity) => rarity switch
        {
            CardRarity.N => AssetName.FlameN,
            CardRarity.HN => AssetName.FlameHN,
            CardRarity.R => AssetName.FlameR,
            CardRarity.SR => AssetName.FlameSR,
            CardRarity.LR => AssetName.FlameLR,
            _ => "",
        };

        public static class AssetName
        {
            public const string ElementLight = "Attribute_Yellow";
            public const string ElementDark = "Attribute_Purple";
            public const string ElementFire = "Attribute_Red";
            public const string ElementWater = "Attribute_Blue";
            public const string FlameN = "Card_Flame2_N";
            public const string FlameHN = "Card_Flame2_HN";
            public const string FlameR = "Card_Flame2_R";
            public const string FlameSR = "Card_Flame2_SR";
            public const string FlameLR = "Card_Flame2_LR";
        }
    }
}
