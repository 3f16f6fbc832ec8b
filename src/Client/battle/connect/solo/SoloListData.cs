using Game.Items;
using Requests.Http;

/// <summary>A set battle against the server, as its list and its confirmation show it. The icons of its rewards begin to load at once.</summary>
public abstract class SoloListData
{
    protected SoloListData(SoloListEntry entry)
    {
        (Name, Description, WinningCondition, BattleScenarioId) = (entry.Name, entry.Description, entry.WinningCondition, entry.BattleScenarioId);
        Rewards = [.. entry.Rewards.Select(reward => new Item(reward))];
        Rewards.ForEach(reward => reward.LoadSprite(null));
    }

    public string Name { get; }

    public string Description { get; }

    public string WinningCondition { get; }

    public int BattleScenarioId { get; }

    public List<Item> Rewards { get; }

    /// <summary>Whether the player has won it, and so has its rewards.</summary>
    public abstract bool IsWon { get; }
}
