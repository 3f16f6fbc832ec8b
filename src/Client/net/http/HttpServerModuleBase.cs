using Engine;
using Newtonsoft.Json.Linq;

namespace Brannock.Network.Http;

/// <summary>Sees every request before it is sent, and may change its address and body; and sees each one that has finished.</summary>
public abstract class HttpServerModuleBase : Component
{
    [Fill]
    private string moduleName = "";

    /// <summary>The name by which <see cref="IHttpServer.GetServerModule{T}"/> finds it.</summary>
    public string ModuleName => moduleName;

    /// <summary>Called once, when the server knows its address.</summary>
    public virtual void Initialize(IHttpServer server)
    {
    }

    public virtual void OnBeforePost(ref string url, string postData, RequestSettings settings)
    {
    }

    public virtual void OnBeforePost(ref string url, HttpContent form, RequestSettings settings)
    {
    }

    public virtual void OnBeforePostJson(ref string url, JObject jsonData, RequestSettings? settings)
    {
    }

    public virtual void OnBeforeGet(ref string url, RequestSettings? settings)
    {
    }

    public virtual void OnBeforePut(ref string url, byte[] data, RequestSettings settings)
    {
    }

    public virtual void OnBeforeHead(ref string url, RequestSettings? settings)
    {
    }

    public virtual void OnBeforeDelete(ref string url, RequestSettings? settings)
    {
    }

    /// <summary>Called after the request's own subscribers, before its caller's callback. Aborted requests never come here.</summary>
    public virtual void OnRequestDone(HttpRequestBase request)
    {
    }
}
