/*
 * Publishes two bundles on a local server, lets the game load its resources from there, and checks
 * that sounds and effects can be played by name just as long as their group is loaded. The
 * constructor has to keep its order: publish, start the game, wait for the resources, then copy
 * the media object with both managers. Loading takes steps of the stage, so the tests wait with
 * stage.Await for the callback.
 */
using Brannock.Effect;
using Brannock.Resource;
using Brannock.Sound;
using Engine;
using Engine.Tests;
using Xunit;

namespace Client.Tests;

public sealed class MediaGroupTests : IDisposable
{
    private readonly NewDevice device = new();
    private readonly LocalServer server = new(TimeProvider.System);
    private readonly SteppedStage stage = new();
    private readonly LogLines log = new();
    private readonly GameResourceManager resources;
    private readonly SceneObject media;

    public MediaGroupTests()
    {
        Publisher.Publish(
            server.ContentFolder,
            1,
            new("media", "") { File = GameTemplates.ToBundle(["TimedEffect"], bundle => bundle.Add("tune", AssetKinds.Sound, Tone.File(0.3))) },
            new("res_resourcedatabase", "") { File = GameTemplates.ToBundle("ResourceDatabase") });
        new BundleGame(server.Game.ApiAddress).StartWhole(stage);
        resources = new SceneObject("Resources").AddComponent<GameResourceManager>();
        // Initialize advances with the stage, so it is started as a task and the stage is stepped
        // until it is done.
        var task = resources.StartTask(resources.Initialize());
        stage.Await(() => task.IsDone);
        media = new GameTemplates().Get<SceneObject>("TestMedia").Copy();
    }

    public void Dispose()
    {
        log.Dispose();
        // The resources are shut down while the stage and the server still exist; the device, made
        // first, goes last.
        resources.Shutdown();
        stage.Dispose();
        server.Dispose();
        device.Dispose();
    }

    [Fact]
    public void SoundsPlayByNameWhileTheirGroupIsLoaded()
    {
        var sounds = media.GetComponent<SoundManager>()!;
        var player = media.GetComponentBelow<SoundPlayer>()!;
        Assert.False(Plays());
        // An unknown group is logged and does not spoil the answer for the known one beside it,
        // while a request without names answers false.
        Assert.Equal((true, false), (Load("missing", "tunes"), Load()));
        Assert.Contains("サウンドグループを見つけられません：missing", log.Take());
        Assert.True(Plays());
        sounds.UnloadSoundCateogry("tunes");
        Assert.False(Plays());

        bool Load(params string[] names)
        {
            bool? answer = null;
            sounds.LoadSounds(names, isLoaded => answer = isLoaded);
            stage.Await(() => answer is not null);
            return answer!.Value;
        }

        bool Plays()
        {
            // Silence first, so that IsPlaying can come from this very call and not from an
            // earlier one.
            player.Stop();
            sounds.PlaySE("tune");
            return player.IsPlaying;
        }
    }

    [Fact]
    public void EffectsPlayByNameWhileTheirCategoryIsLoaded()
    {
        var effects = media.GetComponent<EffectManager>()!;
        var name = EffectManager.GetEffectName(EffectCategory.Skill, "TimedEffect");
        // Even a request that finds nothing reports a null unit and then its end, so whoever waits
        // for it can go on.
        Assert.Equal(("nothing end", true), (Play(name), log.Take().Contains("リクエストされたEffectが存在しません request=1 reqest name=skill/TimedEffect")));
        bool? answer = null;
        effects.LoadEffects([EffectCategory.TutorialSkill, EffectCategory.Gacha], isLoaded => answer = isLoaded);
        stage.Await(() => answer == true);
        // No "end" yet, because no time passes between the call and the look. The name made for
        // Skill is served by the loaded TutorialSkill.
        Assert.Equal("TimedEffect", Play(name));
        // One name without its category is unknown, and it brings down the whole request: the
        // known effect is not played either.
        Assert.Equal("nothing end", Play(name, "TimedEffect"));
        effects.UnloadEffects(EffectCategory.TutorialSkill);
        Assert.Equal("nothing end", Play(name));

        string Play(params string[] names)
        {
            var events = "";
            effects.PlayEffect<EffectUnitBase>(null, () => events += " end", unit => events += unit?.Name ?? "nothing", names);
            return events;
        }
    }
}
