using System.Collections;
using Brannock.Resource;
using Engine;

namespace Brannock.Sound;

/// <summary>
/// Plays the game's sounds: one piece of music at a time, which gives way softly to the next; effects, one over the other; jingles, for which the
/// music steps back; and one voice.
/// </summary>
public sealed class SoundManager : Component
{
    /// <summary>How loud the music stays under a jingle, as a part of the jingle's volume.</summary>
    private const float JingleBgmRate = 0.3f;

    /// <summary>The seconds in which the music steps back for a jingle, and returns.</summary>
    private const float JingleFade = 1;

    private static SoundManager? instance;

    private readonly ResourceCacheCollection caches = new();
    private SoundSource? currentBgmSource;
    private float bgmVolume = 1;
    private bool _isMute;

    /// <summary>The volume to which the music was faded out; null while it plays at its own.</summary>
    private float? fadedVolume;

    private Routine? jingle;
    private double cancelStartTime;
    private float cancelDuration = 1;

    /// <summary>Plays one piece of music; each gets a copy.</summary>
    [Fill]
    private SoundSource _sndSource;

    [Fill]
    private SceneObject sndSourceContainer;

    [Fill]
    private SoundPlayer? seSource;

    [Fill]
    private SoundPlayer? jingleSource;

    [Fill]
    private SoundPlayer? voiceSource;

    [Fill]
    private SoundGroup? bgmOutput;

    [Fill]
    private SoundMixer? soundMixer;

    [Fill]
    private string testVoiceName = "";

    [Fill]
    private List<SoundCategoryData> categories = [];

    public static SoundManager? Instance => instance.Exists() ? instance : null;

    /// <summary>Silences everything, also what plays already.</summary>
    public bool isMute
    {
        get => _isMute;
        set
        {
            _isMute = value;
            if (currentBgmSource.Exists())
                currentBgmSource.mute = value;
            foreach (var source in (SoundPlayer?[])[seSource, jingleSource, voiceSource])
                source?.Mute = value;
        }
    }

    /// <summary>From 0 to 1.</summary>
    public float BGMVolume
    {
        get => bgmVolume;
        set
        {
            bgmVolume = value;
            fadedVolume = null;
            if (currentBgmSource.Exists())
                currentBgmSource.volume = value;
        }
    }

    public SoundVolumeHelper SEVolume { get; set; } = new SeVolumeHelper(null);

    public SoundVolumeHelper VoiceVolume { get; set; } = new VoiceVolumeHelper(null);

    public SoundPlayer? VoiceSource => voiceSource;

    public bool IsPlayingJingle => jingleSource is { IsPlaying: true };

    /// <summary>Loads a group of sounds, which can be played from then on, and calls back with whether that went well.</summary>
    public void LoadSounds(string soundGroupName, Action<bool>? onComplete)
    {
        if (FindCategory(soundGroupName) is not { } category)
        {
            Log.Error($"[SoundManager]: サウンドグループを見つけられません：{soundGroupName}");
            onComplete?.Invoke(false);
            return;
        }

        this.SimpleLog("サウンドグループを読み込みます：{0}", soundGroupName);
        GameResourceManager.Instance!.InitializeResources<SoundClip>(category.Sounds, caches.GetOrCreateCache(category.Type.ToString()), onComplete);
    }

    /// <summary>Loads several groups and calls back once, with true, when each has come or failed; with false when there are none.</summary>
    public void LoadSounds(string[]? soundGroupNames, Action<bool>? onComplete)
    {
        if (soundGroupNames is null or [])
        {
            onComplete?.Invoke(false);
            return;
        }

        var left = soundGroupNames.Length;
        foreach (var name in soundGroupNames)
        {
            LoadSounds(name, _ =>
            {
                if (--left == 0)
                    onComplete?.Invoke(true);
            });
        }
    }

    public void UnloadSoundCateogry(string soundGroupName)
    {
        if (FindCategory(soundGroupName) is { } category)
            GameResourceManager.Instance?.UnloadResource(category.Sounds.Resources, caches.Get(category.Type.ToString()));
    }

