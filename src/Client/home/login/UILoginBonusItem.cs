using Engine;

/// <summary>One day of a login bonus, with the first of its rewards.</summary>
public sealed class UILoginBonusItem : Component
{
    [Fill] private ItemIcon ItemImage;
    [Fill] private SceneObject Stamp;
    [Fill] private Label DayText;
    [Fill] private Label NumText;
    private List<LoginBonusItem> rewards = [];

    public void SetDay(int day) => DayText.Text = Localization.Format("Login/LoginBonus3", day);

    public void SetRewards(List<LoginBonusItem> rewards) => this.rewards = rewards;

    public void SetStamp() => Stamp.SetActive(true);

    public void SetNum(LoginBonusItem item) => NumText.Text = item.ToNumText();

    /// <summary>Calls back in any case, also for a day without a reward or a picture.</summary>
    public void LoadSprite(Action callback)
    {
        if (rewards is not [var first, ..])
        {
            ItemImage.Enabled = false;
            callback();
            return;
        }

        SetNum(first);
        ItemImage.Show(first, callback);
    }
}
