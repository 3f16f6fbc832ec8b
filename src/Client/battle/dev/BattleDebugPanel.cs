using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>
/// The developers' panel of the battle scene, which removes itself where a player plays. What it does to the field is seen, but the server knows nothing of it.
/// </summary>
public sealed class BattleDebugPanel : Component
{
    [Fill] private SceneObject PanelObject;

    private static BattleManager Battle => BattleManager.Instance!;

    private static int Opponent => Battle.Players.Opponent.PlayerBattleId;

    public void Toggle() => PanelObject.SetActive(!PanelObject.ActiveSelf);

    public void ShowNextHour() => Battle.OnEnvironmentChange(TestStepsHelper.GetNextBattleTime());

    public void SummonUnit()
    {
        var deck = Battle.Players.Opponent.CurrentDeck;
        if (TestStepsHelper.GetFirstEmptyTile(Opponent) is not { } tile || deck.InDeck.FirstOrDefault(card => card.Type != CardType.Spell) is not { } card)
            return;
        deck.AddToBattleArea(card);
        Battle.BattleArea.OpponentArea.PlaySummonUnit(card, tile.Index, false, true);
    }

    public void FellUnit() => TestStepsHelper.RandomUnitDead(Opponent)?.Unit?.UpdateUnit(true);

    protected override void OnStarted()
    {
        if (!DevUtil.IsDeveloper)
            SceneObject.Destroy();
    }
}
