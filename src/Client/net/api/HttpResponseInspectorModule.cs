using Brannock.Network.Http;
using Brannock.Serialization;
using Engine;
using Newtonsoft.Json.Linq;

/// <summary>Tells those who follow a property of the payloads about each answer that has it, whoever asked for the answer.</summary>
public sealed class HttpResponseInspectorModule : HttpServerModuleBase
{
    private readonly List<IPropertyListener> propertyListeners = [];

    private interface IPropertyListener
    {
        string PropertyName { get; }

        List<Action<PropertyReceivedArgs>> Callbacks { get; }

        void OnValueReceived(JToken token);
    }

    /// <param name="propertyName">A member of the payload.</param>
    /// <param name="onPropertyReceived">Gets its value, once for each time that it was registered.</param>
    /// <typeparam name="T">The value's type; the first to follow a property decides it for all.</typeparam>
    public void RegisterPropertyListener<T>(string propertyName, Action<PropertyReceivedArgs> onPropertyReceived)
    {
        var listener = Find(propertyName);
        if (listener is null)
        {
            listener = new PropertyListener<T>(propertyName);
            propertyListeners.Add(listener);
        }

        listener.Callbacks.Add(onPropertyReceived);
    }

    /// <summary>False when the callback was not registered.</summary>
    public bool UnregisterPropertyListener(string propertyName, Action<PropertyReceivedArgs> onPropertyReceived)
    {
        if (Find(propertyName) is not { } listener || !listener.Callbacks.Remove(onPropertyReceived))
            return false;
        if (listener.Callbacks.Count == 0)
            propertyListeners.Remove(listener);
        return true;
    }

    public override void OnRequestDone(HttpRequestBase request)
    {
        if (propertyListeners.Count == 0 || request.DataType != RequestDataType.Json || request.Response?.JsonPayload?["payload"] is not { HasValues: true } payload)
            return;
        foreach (var listener in propertyListeners.ToArray())
        {
            try
            {
                if (payload[listener.PropertyName] is { } value)
                    listener.OnValueReceived(value);
            }
            catch (Exception error)
            {
                Log.Error($"[HttpResponseInspectorModule]: {error}");
            }
        }
    }

    private IPropertyListener? Find(string name) => propertyListeners.Find(listener => listener.PropertyName == name);

    private sealed class PropertyListener<T>(string propertyName) : IPropertyListener
    {
        public string PropertyName { get; } = propertyName;

        public List<Action<PropertyReceivedArgs>> Callbacks { get; } = [];

        public void OnValueReceived(JToken token)
        {
            var args = new PropertyReceivedArgs(JsonMapper.FromJson<T>(token));
            foreach (var callback in Callbacks.ToArray())
                callback(args);
        }
    }
}
