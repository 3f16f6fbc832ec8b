/*
 * Reads a relay message's payload as a T, and later passes the resulting event to the callback
 * given at construction, along with the battle event object it was built with. A failed read shows
 * as a false return, not as an exception.
 */
using System.Diagnostics.CodeAnalysis;
using Brannock.Relay;
using Requests;

namespace Game.Battle;

public sealed class MessageListener<T>(GameBattleEvent battleEvent, Action<GameBattleEvent, EventData> callback) : IMessageListener
    where T : ReceiveBaseData, new()
{
    public bool TryConvertMessage(RelayMessage message, [NotNullWhen(true)] out ReceiveBaseData? record, out string error)
    {
        record = null;
        // Set up front and left in place on success, so only the return value tells the outcome.
        error = "Failed to Convert Message";
        try
        {
            if (message.TryDeserializePayload<T>(out var read))
                record = read;
        }
        catch (Exception failure)
        {
            // An exception replaces the general text with its full details; a read that merely
            // returns false keeps the general text.
            error = failure.ToString();
        }

        return record is not null;
    }

    public void TriggerEvent(EventData eventData) => callback(battleEvent, eventData);
}
