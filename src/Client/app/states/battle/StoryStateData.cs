using Brannock.StateManagement;
using Game.Items;
using Requests;

namespace Game.States;

/// <summary>How the battle has ended that the story had led to.</summary>
public sealed class StoryStateData(int battleScenarioId, bool isClear, bool isFirstClear) : StateData
{
    public int BattleScenarioId => battleScenarioId;

    public bool IsClear => isClear;

    public bool IsFirstClear => isFirstClear;

    /// <summary>Whether the player wants to fight the same battle again.</summary>
    public bool IsReBattle { get; private set; }

    public BattleProfileData.BattleStoryData? BattleStoryData { get; private set; }

    public ItemData[]? Rewards { get; private set; }

    public void SetReBattle() => IsReBattle = true;

    public void SetBattleStoryData(BattleProfileData.BattleStoryData? data) => BattleStoryData = data;

    public void SetRewards(ItemData[]? rewards) => Rewards = rewards;
}
