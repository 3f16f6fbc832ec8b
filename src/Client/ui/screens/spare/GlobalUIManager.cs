using Brannock.ScreenManagement;
using Engine;

namespace Brannock.GlobalUI;

/// <summary>Puts a header and a footer in front of the screens of the manager on the same object.</summary>
public sealed class GlobalUIManager : Component
{
    [Fill]
    private SceneObject? header;

    [Fill]
    private SceneObject? footer;

    protected override void OnStarted()
    {
        Create(header);
        Create(footer);
    }

    private void Create(SceneObject? template)
    {
        if (template?.Copy(SceneObject) is not { } made)
            return;
        made.MoveToFront();
        if (made.GetComponent<GlobalUIBase>() is { } part)
            part.SetScreenManager(GetComponent<ScreenManager>()!);
        else
            Log.Info("GlobalUIコンポーネントがありません");
    }
}
