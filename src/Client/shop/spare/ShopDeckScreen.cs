using Brannock.ScreenManagement;

/// <summary>A page of decks that its template fills alone.</summary>
public sealed class ShopDeckScreen : ScreenBase;
