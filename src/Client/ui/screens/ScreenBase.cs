using Engine;

namespace Brannock.ScreenManagement;

/// <summary>A screen or dialog. It reports its results itself, through <see cref="screenCallback"/>.</summary>
public abstract class ScreenBase : Component
{
    protected Action<ScreenResultBase>? screenCallback;
    private Action? onPreClose;

    /// <summary>Whether the back key reaches this screen.</summary>
    [Fill]
    public bool IsAndroidBackButtonEnabled { get; set; } = true;

    public void SetCallback(Action<ScreenResultBase>? callback) => screenCallback = callback;

    public void Initialize(ScreenData? screenData)
    {
        onPreClose = screenData?.GetValue<Action>("OnPreClose");
        StartLoading(screenData);
    }

    public virtual void StartLoading(ScreenData? screenData)
    {
    }

    /// <summary>The back key was pressed while this screen was in front.</summary>
    public virtual void Android_OnEnterBackButton() => CloseScreen();

    public void CloseScreen()
    {
        onPreClose?.Invoke();
        SceneObject.Destroy();
    }
}
