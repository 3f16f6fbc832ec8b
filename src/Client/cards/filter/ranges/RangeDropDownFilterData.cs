/// <summary>The bounds of a range, and the distance between the values that it offers.</summary>
public sealed record RangeDropDownFilterData(int Min, int Max, int Steps);
