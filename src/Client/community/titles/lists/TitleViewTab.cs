/*
 * Passes its titles on without marking them or listening for touches.
 */
namespace Game.Profile.Title;

public sealed class TitleViewTab : TitleTab
{
    public void Initialize(List<TitleData> titleItems, Action? onInitialized) => Show(titleItems, onInitialized);
}
