using Brannock.UI;
using Engine;

namespace Game.PresentBox;

/// <summary>The presents that wait.</summary>
public sealed class RewardTab : PresentBoxTab<PresentRewardItem>
{
    [Fill] private ButtonBase ReceiveAllButton;
    [Fill] private Label CounterText;

    /// <summary>The player wants this present.</summary>
    public event Action<PresentRewardItem>? OnClickEvent;

    /// <summary>The player wants all of them; there is at least one.</summary>
    public event Action? OnClickAllReceive;

    public override void Show(List<PresentRewardItem> presents)
    {
        base.Show(presents);
        CounterText.Text = Localization.Format("Presentbox/present_11", presents.Count);
        ReceiveAllButton.ToggleInteractable(presents.Count > 0);
    }

    protected override void OnStarted()
    {
        ScrollView.OnClickEvent += present => OnClickEvent?.Invoke(present);
        ReceiveAllButton.SetClickCallback(() => OnClickAllReceive?.Invoke());
    }
}
