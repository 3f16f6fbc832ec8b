namespace Engine;

/// <summary>Something that has a size it would like to have; layout groups and size fitters ask for it. Below 0 means no wish.</summary>
public interface ILayoutSize
{
    float MinWidth => -1;

    float MinHeight => -1;

    float PreferredWidth { get; }

    /// <summary>The height wanted at the present width.</summary>
    float PreferredHeight { get; }

    float FlexibleWidth => -1;

    float FlexibleHeight => -1;

    /// <summary>Wishes of higher priority go first.</summary>
    int LayoutPriority => 0;
}
