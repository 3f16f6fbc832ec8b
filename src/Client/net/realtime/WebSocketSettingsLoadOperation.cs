namespace Brannock.Network.Http;

public sealed class WebSocketSettingsLoadOperation(int numberOfSettings) : SettingsLoadOperationBase<WebSocketConfig>(numberOfSettings);
