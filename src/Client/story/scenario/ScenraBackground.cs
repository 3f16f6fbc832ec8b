/*
 * Covers the game with a mask and a touch-blocking cover while scenarios play. The canvas needs
 * the UI camera, and OnUpdated switches the object off once that camera is gone. Each fade
 * therefore looks for a camera first, which switches the object on again.
 */
using Engine;

/// <summary>Hides the game behind a scenario.</summary>
public sealed class ScenraBackground : Component
{
    [Fill] private Canvas canvas;
    [Fill] private GameTweenFading mask;

    /// <summary>Keeps the game from being touched between two scenarios.</summary>
    [Fill] private Graphic cover;

    public void FadeIn()
    {
        FindCamera();
        cover.TakesTouches = true;
        mask.FadeIn();
    }

    public void FadeOut()
    {
        FindCamera();
        cover.TakesTouches = false;
        mask.FadeOut();
    }

    public void Hide()
    {
        FadeOut();
        mask.Hide();
    }

    protected override void OnStarted() => FindCamera();

    protected override void OnUpdated()
    {
        if (!canvas.Camera.Exists())
            SceneObject.SetActive(false);
    }

    private void FindCamera()
    {
        // With a living camera this changes nothing, not even whether the object is active.
        if (canvas.Camera.Exists())
            return;
        canvas.Camera = UIManager.UICamera;
        SceneObject.SetActive(true);
    }
}
