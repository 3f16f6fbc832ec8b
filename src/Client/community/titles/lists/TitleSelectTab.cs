/*
 * Marks each title with its target place, connects touches to the parent dialog, and only then
 * hands over the list.
 */
using Brannock.UI;

namespace Game.Profile.Title;

public sealed class TitleSelectTab : TitleTab
{
    public void Initialize(List<TitleData> titleItems, ProfileTitleDialog titleDialog, int targetPosition, Action? onInitialized)
    {
        titleItems.ForEach(title => title.position = targetPosition);
        scrollView.OnClickEvent += titleDialog.Selected;
        Show(titleItems, onInitialized);
    }
}
