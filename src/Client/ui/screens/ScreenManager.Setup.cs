using System.Collections;
using System.Numerics;
using Brannock.Resource;
using Engine;

namespace Brannock.ScreenManagement;

/// <content>How a manager comes to life: its settings, its place among the others, its templates, header and footer.</content>
public sealed partial class ScreenManager
{
    private static ScreenManager? main;
    private static ScreenManager? sub;

    private readonly SafeList<ScreenManager> children = [];
    private readonly List<ScreenBase> screenTemplates = [];
    private ResourceCache cache;
    private SceneObject canvasTransform;
    private ScreenManager? parentScreenManager;
    private ScreenData? initScreenData;
    private Header? header;
    private Footer? footer;
    private bool isRegistered;
    private (ScreenBase Screen, ScreenData? Data, int Version)? openedDefault;

    public event Action? OnSetupComplete;

    /// <summary>The first manager without one above it.</summary>
    public static ScreenManager? Main => main.Exists() ? main : null;

    /// <summary>The second one.</summary>
    public static ScreenManager? Sub => sub.Exists() ? sub : null;

    public bool IsMain => Main == this;

    [Fill]
    public ScreenManagerSetupMode SetupMode { get; set; } = ScreenManagerSetupMode.Immediate;

    [Fill]
    public ScreenManagerMode Mode { get; set; }

    [Fill]
    public ScreenManagerSource Source { get; set; }

    /// <summary>The screen that opens by itself; empty for managers that start empty.</summary>
    [Fill]
    public string DefaultScreenName { get; set; } = "";

    /// <summary>Shows this manager's dialogs.</summary>
    [Fill]
    public ScreenManager? DialogScreenManager { get; set; }

    /// <summary>The category whose screens stand side by side, in the mode for that.</summary>
    [Fill]
    public string ScrollingCategory { get; set; } = "";

    [Fill]
    public Header? HeaderObj { get; set; }

    [Fill]
    public Footer? FooterObj { get; set; }

    /// <summary>Whether the player may swipe between screens that stand side by side.</summary>
    [Fill]
    public bool IsScrollingEnabled { get; set; } = true;

    [Fill]
    public bool IsScrollingSafeArea { get; set; }

    /// <summary>Whether the front dialog goes when another screen opens.</summary>
    [Fill]
    public bool IsCloseAllDialogsOnScreenChange { get; set; }

    /// <summary>Holds the screens; else the manager's own object does.</summary>
    [Fill]
    public SceneObject? ScreenParent { get; set; }

    /// <summary>Whether screens keep <see cref="ScreenSize"/> in a wider window, with <see cref="LetterboxObject"/> beside them.</summary>
    [Fill]
    public bool IsWideFixation { get; set; }

    [Fill]
    public Vector2 ScreenSize { get; set; } = Canvas.ReferenceSize;

    [Fill]
    public SceneObject? LetterboxObject { get; set; }

    /// <summary>Shown on displays that hide a part of their edge, like the next one.</summary>
    [Fill]
    public SceneObject? SafeAreaHeaderObject { get; set; }

    [Fill]
    public SceneObject? SafeAreaFooterObject { get; set; }

    [Fill]
    public List<ScreenCategory> Categories { get; set; } = [];

    /// <summary>Templates outside the categories; new ones belong into a category.</summary>
    [Fill]
    public List<ScreenBase> Screens { get; set; } = [];

    [Fill]
    public HistoryType HistoryType { get; set; }

    public Canvas? Canvas { get; private set; }

    public Header? Header => header.Exists() ? header : null;

    public Footer? Footer => footer.Exists() ? footer : null;

    /// <summary>How much higher the manager is than the reference of its canvas.</summary>
    public float DiffHeight { get; private set; }

    public bool IsSetupComplete { get; private set; }

    public void AddChild(ScreenManager child) => children.Add(child);

    public void RemoveChild(ScreenManager child) => children.Remove(child);

    /// <summary>The manager on the topmost object above this one; null when that has none.</summary>
    public ScreenManager? RootParentScreenManager() => SceneObject.Root.GetComponent<ScreenManager>();

    /// <summary>Sets what the default screen is to know when it opens by itself.</summary>
    public void SetInitializeScreenData(ScreenData? screenData) => initScreenData = screenData;

