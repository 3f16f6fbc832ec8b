/*
 * Sorts the offered titles into a tab of single parts and, for the upper place only, a tab of
 * whole titles. Each tab passes a touched title to the parent dialog's Selected, which puts it
 * into the place being edited.
 */
using System.Numerics;
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;
using Game.Profile.Title;

/// <summary>Offers those titles of a "TitleList" that the player owns and that fit a "Position", and tells the choice to its "Parent".</summary>
public sealed class ProfileTitleSelectDialog : CommonDialog
{
    private const float TabsHeight = 71;

    [Fill]
    private ToggleGroupBase toggleGroup;

    [Fill]
    private TitleSelectTab wordTab;

    [Fill]
    private TitleSelectTab setTab;

    [Fill]
    private List<SceneObject> tabList = [];

    [Fill]
    private SceneObject scrollArea;

    protected override void onStart()
    {
        // The parent is required, because the tabs attach its method to their lists.
        var titleDialog = ScreenData.GetValue<ProfileTitleDialog>("Parent")!;
        var position = ScreenData.GetValue<int>("Position");
        wordTab.Initialize(Owned(position == TitlePosition.Center ? TitleType.CONNECT : TitleType.WORD), titleDialog, position, null);
        setTab.SetActive(false);
        if (position != TitlePosition.Upper)
        {
            RemoveTabs();
            return;
        }

        // Set only marks the rows; the parent still stores the choice in the upper place.
        setTab.Initialize(Owned(TitleType.SET), titleDialog, TitlePosition.Set, null);
        TitleTab.Switch(toggleGroup, wordTab, setTab);
    }

    /// <summary>
    /// The "empty" entry that the parent adds is marked as owned and has the fitting type, so it
    /// passes this filter.
    /// </summary>
    private List<TitleData> Owned(TitleType type) => ScreenData.GetValue<List<TitleData>>("TitleList")?.FindAll(title => title.getFlg && title.TitleType == type) ?? [];

    private void RemoveTabs()
    {
        tabList.ForEach(tab => tab.SetActive(false));
        // The list grows by the height that the hidden tabs leave free.
        scrollArea.Transform.OffsetMax += new Vector2(0, TabsHeight);
    }
}
