/*
 * Checks that SettingsManager keeps settings files whole and up to date through kills, changes,
 * application events, failed writes and unreadable files. Most tests work in a PlayerFolder,
 * change a Sound, whose setters go through SetProperty, and look at the file with Saved, which
 * first waits for the SaveQueue. EngineStandIn raises the application events by hand. The kill
 * test drives a second process instead, in which KilledSaver counts up, saves and then marks the
 * number.
 */
using Brannock.Serialization;
using Brannock.Settings;
using Brannock.Utility;
using Engine;
using Newtonsoft.Json;
using Xunit;

namespace Client.Tests;

public class SettingsTests
{
    [Fact]
    [Trait("Kind", "Long")]
    public void AKillAtAnyMomentLeavesTheOldOrTheNewSettings()
    {
        using var game = new KilledGame(KilledSaver.Role);
        // The fixed seed repeats the same pauses in every run, though the moment of the kill still
        // varies with the machine.
        var random = new Random(0);
        // CreateDefault sets the count to 1, which is what the first start finds in an empty
        // folder.
        var last = 1;
        for (var kills = 0; kills < 50; kills++)
        {
            var found = int.Parse(game.Start());
            // The saver writes its mark after saving, so a kill between the two leaves the
            // settings one ahead: with 7 marked, 7 or 8 may be found. Less would be a lost save.
            Assert.InRange(found, last, last + 1);
            Thread.Sleep(random.Next(30));
            game.Kill();
            last = KilledSaver.LastSaved(game.Folder);

            // Newer settings may still wait beside the file, but that is never torn.
            var file = File.ReadAllText(Path.Combine(game.Folder, "data", "settings", "player.json"));
            Assert.InRange((int)JsonMapper.Parse(file)["count"]!, 1, last + 1);
        }
    }

    [Fact]
    public void ChangesAreSavedInTimeAndAllWhenThePlayerTurnsAway()
    {
        using var player = new PlayerFolder();
        using var stage = new SteppedStage();
        var engine = new SceneObject("Engine").AddComponent<EngineStandIn>();
        var torn = PathOf("sound") + ".1234.part";
        Files.Write(torn, "left by a crash");
        SettingsManager.Initialize(engine);
        // Initialize clears away temporary files that an interrupted save has left behind.
        Assert.False(File.Exists(torn));

        var sound = SettingsManager.GetSettings<Sound>("sound");
        // Asking for settings that have no file creates the defaults and saves them too.
        Assert.Equal("{\n  \"volume\": 0.8,\n  \"voice\": \"a\",\n  \"changed\": \"2020-01-02T00:00:00Z\"\n}", Saved("sound"));
        Assert.Same(sound, SettingsManager.GetSettings<Sound>("sound"));
        SettingsManager.GetSettings<CountedSettings>("other");

        // Only a real change counts, be it one that nobody sees.
        sound.Voice = "a";
        sound.Volume = 0.8f;
        Assert.False(SettingsManager.IsDirty);
        // The added character is invisible, and a comparison by culture may ignore it, so the
        // change is noticed only if strings are compared by their characters.
        sound.Voice = "a\u200D";
        Assert.True(SettingsManager.IsDirty);

        // With the files gone, a file that exists later must have been written anew.
        Forget();
        stage.Pass(29);
        Assert.Equal((null, null), (Saved("sound"), Saved("other")));
        // The timed save falls due between 29 and 31 and must come even while the game's clock
        // stands still.
        Stage.Current.Clock.Scale = 0;
        stage.Pass(2);
        Assert.Contains("a\u200D", Saved("sound"));
        // The timed save writes changed settings only, whereas the events below write both files
        // although nothing has changed since.
        Assert.Null(Saved("other"));
        Assert.False(SettingsManager.IsDirty);

        foreach (var turn in new Action[] { () => engine.Focus(false), () => engine.Focus(true), () => engine.Pause(true), () => engine.Pause(false), engine.Quit })
        {
            Forget();
            turn();
            Assert.NotNull(Saved("sound"));
            Assert.NotNull(Saved("other"));
        }
    }

