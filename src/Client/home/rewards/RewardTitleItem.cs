using Engine;

/// <summary>Says what the rewards below it are for.</summary>
public sealed class RewardTitleItem : Component
{
    [Fill] private Label description;

    public void SetDescription(string text) => description.Text = text;
}
