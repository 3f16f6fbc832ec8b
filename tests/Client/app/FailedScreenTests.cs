/*
 * Takes one field away from a screen, opens that screen, and checks that the failure ends with one
 * dialog and a screen that can be used. Without does this for each case: it sets the field to null
 * by reflection, opens, waits for the dialog, puts the value back and presses on to the expected
 * screen. The table is run from home with each of two screen options, and then home itself fails
 * on the way from the shop. Each case relies on the one before it having restored its field and
 * led back.
 */
using System.Reflection;
using Brannock.ScreenManagement;
using Brannock.Transitions;
using Engine;
using Xunit;

namespace Client.Tests;

/// <summary>Whatever a screen stumbles over before it can be used, the player is back where they were, reads one dialog and goes on.</summary>
public sealed class FailedScreenTests : IDisposable
{
    /// <summary>What is opened, and a part of it that lacks something: as it starts, or when the answer that it waits for has come.</summary>
    private static readonly (string Screen, string Part, string Lacking)[] cases =
    [
        ("CardScreen", "DeckSelectScreen", "DeckButtonGroup"),
        ("CardScreen", "DeckEditScreen", "gameLongTapDeck"),
        ("CardScreen", "CardSelectScreen", "CardTab"),
        ("ShopScreen", "ShopScreen", "ShopScreenManager"),
        ("ShopScreen", "ShopTop", "Banner"),
        ("SearchScreen", "CardSearchScreen", "CardTab"),
        ("RankingScreen", "RankingTopDialog", "parent"),
        ("SocialScreen", "FollowScreen", "toggleGroup"),
        ("MissionDialog", "MissionDialog", "emptyMessageObject"),
        ("PresentBoxDialog", "PresentBoxDialog", "CloseButton"),
    ];

    private readonly WholeGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void AScreenThatFailsLeadsBack()
    {
        game.GoHome();
        var seen = GameDatabase.PlayerSettings;
        seen.FinishDeckTutorial = seen.FinishSearchTutorial = seen.FinishWatchingSocialTutorial = true;
        var menu = ScreenManager.Main!;
        foreach (var options in (ScreenOption[])[ScreenOption.UseMask, ScreenOption.UseTransition])
        {
            foreach (var (screen, part, lacking) in cases)
            {
                // A name that the main manager does not have is opened by its dialog manager.
                var manager = menu.HasScreen(screen) ? menu : menu.DialogScreenManager!;
                Without(part, lacking, () => manager.ChangeScreen(screen, options), "HomeScreen");
            }

            // Home can fail on opening only if another screen is shown before it, so the shop is
            // opened first and is also where the player must land.
            menu.ChangeScreen("ShopScreen", ScreenOption.None);
            game.Await(() => game.Shown == "ShopScreen", "The shop does not open");
            Without("HomeScreen", "RotationBanner", () => menu.ChangeScreen("HomeScreen", options), "ShopScreen");
            // With its field restored home opens again, which is where the next round has to
            // start.
            menu.ChangeScreen("HomeScreen", options);
            game.Await(() => game.Shown == "HomeScreen", "Home does not open");
        }
    }

    [Fact]
    public void WithoutAScreenBeforeTheGameReturnsToTheTitle()
    {
        game.GoToTitle();
        // The opening action itself presses on from the title until the dialog shows. No screen
        // came before home, so the way back ends at the title.
        Without("HomeScreen", "RotationBanner", () => game.FindTheWay(() => game.Shown == "OkDialog", "a home that fails"), "StartScreenTop");
        game.GoHome();
    }

    private void Without(string part, string lacking, Action open, string end)
    {
        // GetField does not find private fields of a base class, so such a field has to be
        // declared by the screen's own type. A wrong name fails at the next use of member.
        var screen = Bundle.Find<SceneObject>(part)!.GetComponent<ScreenBase>()!;
        var member = screen.GetType().GetField(lacking, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public)!;
        var whole = member.GetValue(screen);
        member.SetValue(screen, null);
        open();
        var trouble = $"{part} without {lacking}";
        // Shown lists names from back to front, so the ending tells that the dialog is on top.
        game.Await(() => game.Shown.EndsWith("OkDialog", StringComparison.Ordinal) && !TransitionManager.Instance!.IsTransitioning, trouble);
        // Restored before the dialog is closed, since the screens opened from here on need the
        // field.
        member.SetValue(screen, whole);
        game.FindTheWay(() => game.Shown == end, trouble);
        Assert.False(UIManager.Instance!.ScreenMask!.IsHeld, trouble);
    }
}
