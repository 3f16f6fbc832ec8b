/*
 * Works the settings dialog with pointer events and checks the sound, the language, the saved
 * files and the requests that reach the server. The constructor brings up texts, tables, an
 * account, the engine, sounds and the dialog template, in that order. A test then goes through
 * Open, some Tap or Drag, and Close, which also returns the permissions sent on closing. Input is
 * posted to the current stage's queue and takes effect as the stage is stepped.
 */
using Brannock.ScreenManagement;
using Brannock.Settings;
using Brannock.Sound;
using Brannock.UI;
using Brannock.Utility;
using Engine;
using Game.Settings;
using Newtonsoft.Json.Linq;
using Xunit;

namespace Client.Tests;

/// <summary>What the player chooses in the settings with their own hand, and what comes of it on the device and at the server.</summary>
public sealed class GameSettingsTests : IDisposable
{
    private const string Permission = "profile/update_battle_watching_allow";

    /// <summary>
    /// The second bundle brings a minimal English text table, so that the change of language has
    /// something to load.
    /// </summary>
    private readonly StartedGame game = new(GameTexts.Bundle, new MadeBundle("en", "[qecategory]Common[/qecategory]key,en\nyes,Yes\n[/qecsv]") { Asset = "manifest" });
    private readonly ScreenManager front;

    public GameSettingsTests()
    {
        var languages = game.Make("LanguageManager").GetComponent<LanguageManager>()!;
        languages.SetLanguageSettings();
        var texts = languages.Initialize();
        game.Stage.Await(() => texts.IsDone);
        game.LoadTables();
        game.Register();
        // Gives the permission a known start: the toggle is on when the dialog first opens.
        GameDatabase.Player.SetBattleWatchingAllow(true);
        new SceneObject("GameEngine").AddComponent<GameEngine>();
        game.Make("SoundManager");
        front = game.Make("UIManager").GetComponent<UIManager>()!.FrontDialogManager!;
        front.AddExternalScreenTemplate(new GameTemplates().Get<SceneObject>("GameSettingsDialog"));
        game.Stage.Await(() => front.IsLoadingDone);
    }

    private static PlayerSettings Settings => GameDatabase.PlayerSettings;

    public void Dispose() => game.Dispose();

    [Fact]
    public void WhatThePlayerChoosesOutlivesAKill()
    {
        Open();
        Drag("BGMSlider", 0.78f, 0.31f);
        Drag("SESlider", 0.95f, 0.5f);
        // Ends left of the slider, which has to give a volume of 0 and not a negative one.
        Drag("VoiceSlider", 0.95f, -0.2f);
        Tap("AllSoundToggle", "OFF");
        Tap("EmoteToggle", "OFF");
        Tap("EnglishButton");
        // Checked before the wait: right after the choice of English, the other language's button
        // is locked.
        Assert.False(Find("JapaneseButton").GetComponent<ButtonBase>()!.IsInteractable);
        game.Stage.Await(() => Localization.CurrentLanguageCode == "en");
        // The drag to 0.31 gives 0.3. Muting is kept apart from the volumes, which keep their
        // values.
        Assert.Equal((0.3f, 0.5f, 0, true), Heard());
        // The permission was not touched, so closing sends nothing about it.
        Assert.Empty(Close());

        // Nothing but the autosave of half a minute comes before the kill.
        Settings.VolumeSE = 0.4f;
        game.Stage.Pass(31);
        SaveQueue.Finish();
        // The files are copied before the game is shut down, since a killed game could write
        // nothing more.
        var saved = Directory.GetFiles(PlayerFolder.PathOf("data", "settings")).ToDictionary(file => file, File.ReadAllBytes);
        game.Stage.Dispose();
        SettingsManager.ClearCache();
        // Put back last, so that anything the shutdown or the clearing of the cache did to the
        // files is undone.
        foreach (var (file, content) in saved)
            Files.Write(file, content);

        using var stage = new SteppedStage();
        // The settings have to be loaded before the sounds and the language are set up from them.
        GameDatabase.LoadLocalSettings();
        game.Make("SoundManager");
        game.Make("LanguageManager").GetComponent<LanguageManager>()!.SetLanguageSettings();
        Assert.Equal((0.3f, 0.4f, 0, true), Heard());
        Assert.Equal(("en", false), (Localization.CurrentLanguageCode, Settings.VisibleEmote));
    }