    /// <summary>Plays music. When it plays already, it goes on as it is.</summary>
    /// <param name="bgm">Its name.</param>
    /// <param name="isCrossFade">Whether the old music falls while the new one rises.</param>
    /// <param name="duration">The seconds of that.</param>
    /// <param name="isLoop">Whether it plays until it is stopped.</param>
    public void PlayBGM(string bgm, bool isCrossFade, float duration, bool isLoop) => PlayBGM(Find(bgm, SoundType.Bgm), isCrossFade, duration, isLoop);

    /// <inheritdoc cref="PlayBGM(string, bool, float, bool)"/>
    public void PlayBGM(SoundClip? clip, bool isCrossFade, float duration, bool isLoop)
    {
        if (!clip.Exists() || (currentBgmSource.Exists() && currentBgmSource.Name == clip.Name))
            return;
        StopBGM(isCrossFade, duration);
        var source = CreateSoundSource();
        source.SceneObject.Name = clip.Name;
        source.clip = clip;
        source.volume = BGMVolume;
        source.mute = isMute;
        source.loop = isLoop;
        source.SetOutput(bgmOutput);
        source.Play(isCrossFade ? 0 : BGMVolume, BGMVolume, isCrossFade ? duration : 0);
        currentBgmSource = source;
    }

    public void StopBGM(bool isFade, float duration)
    {
        // It falls from where it is: music that was faded out or has stepped back must not be heard once more.
        if (currentBgmSource.Exists())
            currentBgmSource.Stop(currentBgmSource.volume, 0, isFade ? duration : 0);
        currentBgmSource = null;
        fadedVolume = null;
    }

    /// <summary>Lets the present music rise to its own volume: from where it is, or from the one given when it has only just begun.</summary>
    public void FadeInBGM(float volume, float duration)
    {
        fadedVolume = null;
        if (currentBgmSource.Exists())
            currentBgmSource.FadeIn(currentBgmSource.HasJustBegun ? volume : currentBgmSource.volume, BGMVolume, duration);
    }

    /// <summary>Lets the present music fall from where it is to a volume, and play on at that.</summary>
    public void FadeOutBGM(float volume, float duration)
    {
        if (!currentBgmSource.Exists())
            return;
        fadedVolume = volume;
        currentBgmSource.FadeOut(currentBgmSource.volume, volume, duration);
    }

    /// <summary>Plays a sound effect over those that still sound.</summary>
    public void PlaySE(string name)
    {
        if (seSource is not null && Find(name, SoundType.Se) is { } clip)
            PlaySE(clip);
    }

    /// <inheritdoc cref="PlaySE(string)"/>
    public void PlaySE(SoundClip? clip)
    {
        if (seSource is null || !clip.Exists())
        {
            Log.Info("Audio Clip is Null");
            return;
        }

        seSource.Volume = SEVolume.Volume;
        seSource.Mute = isMute;
        seSource.PlayOver(clip);
    }

    public void StopSE() => seSource?.Stop();

    /// <summary>Stops the effects but for those that have only just begun: the button that was pressed is heard to its end.</summary>
    public void StopEarlierSE() => seSource?.StopEarlier();

    /// <summary>Plays a short tune for which the music steps back.</summary>
    public void PlayJingle(string name) => PlayJingle(Find(name, SoundType.Se));

    /// <inheritdoc cref="PlayJingle(string)"/>
    public void PlayJingle(SoundClip? clip)
    {
        if (jingleSource is null || !clip.Exists())
            return;
        jingleSource.Stop();
        jingle?.Stop();
        jingle = StartTask(PlayJingleSteps(jingleSource, clip));
    }

    /// <summary>Lets the jingle fall silent within some seconds.</summary>
    public void CancelJingle(float duration)
    {
        if (!IsPlayingJingle)
            return;
        cancelStartTime = Stage.Current.Clock.Time;
        cancelDuration = duration;
    }

    public void StopJingle() => jingleSource?.Stop();

    /// <summary>Lets a voice speak in place of the one that speaks now.</summary>
    public void PlayVoice(string name) => PlayVoice(Find(name, SoundType.Voice));

    /// <inheritdoc cref="PlayVoice(string)"/>
    public void PlayVoice(SoundClip? clip, object? data = null)
    {
        if (voiceSource is null || !clip.Exists())
            return;
        voiceSource.Stop();
        voiceSource.Clip = clip;
        voiceSource.Play();
    }

