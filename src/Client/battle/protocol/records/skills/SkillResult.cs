using System.Globalization;
using Brannock.Serialization;
using Engine;
using Game.Cards;
using Game.Skills;

namespace Requests;

/// <summary>
/// What an effect has done to one target. The effect decides which values there are; one that is missing or of the wrong kind is logged
/// and counts as nothing.
/// </summary>
public sealed class SkillResult(Dictionary<string, object?> values) : IReceivedRecord
{
    public SkillResult()
        : this([])
    {
    }

    public int UserId => this["user_id"];

    public int FieldPosition => this["field_position"];

    public SkillAffectTarget ParamTarget => Get<SkillAffectTarget>("param_name", true);

    public SkillLeaderTarget LeaderParamTarget => Get<SkillLeaderTarget>("param_name", true);

    public CardCondition TargetCardCondition => Get<CardCondition>("condition", true);

    public int Value => this["value"];

    public int this[string name] => GetValue<int>(name);

    public T? GetValue<T>(string name) => Get<T>(name, false);

    public bool Deserialize(IJsonReader reader)
    {
        values[reader.PropertyName] = reader.ReadRaw();
        return true;
    }

    /// <param name="name">The property.</param>
    /// <param name="isLoose">Whether letter case and underscores in the name of an enumeration's member do not count.</param>
    private T? Get<T>(string name, bool isLoose)
    {
        if (!values.TryGetValue(name, out var value))
        {
            Log.Error($"[SkillResult]: '{name}'はスキル効果に存在しません。");
            return default;
        }

        var type = Nullable.GetUnderlyingType(typeof(T));
        if (type is not null && value is null)
            return default;
        try
        {
            return (T)Convert(value ?? throw new InvalidCastException("null"), type ?? typeof(T), isLoose);
        }
        catch (Exception error)
        {
            Log.Error($"[SkillResult]: '{name}'を取得のエラー：。", error);
            return default;
        }
    }

    private static object Convert(object value, Type type, bool isLoose)
    {
        var text = System.Convert.ToString(value, CultureInfo.InvariantCulture)!;
        if (type.IsEnum)
            return Enum.Parse(type, isLoose ? text.Replace("_", "") : text, isLoose);
        if (type == typeof(string))
            return text;
        if (type != typeof(int) && type != typeof(short))
            return value;
        var number = value is string ? long.Parse(text, CultureInfo.InvariantCulture) : (long)value;
        return type == typeof(int) ? (int)number : (short)number;
    }
}
