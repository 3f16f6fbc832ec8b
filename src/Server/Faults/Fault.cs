/*
 * Describes a deliberate failure and reads it from a line of words. TryParse first cuts off the
 * message, then hands the remaining words one by one to TryAdd, which returns a changed copy of
 * the immutable record through its ref parameter. The first word that isn't understood ends the
 * reading with an error and no fault.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;

namespace Server.Faults;

/// <summary>Something that goes wrong on purpose.</summary>
public sealed record Fault(FaultKind Kind, int Value = 0)
{
    /// <summary>How long a request waits before anything else happens; messages on sockets don't wait.</summary>
    public TimeSpan Delay { get; init; }

    /// <summary>The error message beside a result code.</summary>
    public string? Message { get; init; }

    /// <summary>Only the next request meets it.</summary>
    public bool Once { get; init; }

    /// <summary>Reads words such as "status=500 once", "delay=2000 cut" or "result=600000 message=x,2030-01-01 00:00:00".</summary>
    internal static bool TryParse(string text, [NotNullWhen(true)] out Fault? fault, out string error)
    {
        // With no words at all this stays the result: a fault that neither delays nor spoils
        // anything.
        fault = new Fault(FaultKind.None);
        error = "";
        // A message may hold spaces, so it runs to the end of the line and has to come last; a
        // "once" behind it would be part of the message. "result=5 message=a b" leaves "result=5 "
        // for the words and "a b" as the message.
        var messageStart = text.IndexOf("message=", StringComparison.Ordinal);
        if (messageStart >= 0)
        {
            fault = fault with { Message = text[(messageStart + "message=".Length)..] };
            text = text[..messageStart];
        }

        // Words apply from left to right and a later kind replaces an earlier one, while a value
        // stays until another word sets it: "status=500 cut" ends as Cut with the value 500.
        foreach (var word in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!TryAdd(word, ref fault))
            {
                error = $"\"{word}\" is no fault";
                fault = null;
                return false;
            }
        }

        return true;
    }

    private static bool TryAdd(string word, ref Fault fault)
    {
        var parts = word.Split('=');
        var value = 0;
        // NumberStyles.None admits digits only, so "delay=-5", "delay= " and numbers too large for
        // an int are refused, as is a word with two equals signs.
        if (parts.Length > 2 || (parts.Length == 2 && !int.TryParse(parts[1], NumberStyles.None, CultureInfo.InvariantCulture, out value)))
            return false;
        // The number of parts is matched too, so "once=1" and a bare "status" are no faults.
        // "nopayload" leaves the value alone, which is 0 unless an earlier word set it.
        Fault? next = (parts[0], parts.Length) switch
        {
            ("once", 1) => fault with { Once = true },
            ("delay", 2) => fault with { Delay = TimeSpan.FromMilliseconds(value) },
            ("status", 2) => fault with { Kind = FaultKind.Status, Value = value },
            ("missing", 1) => fault with { Kind = FaultKind.Status, Value = 404 },
            ("result", 2) => fault with { Kind = FaultKind.Result, Value = value },
            ("nopayload", 1) => fault with { Kind = FaultKind.Result },
            ("unreadable", 1) => fault with { Kind = FaultKind.Unreadable },
            ("silent", 1) => fault with { Kind = FaultKind.Silent },
            ("cut", 1) => fault with { Kind = FaultKind.Cut },
            ("damaged", 1) => fault with { Kind = FaultKind.Damaged },
            ("short", 1) => fault with { Kind = FaultKind.Short },
            ("unknownkeys", 1) => fault with { Kind = FaultKind.UnknownKeys },
            ("wrongtypes", 1) => fault with { Kind = FaultKind.WrongTypes },
            ("slow", 2) => fault with { Kind = FaultKind.Slow, Value = value },
            ("refuse", 1) => fault with { Kind = FaultKind.Refuse },
            _ => null,
        };
        fault = next ?? fault;
        return next is not null;
    }
}
