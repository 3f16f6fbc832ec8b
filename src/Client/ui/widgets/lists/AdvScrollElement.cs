namespace Brannock.AdvScroll;

/// <summary>A row of a recycling list.</summary>
public class AdvScrollElement : AdvScrollBase;
