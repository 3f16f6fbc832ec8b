using Brannock.Relay;
using Requests;

namespace Game.Battle;

/// <summary>Takes the messages that the battle's channel does not handle itself.</summary>
public interface IChannelMessageHandler
{
    void OnMessageReceived(ActionCode actionCode, RelayMessage message);
}
