using Engine;

namespace Brannock.Notification;

/// <summary>For a scene in which a developer looks at a notice.</summary>
public sealed class NotificationTest : Component
{
    protected override void OnStarted() => NotificationUtil.LocalPush("test通知", "テストタイトル", 10, 1);
}
