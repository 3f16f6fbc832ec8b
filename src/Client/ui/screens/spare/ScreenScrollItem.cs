using Brannock.ScrollView;
using Engine;

namespace Brannock.ScreenManagement;

/// <summary>Holds a screen in an element of a <see cref="ScrollViewController"/>: the one that it is given first.</summary>
public sealed class ScreenScrollItem : Component, IScrollUpdater
{
    private ScreenBase? screen;

    public void SetActive(bool value)
    {
    }

    public void OnSetupItems(Action<int>? callback)
    {
    }

    public void OnUpdateItems(ScrollData scrollData, int index)
    {
        if (screen is null && ScrollData.ConvertTo<ScreenScrollData>(scrollData) is { } data && index >= 0 && index < data.ScrollScreens.Length)
            screen = data.ScreenManager.PreloadScreen(data.ScrollScreens[index], SceneObject);
    }
}
