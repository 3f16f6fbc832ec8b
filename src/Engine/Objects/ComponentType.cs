using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>What the engine knows of a component's class: how to make one, which hooks it has, which members templates fill.</summary>
internal sealed class ComponentType
{
    /// <summary>From this many copies on, compiling the copy pays.</summary>
    private const int CompileFrom = 12;

    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, ComponentType> known = [];

    private readonly Type type;
    private readonly FillMember[] fills;
    private Action<object, object>? copyPlain;
    private Func<Component>? create;
    private int copies;

    private ComponentType(Type type)
    {
        this.type = type;
        fills = [.. FillTable.Of(type).Members];
        HasUpdate = Overrides(nameof(Component.OnUpdated));
        HasLateUpdate = Overrides(nameof(Component.OnLateUpdated));
        HasApplicationHook = Overrides(nameof(Component.OnApplicationFocus)) || Overrides(nameof(Component.OnApplicationPause)) || Overrides(nameof(Component.OnApplicationQuit));
    }

    public bool HasUpdate { get; }

    public bool HasLateUpdate { get; }

    public bool HasApplicationHook { get; }

    /// <summary>The members marked with <see cref="FillAttribute"/>, inherited and private ones included, the base's first.</summary>
    public IReadOnlyList<FillMember> Fills => fills;

    public static ComponentType Of(Type type)
    {
        lock (known)
        {
            if (!known.TryGetValue(type, out var found))
                known[type] = found = new ComponentType(type);
            return found;
        }
    }

    public Component Create()
    {
        if (create is null && copies < CompileFrom)
            return (Component)Activator.CreateInstance(type, true)!;
        create ??= Expression.Lambda<Func<Component>>(Expression.New(type.GetConstructor(Members, [])!)).Compile();
        return create();
    }

    /// <summary>Gives a copy the filled values of its original. References are set by the caller's map, since they may point into the copied tree.</summary>
    public void CopyFills(Component from, Component to, CopyMap map)
    {
        copies++;
        if (copyPlain is null && copies >= CompileFrom)
            copyPlain = CompilePlain();
        copyPlain?.Invoke(from, to);
        foreach (var fill in fills)
        {
            if (!fill.IsPlain)
                fill.Set(to, map.Translate(fill.Get(from), fill.Get(to)));
            else if (copyPlain is null)
                fill.Set(to, fill.Get(from));
        }
    }

    private Action<object, object> CompilePlain()
    {
        var from = Expression.Parameter(typeof(object));
        var to = Expression.Parameter(typeof(object));
        var body = new List<Expression>();
        foreach (var fill in fills)
        {
            if (fill.IsPlain)
                body.Add(Expression.Assign(fill.Access(to), fill.Access(from)));
        }

        return Expression.Lambda<Action<object, object>>(Expression.Block(typeof(void), body), from, to).Compile();
    }

    private bool Overrides(string hook) => type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)?.DeclaringType != typeof(Component);
}
