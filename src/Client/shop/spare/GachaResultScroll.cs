/// <summary>Pages through what packs have brought.</summary>
public sealed class GachaResultScroll : ShopTopScroll;
