/// <summary>Scrolls a whole catalogue.</summary>
public sealed class ShopTopFrameScroll : ShopTopScroll;
