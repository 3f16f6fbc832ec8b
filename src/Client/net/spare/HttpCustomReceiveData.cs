using Newtonsoft.Json.Linq;

namespace Requests.Http;

/// <summary>An answer whose payload stays plain JSON.</summary>
public sealed class HttpCustomReceiveData : HttpReceiveData<JToken>;
