namespace Server.Faults;

/// <summary>What becomes of an answer.</summary>
public enum FaultKind
{
    /// <summary>Nothing; such a fault only delays.</summary>
    None,

    /// <summary>The HTTP status <see cref="Fault.Value"/> without a body; the call is not carried out.</summary>
    Status,

    /// <summary>The result code <see cref="Fault.Value"/> without a payload; the call is not carried out.</summary>
    Result,

    /// <summary>A body that no reader understands; the call is not carried out.</summary>
    Unreadable,

    /// <summary>No answer ever. On a socket, messages are lost both ways while the connection stays open.</summary>
    Silent,

    /// <summary>The connection breaks in the middle of the answer. On a socket it breaks at once, the open ones too.</summary>
    Cut,

    /// <summary>The full length with wrong bytes in the middle.</summary>
    Damaged,

    /// <summary>Only the first half, as if it were all.</summary>
    Short,

    /// <summary>A newer server's answer: keys that nobody knows stand between the others.</summary>
    UnknownKeys,

    /// <summary>Every value is of another type than it should be.</summary>
    WrongTypes,

    /// <summary>The answer comes bit by bit over <see cref="Fault.Value"/> milliseconds.</summary>
    Slow,

    /// <summary>A topic answers a join or a message with an error.</summary>
    Refuse,
}
