using Brannock.Transitions;
using Engine;

namespace Brannock.ScreenManagement;

/// <content>What an opening needs to know later, when a loading screen covers everything.</content>
public sealed partial class ScreenManager
{
    public sealed class TransitionData : TransitionArgsBase
    {
        public SceneObject? NewScreenTemplate { get; init; }

        public ScreenOption Options { get; init; }

        public ScreenData? Data { get; init; }

        public Action<ScreenResultBase>? ScreenCallback { get; init; }

        public bool IsTransitioning { get; init; }

        /// <summary>Holds the screen in place of the manager.</summary>
        public SceneObject? CustomParent { get; init; }

        public LoadingProgress LoadingProgress { get; } = new();
    }
}
