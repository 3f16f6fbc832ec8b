/*
 * Plays generated tones through a copy of the SoundManager and judges it by the loudness that the
 * SoundSystem measures. Levels steps the stage by tenths of a second and notes the level after
 * each, so a string such as "1 2 2 3" is a curve over time, and sounds advance in no other way.
 * The scale makes 10 of a measured 0.5 / √2, the full tone; music stands at 8 here. Measuring and
 * the local settings are set up before the manager is copied.
 */
using Brannock.Sound;
using Engine;
using Engine.Tests;
using Xunit;

namespace Client.Tests;

public sealed class SoundTests : IDisposable
{
    private readonly PlayerFolder player = new();
    private readonly SteppedStage stage = new();
    private readonly SoundClip music = Tone.Clip("music", 8);
    private readonly SoundClip next = Tone.Clip("next", 8);
    private readonly SoundClip shortTune = Tone.Clip("tune", 2);
    private readonly SoundManager sounds;

    public SoundTests()
    {
        Stage.Current.Service<SoundSystem>().Measure();
        GameDatabase.LoadLocalSettings();
        sounds = new GameTemplates().Get<SceneObject>("SoundManager").Copy().GetComponent<SoundManager>()!;
        stage.Jump(0.1);
    }

    public void Dispose()
    {
        stage.Dispose();
        player.Dispose();
    }

    [Fact]
    public void MusicGivesWayToTheNextWithinASecondAndWithoutAGap()
    {
        sounds.PlayBGM(music, true, 1, true);
        // In a fade of one second the music gains 0.8 a step: 0.8, 1.6, 2.4, 3.2 and so on,
        // rounded, until it holds at 8 from the tenth step.
        Assert.Equal("1 2 2 3 4 5 6 6 7 8 8 8", Levels(12));
        sounds.PlayBGM(next, true, 1, true);
        // One falls as the other rises, so together they keep to 8.
        Assert.Equal("8 8 8 8 8 8 8 8 8 8 8 8", Levels(12));
        Assert.Equal(["next"], Playing());

        // What has faded out is not heard once more when it gives way.
        sounds.FadeOutBGM(0, 0.5f);
        Levels(6);
        sounds.PlayBGM(music, true, 1, true);
        // Starts from nothing: a leftover of the faded music would lift the first values.
        Assert.Equal("1 2 2 3", Levels(4));
        sounds.StopBGM(false, 1);
        Levels(1);
        // With false the music breaks off, although a time of 1 is given. The tenth just after the
        // call is not judged.
        Assert.Equal("0", Levels(1));
    }

    [Fact]
    public void MusicRisesAndFallsFromWhereItIs()
    {
        sounds.PlayBGM(music, false, 1, true);
        sounds.FadeInBGM(0, 1);
        // Silent before the first step already, or the start would be heard at full level.
        Assert.Equal(0, sounds.SceneObject.Find("music")!.GetComponent<SoundPlayer>()!.Volume);
        Assert.Equal("1 2 2 3 4", Levels(5));
        sounds.FadeOutBGM(0, 0.4f);
        // Falls from the 4 it had reached, 1 a step over 0.4 seconds; from 8 it would read 6 4 2
        // 0.
        Assert.Equal("3 2 1 0", Levels(4));
        sounds.FadeOutBGM(0, 1);
        // Fading out what is silent must not first lift it to full level, just as fading in full
        // music below must not drop it.
        Assert.Equal("0 0", Levels(2));
        sounds.FadeInBGM(0.4f, 0.4f);
        Assert.Equal("2 4 6 8", Levels(4));
        sounds.FadeInBGM(0, 1);
        Assert.Equal("8 8", Levels(2));
    }

    [Fact]
    public void WhatWasOnlyJustPlayedOutlivesTheEffectsBeforeIt()
    {
        sounds.PlaySE(next);
        Levels(2);
        sounds.PlaySE(shortTune);
        // No step lies between playing the short tune and this call, so it does not count as
        // earlier; the long tone from two steps before does.
        sounds.StopEarlierSE();
        Levels(1);
        Assert.Equal("10 10", Levels(2));
        sounds.StopEarlierSE();
        Levels(1);
        // Half a second into a tune of two seconds, so the silence comes from the call and not
        // from the tune's end.
        Assert.Equal("0", Levels(1));
    }

    [Fact]
    public void MusicThatPlaysGoesOn()
    {
        sounds.PlayBGM(music, false, 0, true);
        Levels(5);
        var player = sounds.SceneObject.Find("music")!.GetComponent<SoundPlayer>()!;
        sounds.PlayBGM(music, true, 1, false);
        Assert.Equal("8 8", Levels(2));
        // 5 + 2 steps make 0.7 seconds, so the music was not started anew, yet it took over the
        // new loop setting.
        Assert.Equal((true, 0.7), (player.Loop, Math.Round(player.Time, 3)));
        Assert.Equal(["music"], Playing());
    }

