using System.Collections.Concurrent;

namespace Engine;

/// <summary>
/// Mixes what all sound players of a stage play. Without a device everything goes the same way in silence;
/// then it can be mixed frame by frame, to see what would be heard.
/// </summary>
public sealed class SoundSystem : IDisposable
{
    internal const int Rate = 48000;

    /// <summary>The values of a hundredth of a second, left and right: the time in which a new level is reached.</summary>
    internal const int BlockSize = Rate / 100 * 2;

    private readonly Stage stage;
    private readonly SafeList<SoundPlayer> players = [];
    private readonly ConcurrentQueue<PlayingSound> started = new();
    private readonly List<PlayingSound> sounds = [];
    private readonly float[] frame = new float[Rate / 10 * 2];
    private readonly Limiter limiter = new();
    private SoundDevice? device;
    private bool isMeasured;
    private volatile float level;

    public SoundSystem(Stage stage)
    {
        this.stage = stage;
        stage.AddStep(FramePhase.Late, Update);
    }

    /// <summary>How loud it is, 0 to 1, as the mean of what was mixed last: in the present frame, or just now for the device.</summary>
    public float Level => level;

    /// <summary>Takes what is mixed, where every frame is.</summary>
    public SoundTape? Tape { get; set; }

    /// <summary>Lets the machine's speakers sound. False when there is no device that can.</summary>
    public bool TryOpenDevice()
    {
        device ??= SoundDevice.TryOpen(Mix);
        return device is not null;
    }

    /// <summary>From now on every frame is mixed though there is no device. What already plays is heard from where it is.</summary>
    public void Measure()
    {
        if (device is not null || isMeasured)
            return;
        isMeasured = true;
        foreach (var player in players)
            player.JoinIn(started);
    }

    public void Dispose() => device?.Dispose();

    internal void Start(SoundPlayer player, PlayingSound sound)
    {
        if (players.IndexOf(player) < 0)
            players.Add(player);
        if (device is not null || isMeasured)
            started.Enqueue(sound);
    }

    /// <summary>Fills a stretch with left and right values in turn. Only one thread may do that.</summary>
    private void Mix(Span<float> output)
    {
        output.Clear();
        while (started.TryDequeue(out var sound))
            sounds.Add(sound);
        for (var from = 0; from < output.Length; from += BlockSize)
            MixBlock(output[from..Math.Min(output.Length, from + BlockSize)]);
        var limited = limiter.Limit(output);
        Tape?.Write(output, limited);
        level = output.IsEmpty ? 0 : MathF.Sqrt(SumOfSquares(output) / output.Length);
    }

    private void MixBlock(Span<float> block)
    {
        for (var i = sounds.Count - 1; i >= 0; i--)
        {
            if (!TryAdd(sounds[i], block))
                sounds.RemoveAt(i);
        }
    }

    private static float SumOfSquares(Span<float> values)
    {
        var sum = 0f;
        foreach (var value in values)
            sum += value * value;
        return sum;
    }

    private static bool TryAdd(PlayingSound sound, Span<float> output)
    {
        try
        {
            return sound.AddTo(output);
        }
        catch (Exception error)
        {
            Log.Error($"Sound {sound.Clip.Name}", error);
            return false;
        }
    }

    private void Update()
    {
        foreach (var player in players)
        {
            if (!player.UpdateLevels())
                players.Remove(player);
        }

        if (device is null && isMeasured)
            Mix(frame.AsSpan(0, Math.Min(frame.Length, (int)Math.Round(stage.Clock.UnscaledDelta * Rate) * 2)));
    }
}
