using Brannock.Gesture;
using Engine;

/// <summary>Shows a pop-up until the player touches anything beside it. There is one at a time: the next one takes the place of the last.</summary>
public sealed class PopupObjController
{
    private SceneObject? targetObj;
    private Action? onClosed;
    private bool isShown;

    /// <summary>Whether the present touch began on the pop-up's own surface.</summary>
    private bool isLock;

    /// <summary>
    /// Shows a pop-up from the next frame on. It goes when a touch that did not begin on its own surface ends, also after one of a control inside it.
    /// </summary>
    /// <param name="targetObj">The pop-up, switched off so far, with something on it that takes touches.</param>
    /// <param name="onDisplay">Called when it is shown.</param>
    /// <param name="onClosed">Called when it is hidden.</param>
    public void SetAutoHide(SceneObject targetObj, Action? onDisplay, Action? onClosed)
    {
        if (this.targetObj != targetObj)
            Close();
        this.targetObj = targetObj;
        this.onClosed = onClosed;
        UIManager.Instance!.CallWaitForEndOfFrame(() => Show(targetObj, onDisplay));
    }

    /// <summary>Hides the pop-up at once. False where the player saw none.</summary>
    public bool Hide()
    {
        var wasSeen = isShown && targetObj is { IsActive: true } && targetObj.Exists();
        Close();
        return wasSeen;
    }

    private void Show(SceneObject target, Action? onDisplay)
    {
        if (target != targetObj || !target.Exists() || target.ActiveSelf || UIManager.Instance is not { } manager)
            return;
        target.SetActive(true);
        if (!isShown)
            manager.ScreenClickObserver += OnScreenClick;
        isShown = true;
        onDisplay?.Invoke();
    }

    /// <summary>Controls hear of the touch first.</summary>
    private void OnScreenClick(ScreenClickResponse response)
    {
        if (!Stage.Current.Service<PointerSystem>().IsSecondHalf)
            UIManager.Instance?.CallWaitForEndOfFrame(() => Follow(response));
    }

    private void Follow(ScreenClickResponse response)
    {
        if (response.GestureState == GestureState.Began)
            isLock = GestureManager.GetRaycastHitUI(response.TouchPosition)?.Object is { } touched && touched == targetObj;
        else if (response.GestureState == GestureState.Ended && !isLock)
            Close();
    }

    private void Close()
    {
        if (!isShown)
            return;
        isShown = false;
        if (UIManager.Instance is { } manager)
            manager.ScreenClickObserver -= OnScreenClick;
        var (shown, callback) = (targetObj, onClosed);
        (targetObj, onClosed) = (null, null);
        if (!shown.Exists())
            return;
        shown.SetActive(false);
        callback?.Invoke();
    }
}
