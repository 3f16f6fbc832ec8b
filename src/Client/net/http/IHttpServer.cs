using System.Collections;
using Engine;
using Newtonsoft.Json.Linq;

namespace Brannock.Network.Http;

/// <summary>
/// Makes and sends all requests of the game. Addresses may be relative to the API's. Each request operation answers the request under way,
/// or null when none could be made. Without settings each uses the ready-made ones of its kind.
/// </summary>
public interface IHttpServer
{
    HttpSessionBase? Session { get; }

    ServerInitializeStatus InitializeStatus { get; }

    bool IsSessionValid { get; }

    /// <summary>A task; its outcome is <see cref="InitializeStatus"/>.</summary>
    IEnumerator Initialize();

    void RegisterModule(HttpServerModuleBase httpModule);

    /// <summary>The first module of a name, if it is of the type.</summary>
    T? GetServerModule<T>(string moduleName)
        where T : HttpServerModuleBase;

    HttpRequestBase? PostJson(string url, JObject jsonData, RequestSettings? settings = null);

    HttpRequestBase? PostJson(string url, string jsonData, RequestSettings? settings = null);

    HttpRequestBase? GetTexture(string url, RequestSettings? settings = null);

    HttpRequestBase? GetAudioClip(string url, RequestSettings? settings = null);

    /// <summary>Gets a bundle from the store or else from its address. The settings tell the name by which the store knows it.</summary>
    /// <param name="url">Null when only the store may be asked.</param>
    /// <param name="hash">The version; without one nothing is stored.</param>
    /// <param name="crc">The checksum of a downloaded file; 0 for any.</param>
    /// <param name="settings">Must hold <see cref="RequestSettings.BundleName"/>.</param>
    HttpRequestBase? GetAssetBundle(string? url, Hash128? hash, uint crc, RequestSettings settings);

    /// <summary>The file appears only when it is whole.</summary>
    HttpRequestBase? GetFile(string url, string filePath, RequestSettings? settings = null);

    HttpRequestBase? Post(string url, string postData, RequestSettings settings);

    HttpRequestBase? Post(string url, HttpContent form, RequestSettings settings);

    HttpRequestBase? Get(string url, RequestSettings? settings = null);

    HttpRequestBase? Put(string url, byte[] data, RequestSettings settings);

    HttpRequestBase? Head(string url, RequestSettings? settings = null);

    HttpRequestBase? Delete(string url, RequestSettings? settings = null);

    /// <summary>Called once a frame.</summary>
    void Update();

    /// <summary>Ends all requests; nobody is called back.</summary>
    void AbortAllRequests();

    void Shutdown();
}
