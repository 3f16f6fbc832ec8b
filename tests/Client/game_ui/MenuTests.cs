using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>The menu's bars, with a player who taps on them.</summary>
public sealed class MenuTests : IDisposable
{
    private readonly PlayerFolder folder = new();
    private readonly GameScreen game = new();
    private readonly ScreenManager menu;

    public MenuTests()
    {
        GameDatabase.LoadLocalSettings();
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        game.Make("Assets");
        game.Make("UIManager");
        var templates = new GameTemplates();
        Stage.Current.Scenes.Add("MenuScene", templates.Get<SceneTemplate>("MenuScene").Roots, true);
        // Main can be read only now, since the scene added above brings the manager with it.
        menu = ScreenManager.Main!;
        menu.AddExternalScreenTemplate(templates.Get<SceneObject>("SettingsScreen"));
        foreach (var name in (string[])["HomeScreen", "ShopScreen", "CardScreen", "SearchScreen", "SocialScreen"])
            menu.AddExternalScreenTemplate(EmptyScreen(name));
        // A copy of the exit dialog under the name Profile serves as the dialog that the profile
        // button opens.
        var profile = templates.Get<SceneObject>("GameExitDialog").Copy(SceneObject.CreateTemplate("Dialogs"));
        profile.Name = "Profile";
        menu.DialogScreenManager!.AddExternalScreenTemplate(profile);
        menu.ChangeScreen<ScreenBase>("HomeScreen", null, ScreenOption.None);
        game.Run(1);
    }

    public void Dispose()
    {
        game.Dispose();
        folder.Dispose();
    }

    [Fact]
    public void EachTabOpensItsScreenAndTheHeaderFollows()
    {
        // Names of the seen header parts, in the order in which Tap finds them.
        const string Home = "HeaderObj ProfileObj Crystals AllCrystals";
        const string Elsewhere = "HeaderObj ScreenNameText Medals Crystals";
        Assert.Equal(("HomeScreen", Home), Tap("Home"));
        Assert.Equal(("ShopScreen", Elsewhere), Tap("Shop"));
        // The card screen shows no part of the header, so the text is empty.
        Assert.Equal(("CardScreen", ""), Tap("Deck"));
        Assert.Equal(("SearchScreen", Elsewhere), Tap("Search"));
        Assert.Equal(("SocialScreen", Elsewhere), Tap("Social"));
        Assert.Equal(("SettingsScreen", Elsewhere), Tap("Settings"));
        Assert.Equal(("SocialScreen", Elsewhere), Tap("Social"));
        Assert.Equal(("HomeScreen", Home), Tap("Home"));
    }

    [Fact]
    public void WhatIsShownAlreadyIsNotOpenedAnew()
    {
        var home = menu.ActiveScreen;
        Tap("Home");
        // Same instance, not just the same name: a tap on the tab of the open screen must not
        // build it again.
        Assert.Same(home, menu.ActiveScreen);
        Assert.Equal("ShopScreen", Tap("CrystalButton").Screen);
        var shop = menu.ActiveScreen;
        // The shop is where this button leads, so it is off while the shop is open.
        Assert.False(Find("CrystalButton").GetComponent<ButtonBase>()!.IsInteractable);
        Tap("Shop");
        Assert.Same(shop, menu.ActiveScreen);
        Assert.Equal("HomeScreen", Tap("Home").Screen);
    }

    [Fact]
    public void TheHeaderShowsThePlayerAsTheyAre()
    {
        var header = menu.Header!;
        GameDatabase.Player.SetName("<b>Mika</b>");
        GameDatabase.Player.SetCrystal(1234567, 89);
        GameDatabase.Player.SetMedals(5);
        GameDatabase.UpdatePlayer();
        // A name is the player's own text, so its tags have to appear as typed and not as
        // formatting.
        Assert.Equal(("<b>Mika</b>", false), (header.UserNameText.Text, header.UserNameText.HasMarkup));
        // The free crystals stand in two labels, and both have to follow. Numbers are written
        // without separators.
        Assert.Equal(["1234567", "89", "1234567", "5"], ((string[])["FreeCrystalText", "TollCrystalText", "FreeCrystalText2", "MedalText2"]).Select(name => Find(name).GetComponent<Label>()!.Text));
        menu.RemoveHeaderAndFooter();
        // With the bars gone, an update of the player has nothing to write to; it must pass
        // without an exception and leave the menu able to change screens.
        GameDatabase.UpdatePlayer();
        Assert.Equal("CardScreen", menu.ChangeScreen<ScreenBase>("CardScreen", null, ScreenOption.None)?.Name);
    }

    [Fact]
    public void ADialogOverTheWholeScreenHidesTheView()
    {
        Tap("ProfileButton");
        var view = MenuManager.Instance!.BackgroundObject!;
        var dialog = menu.DialogScreenManager!.ActiveScreen!;
        // The view is switched off under the dialog and has to come back when the dialog closes.
        Assert.Equal(("Profile", false), (dialog.Name, view.ActiveSelf));
        dialog.CloseScreen();
        Assert.True(view.ActiveSelf);
    }

    /// <summary>The real one asks the server for what it shows.</summary>
    private static SceneObject EmptyScreen(string name)
    {
        var screen = SceneObject.CreateTemplate(name);
        screen.Transform.IsRect = true;
        screen.AddComponent<PlainScreen>();
        return screen;
    }

    private SceneObject Find(string name) => menu.SceneObject.Find(name)!;

    /// <summary>The screen that comes, and the parts of the header that are seen with it.</summary>
    private (string Screen, string Header) Tap(string name)
    {
        game.Click(Find(name));
        game.Run(1);
        var parts = menu.Header!.GetComponentsBelow<OpacityGroup>().Where(part => IsSeen(part.SceneObject)).Select(part => part.Name);
        return (menu.ActiveScreen!.Name, string.Join(' ', parts));
    }

    /// <summary>
    /// Climbs to the root: a part is seen if neither it nor anything above it has a group with an
    /// opacity below 1. Objects without a group hide nothing, and running out of parents ends the
    /// climb with true.
    /// </summary>
    private static bool IsSeen(SceneObject? part) => part is null || (part.GetComponent<OpacityGroup>() is not { Opacity: < 1 } && IsSeen(part.Parent));

    private sealed class PlainScreen : ScreenBase;
}
