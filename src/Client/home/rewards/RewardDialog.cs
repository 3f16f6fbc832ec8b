using Brannock.ScreenManagement;
using Brannock.StateManagement;
using Engine;
using Game.Items;

/// <summary>Tells the player what they have just received: for missions, each under its description.</summary>
public sealed class RewardDialog : ScreenBase
{
    private readonly Queue<ItemData> rewardQueue = new();

    [Fill] private RewardItem rewardItem;
    [Fill] private RewardTitleItem titleItem;
    [Fill] private RewardEffect rewardEffect;
    [Fill] private Transform parent;
    [Fill] private Label title;

    public override void StartLoading(ScreenData screenData)
    {
        var state = screenData.GetValue<RewardStateData>("StateData");
        SetTitle(state?.Title);
        InitRewards(state?.StoryIndexRewards ?? [], false);
        foreach (var mission in state?.ReceivedMissions ?? [])
            InitMissionRewards(mission.Rewards ?? [], mission.Description);
        FinishLoading();
    }

    /// <param name="rewards">Each gets a cell.</param>
    /// <param name="hasEffects">Whether each is first shown alone, over the dialog, until the player taps.</param>
    public void InitRewards(ItemData[] rewards, bool hasEffects)
    {
        foreach (var reward in rewards)
            GameUtility.MakeClone(rewardItem, parent)!.SetItemData(reward, true);
        if (!hasEffects)
            return;
        foreach (var reward in rewards)
            rewardQueue.Enqueue(reward);
        showRewardEffect();
        RewardEffect.Delegate_OnTapDown += showRewardEffect;
    }

    public void InitMissionRewards(ItemData[] rewards, string? description)
    {
        if (!string.IsNullOrEmpty(description))
            GameUtility.MakeClone(titleItem, parent)!.SetDescription(description);
        InitRewards(rewards, false);
    }

    /// <summary>An empty text leaves the title as it is.</summary>
    public void SetTitle(string? text)
    {
        if (!string.IsNullOrEmpty(text))
            title.Text = text;
    }

    protected override void OnDestroyed() => RewardEffect.Delegate_OnTapDown -= showRewardEffect;

    private void showRewardEffect()
    {
        if (rewardQueue.TryDequeue(out var reward))
            GameUtility.MakeClone(rewardEffect, SceneObject.Parent?.Transform)!.SetItemData(reward, true);
        else
            SceneObject.SetActive(true);
    }

    /// <summary>What the dialog is to show: the rewards of an episode, or those of missions.</summary>
    public sealed class RewardStateData : StateData
    {
        public RewardStateData(ItemData[] storyIndexRewards)
        {
            StoryIndexRewards = storyIndexRewards;
        }

        public RewardStateData(MissionIndexData.ReceivedMission[] receivedMissions, string title)
        {
            ReceivedMissions = receivedMissions;
            Title = title;
        }

        public string? Title { get; }

        public ItemData[]? StoryIndexRewards { get; }

        public MissionIndexData.ReceivedMission[]? ReceivedMissions { get; }

        public ScreenData ScreenData() => Brannock.ScreenManagement.ScreenData.Of(("StateData", this));
    }
}
