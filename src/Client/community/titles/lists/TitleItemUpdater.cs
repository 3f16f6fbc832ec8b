using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

namespace Game.Profile.Title;

/// <summary>A title's row: its kind and its words.</summary>
public abstract class TitleItemUpdater : AdvScrollUpdaterBase
{
    private TitleData? titleData;

    [Fill]
    protected Label typeText;

    [Fill]
    private Label nameText;

    [Fill]
    private ButtonBase itemButton;

    public event Action<TitleData>? OnClickEvent;

    protected abstract void ShowKind(TitleData title);

    protected override void OnStarted() => itemButton.SetClickCallback(() => OnClickEvent?.Invoke(titleData!));

    protected override void onUpdate(int index, AdvScrollData scrollData)
    {
        titleData = scrollData.GetData<TitleData>(index)!;
        // The blanks with which a word joins others would push it to the right.
        nameText.Text = titleData.Title?.Trim() ?? "";
        ShowKind(titleData);
    }
}
