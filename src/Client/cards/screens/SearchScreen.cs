using Brannock.ScreenManagement;
using Engine;

/// <summary>What the footer's tab opens; the <see cref="CardSearchScreen"/> stands in its manager.</summary>
public sealed class SearchScreen : ScreenBase
{
    [Fill]
    public ScreenManager SearchScreenManager;
}
