using Engine;

/// <summary>Marks the frame around a catalogue.</summary>
public sealed class ShopTopFrame : Component;
