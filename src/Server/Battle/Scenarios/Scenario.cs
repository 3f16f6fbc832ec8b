using Server.Battle.Rules;
using Server.Economy;
using Server.Tutorials;

namespace Server.Battle;

/// <summary>A battle against the computer, as a file of this folder describes it.</summary>
/// <param name="Opponents">One of them is drawn.</param>
internal sealed record Scenario(int Id, BattleType Type, Phrase Name, Phrase Description, IReadOnlyList<Opponent> Opponents)
{
    public Phrase WinningCondition { get; init; } = new("相手のリーダーをブレイクする。", "Break the opponent's leader.");

    /// <summary>The player is the first side. Whoever gets neither a card from here nor a <see cref="Deck"/> chooses one of their own.</summary>
    public Setup Setup { get; init; } = new();

    /// <summary>The ready-made deck that the player is handed.</summary>
    public string? Deck { get; init; }

    /// <summary>The scenarios that have to be won first.</summary>
    public IReadOnlyList<int> Requires { get; init; } = [];

    /// <summary>For each win.</summary>
    public int Experience { get; init; }

    /// <summary>For the first win.</summary>
    public IReadOnlyList<Reward> Rewards { get; init; } = [];

    /// <summary>For each win after the first.</summary>
    public IReadOnlyList<Reward> LaterRewards { get; init; } = [];

    /// <summary>The player's choices that win a lesson or a puzzle.</summary>
    public IReadOnlyList<Choice> Solution { get; init; } = [];

    /// <summary>What leads the player through the <see cref="Solution"/>, or through its beginning.</summary>
    public IReadOnlyList<Line> Guide { get; init; } = [];

    /// <summary>In the story, those who stand on the player's field are friends who fight beside the player's own deck.</summary>
    public bool NeedsDeck => Deck is null && (Type == BattleType.Story || Setup.First is { Cards: [], Field: [], Waiting: null });

    public bool IsOpenTo(Clears clears) => Requires.All(clears.Scenarios.Contains);
}