    /// <summary>Lets a voice speak together with the one that speaks now.</summary>
    public void PlayOnshotVoice(string name) => PlayOnshotVoice(Find(name, SoundType.Voice));

    /// <inheritdoc cref="PlayOnshotVoice(string)"/>
    public void PlayOnshotVoice(SoundClip? clip)
    {
        if (clip.Exists())
            voiceSource?.PlayOver(clip);
    }

    /// <summary>Plays the voice by which the player judges the volume.</summary>
    public void PlayTestVoice() => PlayVoice(testVoiceName);

    public void StopVoice() => voiceSource?.Stop();

    /// <summary>Stops the voice if it is the one of that name.</summary>
    public void StopVoice(string name)
    {
        if (IsPlayingVoice(name))
            StopVoice();
    }

    public bool IsPlayingVoice() => voiceSource is { IsPlaying: true };

    public bool IsPlayingVoice(string name) => IsPlayingVoice() && voiceSource!.Clip?.Name == name;

    public bool IsPlayingVoice(SoundClip? clip) => IsPlayingVoice() && voiceSource!.Clip == clip;

    /// <param name="config">First "1" for silence.</param>
    public void SetConfig(object[] config) => isMute = config.FirstOrDefault()?.ToString() == "1";

    /// <summary>Stops everything and takes the player's settings anew.</summary>
    public void ResetSoundManager()
    {
        StopBGM(false, 0);
        StopVoice();
        StopSE();
        StopJingle();
        Setup();
    }

    /// <summary>Puts a living copy of a template under a parent, on the parent's layer.</summary>
    public SceneObject AddChild(SceneObject parent, SceneObject template)
    {
        var child = template.Copy(parent);
        child.Transform.LocalPosition = default;
        child.Transform.LocalRotation = System.Numerics.Quaternion.Identity;
        child.Transform.LocalScale = System.Numerics.Vector3.One;
        child.Layer = parent.Layer;
        child.SetActive(true);
        return child;
    }

    public SoundSource CreateSoundSource() => AddChild(sndSourceContainer, _sndSource.SceneObject).GetComponent<SoundSource>()!;

    protected override void OnCreated() => Setup();

    private void Setup()
    {
        instance = this;
        SEVolume = new SeVolumeHelper(soundMixer);
        VoiceVolume = new VoiceVolumeHelper(soundMixer);
        StartTask(TakeSettings());
    }

    /// <summary>Until the player's settings are there, everything sounds in full.</summary>
    private IEnumerator TakeSettings()
    {
        yield return Wait.Until(() => GameDatabase.PlayerSettings is not null);
        var settings = GameDatabase.PlayerSettings;
        isMute = settings.IsMute;
        BGMVolume = settings.VolumeBGM;
        SEVolume.ChangeVolume(settings.VolumeSE);
        VoiceVolume.ChangeVolume(settings.VolumeVoice);
    }

    private SoundCategoryData? FindCategory(string name) => categories.Find(category => category.Name == name);

    private SoundClip? Find(string name, SoundType type) => GameResourceManager.GetAsset<SoundClip>(name, caches.Get(type.ToString()));

    private IEnumerator PlayJingleSteps(SoundPlayer source, SoundClip clip)
    {
        cancelStartTime = 0;
        if (currentBgmSource.Exists())
        {
            // Music that is softer already, or off, stays as it is.
            var present = currentBgmSource.volume;
            currentBgmSource.FadeOut(present, Math.Min(fadedVolume ?? BGMVolume, SEVolume.Volume * JingleBgmRate), JingleFade);
        }

        source.Clip = clip;
        source.Volume = SEVolume.Volume;
        source.Mute = isMute;
        source.Play();
        while (source.IsPlaying)
        {
            yield return null;
            if (cancelStartTime <= 0)
                continue;
            var share = cancelDuration > 0 ? (float)(Stage.Current.Clock.Time - cancelStartTime) / cancelDuration : 1;
            source.Volume = Math.Clamp(SEVolume.Volume * (1 - share), 0, 1);
            if (source.Volume == 0)
                break;
        }

        if (currentBgmSource.Exists())
            currentBgmSource.FadeIn(currentBgmSource.volume, fadedVolume ?? BGMVolume, JingleFade);
    }
}
