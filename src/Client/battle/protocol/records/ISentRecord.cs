using Brannock.Serialization;

namespace Requests;

/// <summary>A record that only ever goes to the server.</summary>
public interface ISentRecord : IJsonSerialize
{
    bool IJsonSerialize.Deserialize(IJsonReader reader) => throw new NotImplementedException($"{GetType().Name}:Deserialize");
}
