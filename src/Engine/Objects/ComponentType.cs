using System.Collections.Concurrent;
using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>What the engine knows of a component's class: how to make one, which hooks it has, which members templates fill.</summary>
internal sealed class ComponentType
{
    /// <summary>From this many copies on, compiling the copy pays. It happens beside the frame.</summary>
    private const int CompileFrom = 12;

    private const BindingFlags Members = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, ComponentType> known = new();

    private readonly Type type;
    private readonly FillMember[] fills;
    private volatile Action<Component, Component, CopyMap>? copy;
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

    public static ComponentType Of(Type type) => known.GetOrAdd(type, static type => new ComponentType(type));

    public Component Create()
    {
        if (create is null && copies < CompileFrom)
            return (Component)Activator.CreateInstance(type, true)!;
        create ??= Expression.Lambda<Func<Component>>(Expression.New(type.GetConstructor(Members, [])!)).Compile();
        return create();
    }

    /// <summary>Gives a copy the filled values of its original, in the order of the members.</summary>
    public void CopyFills(Component from, Component to, CopyMap map)
    {
        if (copy is { } compiled)
        {
            compiled(from, to, map);
            return;
        }

        if (++copies == CompileFrom)
            Task.Run(() => copy = CompileCopy());

        foreach (var fill in fills)
            fill.Set(to, fill.IsPlain ? fill.Get(from) : map.Translate(fill.Get(from), fill.Get(to)));
    }

    private Action<Component, Component, CopyMap> CompileCopy()
    {
        var from = Expression.Parameter(typeof(Component));
        var to = Expression.Parameter(typeof(Component));
        var map = Expression.Parameter(typeof(CopyMap));
        var body = new List<Expression>();
        foreach (var fill in fills)
        {
            Expression value = fill.IsPlain
                ? fill.Access(from)
                : Expression.Convert(Expression.Call(map, nameof(CopyMap.Translate), null, fill.Access(from), fill.Access(to)), fill.Type);
            body.Add(fill.Assign(to, value));
        }

        return Expression.Lambda<Action<Component, Component, CopyMap>>(Expression.Block(typeof(void), body), from, to, map).Compile();
    }

    private bool Overrides(string hook) => type.GetMethod(hook, BindingFlags.Instance | BindingFlags.NonPublic)?.DeclaringType != typeof(Component);
}
