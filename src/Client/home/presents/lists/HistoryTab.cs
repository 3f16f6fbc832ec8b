namespace Game.PresentBox;

/// <summary>The presents that were received.</summary>
public sealed class HistoryTab : PresentBoxTab<PresentHistoryItem>;
