/*
 * Plays a short film of red, lime and blue on a stepped clock and checks which picture is seen at
 * each frame, which events are raised and when playing ends. The constructor makes the stage
 * first, then a screen with a player and its sound, and notes the player's events in one list. The
 * tests move on through Frame, which lets background work end, steps the clock by 0.1 seconds,
 * runs the stage and names the colour then shown.
 */
using SkiaSharp;
using Xunit;

namespace Engine.Tests;

public class VideoTests
{
    /// <summary>
    /// Frame finds its colour names by index in this order, so both must change together.
    /// </summary>
    private static readonly SKColor[] colors = [SKColors.Red, SKColors.Lime, SKColors.Blue];

    private readonly SteppedTime time = new();
    private readonly Stage stage;
    private readonly VideoPlayer player;
    private readonly List<string> heard = [];

    public VideoTests()
    {
        stage = new Stage(time);
        var screen = new SceneObject("Screen");
        player = screen.AddComponent<VideoPlayer>();
        player.Sound = screen.AddComponent<SoundPlayer>();
        player.Prepared.Add(() => heard.Add("prepared"));
        player.Failed.Add(() => heard.Add("failed"));
    }

    [Fact]
    public void PicturesFollowTheClockAndTheSoundGoesAlong()
    {
        player.Clip = VideoClip.Read("film", [.. Film(), .. Tone.File(0.6)]);
        Assert.Equal((8, 6, 0.6), (player.Clip.Width, player.Clip.Height, Math.Round(player.Clip.Length, 3)));
        player.Play();
        Assert.False(player.IsPrepared);
        Assert.Equal("Red", Frame());
        Assert.Equal(["prepared"], heard);
        Assert.True(player.IsPlaying && player.Sound!.IsPlaying);

        // A picture is read when its time has come, and seen a frame later.
        Assert.Equal("Red Red Lime Lime Blue", Frames(5));
        // The pause keeps the position: one, five and one frames of playing reach the end, and the
        // two paused ones do not count.
        player.Pause();
        Assert.Equal("Blue Blue", Frames(2));
        Assert.False(player.Sound!.IsPlaying);
        player.Play();
        Assert.Equal("Blue", Frame());
        Assert.False(player.IsPlaying);

        player.Loop = true;
        player.Play();
        // The first Blue is left from the run before, and the Red after Blue Blue comes without
        // another Play.
        Assert.Equal("Blue Red Lime Lime Blue Blue Red Red Lime", Frames(9));
    }

    [Theory]
    [InlineData("nothing")]
    [InlineData("no file")]
    [InlineData("broken file")]
    public void WhatCannotBePlayedSaysSo(string kind)
    {
        var file = Path.GetTempFileName();
        File.WriteAllBytes(file, kind == "broken file" ? Film()[..40] : []);
        player.File = kind == "nothing" ? null : kind == "no file" ? file + "x" : file;
        player.Play();
        Frame();
        File.Delete(file);
        Assert.Equal(["failed"], heard);
        Assert.False(player.IsPlaying);
    }

    [Fact]
    public void AFileIsPlayedAndMayBeExchangedOrLeftOnTheWay()
    {
        var file = Path.GetTempFileName();
        File.WriteAllBytes(file, Film());
        player.File = file;
        player.Play();
        // Asking again while the first Play is still pending must not raise a second "prepared".
        player.Prepare();
        player.Play();
        Frames(3);
        Assert.Equal(["prepared"], heard);
        Frames(6);
        Assert.False(player.IsPlaying);
        player.Play();
        // Frame would first wait for the background work; run directly, the stage may lose the
        // player while work is under way, and no event may follow.
        stage.Frame();
        player.SceneObject.Destroy();
        Frames(3);
        File.Delete(file);
        Assert.Equal(["prepared"], heard);
        Assert.Null(player.Texture);
    }

    /// <summary>Three pictures of one colour each, 0.2 seconds long.</summary>
    private static byte[] Film()
    {
        var frames = colors.Select(color =>
        {
            var picture = new SKBitmap(8, 6);
            picture.Erase(color);
            return new SKWebpEncoderFrame(picture, TimeSpan.FromSeconds(0.2));
        });
        // Lossless keeps the pixels exact, as Frame compares them without tolerance.
        return SKWebpEncoder.EncodeAnimated([.. frames], new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 50))!.ToArray();
    }

    private string Frames(int count) => string.Join(' ', Enumerable.Range(0, count).Select(_ => Frame()));

    private string Frame()
    {
        Assert.True(SpinWait.SpinUntil(() => Background.Count == 0, TimeSpan.FromSeconds(10)));
        time.Advance(TimeSpan.FromSeconds(0.1));
        stage.Frame();
        if (player.Texture?.Patches is not { Count: > 0 } patches)
            return "";
        var picture = patches[^1];
        // One pixel is enough, since a picture has a single colour; one that is not in the list
        // gives "?".
        var color = Array.FindIndex(colors, color => (color.Red, color.Green, color.Blue) == (picture.Pixels[0], picture.Pixels[1], picture.Pixels[2]));
        return color < 0 ? "?" : ((string[])["Red", "Lime", "Blue"])[color];
    }
}