    /// <summary>The level of the music in tenths: before a jingle of two seconds, under it, and after it.</summary>
    [Theory]
    [InlineData(0.8f, 1, "8 3 8")]
    [InlineData(0.8f, 0.5f, "8 1.5 8")]
    [InlineData(0.1f, 1, "1 1 1")]
    [InlineData(0, 1, "0 0 0")]
    public void MusicStepsBackForAJingle(float musicVolume, float effectsVolume, string expected)
    {
        sounds.BGMVolume = musicVolume;
        sounds.SEVolume.ChangeVolume(effectsVolume);
        sounds.PlayBGM(music, false, 0, true);
        var before = Music();
        sounds.PlayJingle(shortTune);
        // With the two steps in Music this is 1.7 seconds, still within the jingle of two; the 20
        // steps further on are well past it.
        Levels(15);
        var under = Music();
        Levels(20);
        // Under the jingle the music sinks to 3 at full effects volume and to half of that at 0.5.
        // Music that is already quieter, as at 1, is left alone and not raised.
        Assert.Equal(expected, $"{before} {under} {Music()}");

        string Music()
        {
            var jingle = sounds.SceneObject.Find("Jingle")!.GetComponent<SoundPlayer>()!;
            // Muted for the measurement, so that the level is that of the music alone; the two
            // steps let this take effect.
            jingle.Mute = true;
            Levels(2);
            var level = Level(1);
            jingle.Mute = false;
            return level;
        }
    }

    [Fact]
    public void ACancelledJingleFallsSilentAndTheMusicReturns()
    {
        sounds.PlayBGM(music, false, 0, true);
        sounds.PlayJingle(next);
        // The jingle's 10 and the music's 8 are held at 16 by the mix; as the music sinks to 3,
        // the sum settles at 13.
        Assert.Equal("16 16 16 16 16 15 15 14 14 13 13 13", Levels(12));
        sounds.CancelJingle(0.5f);
        // The jingle loses 2 a step, from 13 down to the music's 3, and then the music climbs back
        // towards 8.
        Assert.Equal("11 9 7 5 3 3 4", Levels(7));
        Levels(10);
        Assert.Equal("8", Levels(1));
    }

    [Fact]
    public void MuteSilencesWhatPlaysAndWhatBegins()
    {
        sounds.PlayBGM(music, false, 0, true);
        sounds.PlayVoice(next);
        sounds.PlaySE(shortTune);

        // Together they would come to 28, but from 16 on the mix is turned down.
        Assert.Equal("16 16", Levels(2));
        sounds.isMute = true;
        Levels(1);
        Assert.Equal("0", Levels(1));
        sounds.PlayVoice(music);
        sounds.PlaySE(shortTune);
        sounds.PlayJingle(shortTune);
        sounds.PlayBGM(next, false, 0, true);
        Assert.Equal("0 0 0", Levels(3));
        // Mute makes sounds inaudible but does not stop or refuse them.
        Assert.True(sounds.IsPlayingVoice("music"));
        // This lifts the mute again. The rest is stopped so that the music is heard alone, and the
        // 12 steps let it recover from the jingle.
        sounds.SetConfig(["0"]);
        sounds.StopSE();
        sounds.StopJingle();
        sounds.StopVoice();
        Levels(12);
        Assert.Equal("8", Levels(1));
    }

    [Theory]
    [InlineData(0, -80, -80, "0 0")]
    [InlineData(0.5f, -30, -10, "5 3")]
    [InlineData(1, -20, 0, "10 10")]
    public void EffectsAndVoicesHaveTheirOwnVolumes(float volume, float effectsLevel, float voiceLevel, string heard)
    {
        sounds.SEVolume.ChangeVolume(volume);
        sounds.VoiceVolume.ChangeVolume(volume);
        var mixer = sounds.GetComponent<SoundMixer>()!;
        // Read as decibels, -10 leaves 0.316 of a voice, heard as 3. An effect at half volume is
        // heard as 5, so its loudness does not follow from its mixer level in the same way.
        Assert.Equal((effectsLevel, voiceLevel), (mixer.GetLevel("SeThreshold"), mixer.GetLevel("VoiceThreshold")));
        sounds.PlaySE(shortTune);
        Levels(1);
        var effect = Level();
        sounds.StopSE();
        sounds.PlayVoice(shortTune);
        // Two steps here, so that the stopped effect has died away before the voice is measured.
        Levels(2);
        Assert.Equal(heard, $"{effect} {Level()}");
    }

    /// <summary>
    /// A playing track bears the name of its clip, an idle one is called "Track".
    /// </summary>
    private static List<string> Playing() => [.. Stage.Current.Find("Music")!.Children.Select(track => track.Name).Where(name => name != "Track")];

    /// <summary>How loud it is, in tenths of the full tone.</summary>
    private static string Level(int digits = 0) =>
        Math.Round(Stage.Current.Service<SoundSystem>().Level * 20 * Math.Sqrt(2), digits).ToString(System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>The levels of so many tenths of a second.</summary>
    private string Levels(int frames) => string.Join(' ', Enumerable.Range(0, frames).Select(_ =>
    {
        stage.Jump(0.1);
        return Level();
    }));
}
