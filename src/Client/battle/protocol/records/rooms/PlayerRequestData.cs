/*
 * Carries a player's state in battle as JSON: points, life, element levels, deck and field.
 * GameStartReceiveData and ReconnectStartReceiveData hold these records in dictionaries with
 * string keys.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>Where a player stands in a battle.</summary>
public sealed class PlayerRequestData : IJsonSerialize
{
    /// <summary>
    /// Travels as user_id, whereas PlayerRoomData has a string of the same name under
    /// player_battle_id.
    /// </summary>
    public int PlayerBattleId;
    public int SP;
    public bool Online;
    public int NextSP;
    public int Life;
    /// <summary>
    /// Starts empty, but the constructor with arguments may replace it with null, so check before
    /// use.
    /// </summary>
    public Dictionary<string, int>? ElementLevels = [];
    public DeckRequestData? DeckHash;
    public string? PlayerOpenId;

    /// <summary>The cards on the squares.</summary>
    public Dictionary<string, int?>? FieldPosition = [];

    /// <summary>
    /// Null until it is read or set, unlike the two dictionaries that start empty.
    /// </summary>
    public Dictionary<string, int>? Variables;

    public PlayerRequestData()
    {
    }

    /// <summary>
    /// Leaves Online false, NextSP 0, and PlayerOpenId and Variables null; FieldPosition keeps the
    /// empty dictionary from its initializer.
    /// </summary>
    public PlayerRequestData(int playerBattleId, int sP, int life, Dictionary<string, int>? elementLevels, DeckRequestData? deckHash)
    {
        PlayerBattleId = playerBattleId;
        SP = sP;
        Life = life;
        ElementLevels = elementLevels;
        DeckHash = deckHash;
    }

    /// <summary>
    /// FieldPosition and Variables are not written, although Deserialize accepts them, so a copy
    /// made through JSON lacks both.
    /// </summary>
    public void Serialize(IJsonWriter writer)
    {
        writer.Write("user_id", PlayerBattleId);
        writer.Write("sp", SP);
        writer.Write("online", Online);
        writer.Write("next_sp", NextSP);
        writer.Write("life", Life);
        writer.Write("element_levels", ElementLevels);
        writer.Write("deck", DeckHash);
        writer.Write("open_id", PlayerOpenId);
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("user_id", out PlayerBattleId)
        || reader.Read("sp", out SP)
        || reader.Read("online", out Online)
        || reader.Read("next_sp", out NextSP)
        || reader.Read("life", out Life)
        || reader.Read("element_levels", out ElementLevels)
        || reader.ReadObject("deck", ref DeckHash)
        || reader.Read("open_id", out PlayerOpenId)
        || reader.Read("field_position", out FieldPosition)
        || reader.Read("variables", out Variables);
}
