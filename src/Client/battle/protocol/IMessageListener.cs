using System.Diagnostics.CodeAnalysis;
using Brannock.Relay;
using Requests;

namespace Game.Battle;

/// <summary>Knows how the messages of one code are read and what they mean to the battle.</summary>
public interface IMessageListener
{
    bool TryConvertMessage(RelayMessage message, [NotNullWhen(true)] out ReceiveBaseData? record, out string error);

    void TriggerEvent(EventData eventData);
}
