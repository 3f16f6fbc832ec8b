/*
 * Plays short films made in memory through GameVideoManager, and checks when it reports the start
 * and the end. The constructor attaches Started and Finished to its static delegates, which write
 * into heard, so the order of the entries is the order of events. The tests let game time pass in
 * measured steps and compare heard before and after the expected end. FilmFile makes the pictures
 * and the sound, and can spoil the last picture.
 */
using Brannock.Sound;
using Engine;
using Engine.Tests;
using SkiaSharp;
using Xunit;

namespace Client.Tests;

/// <summary>A video over the game, from the first fade to the one who waits for its end.</summary>
public sealed class VideoTests : IDisposable
{
    private readonly GameScreen game = new();
    private readonly SceneObject player;
    private readonly List<string> heard = [];

    public VideoTests()
    {
        new SceneObject("Camera").AddComponent<Camera>().Transform.Position = new(0, 0, -10);
        player = game.Make("FilmCanvas").Find("VideoPlayer")!;
        GameVideoManager.Delegate_OnCompleteStart += Started;
        GameVideoManager.Delegate_OnPlayFinished += Finished;
        game.Run();
    }

    private GameVideoManager Video => player.GetComponent<GameVideoManager>()!;

    private SceneObject Skip => player.Find("skipButton")!;

    public void Dispose()
    {
        // The delegates are static and would otherwise keep calling into this test during later
        // ones.
        GameVideoManager.Delegate_OnCompleteStart -= Started;
        GameVideoManager.Delegate_OnPlayFinished -= Finished;
        game.Dispose();
    }

    /// <summary>
    /// The film has three pictures of one second. Played whole, it has not reported its end after 1
    /// + 2.9 seconds, but has 1.2 seconds later. With an unreadable last picture this comes a
    /// second earlier, and after a skip within 1.2 seconds of the second touch.
    /// </summary>
    [Theory]
    [InlineData(false, false, 2.9)]
    [InlineData(true, false, 0)]
    [InlineData(false, true, 1.9)]
    public void HoweverItEndsItFadesAndThenTellsSo(bool skips, bool breaksOff, double length)
    {
        Video.PlayVideo(Film(breaksOff));
        game.Run(1);
        Assert.Equal(["started"], heard);
        Assert.True(player.GetComponentBelow<VideoPlayer>()!.IsPlaying);
        if (skips)
        {
            // The first touch only shows it.
            game.Click(Skip);
            game.Run(0.4);
            Assert.True(Skip.GetComponent<OpacityGroup>()!.Opacity > 0.9f);
            game.Click(Skip);
        }

        game.Run(length);
        Assert.Equal(["started"], heard);
        game.Run(1.2);
        Assert.Equal(["started", "finished"], heard);
        Assert.False(player.Exists());
    }

    [Fact]
    public void WhoWaitsForAVideoThatIsNotThereGoesOn()
    {
        Video.PlayVideoFromStreamingAssets("none.webp");
        game.Run(0.2);
        // No start is reported, but the end is, so whoever waits for it is not left hanging.
        Assert.Equal(["finished"], heard);
        Assert.False(player.Exists());
    }

    [Fact]
    public void ADeliveredVideoPlaysFromACopyOfItsBundle()
    {
        using var device = new NewDevice();
        var bundle = new BundleWriter();
        bundle.Add("Opening", AssetKinds.Video, FilmFile(false));
        Files.Write(Path.Combine(Files.Shipped, "video", "video_opening"), bundle.ToArray());
        GameVideoAssetLoader.SetVideoName("Opening");
        // Before the bundle is copied there is no clip to be had.
        Assert.Null(GameVideoAssetLoader.VideoClipFromCopy());

        // Attached before the copying starts, so that its end cannot be missed.
        GameVideoAssetLoader.Delegate_OnCopyCompleted += Play;
        GameVideoAssetLoader.CopyBundle();
        game.Run(1);
        GameVideoAssetLoader.Delegate_OnCopyCompleted -= Play;
        Assert.Equal(["started"], heard);
        game.Run(5);
        Assert.Equal(["started", "finished"], heard);
        // Once the film is over, its bundle must be closed again.
        Assert.DoesNotContain(Bundle.Open, open => open.Name == "video_opening");

        void Play() => Video.PlayVideo(GameVideoAssetLoader.VideoClipFromCopy());
    }

    [Fact]
    public void ItIsAsLoudAsTheMusicAndAsSilent()
    {
        var sounds = game.Make("SoundManager").GetComponent<SoundManager>()!;
        sounds.BGMVolume = 0.5f;
        Video.PlayVideo(Film(false));
        game.Run(1);
        var sound = player.GetComponentBelow<SoundPlayer>()!;
        Assert.Equal((0.5f, false), (sound.Volume, sound.Mute));
        // A change while the film plays must reach its sound too, not only the volume at the
        // start.
        sounds.BGMVolume = 0.2f;
        sounds.isMute = true;
        game.Run(0.1);
        Assert.Equal((0.2f, true), (sound.Volume, sound.Mute));
    }

    /// <param name="breaksOff">Whether its last picture cannot be read.</param>
    private static VideoClip Film(bool breaksOff) => VideoClip.Read("film", FilmFile(breaksOff));

    private static byte[] FilmFile(bool breaksOff)
    {
        var frames = new[] { SKColors.Red, SKColors.Lime, SKColors.Blue }.Select(color =>
        {
            var picture = new SKBitmap(9, 16);
            picture.Erase(color);
            return new SKWebpEncoderFrame(picture, TimeSpan.FromSeconds(1));
        });
        // Lossless pictures are stored in "VP8L" chunks, which the spoiling below searches for.
        var pictures = SKWebpEncoder.EncodeAnimated([.. frames], new SKWebpEncoderOptions(SKWebpEncoderCompression.Lossless, 0))!.ToArray();
        // The first 13 bytes of the last chunk stay: name, length, signature and picture size. The
        // picture is therefore still announced, but its data cannot be read.
        if (breaksOff)
            pictures.AsSpan(pictures.AsSpan().LastIndexOf("VP8L"u8) + 13).Fill(0xFF);
        // The sound is appended after the spoiling, so it stays whole in both kinds of film.
        return [.. pictures, .. Tone.File(3)];
    }

    private void Started() => heard.Add("started");

    private void Finished() => heard.Add("finished");
}
