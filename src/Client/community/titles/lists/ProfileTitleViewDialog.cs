/*
 * Splits the titles into a tab of words and a tab of whole ones and lets the toggles switch
 * between them. StartLoading must have taken the list before OnStarted divides it. Both the button
 * and the background close the screen.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Profile.Title;

/// <summary>Shows all words and whole titles of a "TitleList", owned or not.</summary>
public sealed class ProfileTitleViewDialog : ScreenBase
{
    private List<TitleData> TitleDataList = [];

    [Fill]
    private ToggleGroupBase toggleGroup;

    [Fill]
    private TitleViewTab wordTab;

    [Fill]
    private TitleViewTab setTab;

    [Fill]
    private ButtonBase CloseButton;

    [Fill]
    private ButtonBase Background;

    public override void StartLoading(ScreenData screenData)
    {
        TitleDataList = screenData.GetValue<List<TitleData>>("TitleList") ?? [];
        FinishLoading();
    }

    protected override void OnStarted()
    {
        CloseButton.SetClickCallback(CloseScreen);
        Background.SetClickCallback(CloseScreen);
        // Connecting words have a type of their own, so they appear in neither tab.
        wordTab.Initialize(TitleDataList.FindAll(title => title.TitleType == TitleType.WORD), null);
        setTab.Initialize(TitleDataList.FindAll(title => title.TitleType == TitleType.SET), null);
        // The words are seen first; the other tab waits for its toggle.
        setTab.SetActive(false);
        TitleTab.Switch(toggleGroup, wordTab, setTab);
    }
}
