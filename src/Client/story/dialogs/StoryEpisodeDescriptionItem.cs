using Engine;

/// <summary>One line about an episode.</summary>
public sealed class StoryEpisodeDescriptionItem : Component
{
    [Fill] private Label description;

    public void SetText(string text) => description.Text = text;
}
