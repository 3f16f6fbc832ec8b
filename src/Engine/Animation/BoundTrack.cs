/*
 * Resolves a track's path to one member of one object and writes that member's value for a given
 * time. Bind chooses the kind: MovedTrack mixes between keys where MovedValue can see the member
 * as numbers, and SteppedTrack switches at each key for the rest. BoundState calls Begin when its
 * state is entered and Apply whenever a time is shown. Both kinds hold their values in the order
 * of the keys and look up the index with KeyAt.
 */
using System.ComponentModel;
using System.Numerics;

namespace Engine;

/// <summary>A track together with the member of one living object that it moves.</summary>
internal abstract class BoundTrack(AnimationTrack track)
{
    /// <summary>
    /// The index that KeyAt found last, so that playing forward goes on from there instead of
    /// searching all keys again.
    /// </summary>
    private int near;

    protected List<AnimationKey> Keys { get; } = track.Keys;

    /// <summary>Finds what a track moves, or says why it cannot.</summary>
    public static BoundTrack? Bind(SceneObject root, AnimationTrack track, Action<string> complain)
    {
        // The first dot after the last slash parts object from member: "Panel/Picture.Color.A"
        // gives the object "Panel/Picture" and the member "Color.A". Dots in the names of parents
        // before the slash do not count.
        var dot = track.Path.IndexOf('.', track.Path.LastIndexOf('/') + 1);
        var target = dot <= 0 ? root : root.Find(track.Path[..dot]);
        var (name, part) = Split(track.Path[(dot + 1)..]);
        if (target is null)
            complain($"there is no object for \"{track.Path}\"");
        else if (track.Keys.Count == 0)
            complain($"\"{track.Path}\" has no keys");
        else if (name == "Active")
            return new SteppedTrack(track, typeof(bool), value => target.SetActive((bool)value!), complain);
        else if (FindMember(target, name) is not var (member, owner))
            complain($"\"{track.Path}\" names nothing that can be moved");
        else if (MovedValue.Find(member, owner, part) is { } moved)
            return new MovedTrack(track, moved, complain);
        else
            return new SteppedTrack(track, member.Type, value => member.Set(owner, value), complain);
        return null;
    }

    /// <summary>The state begins; the track still sees what the one before has left.</summary>
    public virtual void Begin()
    {
    }

    public abstract void Apply(float time);

    /// <summary>The last key that a time has reached; -1 before the first.</summary>
    protected int KeyAt(float time)
    {
        // Time has gone back, as when a loop wraps, so the search starts over. With keys at 0, 0.5
        // and 1 and near at 2, the time 0.2 resets near to -1 and then finds 0.
        if (near >= Keys.Count || (near >= 0 && Keys[near].Time > time))
            near = -1;
        // Keys with the same time are all passed, so the last of them counts.
        while (near + 1 < Keys.Count && Keys[near + 1].Time <= time)
            near++;
        return near;
    }

    private static (string Name, string Part) Split(string member)
    {
        var dot = member.IndexOf('.');
        return dot < 0 ? (member, "") : (member[..dot], member[(dot + 1)..]);
    }

    private static (FillMember Member, object Owner)? FindMember(SceneObject target, string name)
    {
        // Components come before the transform, so a fill member hides a place of the same name.
        // Fill names ignore case; names of the transform's properties do not.
        foreach (var component in target.Components)
        {
            foreach (var fill in ComponentType.Of(component.GetType()).Fills)
            {
                if (fill.Name.Equals(name, StringComparison.OrdinalIgnoreCase))
                    return (fill, component);
            }
        }

        var place = typeof(Transform).GetProperty(name);
        return place is { CanWrite: true } ? (new FillMember(place), target.Transform) : null;
    }

    private sealed class MovedTrack : BoundTrack
    {
        private readonly MovedValue moved;
        private readonly Vector4[] values;

        public MovedTrack(AnimationTrack track, MovedValue moved, Action<string> complain)
            : base(track)
        {
            this.moved = moved;
            values = new Vector4[track.Keys.Count];
            for (var i = 0; i < values.Length; i++)
            {
                // An empty value is no mistake; Begin fills it in. A wrong one is reported, but
                // the track is still made.
                if (track.Keys[i].Value.Length > 0 && !MovedValue.TryRead(track.Keys[i].Value, out values[i]))
                    complain($"\"{track.Keys[i].Value}\" is no value for \"{track.Path}\"");
            }
        }

        public override void Begin()
        {
            // A layer reuses its bound states, so these values are read anew at each entry, before
            // the first Apply overwrites the member.
            for (var i = 0; i < values.Length; i++)
            {
                if (Keys[i].Value.Length == 0)
                    values[i] = moved.Get();
            }
        }

        public override void Apply(float time)
        {
            var from = KeyAt(time);
            // Before the first key its value already holds, and from the last key on the last
            // value stays.
            if (from < 0 || from + 1 == values.Length)
            {
                moved.Set(values[Math.Max(0, from)]);
                return;
            }

            var next = Keys[from + 1];
            // KeyAt leaves Keys[from].Time <= time < next.Time, so the divisor is above 0 and the
            // share stays below 1. Between keys at 0.2 and 0.6, the time 0.3 gives 0.25.
            var share = (time - Keys[from].Time) / (next.Time - Keys[from].Time);
            moved.Set(Vector4.Lerp(values[from], values[from + 1], Easing.At(next.Ease, share)));
        }
    }

    /// <summary>Moves what has nothing between its values.</summary>
    private sealed class SteppedTrack(AnimationTrack track, Type type, Action<object?> set, Action<string> complain) : BoundTrack(track)
    {
        /// <summary>
        /// Texts are converted once, when the track is bound, and not while it plays.
        /// </summary>
        private readonly object?[] values = [.. track.Keys.Select(key => type == typeof(Sprite) ? key.Sprite : Read(key.Value, type, complain))];

        public override void Apply(float time) => set(values[Math.Max(0, KeyAt(time))]);

        private static object? Read(string text, Type type, Action<string> complain)
        {
            try
            {
                return TypeDescriptor.GetConverter(type).ConvertFromInvariantString(text);
            }
            catch (Exception error) when (error is NotSupportedException or ArgumentException or FormatException)
            {
                complain($"\"{text}\" is no {type.Name}");
                // The default keeps the array fit for the setter: null in a track of "Active"
                // would fail when cast to bool.
                return type.IsValueType ? Activator.CreateInstance(type) : null;
            }
        }
    }
}
