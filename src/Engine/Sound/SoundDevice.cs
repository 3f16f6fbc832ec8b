/*
 * Opens the default playback stream and keeps it supplied with mixed sound. TryOpen sets up the
 * stream, and the constructor starts the thread on which Feed calls the fill delegate, block by
 * block. After that the threads share one changing field, isClosing, by which Dispose ends the
 * loop.
 */
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>Feeds the machine's speakers from a thread of its own, a little ahead of what is heard.</summary>
internal sealed unsafe class SoundDevice : IDisposable
{
    /// <summary>
    /// A block is 10 ms, so about 40 ms are queued: a thread that wakes late has that long before a
    /// gap is heard.
    /// </summary>
    private const int BlocksAhead = 4;

    private readonly SDL_AudioStream* stream;
    private readonly FillSound fill;
    private readonly Thread thread;
    private volatile bool isClosing;

    private SoundDevice(SDL_AudioStream* stream, FillSound fill)
    {
        this.stream = stream;
        this.fill = fill;
        thread = new Thread(Feed) { Name = "Sound", IsBackground = true, Priority = ThreadPriority.AboveNormal };
        thread.Start();
    }

    /// <returns>Null, with a line in the log, where there is no device that can sound.</returns>
    public static SoundDevice? TryOpen(FillSound fill)
    {
        var form = new SDL_AudioSpec { format = SDL_AUDIO_F32, channels = 2, freq = SoundSystem.Rate };
        if (SDL_InitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO))
        {
            var stream = SDL_OpenAudioDeviceStream(SDL_AUDIO_DEVICE_DEFAULT_PLAYBACK, &form, null, 0);
            if (stream is not null && SDL_ResumeAudioStreamDevice(stream))
                return new SoundDevice(stream, fill);
        }

        Log.Info($"No sound device: {SDL_GetError()}");
        return null;
    }

    public void Dispose()
    {
        if (isClosing)
            return;
        isClosing = true;
        // Feed may still be using the stream, so its thread must end before the stream is
        // destroyed.
        thread.Join();
        SDL_DestroyAudioStream(stream);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_AUDIO);
    }

    private void Feed()
    {
        var block = new float[SoundSystem.BlockSize];
        var size = block.Length * sizeof(float);
        while (!isClosing)
        {
            // SDL counts bytes: 960 values of 4 bytes make 3840 a block, so it waits while 15360
            // or more are queued.
            if (SDL_GetAudioStreamQueued(stream) >= size * BlocksAhead)
            {
                Thread.Sleep(5);
                continue;
            }

            fill(block);
            fixed (float* data = block)
                SDL_PutAudioStreamData(stream, (nint)data, size);
        }
    }
}
