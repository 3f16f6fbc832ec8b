namespace Game.Const;

/// <summary>The names of the screens that the footer opens.</summary>
public static class ScreenConst
{
    public const string HOME = "HomeScreen";
    public const string SHOP = "ShopScreen";
    public const string CARD = "CardScreen";
    public const string SOCIAL = "SocialScreen";
    public const string SEARCH = "SearchScreen";
    public const string RANKING = "RankingScreen";
}
