/*
 * Each click flips canMapDragging, which turns map scrolling on while both board objects fade out,
 * or off while they fade back in.
 */
using Brannock.UI;
using Engine;

/// <summary>Switches between the board and dragging the map.</summary>
public sealed class StoryMapButton : ButtonBase
{
    private const float _FADING_DURATION = 0.3f;

    [Fill] private SceneObject chapter, extra;
    [Fill] private ScrollView mapScrollRect;

    private bool canMapDragging;

    public void OnClickButton()
    {
        Stage.Current.Service<PointerSystem>().Settle();
        mapScrollRect.Enabled = canMapDragging = !canMapDragging;
        Fade(chapter);
        Fade(extra);
    }

    private void Fade(SceneObject target)
    {
        if (target.GetComponent<OpacityGroup>() is not { } group)
            return;
        // Ends a fade still running from an earlier click, so two never drive one opacity.
        Tween.KillAll(group);
        if (canMapDragging)
        {
            group.FadeTo(0, _FADING_DURATION).OnEnd(() => target.SetActive(false));
            return;
        }

        // Made active before the fade, since the fade-out ends by deactivating it.
        target.SetActive(true);
        group.Opacity = 0;
        group.FadeTo(1, _FADING_DURATION);
    }
}
