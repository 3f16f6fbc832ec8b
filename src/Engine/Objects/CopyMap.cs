using System.Collections;

namespace Engine;

/// <summary>
/// Finds, for whatever a member of the original holds, what the copy's member must hold: parts of the copied trees become the copies' own parts.
/// It serves while the trees are alike, before any hook has run.
/// </summary>
internal sealed class CopyMap(SceneObject[] originals, SceneObject[] copies)
{
    /// <param name="value">What the original holds.</param>
    /// <param name="present">What the copy holds from its construction.</param>
    public object? Translate(object? value, object? present)
    {
        switch (value)
        {
            case null or string:
                return value;
            case SceneObject thing:
                return CopyOf(thing) ?? thing;
            case Component component:
                return Counterpart(component, component.SceneObject.Components, CopyOf(component.SceneObject)?.Components) ?? component;
            case Transform place:
                return CopyOf(place.SceneObject)?.Transform ?? place;
            case EventListBase events:
                CopyCalls(events, (EventListBase?)present);
                return present;
            case Array array:
                return CopyArray(array);
            case ICloneable own:
                return own.Clone();
            case IList list when value.GetType().IsGenericType:
                var copiedList = (IList)Activator.CreateInstance(value.GetType())!;
                foreach (var item in list)
                    copiedList.Add(Translate(item, null));
                return copiedList;
            default:
                return FillTable.Of(value.GetType()) is { IsRecord: true } table ? CopyRecord(value, table) : value;
        }
    }

    /// <summary>The copy stands in its tree where the original stands in its own.</summary>
    private SceneObject? CopyOf(SceneObject thing)
    {
        if (Array.IndexOf(originals, thing) is >= 0 and var index)
            return copies[index];
        return thing.Parent is { } parent ? Counterpart(thing, parent.Children, CopyOf(parent)?.Children) : null;
    }

    /// <summary>What stands at the same place in a copied list; null for what has been destroyed and so has left the original's.</summary>
    private static T? Counterpart<T>(T item, SafeList<T> among, SafeList<T>? copies)
        where T : class
        => copies is not null && among.IndexOf(item) is >= 0 and var index ? copies[index] : null;

    private Array CopyArray(Array array)
    {
        var copy = (Array)array.Clone();
        if (array.GetType().GetElementType()!.IsValueType)
            return copy;
        for (var i = 0; i < array.Length; i++)
            copy.SetValue(Translate(array.GetValue(i), null), i);
        return copy;
    }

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
