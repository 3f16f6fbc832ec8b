using Brannock.Sound;
using Engine;

/// <summary>Lets a voice and music be heard as soon as its scene is open.</summary>
public sealed class SoundTest : Component
{
    protected override void OnStarted()
    {
        SoundManager.Instance?.PlayVoice("hello");
        SoundManager.Instance?.PlayBGM("1", true, 1, true);
    }
}
