/*
 * Shows the notices passed under "data", split by type over three tabs. StartLoading asks for
 * their banners, and the callback of that request fills the tabs, opens the first and finishes the
 * loading. From then on the toggles switch tabs by name. Each tab keeps its own IsUpdate, which
 * decides the answer on closing and, in OnDestroyed, whether the badge may be cleared.
 */
using Brannock.ScreenManagement;
using Brannock.UI;
using Engine;

namespace Game.Notice;

/// <summary>The notices in three tabs. Its button answers Yes when the player has read a new one.</summary>
public sealed class NoticeDialog : ScreenBase
{
    [Fill] private ToggleGroupBase ToggleGroup;
    [Fill] private NoticeTab NoticeTab;
    [Fill] private MaintenanceTab MaintenanceTab;
    [Fill] private InformationTab InformationTab;
    [Fill] private ButtonBase CloseButton;
    private List<NoticeData> notices = [];
    private IDisposable? bannerRequest;

    /// <summary>The toggles bear the names of the types.</summary>
    private (NoticeType Type, NoticeTabBase Tab)[] Tabs =>
        [(NoticeType.Notice, NoticeTab), (NoticeType.Maintenance, MaintenanceTab), (NoticeType.Information, InformationTab)];

    public override void StartLoading(ScreenData screenData)
    {
        notices = screenData.GetValue<List<NoticeData>>("data") ?? [];
        // The tabs wait for this callback because the rows read their textures from the notices.
        // The handle is kept so that OnDestroyed can dispose of the request.
        bannerRequest = BannerUtil.GetBanners(notices, _ => FillTabs(), true);
    }

    public void SwitchTab(string name)
    {
        // The name must equal the enum name: "Maintenance" shows that tab and hides the other two,
        // and a name that matches none hides all three.
        foreach (var (type, tab) in Tabs)
            tab.SetActive(name == type.ToString());
    }

    public void DialogClose(DialogResult result, ScreenData? data)
    {
        CloseScreen();
        // A read notice overrides the result passed in, so the None of the close button becomes
        // Yes once a tab has IsUpdate set.
        screenCallback?.Invoke(new DialogResultData(Tabs.Any(entry => entry.Tab.IsUpdate) ? DialogResult.Yes : result, data));
    }

    protected override void OnStarted()
    {
        CloseButton.SetClickCallback(() => DialogClose(DialogResult.None, null));
        ToggleGroup.OnActiveToggleChanged += toggle => SwitchTab(toggle.Name);
    }

    protected override void OnDestroyed()
    {
        bannerRequest?.Dispose();
        foreach (var notice in notices)
        {
            // The dialog destroys the banner textures itself; the null keeps a notice that
            // outlives it from pointing at a destroyed one.
            notice.Texture?.Destroy();
            notice.Texture = null;
        }

        // After the back key the home screen is not asked anew, and would keep its mark.
        if (Tabs.Any(entry => entry.Tab.IsUpdate) && !notices.Exists(notice => notice.Unread))
            GameDatabase.Badge.SetBadge(GameBadgeType.Infomation, false);
    }

    private void FillTabs()
    {
        foreach (var (type, tab) in Tabs)
            tab.OnInitialize(notices.FindAll(notice => notice.Type == type));
        SwitchTab(nameof(NoticeType.Notice));
        FinishLoading();
    }
}
