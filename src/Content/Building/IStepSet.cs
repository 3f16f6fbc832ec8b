namespace Content.Building;

/// <summary>The steps of one feature. The builder finds every class of this kind by itself.</summary>
internal interface IStepSet
{
    IEnumerable<Step> Steps { get; }
}
