using System.Numerics;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Const;
using Game.Story;

/// <summary>An episode on the board or in the list of extra ones.</summary>
public sealed class StoryEpisodeButton : ButtonBase
{
    /// <summary>On the board the dialog leaves the map in sight.</summary>
    private const float DialogOverBoard = -220;

    private const float LightMargin = 30;

    [Fill] private bool useEpisodeDialog = true;
    [Fill] private Label episodeName;

    /// <summary>The board's one highlight, which moves to the button that was chosen.</summary>
    [Fill] private Transform? lightingEffect;

    private StoryIndexData.Episode episodeData = new();

    /// <summary>Carries the id of the episode to which the board has turned.</summary>
    public static event Action<int>? Delegate_OnClickEpisodeButton;

    public void SetEpisodeData(StoryIndexData.Episode episode)
    {
        episodeData = episode;
        episodeName.Text = episode.EpisodeName ?? "";
        ToggleInteractable(episode.Status != StoryStatus.Locked);
    }

    public StoryStatus EpisodeStatus() => episodeData.Status;

    public void OnClickButton()
    {
        if (useEpisodeDialog)
            OpenDialog(DialogOverBoard);
        SetButtonWithoutDialog();
    }

    public void OnClickExtraEpisodeButton() => OpenDialog(0);

    public void SetButtonWithoutDialog()
    {
        setLightingEffect();
        Delegate_OnClickEpisodeButton?.Invoke(episodeData.EpisodeId);
    }

    public void setLightingEffect()
    {
        if (lightingEffect is null)
            return;
        lightingEffect.SetSize(Transform.Rect.Size + new Vector2(LightMargin));
        lightingEffect.LocalPosition = Transform.LocalPosition;
        lightingEffect.SceneObject.SetActive(true);
    }

    private void OpenDialog(float y) =>
        ScreenManager.Main?.DisplayDialog(DialogConst.STORY_EPISODE_DIALOG, new StoryEpisodeDialog.StoryEpisodeStateData(episodeData, y).ScreenData(), ScreenOption.OnScreen);
}
