using Engine;

namespace Brannock.UI;

/// <summary>The base of what sits on a <see cref="CustomScrollRect"/>.</summary>
public abstract class ScrollerBase : Component
{
    [Fill]
    protected BaseSettings settings = new();

    protected CustomScrollRect? scrollRect;

    public enum ScrollerMode
    {
        /// <summary>The content stops anywhere.</summary>
        Normal = 0,

        /// <summary>It always comes to rest at an item.</summary>
        Snap = 1,
    }

    public BaseSettings Settings => settings;

    public CustomScrollRect? ScrollRect => scrollRect;

    protected override void OnCreated()
    {
        scrollRect = GetComponent<CustomScrollRect>();
        if (scrollRect is null)
            Log.Error("[ScrollerBase]: ScrollRect is null");
    }

    /// <summary>How a scroller moves. Times are seconds; thresholds of movement are parts of the way from one item to the next.</summary>
    [Fill]
    public class BaseSettings
    {
        public ScrollerMode Mode { get; set; }

        public ScrollOption Option { get; set; }

        public bool Drag { get; set; } = true;

        /// <summary>How far a drag must go to change the item.</summary>
        public float DragThreshold { get; set; } = 0.45f;

        public Ease ReturnEase { get; set; } = Ease.ExpoOut;

        public float ReturnTime { get; set; } = 0.4f;

        public Ease ChangeItemEase { get; set; } = Ease.ExpoOut;

        public float ChangeItemTime { get; set; } = 0.3f;

        public bool Swipe { get; set; } = true;

        /// <summary>A drag that is over sooner is a swipe.</summary>
        public float SwipeDuration { get; set; } = 0.7f;

        /// <summary>How far a swipe must go to change the item.</summary>
        public float SwipeThreshold { get; set; } = 0.1f;

        /// <summary>Whether the items change by themselves.</summary>
        public bool Auto { get; set; }

        public float AutoStartDelay { get; set; } = 3;

        public float AutoDuration { get; set; } = 3;

        public bool EnableFade { get; set; }

        /// <summary>Whether a drag begins only after some way, also where nothing else could be meant.</summary>
        public bool UseDragThreshold { get; set; }

        /// <summary>Whether drags across the own way go to the scroller around.</summary>
        public bool EnableNest { get; set; }

        /// <summary>Changes of the position are told from this normalised position on …</summary>
        public float OverScrollMaxThreshold { get; set; } = 0.5f;

        /// <summary>… and below this one.</summary>
        public float OverScrollMinThreshold { get; set; } = 0.5f;
    }
}
