using System.Globalization;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;

/// <summary>The bar above the screens of a manager: who the player is and what they own. Each screen shows the parts that concern it.</summary>
public class Header : ScreenBase
{
    private const float FadeSeconds = 0.5f;

    protected ScreenManager? screenManage;

    [Fill]
    private SceneObject HeaderObj;

    [Fill]
    private SceneObject ProfileObj;

    [Fill]
    private ButtonBase ProfileButton;

    [Fill]
    private ButtonBase NameButton;

    [Fill]
    private ButtonBase CrystalButton;

    [Fill]
    public Label UserNameText { get; private set; }

    /// <summary>How far the player has come towards the next level, from 0 to 1. Whoever learns it shows it.</summary>
    [Fill]
    public SliderBase? ExpSlider { get; private set; }

    [Fill]
    private Label UserRankText;

    [Fill]
    private Label TollCrystalText;

    [Fill]
    private Label FreeCrystalText;

    [Fill]
    private Label FreeCrystalText2;

    [Fill]
    private Label MedalText2;

    /// <summary>The medals of a header that shows them at home too; the game's own does not.</summary>
    [Fill]
    public Label? MedalText { get; set; }

    /// <summary>Says where the player is, unless they are at home.</summary>
    [Fill]
    private Label? ScreenNameText;

    private OpacityGroup? headerGroup;
    private OpacityGroup? profileGroup;
    private OpacityGroup? freeCrystalGroup;
    private OpacityGroup? freeCrystal2Group;
    private OpacityGroup? medal2CanvasGroup;

    public void SetScreenManager(ScreenManager? screen) => screenManage = screen ?? screenManage;

    /// <summary>Another screen opens.</summary>
    /// <param name="newScreen">Its template, or the screen itself when it was there before.</param>
    /// <param name="oldScreen">The screen that it follows.</param>
    public virtual void OnScreenChangedHeder(ScreenBase newScreen, ScreenBase? oldScreen)
    {
        var isShown = newScreen.Name != ScreenConst.CARD;
        SetTouchFiled(isShown);
        SetFadeHeaderObj(isShown);
        if (isShown)
        {
            var isHome = newScreen.Name == ScreenConst.HOME;
            SetFadeProfileObj(isHome);
            SetFadefreeCrystalObj(isHome);
            SetFadefreeCrystal2Obj(true);
            SetFadeMedal2Obj(!isHome);
            ShowName(isHome ? "" : newScreen.Name);
            CrystalButton.ToggleInteractable(newScreen.Name != ScreenConst.SHOP);
        }

        Show(GameDatabase.Player);
    }

    /// <summary>Chooses which parts can be touched: the profile and the first crystals, or the second crystals and the medals.</summary>
    public void SetTouchFiled(bool active)
    {
        SetTouches(profileGroup, active);
        SetTouches(freeCrystalGroup, active);
        SetTouches(freeCrystal2Group, !active);
        SetTouches(medal2CanvasGroup, !active);
    }

    /// <summary>What cannot be seen doesn't keep touches from the screen.</summary>
    public void SetFadeHeaderObj(bool active)
    {
        SetTouches(headerGroup, active);
        Fade(headerGroup, active);
    }

    public void SetFadeProfileObj(bool active)
    {
        SetTouches(profileGroup, active);
        Fade(profileGroup, active);
    }

    public void SetFadefreeCrystalObj(bool active) => Fade(freeCrystalGroup, active);

    public void SetFadefreeCrystal2Obj(bool active) => Fade(freeCrystal2Group, active);

    public void SetFadeMedal2Obj(bool active) => Fade(medal2CanvasGroup, active);

    protected override void OnCreated()
    {
        headerGroup = HeaderObj.GetComponent<OpacityGroup>();
        profileGroup = ProfileObj.GetComponent<OpacityGroup>();
        freeCrystalGroup = FreeCrystalText.GetComponentAbove<OpacityGroup>();
        freeCrystal2Group = FreeCrystalText2.GetComponentAbove<OpacityGroup>();
        medal2CanvasGroup = MedalText2.GetComponentAbove<OpacityGroup>();
    }

    protected override void OnStarted()
    {
        ProfileButton.SetClickCallback(OnProfileClicked);
        NameButton.SetClickCallback(OnProfileClicked);
        CrystalButton.SetClickCallback(OnCrystalClicked);
        GameDatabase.OnPlayerUpdated += Show;
        Show(GameDatabase.Player);
        SafeAreaLayout.SetTop(Transform, 0);
    }

    protected override void OnDestroyed() => GameDatabase.OnPlayerUpdated -= Show;

    private static void SetTouches(OpacityGroup? group, bool active) => group?.TakesTouches = active;

    private static void Fade(OpacityGroup? group, bool active)
    {
        if (group is null)
            return;
        Tween.KillAll(group);
        group.FadeTo(active ? 1 : 0, FadeSeconds);
    }

    private static string Number(int value) => value.ToString(CultureInfo.InvariantCulture);

    private void ShowName(string screen)
    {
        var term = $"Menu/{screen}";
        var isKnown = Localization.Find(term) is not null;
        if (isKnown && ScreenNameText is not null)
            ScreenNameText.Term = term;
        Fade(ScreenNameText?.GetComponent<OpacityGroup>(), isKnown);
    }

    private void Show(User player)
    {
        player.LoadPlateSprite(ProfileButton.GetComponent<Picture>()!.Expect());
        UserNameText.Text = player.Name;
        UserRankText.Text = Number(player.Level);
        TollCrystalText.Text = Number(player.TollCrystal);
        FreeCrystalText.Text = FreeCrystalText2.Text = Number(player.FreeCrystal);
        MedalText2.Text = Number(player.Medals);
    }

    private void OnProfileClicked() => screenManage?.DisplayDialog("Profile", MenuManager.Instance?.SetCloakActionScreenData(null), ScreenOption.OnScreen);

    private void OnCrystalClicked()
    {
        if (screenManage?.ActiveScreen?.Name == ScreenConst.SHOP)
            return;
        screenManage?.ChangeScreen(ScreenConst.SHOP, ScreenData.Of(("onClickScreenName", "Header")), ScreenOption.UseTransition);
    }
}
