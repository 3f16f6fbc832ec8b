using Server.Cards;

namespace Server.Home;

/// <summary>The event of a week. The elements take turns, from Monday to Monday.</summary>
internal sealed record Festival(Element Element)
{
    public static IReadOnlyList<Festival> All { get; } = Array.ConvertAll(Enum.GetValues<Element>(), element => new Festival(element));

    /// <summary>The name of its banner and of its poster.</summary>
    public string Picture => $"week_{Element.Name.English.ToLowerInvariant()}";

    public static Festival On(DateTime time) => All[WeekOf(time) % All.Count];

    /// <summary>Counted from the calendar's first day, which was a Monday.</summary>
    public static int WeekOf(DateTime time) => DateOnly.FromDateTime(time).DayNumber / 7;

    public static DateTime MondayOf(DateTime time) => DateTime.MinValue.AddDays(WeekOf(time) * 7);
}
