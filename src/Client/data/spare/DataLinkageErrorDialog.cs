using Engine;

/// <summary>Marks a dialog that tells of a failed transfer.</summary>
public sealed class DataLinkageErrorDialog : Component;