    public ScreenCategory? FindScreenCategoryByName(string categoryName)
    {
        var category = Categories.Find(category => category.Name == categoryName);
        if (category is null)
            Log.Error($"[ScreenManager]: スクリーンのカテゴリーを見つけられません： {categoryName}");
        return category;
    }

    /// <summary>Loads the bundles of a category, so that its screens can open; calls back with false when there is no such category.</summary>
    public void LoadCategory(string categoryName, Action<bool>? onComplete)
    {
        if (Categories.Find(category => category.Name == categoryName) is { } category)
            Load(category.ScreenRefs, onComplete);
        else
            onComplete?.Invoke(false);
    }

    public ScreenBase? FindScreenTemplateByName(string screenName)
    {
        var template = screenTemplates.Find(template => template.Name == screenName);
        if (template is null && Source == ScreenManagerSource.Bundles)
            template = (Bundle.Find<SceneObject>(screenName) ?? GameResourceManager.GetAsset<SceneObject>(screenName, cache))?.GetComponent<ScreenBase>();
        if (template is null)
            Log.Error($"[ScreenManager]: スクリーンを見つけられません: {screenName}");
        return template;
    }

    /// <summary>Adds a template at run time. It has no name in addresses.</summary>
    public void AddExternalScreenTemplate(SceneObject? template)
    {
        if (!template.Exists())
            return;
        if (template.GetComponent<ScreenBase>() is { } screen)
            screenTemplates.Add(screen);
        else
            Log.Error($"[ScreenManager]: {template.Name}にはScreenBaseコンポーネントが見つけられません！");
    }

    /// <summary>Gives up the bundles that the screens came from.</summary>
    public void UnloadResources()
    {
        if (Source == ScreenManagerSource.Bundles && GameResourceManager.Instance is { } resources)
            Categories.ForEach(category => resources.UnloadResource(category.ScreenRefs, cache));
    }

    public void RemoveHeaderAndFooter()
    {
        Header?.SceneObject.Destroy();
        Footer?.SceneObject.Destroy();
    }

    /// <summary>Moves a screen by whole widths and heights of the main canvas.</summary>
    public void SetScreenPosition(ScreenBase screen, int xOffset, int yOffset)
    {
        if (UIManager.MainCanvas is { } canvas)
            screen.Transform.AnchoredPosition += canvas.Size * new Vector2(xOffset, yOffset * canvas.Transform.LocalScale.Y);
    }

    public void SetInputEnabled(bool value)
    {
    }

    /// <summary>
    /// Opens the default screen for whoever holds this manager, unless it is there already and would learn nothing new.
    /// A manager whose templates are still to come does so itself.
    /// </summary>
    internal void OpenDefaultScreen()
    {
        if (Mode == ScreenManagerMode.Scrolling || DefaultScreenName.Length == 0 || !isRegistered || HasDefaultScreen())
            return;
        if (Source == ScreenManagerSource.Bundles && !IsSetupComplete)
            return;
        if (ChangeToDefaultScreen(ScreenOption.None) && ActiveScreen is { } screen)
            openedDefault = (screen, initScreenData, initScreenData?.Version ?? 0);
    }

    protected override void OnCreated()
    {
        if (SceneObject.IsActive)
            Register();
    }

    protected override void OnEnabled()
    {
        if (!isRegistered)
            Register();
    }

    protected override void OnStarted()
    {
        if (GameUtility.HasSafeAreaInsets())
        {
            DiffHeight = Transform.Rect.Height - (Canvas is null ? 0 : Canvas.ReferenceSize.Y);
            SafeAreaHeaderObject?.SetActive(true);
            SafeAreaFooterObject?.SetActive(true);
        }

        if (SetupMode == ScreenManagerSetupMode.Immediate)
            Setup();
        FitWideDisplay();
    }

    protected override void OnDestroyed()
    {
        foreach (var screen in loadingScreens)
            ReleaseMask(screen);
        UnloadResources();
        parentScreenManager?.RemoveChild(this);
        Stage.Current.Service<ScreenKeys>().Remove(this);
        GameEngine.UnregisterEngineInitializedEvent(OnGameEngineInitialized);
        if (ReferenceEquals(main, this))
            main = null;
        if (ReferenceEquals(sub, this))
            sub = null;
    }

