using Game.Cards;

namespace Game.Battle;

/// <summary>The shields of a player. They are the deck's own, so every change of a life shows here at once.</summary>
public sealed class ShieldHandler(int playerId)
{
    private IShield[] shields = [];

    public event Action<IShield, int>? OnShieldsAttacked;

    public int PlayerID => playerId;

    public IShield[] All => [.. shields];

    public int Count => shields.Length;

    public int TotalCurrentLife
    {
        get
        {
            // Read every frame, so without a query.
            var total = 0;
            foreach (var shield in shields)
                total += shield.Life.Value;
            return total;
        }
    }

    public void SetShields(IEnumerable<IShield> newShields) => shields = [.. newShields];

    public void ReportAttack(IShield shield, int damage) => OnShieldsAttacked?.Invoke(shield, damage);
}
