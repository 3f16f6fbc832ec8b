/// <summary>The lights of a slot that holds a shield.</summary>
public sealed class GachaShieldEffect : GachaSlotEffect;