    /// <summary>Takes the manager's place among the others. What is off in its template takes it when it is first switched on.</summary>
    private void Register()
    {
        if (GameEngine.Instance is null)
        {
            Log.Warning($"[ScreenManager({Name})]: there is no engine object");
            SceneObject.Destroy();
            return;
        }

        isRegistered = true;
        if (SceneObject.Parent?.GetComponentAbove<ScreenManager>() is null)
            Stage.Current.Service<ScreenKeys>().Add(this);
        cache = new ResourceCache($"{Name} cache");
        Canvas = GetComponent<Canvas>();
        canvasTransform = ScreenParent ?? SceneObject;
        if (!TryTakePlace())
        {
            Log.Error("[ScreenManager]: Multiple instances detected!");
            return;
        }

        screenTemplates.AddRange(Categories.SelectMany(category => category.Screens));
        if (Screens.Count > 0)
        {
            screenTemplates.AddRange(Screens);
            Log.Error($"[ScreenManager({Name}): Still Has Screens!");
        }

        AddAddresses(screenTemplates);
        if (SetupMode != ScreenManagerSetupMode.OnEngineInitialized || GameEngine.IsStartInitialized)
        {
            SetupMode = ScreenManagerSetupMode.Immediate;
            return;
        }

        GameEngine.RegisterEngineInitializedEvent(OnGameEngineInitialized);
        SceneObject.SetActive(false);
    }

    private bool TryTakePlace()
    {
        if (SceneObject.Parent is { } parent)
        {
            parentScreenManager = parent.GetComponentAbove<ScreenManager>();
            parentScreenManager?.AddChild(this);
        }
        else if (Main is null)
        {
            main = this;
        }
        else if (Sub is null)
        {
            sub = this;
        }
        else
        {
            return false;
        }

        return true;
    }

    private void OnGameEngineInitialized()
    {
        // Before the first frame it is set up like any other; after that it is too late for that hook.
        SetupMode = ScreenManagerSetupMode.Immediate;
        SceneObject.SetActive(true);
    }

    private void Setup()
    {
        if (HeaderObj is not null)
        {
            header = (Header)HeaderObj.CopyObject(canvasTransform);
            header.SetScreenManager(this);
        }

        if (FooterObj is not null)
        {
            footer = (Footer)FooterObj.CopyObject(canvasTransform);
            footer.Initialize(this);
        }

        DialogScreenManager?.SceneObject.MoveToFront();
        if (Source == ScreenManagerSource.Bundles)
            Load([.. Categories.Where(category => category.IsPreloadBundles).SelectMany(category => category.ScreenRefs)], _ => OnBundlesLoaded());
        else
            SetupComplete();
    }

    private void OnBundlesLoaded()
    {
        if (this.Exists())
            SetupComplete();
        else
            UnloadResources();
    }

    private void Load(List<ResourceRef> screens, Action<bool>? onComplete)
    {
        if (GameResourceManager.Instance is { } resources)
            resources.InitializeResources(screens, cache, onComplete);
        else
            onComplete?.Invoke(false);
    }

    private void SetupComplete()
    {
        IsSetupComplete = true;
        StartTask(WaitForLoadingDone());
    }

    private IEnumerator WaitForLoadingDone()
    {
        yield return Wait.Until(() => IsChildrenLoadingDone);
        // A screen that somebody has opened meanwhile stays.
        if (Mode == ScreenManagerMode.Scrolling)
            SetupScrolling();
        else if (ActiveScreen is null || ActiveScreen == openedDefault?.Screen)
            OpenDefaultScreen();
        OnSetupComplete?.Invoke();
    }

    private bool HasDefaultScreen() =>
        openedDefault is { } opened && opened.Screen == ActiveScreen && opened.Data == initScreenData && opened.Version == (initScreenData?.Version ?? 0);

    private void MoveFrameToFront()
    {
        Footer?.SceneObject.MoveToFront();
        Header?.SceneObject.MoveToFront();
        DialogScreenManager?.SceneObject.MoveToFront();
    }

    private void FitWideDisplay()
    {
        var isWide = IsWideFixation && ScreenParent is not null && (float)Display.Current.Width / Display.Current.Height > ScreenSize.X / ScreenSize.Y;
        LetterboxObject?.SetActive(isWide);
        if (!isWide)
            return;
        var place = ScreenParent!.Transform;
        place.AnchorMin = place.AnchorMax = new Vector2(0.5f);
        place.SizeDelta = ScreenSize;
    }
}
