/*
 * Reads a room's players, deck permission, host and guest under the RoomWait action, or is built
 * in code from a result and a client status.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>A player has come into a room.</summary>
public sealed class JoinRoomReceiveData() : ReceiveBaseData(ActionCode.RoomWait)
{
    public Dictionary<string, PlayerRoomData?>? Players;
    public AllowSelect AllowSelect;
    /// <summary>
    /// Nullable, so that no host stays distinct from user 0.
    /// </summary>
    public int? HostUserId;
    public int GuestLevel;
    public TextParameter? GuestName;

    /// <summary>
    /// Relies on this() to have filled Status before its Result is set, and leaves the room's own
    /// fields unset.
    /// </summary>
    public JoinRoomReceiveData(ServerResult result, ClientStatus clientStatus, int actionUserId)
        : this()
    {
        Status!.Result = result;
        ClientStatus = clientStatus;
        ActionUserId = actionUserId;
    }

    protected override bool OnDeserialize(IJsonReader reader) =>
        reader.ReadDictionary("players", out Players)
        || reader.Read("allow_select", out AllowSelect, false)
        || reader.Read("host_user_id", out HostUserId)
        || reader.Read("guest_level", out GuestLevel)
        || reader.ReadObject("guest_name", ref GuestName);
}
