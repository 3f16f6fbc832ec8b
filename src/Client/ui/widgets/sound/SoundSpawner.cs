/*
 * Passes each request by name to the shared SoundManager instance, and does nothing while there is
 * no instance.
 */
using Brannock.Sound;
using Engine;

namespace Brannock;

/// <summary>Lets controls and animations play sounds.</summary>
public sealed class SoundSpawner : Component
{
    public void PlaySE(string seName) => SoundManager.Instance?.PlaySE(seName);

    public void PlayJingle(string jingleName) => SoundManager.Instance?.PlayJingle(jingleName);

    public void PlayBGM(string bgmName) => SoundManager.Instance?.PlayBGM(bgmName, true, 1, true);
}
