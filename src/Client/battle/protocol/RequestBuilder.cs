namespace Game.Battle;

/// <summary>Holds the way to the server for all of the battle; there is none before the player has joined a room.</summary>
public static class RequestBuilder
{
    public static BattleRequests? Battle { get; private set; }

    public static void SetBattleRequestBuilder(BattleRequests? battleRequests) => Battle = battleRequests;
}
