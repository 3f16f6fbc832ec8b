using System.Linq.Expressions;
using System.Reflection;

namespace Engine;

/// <summary>One member that templates fill.</summary>
public sealed class FillMember
{
    private static readonly NullabilityInfoContext nullability = new();

    private readonly MemberInfo member;
    private readonly Lazy<bool> isRequired;
    private object? access;

    internal FillMember(MemberInfo member)
    {
        this.member = member;
        Type = member is FieldInfo field ? field.FieldType : ((PropertyInfo)member).PropertyType;
        IsPlain = Type.IsValueType || Type == typeof(string) || IsAsset(Type);
        CanSet = member is FieldInfo or PropertyInfo { CanWrite: true };
        Names = member.GetCustomAttribute<FillAttribute>()?.Names;
        isRequired = new Lazy<bool>(() => !Type.IsValueType && !typeof(EventListBase).IsAssignableFrom(Type) && IsNotNull());
    }

    public string Name => member.Name;

    public Type Type { get; }

    /// <inheritdoc cref="FillAttribute.Names"/>
    public string? Names { get; }

    public Type DeclaringType => member.DeclaringType!;

    /// <summary>Whether a template must fill the member: it cannot be null. Classes may still give it a value from the start.</summary>
    public bool IsRequired => isRequired.Value;

    /// <summary>False where only what the member holds from the start can be changed, as with events.</summary>
    internal bool CanSet { get; }

    /// <summary>Whether the value can be copied as it is, without looking for references in it.</summary>
    internal bool IsPlain { get; }

    public object? Get(object target) => member is FieldInfo field ? field.GetValue(target) : ((PropertyInfo)member).GetValue(target);

    public void Set(object target, object? value)
    {
        if (member is FieldInfo field)
            field.SetValue(target, value);
        else if (CanSet)
            ((PropertyInfo)member).SetValue(target, value);
    }

    /// <summary>Reads and sets the member of one object again and again without making garbage.</summary>
    internal (Func<T> Get, Action<T> Set) Bind<T>(object target)
    {
        if (member is PropertyInfo property)
            return (property.GetGetMethod(true)!.CreateDelegate<Func<T>>(target), property.GetSetMethod(true)!.CreateDelegate<Action<T>>(target));
        var (get, set) = ((Func<object, T>, Action<object, T>))(access ??= CompileAccess<T>());
        return (() => get(target), value => set(target, value));
    }

    internal Expression Access(Expression target) => Expression.MakeMemberAccess(Expression.Convert(target, DeclaringType), member);

    /// <summary>Sets the member in compiled code; what cannot be set is only evaluated.</summary>
    internal Expression Assign(Expression target, Expression value)
    {
        if (!CanSet)
            return value;
        return member is FieldInfo { IsInitOnly: true }
            ? Expression.Call(Expression.Constant(this), nameof(Set), null, target, Expression.Convert(value, typeof(object)))
            : Expression.Assign(Access(target), value);
    }

    /// <summary>Assets are shared by all who show them; they hold nothing of a scene.</summary>
    private static bool IsAsset(Type type) =>
        type.IsSubclassOf(typeof(EngineObject)) && !type.IsAssignableTo(typeof(Component)) && type != typeof(SceneObject);

    private (Func<object, T> Get, Action<object, T> Set) CompileAccess<T>()
    {
        var target = Expression.Parameter(typeof(object));
        var value = Expression.Parameter(typeof(T));
        var get = Expression.Lambda<Func<object, T>>(Access(target), target).Compile();
        return (get, Expression.Lambda<Action<object, T>>(Expression.Assign(Access(target), value), target, value).Compile());
    }

    private bool IsNotNull()
    {
        lock (nullability)
        {
            var info = member is FieldInfo field ? nullability.Create(field) : nullability.Create((PropertyInfo)member);
            return info.WriteState == NullabilityState.NotNull || info.ReadState == NullabilityState.NotNull;
        }
    }
}
