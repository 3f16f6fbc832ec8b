/*
 * Shows the button only if FindExtra finds an extra type among those given, and the badge only if
 * that type has its badge set; the dialog's answer hides the badge again.
 */
using Brannock.ScreenManagement;
using Engine;
using Game.Const;
using Game.Story;

/// <summary>The way to the extra story, where the server offers one.</summary>
public sealed class StoryExtra : Component
{
    [Fill] private SceneObject exButton, exBadge;

    public void SetExButton(StoryIndexData.Type[]? types)
    {
        var extra = StoryData.FindExtra(types);
        exButton.SetActive(extra is not null);
        exBadge.SetActive(extra is { badge: true });
    }

    public void OnClickExtraButton() =>
        ScreenManager.Main?.DisplayDialog(DialogConst.STORY_EXTRA_EPISODE_DIALOG, ScreenData.Empty, ScreenOption.OnScreen, _ => exBadge.SetActive(false));
}
