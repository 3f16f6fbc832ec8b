using Brannock.Serialization;

namespace Requests;

/// <summary>A record that only ever comes from the server.</summary>
public interface IReceivedRecord : IJsonSerialize
{
    void IJsonSerialize.Serialize(IJsonWriter writer) => throw new NotImplementedException($"{GetType().Name}:Serialize");
}
