namespace Brannock.Utility;

/// <summary>How the text of a file becomes a record.</summary>
public enum JsonReadMode
{
    /// <summary>By the keys that the record's members declare.</summary>
    JsonGeneric = 0,

    /// <summary>The record reads itself.</summary>
    JsonCustom = 1,
}
