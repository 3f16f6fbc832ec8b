/// <summary>The lights of a slot that holds a card.</summary>
public sealed class GachaCardEffect : GachaSlotEffect;
