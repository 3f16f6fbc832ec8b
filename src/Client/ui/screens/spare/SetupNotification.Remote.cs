using Engine;

namespace Brannock.Notification;

/// <content>For a platform that brings messages to players while the game is closed. A desktop does not.</content>
public sealed partial class SetupNotification
{
    /// <summary>Takes the address under which the device is reached; the next call tells it to the server.</summary>
    public void DidFinishRegister(string deviceToken, string? error)
    {
        if (!string.IsNullOrEmpty(error))
        {
            Log.Info($"Error in registering for remote notifications : {error}");
            return;
        }

        Log.Info("[SetupNotification]: a device token was received");
        GameDatabase.Player.DeviceToken = deviceToken;
    }

    public void DidReceiveRemoteNotification(string text) => Log.Info($"Received DidReceiveRemoteNotificationEvent : {text}");
}
