using Brannock.UI;
using Engine;

/// <summary>A tab of the footer, which stands for one of the five main screens.</summary>
public sealed class FooterButton : ToggleBase
{
    [Fill]
    private ScreenName screen;

    /// <summary>The main screens, each named like its template.</summary>
    public enum ScreenName
    {
        None = 0,
        HomeScreen = 1,
        ShopScreen = 2,
        CardScreen = 3,
        SearchScreen = 4,
        SocialScreen = 5,
    }

    public ScreenName Screen => screen;
}
