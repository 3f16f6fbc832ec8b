namespace Game.CardFilter;

/// <summary>By what the summary of a group names a toggle.</summary>
public enum ToggleFilterType
{
    Text = 0,
    Image = 1,
}