    [Fact]
    public void TheNewestStateIsSavedAndOneThatCouldNotBeIsTriedAgain()
    {
        using var player = new PlayerFolder();
        using var log = new LogLines();
        var sound = SettingsManager.GetSettings<Sound>("sound");
        // Asks for saves faster than they may be finished; whatever is skipped on the way, the
        // last state has to reach the file.
        for (var i = 0; i <= 50; i++)
        {
            sound.Voice = $"{i}";
            SettingsManager.SaveLater(false);
        }

        Assert.Contains("\"50\"", Saved("sound"));

        // Nothing can be written there, as on a full disk.
        var obstacle = Directory.CreateDirectory(FileUtils.CreateTempFileName(PathOf("sound")));
        // The directory occupies the name of the temporary file, so the save fails before the real
        // file is touched and "50" remains.
        sound.Voice = "b";
        SettingsManager.SaveLater(false);
        Assert.Contains("\"50\"", Saved("sound"));
        Assert.Contains("sound.jsonを保存エラー", log.Take());
        obstacle.Delete();
        // Voice has not changed since the failure, so "b" gets saved only if the failed attempt
        // left it pending.
        SettingsManager.SaveLater(false);
        Assert.Contains("\"b\"", Saved("sound"));
    }

    /// <summary>
    /// A readable file is not topped up by CreateDefault: a missing voice keeps the field's own
    /// "b", not the default "a". One bad value discards the whole file, so the broken text with 0.2
    /// yields 0.8.
    /// </summary>
    [Theory]
    [InlineData("""{"volume":0.25,"changed":null}""", 0.25f, "b", true)]
    [InlineData("""{"volume":null,"voice":"c","old":1}""", 0f, "c", true)]
    [InlineData("""{"volume":[1]}""", 0.8f, "a", false)]
    [InlineData("""{"volume":0.2""", 0.8f, "a", false)]
    [InlineData("""{"changed":99999999999999999999}""", 0.8f, "a", false)]
    public void SettingsThatCannotBeReadGiveWayToDefaults(string file, float volume, string voice, bool isRead)
    {
        using var player = new PlayerFolder();
        using var log = new LogLines();
        Files.Write(PathOf("sound"), file);
        var sound = SettingsManager.GetSettings<Sound>("sound");
        Assert.Equal((volume, voice), (sound.Volume, sound.Voice));
        Assert.Equal(isRead, log.Take().Length == 0);
        // A file that was read stays as it is, unknown keys included; an unreadable one is
        // replaced by the defaults.
        Assert.Equal(isRead, Saved("sound") == file);

        // Drops the saved file as well as the cached object, so the next request starts anew.
        SettingsManager.ClearCache();
        Assert.Null(Saved("sound"));
        Assert.NotSame(sound, SettingsManager.GetSettings<Sound>("sound"));
    }

    private static string PathOf(string name) => PlayerFolder.PathOf("data", "settings", name + ".json");

    private static string? Saved(string name)
    {
        // Saves may still be waiting in the queue, and without this the test could see an older
        // file or none.
        SaveQueue.Finish();
        return File.Exists(PathOf(name)) ? File.ReadAllText(PathOf(name)) : null;
    }

    private static void Forget()
    {
        File.Delete(PathOf("sound"));
        File.Delete(PathOf("other"));
    }

    /// <summary>
    /// The initial values differ from those of CreateDefault, so that a test can tell which of the
    /// two it sees.
    /// </summary>
    private sealed class Sound : SettingsDataBase
    {
        [JsonProperty("volume")]
        private float volume;

        [JsonProperty("voice")]
        private string? voice = "b";

        [JsonProperty("changed")]
        private DateTime changed;

        public float Volume
        {
            get => volume;
            set => SetProperty(ref volume, value);
        }

        public string? Voice
        {
            get => voice;
            set => SetProperty(ref voice, value);
        }

        public override void CreateDefault()
        {
            Volume = 0.8f;
            Voice = "a";
            // This field has no property of its own, so it goes through SetProperty directly to
            // count as a change like the others.
            SetProperty(ref changed, new DateTime(2020, 1, 2, 0, 0, 0, DateTimeKind.Utc));
        }
    }

    private sealed class EngineStandIn : Component, IApplicationEvents
    {
        public event Action<bool>? OnApplicationFocusEvent;

        public event Action<bool>? OnApplicationPauseEvent;

        public event Action? OnApplicationQuitEvent;

        public void Focus(bool hasFocus) => OnApplicationFocusEvent?.Invoke(hasFocus);

        public void Pause(bool isPaused) => OnApplicationPauseEvent?.Invoke(isPaused);

        public void Quit() => OnApplicationQuitEvent?.Invoke();
    }
}
