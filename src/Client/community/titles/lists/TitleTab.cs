using Brannock.AdvScroll;
using Brannock.UI;
using Engine;

namespace Game.Profile.Title;

/// <summary>One of a dialog's two lists of titles.</summary>
public abstract class TitleTab : Component
{
    private Action? setUp;

    [Fill]
    protected TitleListScrollView scrollView;

    /// <summary>Lets the toggle "WordTab" show the words, and any other the whole titles.</summary>
    public static void Switch(ToggleGroupBase toggles, TitleTab words, TitleTab sets) => toggles.OnActiveToggleChanged += toggle =>
    {
        var isWords = toggle.Name == "WordTab";
        words.SetActive(isWords);
        sets.SetActive(!isWords);
    };

    public void SetActive(bool active) => SceneObject.SetActive(active);

    public void OnRefresh(List<TitleData> titleItems) => scrollView.OnRefresh(AdvScrollUtility.GetScrollData(titleItems));

    /// <summary>A list measures itself, so it is built when the tab is first seen.</summary>
    protected void Show(List<TitleData> titleItems, Action? onInitialized) => setUp = () => scrollView.OnInit(AdvScrollUtility.GetScrollData(titleItems), onInitialized);

    protected override void OnStarted() => setUp?.Invoke();
}
