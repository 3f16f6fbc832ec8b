/*
 * Plays made-up tones through a SoundPlayer and checks how loud the stage's SoundSystem is, frame
 * by frame. Time stands still until a test moves it, mostly through the helper that advances a
 * tenth of a second, runs the stage and returns the rounded level with a sign for whether the
 * player plays. The stage and player are built before each test, and one test builds them anew to
 * begin without a listener.
 */
using System.Diagnostics.CodeAnalysis;
using System.Runtime.InteropServices;
using Xunit;

namespace Engine.Tests;

public class SoundTests
{
    /// <summary>
    /// Shared by the stages a test makes, and moved only by hand, so the levels don't depend on how
    /// fast the machine is.
    /// </summary>
    private readonly SteppedTime time = new();
    private Stage stage;
    private SoundPlayer player;

    public SoundTests()
    {
        Begin();
        // Without this nobody listens and the level stays 0, even while the player plays.
        stage.Service<SoundSystem>().Measure();
    }

    /// <summary>
    /// The level in each frame of 0.1 seconds in tenths of the tone's own, and whether the player says that it plays. All is heard two thousandths
    /// of a second later, which leaves a trace in the frame after the last. Two tones together would be too loud, and are turned down.
    /// </summary>
    [Theory]
    [InlineData("", "10+ 10+ 10- 1- 0-")]
    [InlineData("quiet", "5+ 5+ 5- 1- 0-")]
    [InlineData("mute", "0+ 0+ 0- 0- 0-")]
    [InlineData("loop", "10+ 10+ 10+ 10+ 10+")]
    [InlineData("group", "3+ 3+ 3- 0- 0-")]
    [InlineData("silent group", "0+ 0+ 0- 0- 0-")]
    [InlineData("over", "16+ 16+ 16+ 9+ 10+")]
    [InlineData("twice over", "16+ 16+ 16+ 9+ 10+")]
    [InlineData("stop", "0- 0- 0- 0- 0-")]
    [InlineData("off", "0- 0- 0- 0- 0-")]
    [InlineData("destroyed", "0- 0- 0- 0- 0-")]
    [InlineData("no clip", "0- 0- 0- 0- 0-")]
    public void PlayersSoundAsTheySay(string kind, string expected)
    {
        player.Clip = kind == "no clip" ? null : Tone.Clip("short", 0.3);
        player.Volume = kind == "quiet" ? 0.5f : 1;
        player.Mute = kind == "mute";
        player.Loop = kind == "loop";
        if (kind.Contains("group"))
        {
            // The two levels of the group add up in decibels: -30 and 20 make -10, a factor of
            // 0.316, so 10 is heard as 3. With -80 the sum is -60, which rounds to 0.
            var mixer = player.SceneObject.AddComponent<SoundMixer>();
            mixer.SetLevel("Threshold", kind == "group" ? -30 : -80);
            mixer.SetLevel("Gain", 20);
            var all = new SceneObject("All").AddComponent<SoundGroup>();
            player.Output = new SceneObject("Group").AddComponent<SoundGroup>();
            (player.Output.Mixer, player.Output.Levels, player.Output.Output) = (mixer, ["Threshold", "Gain"], all);
        }

        player.Play();
        var longer = Tone.Clip("longer", 0.6, 44100, 2);
        if (kind.Contains("over"))
            player.PlayOver(longer);
        // The same clip started again in the same frame adds nothing: once the short tone is over
        // the level goes back to 10, where two tones would stay at 16.
        if (kind == "twice over")
            player.PlayOver(longer);
        if (kind == "stop")
            player.Stop();
        if (kind == "off")
            player.SceneObject.SetActive(false);
        if (kind == "destroyed")
            player.SceneObject.Destroy();
        Assert.Equal(expected, string.Join(' ', Enumerable.Range(0, 5).Select(_ => Frame())));
    }

    [Fact]
    public void LongSoundsAreDecodedAsTheyPlayAndCanBeHeldAnywhere()
    {
        player.Clip = Tone.Clip("hardly begun", 6, 22050, 2);
        player.Play();
        // Pausing two thousandths of a second after the start catches the clip with hardly
        // anything played; after going on it must still reach its full level.
        time.Advance(TimeSpan.FromMilliseconds(2));
        stage.Frame();
        player.Pause();
        Frame();
        player.Resume();
        Frame();
        Assert.Equal("10+", Frame());

        player.Clip = Tone.Clip("music", 6, 44100, 2);
        var length = player.Clip.Length;
        Assert.InRange(length, 5.9, 6);
        player.Loop = true;
        player.Play();
        // A round plays 7 frames, or 0.7 seconds, and the two paused frames don't count. Twenty
        // rounds make 14 seconds, so the clip of nearly 6 seconds passes its end twice. The first
        // frame after a change is not checked, as it may hold a trace of what was before.
        for (var hold = 0; hold < 20; hold++)
        {
            Frame();
            for (var i = 0; i < 6; i++)
                Assert.Equal("10+", Frame());
            var place = player.Time;
            player.Pause();
            Frame();
            Assert.Equal("0-", Frame());
            Assert.Equal(place, player.Time);
            player.Resume();
        }

        Assert.Equal(20 * 0.7 % length, player.Time, 0.001);
        player.Loop = false;
        while (player.IsPlaying)
            Frame();
        Assert.Equal("0-", Frame());
    }

