/*
 * Keeps at most one current player for each channel, in a slot numbered by the channel's value.
 * Play fills a slot and Stop empties it, leaving the old player to fade out and be destroyed on
 * its own, so old and new music overlap during a change. Volumes are read when a clip starts;
 * setting one later leaves a looping clip as it is.
 */
using static Engine.ScenarioCommand;

namespace Engine;

/// <summary>The sound of scenarios, with volumes of its own from 0 to 1.</summary>
public sealed class ScenarioSound : Component
{
    private const float ChangeSeconds = 0.8f;

    private readonly SoundPlayer?[] playing = new SoundPlayer?[Enum.GetValues<Channel>().Length];

    public float MasterVolume { get; set; } = 1;

    public float MusicVolume { get; set; } = 1;

    public float EffectVolume { get; set; } = 1;

    public float VoiceVolume { get; set; } = 1;

    public float AmbienceVolume { get; set; } = 1;

    public bool IsPlayingVoice => playing[(int)Channel.Voice] is { IsPlaying: true };

    public void StopVoice() => Stop(Channel.Voice, 0);

    public void StopEffects(float seconds) => Stop(Channel.Sound, seconds);

    public void StopAll(float seconds)
    {
        foreach (var channel in Enum.GetValues<Channel>())
            Stop(channel, seconds);
    }

    /// <summary>Effects sound one over the other. Music and ambience repeat, give way softly, and go on where they play already.</summary>
    internal void Play(Channel channel, SoundClip? clip)
    {
        var loops = channel is Channel.Music or Channel.Ambience;
        // Two nulls match as well, so silencing a channel that is silent already ends here.
        if (loops && playing[(int)channel]?.Clip == clip)
            return;
        // A new voice cuts off the last one at once; only an effect with a clip leaves its channel
        // alone.
        if (clip is null || channel != Channel.Sound)
            Stop(channel, loops ? ChangeSeconds : 0);
        if (clip is null)
            return;

        // Only effects can find a player here, as the other channels were just emptied.
        var player = playing[(int)channel] ??= new SceneObject($"{channel}", SceneObject).AddComponent<SoundPlayer>();
        player.Volume = VolumeOf(channel);
        if (!loops)
        {
            player.PlayOver(clip);
            return;
        }

        (player.Clip, player.Loop, player.Volume) = (clip, true, 0);
        player.Play();
        player.FadeTo(VolumeOf(channel), ChangeSeconds);
    }

    private float VolumeOf(Channel channel) => MasterVolume * channel switch
    {
        Channel.Music => MusicVolume,
        Channel.Ambience => AmbienceVolume,
        Channel.Voice => VoiceVolume,
        _ => EffectVolume,
    };

    private void Stop(Channel channel, float seconds)
    {
        if (playing[(int)channel] is not { } player)
            return;
        playing[(int)channel] = null;
        // A fade-in may still be running and would pull against the fade-out.
        Tween.KillAll(player);
        player.FadeTo(0, seconds);
        player.SceneObject.Destroy(seconds);
    }
}
