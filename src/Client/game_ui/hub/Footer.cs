/*
 * Keeps the lit tab in step with the screen being shown and turns touches on tabs into screen
 * changes. Initialize supplies the manager that OnTabTouched and OnSettingsClicked need; without
 * it they change no screen. OnScreenChangedFooter records the current tab in currButton, and
 * ShowCurrent lights it again whenever the toggles may have moved away from it. Apart from that, a
 * timer asks the server for news, which goes into GameDatabase.Badge, and a listener there updates
 * the footer's badge.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Requests.Http;

/// <summary>The bar below the screens of a manager, with a tab for each of the main screens.</summary>
public class Footer : ScreenBase
{
    private const float FadeSeconds = 0.5f;
    private const string SettingsScreen = "SettingsScreen";
    private const double SecondsBetweenNews = 10;

    protected ScreenManager? screenManage;

    [Fill]
    private SceneObject FooterObj;

    [Fill]
    private SceneObject? NewObj;

    [Fill]
    private SceneObject? BadgeObj;

    [Fill]
    private ToggleGroupBase FooterToggleGroup;

    [Fill]
    private Animator FooterAnime;

    /// <summary>The last tab, which is no toggle: its screen is none of the main ones.</summary>
    [Fill]
    private Animator SettingsTab;

    /// <summary>The server's hints over the tabs.</summary>
    [Fill]
    public GameBalloonController Balloon { get; private set; }

    /// <summary>The tab of the screen that was shown last.</summary>
    private FooterButton? currButton;
    /// <summary>
    /// True from sending a news request until it succeeds or fails, so that a slow answer doesn't
    /// let requests pile up.
    /// </summary>
    private bool isAsking;

    public void Initialize(ScreenManager screen) => screenManage = screen;

    /// <inheritdoc cref="Header.OnScreenChangedHeder"/>
    public virtual void OnScreenChangedFooter(ScreenBase newScreen, ScreenBase? oldScreen)
    {
        SettingsTab.SetFlag("IsOn", newScreen.Name == SettingsScreen);
        // Tabs are matched by name, so a ScreenName value must be spelled exactly like its screen.
        if (FooterToggleGroup.Toggles.OfType<FooterButton>().FirstOrDefault(tab => tab.Screen.ToString() == newScreen.Name) is not { } newButton)
        {
            // The tab goes out but currButton is kept. Going from the shop to the settings and
            // back therefore doesn't count as another tab below.
            currButton?.SetToggleValue(false);
            if (newScreen.Name == SettingsScreen)
                FooterAnime.SetTrigger("Settings");
            return;
        }

        var isOther = currButton != newButton;
        currButton = newButton;
        ShowCurrent();
        // The balloon stays when the home screen opens or when the same tab's screen is shown
        // again.
        if (isOther && newButton.Screen != FooterButton.ScreenName.HomeScreen)
            Balloon.Hide();
        FooterAnime.SetTrigger(TriggerOf(newButton.Screen));
    }

    public void SetFadeFooterObj(bool active) => FooterObj.GetComponent<OpacityGroup>()?.FadeTo(active ? 1 : 0, FadeSeconds);

    public void SetActiveNewObj(bool active) => NewObj?.SetActive(active);

    public void SetActiveBadgeObj(bool active) => BadgeObj?.SetActive(active);

    public void OnSettingsClicked() => screenManage?.ChangeScreen(SettingsScreen, ScreenOption.None);

    protected override void OnStarted()
    {
        // A screen may have been shown before the toggles were ready, so its tab is lit once they
        // are.
        FooterToggleGroup.OnSetupCompleted += ShowCurrent;
        FooterToggleGroup.OnActiveToggleTouched += OnTabTouched;
        // 0 stands for the display's own inset. SetBottom moves the edge further with each call,
        // so this belongs where it runs once.
        if (GameUtility.HasSafeAreaInsets())
            SafeAreaLayout.SetBottom(Transform, 0);
        GameDatabase.Badge.AddUpdateEventListener(ShowBadge);
        // Shows the present state without waiting for an update. The argument can be null because
        // ShowBadge reads GameDatabase.Badge itself.
        ShowBadge(null);
        Engine.Timer.Every(SecondsBetweenNews, AskForNews, this);
    }

    /// <summary>
    /// The badge data outlives this footer, so the listener has to be taken off again.
    /// </summary>
    protected override void OnDestroyed() => GameDatabase.Badge.RemoveUpdateEventListener(ShowBadge);

    private void ShowBadge(BadgeData? badges) => SetActiveBadgeObj(GameDatabase.Badge.IsBadge(GameBadgeType.Social));

    /// <summary>What others do lights the marks of the menus, wherever in them the player is.</summary>
    private void AskForNews()
    {
        if (isAsking)
            return;
        isAsking = true;
        // Both outcomes must clear isAsking, or the timer would never get another request through.
        new ApiCall(GameUrlBuilder.Home.News()) { Owner = this, IsQuietOffline = true, OnFailure = () => isAsking = false }.Send<NewsReceiveData>(news =>
        {
            isAsking = false;
            GameDatabase.Badge.SetBadge(GameBadgeType.Profile, news.Profile);
            GameDatabase.Badge.SetBadge(GameBadgeType.Friend, news.Friend);
            GameDatabase.Badge.SetBadge(GameBadgeType.GuildOffer, news.Guild);
        });
    }

    /// <summary>
    /// The animator's trigger names can't be derived from the screen names: CardScreen, for
    /// example, uses "Deck". A new main screen needs its own line here.
    /// </summary>
    private static string TriggerOf(FooterButton.ScreenName screen) => screen switch
    {
        FooterButton.ScreenName.HomeScreen => "Home",
        FooterButton.ScreenName.ShopScreen => "Shop",
        FooterButton.ScreenName.CardScreen => "Deck",
        FooterButton.ScreenName.SearchScreen => "Search",
        FooterButton.ScreenName.SocialScreen => "Social",
        _ => "",
    };

    private void OnTabTouched(ToggleBase toggle)
    {
        // Touching the tab of the screen that is already active does nothing.
        if (toggle is not FooterButton tab || screenManage?.ActiveScreen?.Name == tab.Screen.ToString())
            return;
        // The result is null without a manager and false when the change is refused. Either way
        // the touched tab has to give the light back to the current one.
        if (screenManage?.ChangeScreen(tab.Screen.ToString(), ScreenOption.UseTransition) != true)
            ShowCurrent();
    }

    /// <summary>However a screen was opened, its tab is the one that is on.</summary>
    private void ShowCurrent() => currButton?.SetToggleValue(true);
}
