using Brannock.WebviewManagement;
using Engine;

namespace Brannock.ScreenManagement;

/// <content>Ways to a screen beside its name: addresses, the history and the back key.</content>
public sealed partial class ScreenManager
{
    private readonly Dictionary<string, string> urlToScreenName = [];

    /// <summary>How far an address has led.</summary>
    public enum UrlResult
    {
        Success = 0,

        /// <summary>The manager has no screen of that name.</summary>
        NoScreen = 1,

        /// <summary>A screen opened, but none inside it knew the rest of the way.</summary>
        Error = 2,
    }

    /// <summary>Opens the screens of an address: the first here, each further one in a manager inside the one before. All get the values of its query.</summary>
    public bool GotoGameUrl(ScreenUrl url, ScreenOption options, ScreenHistory? sreenHistory = null)
    {
        ArraySegment<string> screens = url.ScreenAddress.Split('/', StringSplitOptions.RemoveEmptyEntries);
        if (screens.Count == 0)
        {
            Log.Warning("[ScreenManager]: GotoGameURL: Url is empty");
            return true;
        }

        var data = new ScreenData();
        foreach (var entry in url.GetAllQueryStringEntries())
            data.SetValue(entry.Name, entry.Value);
        return GotoGameUrl(screens, data, options) == UrlResult.Success;
    }

    public void OnReturnButtonClicked() => ReturnToLastScreen();

    /// <summary>Goes back to the screen before this one in the manager's history. The answer says nothing.</summary>
    public bool ReturnToLastScreen()
    {
        if (ScreenHistoryManager.Instance?.GetScreenHistory(this) is not { } history || history.HistoryScreen() is not { Length: > 0 } earlier)
            return false;
        GotoGameUrl(new ScreenUrl(earlier), ScreenOption.IsReturn, history);
        history.RemoveToHistory();
        return false;
    }

    /// <summary>Records a screen that has none inside it; of the others, the inner one is the place to return to.</summary>
    public void ReturnToAddHistroy(ScreenBase newScreen, ScreenHistory screenHistory, string screenName)
    {
        if (newScreen.ChildScreenManager is not { DefaultScreenName.Length: > 0 })
            AddHistoryCallback(screenName, screenHistory);
    }

    public void AddHistoryCallback(string screenName, ScreenHistory screenHistory)
    {
        if (ScreenHistoryManager.Instance is { } manager)
            screenHistory.AddToHistory(ScreenUrl.GetRecursionGameUrl(manager.SceneObject, screenName), this);
    }

    /// <summary>Whether the manager has a template of that name.</summary>
    /// <param name="screenName">The screen's name.</param>
    /// <param name="urlName">Whether it is the name in addresses.</param>
    public bool HasScreen(string screenName, bool urlName = false) =>
        urlName
            ? FindScreenByAddress(screenName) is not null
            : screenTemplates.Exists(template => template.Name == screenName)
                || (Source == ScreenManagerSource.Bundles && Categories.Exists(category => category.ScreenRefs.Exists(screen => screen.Name == screenName)));

    private void AddAddresses(IEnumerable<ScreenBase> templates)
    {
        foreach (var template in templates)
        {
            if (template.GameUrlName.Length > 0)
                urlToScreenName[template.GameUrlName] = template.Name;
        }
    }

    /// <summary>The screen that has a name in addresses. Templates that lie in bundles are looked at only when an address asks for one.</summary>
    private string? FindScreenByAddress(string urlName) =>
        urlToScreenName.GetValueOrDefault(urlName)
            ?? Categories.SelectMany(category => category.ScreenRefs).Select(screen => screen.Name)
                .FirstOrDefault(name => Bundle.Find<SceneObject>(name)?.GetComponent<ScreenBase>()?.GameUrlName == urlName);

    private UrlResult GotoGameUrl(ArraySegment<string> screens, ScreenData data, ScreenOption options)
    {
        if (FindScreenByAddress(screens[0]) is not { } screenName || !ChangeScreen(screenName, data, options))
            return UrlResult.NoScreen;
        var inner = children.Where(child => activeScreen is not null && IsInside(child.SceneObject, activeScreen.SceneObject)).ToList();
        if (inner.Count == 0 || screens.Count == 1)
            return UrlResult.Success;
        if (inner.Exists(child => child.GotoGameUrl(screens[1..], data, options) == UrlResult.Success))
            return UrlResult.Success;
        CloseActiveScreen();
        return UrlResult.Error;
    }

    internal static bool IsInside(SceneObject? at, SceneObject outer)
    {
        while (at is not null && at != outer)
            at = at.Parent;
        return at is not null;
    }

    private void AnswerKeys()
    {
        if (parentScreenManager is not null)
            return;
        var keys = Stage.Current.Service<ScreenKeys>();
        if (keys.WasPressedFor(this, Key.Escape))
            DoScreenBack();
        else if (keys.WasPressedFor(this, Key.Enter) && WebViewManager.Instance is not { IsOpen: true })
            FrontScreen?.OnEnterKey();
    }

    private void DoScreenBack()
    {
        if (WebViewManager.Instance is { IsOpen: true } page)
        {
            page.GoBack();
            return;
        }

        if (UIManager.Instance?.HidePopupObj() == true || TopActiveScreen() is not { } screen)
            return;
        GameLog.Output($"{screen.Name}: Escape Key.");
        if (screen.ChildScreenManager?.Scroller is { HasPrevScreen: true } pages)
            pages.ScrollToPrevScreen();
        else if (IsTargetScreenToHome(screen))
            ChangeScreen("HomeScreen", ScreenOption.None);
        else
            screen.Android_OnEnterBackButton();
    }

    /// <summary>What lies in front of all that this manager shows: a dialog, or else its own screen.</summary>
    private ScreenBase? FrontScreen =>
        children.LastOrDefault(static child => child is { Mode: ScreenManagerMode.Dialog, ActiveScreen: not null })?.ActiveScreen ?? DialogScreenManager?.ActiveScreen ?? ActiveScreen;

    private static bool IsTargetScreenToHome(ScreenBase screen) => screen.Name is "ShopScreen" or "CardScreen" or "SearchScreen" or "SocialScreen" or "SettingsScreen";

    /// <summary>The screen that the back key means; none while a screen inside this one would take it.</summary>
    internal ScreenBase? TopActiveScreen()
    {
        if (children.Any(child => child.Mode != ScreenManagerMode.Dialog && child.TopActiveScreen() is not null))
            return null;
        return FrontScreen is { IsAndroidBackButtonEnabled: true } screen ? screen : null;
    }
}
