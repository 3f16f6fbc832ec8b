/*
 * Reads the answer to a heartbeat: its status, and who is online. It implements IReceivedRecord
 * directly instead of deriving from ReceiveBaseData, so it declares and reads the status and
 * acting user itself.
 */
using Brannock.Serialization;

namespace Requests;

public sealed class CheckHartbeatReceiveData : IReceivedRecord
{
    public HandleStatus? Status;
    public bool Online;

    /// <summary>Seconds until the next heartbeat.</summary>
    public int Interval;

    public int ActionUserId;
    public Dictionary<string, bool>? PlayerOnline;

    public bool Deserialize(IJsonReader reader) =>
        reader.ReadObject("_status", ref Status)
        || reader.Read("online", out Online)
        || reader.Read("interval", out Interval)
        || reader.Read("action_user_id", out ActionUserId)
        || reader.Read("player_online", out PlayerOnline);
}
