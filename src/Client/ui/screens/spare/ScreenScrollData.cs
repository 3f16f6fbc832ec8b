using Brannock.ScrollView;

namespace Brannock.ScreenManagement;

/// <summary>Screens of one manager, by name, as the items of a <see cref="ScrollViewController"/>.</summary>
public sealed class ScreenScrollData(ScreenManager screenManager, string[] scrollScreens) : ScrollData
{
    public ScreenManager ScreenManager { get; } = screenManager;

    public string[] ScrollScreens { get; } = scrollScreens;
}
