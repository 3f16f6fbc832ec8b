using Engine;

/// <summary>Explains why the game asks for the camera. When the player declines, what waits for the permission goes with the dialog.</summary>
public sealed class InquiryPermissionDialog : CommonDialog
{
    private bool destroyFlag = true;

    public void SetDestroyFlag(bool enable) => destroyFlag = enable;

    protected override void OnDestroyed()
    {
        if (destroyFlag)
            Stage.Current.Find("PermissionObject")?.Destroy();
    }
}
