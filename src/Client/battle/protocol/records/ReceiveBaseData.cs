using System.Globalization;
using Brannock.Serialization;

namespace Requests;

/// <summary>What every battle message from the server carries. Derived records add what their step needs.</summary>
public abstract class ReceiveBaseData(ActionCode actionCode) : IJsonSerialize
{
    public ClientStatus ClientStatus;

    /// <summary>The player whose step this is.</summary>
    public int ActionUserId;

    public BattleRequestData? Battle;

    /// <summary>Marks the last message of a history that is played again.</summary>
    public bool IsUnlock;

    public string? OpenId;
    public HandleStatus? Status = new() { ActionCode = actionCode };
    public DateTime ServerTimestamp;

    /// <summary>Lines for the battle's log.</summary>
    public BattleLogData[]? BattleHistoryData;

    public ReceiveDebugData? Debug;

    public void Serialize(IJsonWriter writer)
    {
    }

    public bool Deserialize(IJsonReader reader) =>
        reader.Read("client_status", out ClientStatus, false)
        || reader.Read("action_user_id", out ActionUserId)
        || reader.ReadObject("battle", ref Battle)
        || reader.Read("is_unlock", out IsUnlock)
        || reader.Read("open_id", out OpenId)
        || reader.ReadObject("_status", ref Status)
        || reader.Read("server_timestamp", out ServerTimestamp)
        || reader.ReadObjectArray("battle_history", out BattleHistoryData)
        || OnDeserialize(reader);

    /// <summary>Messages name the players by their numbers in the battle, as text.</summary>
    protected static string Key(int battleId) => battleId.ToString(CultureInfo.InvariantCulture);

    protected static Dictionary<string, T> ByPlayer<T>(int firstId, int secondId, T first, T second) => new() { [Key(firstId)] = first, [Key(secondId)] = second };

    /// <summary>Is offered what the envelope does not know.</summary>
    protected virtual bool OnDeserialize(IJsonReader reader) => false;
}
