using Brannock.UI;

namespace Brannock.AdvScroll;

/// <summary>The scroll view under a recycling list.</summary>
public class AdvScrollRect : CustomScrollRect;
