/*
 * Reads how long to wait, in milliseconds, while there is nothing to watch; Serialize writes
 * nothing.
 */
using Brannock.Serialization;

namespace Requests;

/// <summary>There is nothing to watch yet.</summary>
public sealed class WathingPendingReceiveData : IJsonSerialize
{
    public int WaitMilliseconds;

    public void Serialize(IJsonWriter writer)
    {
    }

    public bool Deserialize(IJsonReader reader) => reader.Read("wait_milliseconds", out WaitMilliseconds);
}
