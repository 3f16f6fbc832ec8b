using Engine;

namespace Brannock.ScreenManagement;

/// <summary>Opens dialogs by the names of their templates, each in front of the last.</summary>
public sealed class ScreenManager : Component
{
    [Fill]
    public List<SceneObject> ScreenTemplates { get; set; } = [];

    public bool IsLoadingDone => HasStarted;

    private bool HasStarted { get; set; }

    /// <summary>Opens a dialog; the callback gets every result that it reports. Null when there is no such dialog.</summary>
    public ScreenBase? DisplayDialog(string dialogName, ScreenData? screenData, ScreenOption options, Action<ScreenResultBase>? onClosed)
    {
        if (!options.HasFlag(ScreenOption.OnScreen) || ScreenTemplates.Find(template => template.Name == dialogName) is not { } template)
            return null;
        var dialog = template.Copy(SceneObject).GetComponent<ScreenBase>()!;
        dialog.SetCallback(onClosed);
        dialog.Initialize(screenData);
        return dialog;
    }

    protected override void OnStarted() => HasStarted = true;

    protected override void OnUpdated()
    {
        if (SceneObject.Children.Count > 0 && Stage.Current.Service<Keyboard>().WasPressed(Key.Escape)
            && SceneObject.Children[^1].GetComponent<ScreenBase>() is { IsAndroidBackButtonEnabled: true } front)
            front.Android_OnEnterBackButton();
    }
}