    [Fact]
    public void TheServerHearsOnceOfAPermissionThatWasTouched()
    {
        Open();
        Assert.Empty(Close());

        Open();
        Tap("WatchingToggle", "OFF");
        Answer("NoButton");
        Assert.True(Find("WatchingToggle").Find("ON")!.GetComponent<Toggle>()!.IsOn);
        // Refusing puts the toggle back to on, yet it was touched, so the unchanged value is still
        // sent.
        Assert.Equal([true], Close());

        Open();
        Tap("WatchingToggle", "OFF");
        Answer("YesButton");
        // Turning it on asks nothing, turning it off asks again. Of all these changes only the
        // last state is sent, once.
        Tap("WatchingToggle", "ON");
        Tap("WatchingToggle", "OFF");
        Answer("YesButton");
        Assert.Equal([false], Close());

        // What the server has not taken is not so.
        Open();
        Tap("WatchingToggle", "ON");
        // An empty handler takes the refusal that the server is told to give next.
        ApiCommonErrorHandler.GetHandler().Register(Requests.Http.HttpRequestResult.Other, (_, _, _, _) => { });
        Assert.True(game.Server.Faults.TryAdd($"{Permission} result=700000 once", out var error), error);
        Assert.Equal([true], Close());
        // The request carried true but was refused, so the player keeps the false of the round
        // before.
        Assert.False(GameDatabase.Player.WatchingAllow);
    }

    private static (float Music, float Effects, float Voices, bool IsMute) Heard()
    {
        var sounds = SoundManager.Instance!;
        return (sounds.BGMVolume, sounds.SEVolume.Volume, sounds.VoiceVolume.Volume, sounds.isMute);
    }

    private void Open()
    {
        front.DisplayDialog("GameSettingsDialog", null, ScreenOption.OnScreen);
        Settle();
    }

    /// <summary>Closes the settings; answers the permissions that the server has heard of since they were opened.</summary>
    private List<bool> Close()
    {
        // Drops what was recorded before the button is pressed, so the result holds only what
        // closing itself sends.
        game.Server.Requests.Take();
        Tap("DoneButton");
        // The request runs in the background and has to be through before the list is read.
        game.Stage.Await(() => Background.Count == 0);
        return [.. game.Server.Requests.Take().Where(request => request.Path == Permission).Select(request => (bool)JObject.Parse(request.Body)["payload"]!["battle_watching_allow"]!)];
    }

    /// <summary>
    /// Expects the question to lie over the settings, and the settings to be on top again as soon
    /// as it is answered.
    /// </summary>
    private void Answer(string button)
    {
        Settle();
        Assert.Equal("CommonDialog", front.ActiveScreen!.Name);
        Tap(button);
        Assert.Equal("GameSettingsDialog", front.ActiveScreen.Name);
    }

    private SceneObject Find(string name) => front.ActiveScreen!.SceneObject.Find(name)!;

    /// <summary>
    /// The part names a child, such as "ON" or "OFF" within a toggle. A tap is a drag that ends
    /// where it began, in the middle.
    /// </summary>
    private void Tap(string name, string? part = null)
    {
        var target = part is null ? Find(name) : Find(name).Find(part)!;
        Drag(target, 0.5f, 0.5f);
    }

    private void Drag(string slider, float from, float to) => Drag(Find(slider), from, to);

    /// <summary>
    /// Positions are fractions of the target's width, and may lie outside 0 to 1 to drag past an
    /// end. Press, move and release get a frame each, so that they are handled one after the other.
    /// </summary>
    private void Drag(SceneObject target, float from, float to)
    {
        Post(InputKind.PointerDown, from);
        Post(InputKind.PointerMove, to);
        Post(InputKind.PointerUp, to);

        void Post(InputKind kind, float x)
        {
            Stage.Current.Service<InputQueue>().Post(new InputEvent(kind, GameScreen.PixelOf(target, x)));
            game.Stage.Jump(0.02);
        }
    }

    /// <summary>Lets what opens softly open.</summary>
    private void Settle()
    {
        // Thirty frames of 0.02 make 0.6 seconds.
        for (var i = 0; i < 30; i++)
            game.Stage.Jump(0.02);
    }
}
