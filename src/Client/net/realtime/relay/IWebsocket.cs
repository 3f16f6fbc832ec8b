namespace Brannock.Relay;

/// <summary>
/// One connection for texts, used once. Its events go to the callbacks of the <see cref="WebsocketConfiguration"/> that it was built with,
/// in order and never from inside a call of <see cref="Send"/>, <see cref="Close"/> or <see cref="CloseAsync"/>.
/// </summary>
public interface IWebsocket
{
    /// <summary>Begins to connect. Neither way blocks.</summary>
    void Connect();

    void ConnectAsync();

    /// <summary>Sends after everything that was sent before, without blocking.</summary>
    void Send(string data);

    /// <param name="data">The text.</param>
    /// <param name="onComplete">Hears whether the text has left.</param>
    void SendAsync(string data, Action<bool>? onComplete);

    void Close(ushort? code = null, string? reason = null);

    void CloseAsync(ushort? code = null, string? reason = null);
}
