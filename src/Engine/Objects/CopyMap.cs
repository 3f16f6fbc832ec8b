using System.Collections;

namespace Engine;

/// <summary>Finds, for whatever a member of the original holds, what the copy's member must hold: parts of the copied tree become the copy's own parts.</summary>
internal sealed class CopyMap
{
    private readonly Dictionary<EngineObject, EngineObject> copies = [];

    public void Add(EngineObject original, EngineObject copy) => copies[original] = copy;

    public object? Translate(object? value, object? present)
    {
        switch (value)
        {
            case null:
                return null;
            case EngineObject thing:
                return copies.GetValueOrDefault(thing, thing);
            case EventListBase events:
                CopyCalls(events, (EventListBase?)present);
                return present;
            case Array array:
                var copiedArray = (Array)array.Clone();
                if (!IsPlain(array.GetType().GetElementType()!))
                {
                    for (var i = 0; i < array.Length; i++)
                        copiedArray.SetValue(Translate(array.GetValue(i), null), i);
                }

                return copiedArray;
            case IList list when value.GetType().IsGenericType:
                var copiedList = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list)
                    copiedList.Add(Translate(item, null));
                return copiedList;
            default:
                return FillTable.Of(value.GetType()) is { IsRecord: true } table ? CopyRecord(value, table) : value;
        }
    }

    private static bool IsPlain(Type type) => type.IsValueType || type == typeof(string);

    private object CopyRecord(object record, FillTable table)
    {
        var copy = Activator.CreateInstance(record.GetType(), true)!;
        foreach (var fill in table.Members)
            fill.Set(copy, fill.IsPlain ? fill.Get(record) : Translate(fill.Get(record), fill.Get(copy)));
        return copy;
    }

    private void CopyCalls(EventListBase from, EventListBase? to)
    {
        if (from.Calls is null || to is null)
            return;
        foreach (var call in from.Calls)
            to.AddCall(new BoundCall((Component)Translate(call.Target, null)!, call.Method, call.Argument));
    }
}
