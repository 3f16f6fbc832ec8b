namespace Engine;

/// <summary>What both kinds of event lists share: the calls that a template wrote into them.</summary>
public abstract class EventListBase
{
    internal List<BoundCall>? Calls { get; set; }

    internal void AddCall(BoundCall call) => (Calls ??= []).Add(call);
}
