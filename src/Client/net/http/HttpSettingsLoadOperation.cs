/*
 * Closes the generic settings operation over HttpConfig, the server's setup values.
 */
namespace Brannock.Network.Http;

public sealed class HttpSettingsLoadOperation : SettingsLoadOperationBase<HttpConfig>;
