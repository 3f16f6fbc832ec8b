/*
 * Builds the buttons once, when the page is created, from the bundles open at that moment whose
 * names begin with "aud_". A click loads the clip and passes it to one of two players: music takes
 * the place of what its player had and fades in, an effect is played over. One level serves both
 * players and is also where the fade of the next music ends.
 */
using Engine;

namespace Brannock.Gallery;

/// <summary>A button for every sound of the game: music goes on until the next, effects sound over it.</summary>
public class SoundsPage : GalleryPage
{
    private const float FadeSeconds = 0.6f;

    [Fill]
    private SceneObject tiles;

    [Fill]
    private SceneObject soundTemplate;

    [Fill]
    private Label playingText;

    [Fill]
    private SoundPlayer music;

    [Fill]
    private SoundPlayer effects;

    private float level = 0.7f;

    protected override void OnCreated()
    {
        foreach (var bundle in Bundle.Open.Where(bundle => bundle.Name.StartsWith("aud_", StringComparison.Ordinal)))
        {
            foreach (var name in bundle.AssetNames)
                AddButton(bundle, name);
        }
    }

    private void AddButton(Bundle bundle, string name)
    {
        var button = soundTemplate.Copy(tiles);
        button.Name = name;
        button.GetComponentBelow<Label>()!.Text = name.Replace("_", " ", StringComparison.Ordinal);
        // The clip is loaded at the click and not with the button. The bundle's name chooses the
        // player: "aud_bgm" at its start means music, anything else an effect.
        button.GetComponent<Button>()!.Clicked.Add(() => Play(bundle.Load<SoundClip>(name), bundle.Name.StartsWith("aud_bgm", StringComparison.Ordinal)));
    }

    private void Play(SoundClip? clip, bool isMusic)
    {
        // When the load gives nothing, the text and the sound that is playing stay as they are.
        if (clip is null)
            return;
        playingText.Text = clip.Name;
        if (!isMusic)
        {
            effects.PlayOver(clip);
            return;
        }

        music.Clip = clip;
        // Silent before it plays, so that the fade climbs from 0 to the level.
        music.Volume = 0;
        music.Play();
        music.FadeTo(level, FadeSeconds);
    }

    private void OnChangeLevel(float value) => level = music.Volume = effects.Volume = value;

    private void OnClickStop()
    {
        playingText.Text = "—";
        // The player stops only once the fade has ended; stopping at once would cut the music off.
        music.FadeTo(0, FadeSeconds).OnEnd(music.Stop);
    }
}
