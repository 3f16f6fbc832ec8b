using Brannock.Serialization;
using Newtonsoft.Json;

namespace Brannock.Relay;

/// <summary>What became of a push. Two replies are equal when they say the same.</summary>
public struct RelayReply : IJsonSerialize, IEquatable<RelayReply>
{
    private StatusCode status;
    private string? rawJson;

    public RelayReply(StatusCode status)
    {
        this.status = status;
    }

    public enum StatusCode
    {
        Ok,
        Error,

        /// <summary>No answer came in time.</summary>
        Timeout,
    }

    public readonly StatusCode Status => status;

    public static bool operator ==(RelayReply a, RelayReply b) => a.Equals(b);

    public static bool operator !=(RelayReply a, RelayReply b) => !a.Equals(b);

    public void SetRawJson(string json) => rawJson = json;

    /// <summary>A reader that stands before the value of "response"; nothing when there is none.</summary>
    public readonly JsonReader? GetResponseJsonReader() => RelayMessage.OpenAt(rawJson, "response");

    public readonly void Serialize(IJsonWriter writer) => writer.Write("status", status.Serialize());

    public bool Deserialize(IJsonReader reader)
    {
        if (!reader.Read("status", out string? text))
            return false;
        status = text is null ? StatusCode.Ok : ReplyStatusExtensions.Parse(text.ToLowerInvariant());
        return true;
    }

    public readonly bool Equals(RelayReply other) => status == other.status;

    public override readonly bool Equals(object? obj) => obj is RelayReply other && Equals(other);

    public override readonly int GetHashCode() => (int)status;

    public override readonly string ToString() => rawJson ?? "";
}
