/*
 * Reads the running battle through BattleManager.Instance, so it can be used only while one
 * exists. Random picks go through AnyOf, whose null for an empty choice reaches the callers that
 * return a tile.
 */
using Engine;
using Game.Cards;

namespace Game.Battle;

/// <summary>What scripted test steps ask about the running battle.</summary>
public static class TestStepsHelper
{
    private static BattleManager Battle => BattleManager.Instance!;

    /// <summary>
    /// Needs at least one card that is not a shield, as an empty choice has no BaseId to read.
    /// </summary>
    public static long GetRandomPlayerCardId(int playerId) =>
        AnyOf([.. Battle.Players.PlayerById(playerId)!.CurrentDeck.GetCardsExceptNull().Where(card => card.Type != CardType.Shield)])!.BaseId;

    public static long GetPlacingCardId(int playerId) => AreaOf(playerId).PlacingArea.Card!.BaseId;

    public static SquareTile? GetFirstEmptyTile(int playerId) => AreaOf(playerId).GetFirstEmptyTile();

    public static SquareTile? GetRandomUnitTile(int playerId) => AnyOf(AreaOf(playerId).GetSquaresByUnitExist());

    /// <summary>Takes all HP of one of the player's units, and answers its tile.</summary>
    public static SquareTile? RandomUnitDead(int playerId)
    {
        var tile = GetRandomUnitTile(playerId);
        // Changes only the card data; the debug panel calls UpdateUnit on the returned tile's unit
        // afterwards.
        tile?.Unit!.SetCardData("hp", 0);
        return tile;
    }

    /// <summary>
    /// Night goes back to Afternoon; any other value moves one up, so the order of the enum
    /// matters.
    /// </summary>
    public static BattleEnvironment GetNextBattleTime() =>
        Battle.Environment.Value == BattleEnvironment.Night ? BattleEnvironment.Afternoon : Battle.Environment.Value + 1;

    private static PlayerArea AreaOf(int playerId) => Battle.BattleArea.GetPlayerArea(playerId)!;

    private static T? AnyOf<T>(T[] items) => items.Length == 0 ? default : items[Chance.Source.Next(items.Length)];
}
