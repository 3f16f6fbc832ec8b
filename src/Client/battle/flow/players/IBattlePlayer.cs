using Engine;
using Game.Cards;
using Requests;

namespace Game.Battle;

/// <summary>
/// Somebody who takes part in a battle, as the server has last described them. The server decides every rule: what is asked here only
/// decides which input is offered, and the opponent allows everything and changes nothing.
/// </summary>
public interface IBattlePlayer
{
    /// <summary>Negative for the computer.</summary>
    int PlayerBattleId { get; }

    /// <summary>The battle id as the key of the maps in the server's messages. It is the same in every country, though some write a minus of their own.</summary>
    string Key { get; }

    string PlayerOpenId { get; }

    string Name { get; }

    /// <summary>The player at this device, or the one whom they watch.</summary>
    bool IsHuman { get; }

    bool IsNpc { get; }

    bool IsFriendly { get; }

    /// <summary>Whether all shields are broken.</summary>
    bool IsDead { get; }

    bool IsReadyForBattle { get; }

    PlayerControl Control { get; }

    ReadOnlyValue<int> SP { get; }

    ReadOnlyValue<int> Life { get; }

    ReadOnlyValue<bool> Online { get; }

    /// <summary>Empty until <see cref="Setup"/>.</summary>
    Deck CurrentDeck { get; }

    /// <summary>The cards that stood on the tiles, by tile index as text, when the battle began or was resumed.</summary>
    IReadOnlyDictionary<string, ICard> FieldPosition { get; }

    PlayerProfileData Profile { get; }

    /// <summary>Counters that the server keeps for skills.</summary>
    IReadOnlyDictionary<string, int> Variables { get; }

    void Setup(Deck deck, PlayerRequestData playerData, PlayerProfileData? profileData);

    void AddDeck(Deck deck);

    void SetShieldHandler(ShieldHandler handler);

    void SetReadyForBattle(bool ready);

    void SetOnline(bool value);

    void PaySP(int value);

    void AddSP(int value);

    void SetSP(int value);

    void SetLife(int value);

    /// <summary>Overwrites or adds the named ones; the others stay.</summary>
    void SetVariables(IReadOnlyDictionary<string, int>? variables);

    /// <summary>Takes the server's levels, by element number as text. Other keys are ignored.</summary>
    void CreateElementLevels(IReadOnlyDictionary<string, int>? elements);

    /// <summary>Null for what is not one of the four elements.</summary>
    IElementLevelHandler? GetElement(Element element);

    /// <summary>In the order of their numbers.</summary>
    IReadOnlyList<IElementLevelHandler> GetAllElements();

    bool IsIncrementElementLevel(Element element);

    bool IsDecrementElementLevel(Element element);

    /// <summary>Buys a point for 1 SP, if that is allowed.</summary>
    bool IncrementElementLevel(Element element);

    /// <summary>Takes back a point of this placing, if there is one.</summary>
    bool DecrementElementLevel(Element element);

    /// <summary>Takes back all points of this placing.</summary>
    void ResetElementPoints();

    void CommitAllElementLevels();

    /// <param name="card">A card of the hand.</param>
    /// <param name="addPlayerSp">What comes back for the card that it would replace in the slot.</param>
    bool CanAffordCard(ICard card, int addPlayerSp);

    /// <summary>Whether there are a copy in the hand and the SP to revive a fallen unit.</summary>
    bool CanRevivalCard(ICard card);
}