    /// <summary>Both sounds and the place in long music, which is decoded as it plays, are as if somebody had listened all the time.</summary>
    [Fact]
    public void Whoever_begins_to_listen_hears_what_already_plays()
    {
        // A new stage on which nobody measures yet. After 56 frames the music is at 5.6 seconds
        // and the short sound has 0.1 left, so the first measured frame holds both, at 16.
        Begin();
        player.Clip = Tone.Clip("music", 6, 44100, 2);
        player.Play();
        for (var i = 0; i < 53; i++)
            Frame();
        player.PlayOver(Tone.Clip("short", 0.4));
        Frame();
        Frame();
        Assert.Equal("0+", Frame());
        stage.Service<SoundSystem>().Measure();
        Assert.Equal("16+ 9+ 10+ 10- 0-", string.Join(' ', Enumerable.Range(0, 5).Select(_ => Frame())));
    }

    [Fact]
    public void MusicFadesAcross()
    {
        var next = new SceneObject("Next").AddComponent<SoundPlayer>();
        player.Clip = next.Clip = Tone.Clip("music", 4);
        next.Volume = 0;
        player.Play();
        next.Play();
        Frame();
        // Stop runs when the fade ends, so after ten frames the first player no longer plays while
        // the next one has reached 0.8.
        player.FadeTo(0, 1).Eased(Ease.Linear).OnEnd(player.Stop);
        next.FadeTo(0.8f, 1).Eased(Ease.Linear);
        for (var i = 0; i < 5; i++)
            Frame();
        Assert.Equal((0.5f, 0.4f), (player.Volume, next.Volume));
        for (var i = 0; i < 5; i++)
            Frame();
        Assert.Equal((false, true, 0.8f), (player.IsPlaying, next.IsPlaying, next.Volume));
        Frame();
        // The sign tells of the first player, which has stopped; the 8 is the next one, still
        // playing.
        Assert.Equal("8-", Frame());
    }

    [Fact]
    public void ATapeHoldsWhatIsHeardAndForHowLongItWasTooLoud()
    {
        var file = Path.GetTempFileName();
        using (var tape = new SoundTape(file))
        {
            stage.Service<SoundSystem>().Tape = tape;
            player.Clip = Tone.Clip("long", 1);
            player.Play();
            Frame();
            // Three starts on top of the long tone are too loud for the 0.2 seconds that follow.
            for (var i = 0; i < 3; i++)
                player.PlayOver(Tone.Clip("short", 0.2));
            Frame();
            Frame();
            Assert.Equal(0.3, tape.Seconds, 0.001);
            Assert.InRange(tape.LimitedSeconds, 0.18, 0.2);
        }

        // The samples begin behind 44 bytes of header, 16 bits each, 48000 a second for two
        // channels. The first 9600 are therefore the first frame, with the tone alone at 0.5;
        // later the peak is held at 0.8.
        var samples = MemoryMarshal.Cast<byte, short>(File.ReadAllBytes(file).AsSpan(44)).ToArray();
        Assert.Equal(0.3 * 48000 * 2, samples.Length);
        Assert.InRange(samples[..9600].Max() / (double)short.MaxValue, 0.48, 0.52);
        Assert.InRange(samples.Max() / (double)short.MaxValue, 0.79, 0.81);
        File.Delete(file);
    }

    [Fact]
    public void WhatIsNoSoundIsRefused()
    {
        Assert.Throws<InvalidDataException>(() => SoundClip.Read("x", [1, 2, 3]));
        // A hundred bytes break off before the Vorbis headers are complete.
        Assert.Throws<InvalidDataException>(() => SoundClip.Read("x", Tone.File(0.1)[..100]));
    }

    /// <summary>
    /// Tells the compiler that both fields are set here, which the constructor relies on.
    /// </summary>
    [MemberNotNull(nameof(stage), nameof(player))]
    private void Begin()
    {
        stage = new Stage(time);
        // The object is given no stage, so the stage has to be made before it.
        player = new SceneObject("Player").AddComponent<SoundPlayer>();
    }

    private string Frame()
    {
        time.Advance(TimeSpan.FromSeconds(0.1));
        stage.Frame();
        // A sine of height 0.5 has an effective level of 0.354, and 0.354 * 20 * 1.414 gives 10
        // for the plain tone.
        var level = Math.Round(stage.Service<SoundSystem>().Level * 20 * MathF.Sqrt(2));
        return $"{level}{(player.IsPlaying ? '+' : '-')}";
    }
}
