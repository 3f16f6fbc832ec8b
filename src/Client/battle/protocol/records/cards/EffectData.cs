namespace Requests;

/// <summary>A skill's effect on a card.</summary>
public sealed class EffectData;
